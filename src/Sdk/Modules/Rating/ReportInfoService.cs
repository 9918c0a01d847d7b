/*
 * Checks a feedback, builds its form, signs it and posts it. The game id is taken once, at
 * construction, while the account id comes with each call.
 */
using System.Globalization;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Framework;

namespace Trelvan.SDK.Modules.Rating;

/// <summary>Takes a player's feedback to the publisher.</summary>
internal sealed class ReportInfoService(TrelvanConfiguration configuration) : SimpleServiceClient(configuration, isUseAPIGateway: true)
{
    private static readonly ServiceErrorCodes Codes = new("310109", "310110", "310111", "310112");

    private readonly string gameId = configuration.GameId;

    public void Feedback(string accountId, TrelvanAppRatingFeedback feedback, TrelvanFeedbackResultDelegate? answer)
    {
        // Thrown before anything is sent, so the delegate is not called in this case. The score is
        // not checked: 0 goes out as "0".
        if (gameId.Length == 0 || accountId.Length == 0 || feedback.GetContent() is not { Length: > 0 } content)
            throw new ArgumentException("Necessary parameters cannot be empty!");
        var form = new Dictionary<string, string>
        {
            ["game_id"] = gameId,
            ["trelvanid"] = accountId,
            ["content"] = content,
            ["timestamp"] = DateTimeHelper.GetNowTimeStamp().ToString(CultureInfo.InvariantCulture),
            ["type_id"] = feedback.GetTypeVaule(),
            ["star"] = feedback.GetScore().ToString(CultureInfo.InvariantCulture),
        };
        // The signature is made from the six fields above and must be added last; a field put in
        // after this line would not be covered by it.
        form["sign"] = new HTTPParamsSignWithMD5Helper().SignByOrderAsc(form, isEncode: false);
        Post("/report_center/report_info/score/do", null, form, DeviceHeaders, new ServiceResultListener(Codes, error => answer?.Invoke(error)));
    }

    protected override string BaseURL() => "";

    protected override string APIVersion() => "1.0";
}
