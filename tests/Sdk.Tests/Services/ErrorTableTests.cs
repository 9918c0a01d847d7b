using Hushery.LocalServices;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.Agreements;
using Trelvan.SDK.Modules.Push;
using Trelvan.SDK.Modules.Rating;

namespace Hushery.Sdk.Tests.Services;

public sealed class ErrorTableTests : IDisposable
{
    private readonly Player player = new();

    public void Dispose() => player.Dispose();

    /// <summary>The answers to status 500, a reply that is no JSON, business code 7, and a success without data.</summary>
    [Theory]
    [InlineData("/ums/policy/has_agreed", "320101", "320103", "320104", "320103-5001/20")]
    [InlineData("/ums/policy/agree", "320201", "320203", "320204", "0/")]
    [InlineData("/ums/policy/policies", "320301", "320303", "320304", "320303-5001/20")]
    [InlineData("/ums/policy/popup_in_setting_page", "320401", "320403", "320404", "320403-5001/20")]
    [InlineData("/appdist/" + Player.GameId, "310101", "310103", "310107", "310102--1/20")]
    [InlineData("/report_center/report_info/score/do", "310109", "310111", "310112", "0/")]
    [InlineData("/common/push/register_device", "210101", "210104", "210105", "0/")]
    [InlineData("/common/push/set_msg_opened", "210201", "210204", "210205", "0/")]
    public void EachOperationAnswersWithItsOwnCodes(string path, string failed, string badReply, string refused, string withoutData)
    {
        player.Start();
        var ask = Operation(path);
        PreparedReply[] replies =
            [PreparedReply.Status(500), PreparedReply.BrokenText, PreparedReply.Code(7), PreparedReply.Status(200, """{"error":{"code":0}}""")];

        var heard = new List<string>();
        foreach (var reply in replies)
        {
            var before = heard.Count;
            player.Services.PrepareStanding(path, reply);
            ask(error => heard.Add($"{error.GetReadableUniqueCode()}/{error.GetSituation()}"));
            player.Until(() => heard.Count > before);
        }

        Assert.Equal([$"{failed}-1001/20", $"{badReply}-5001/20", $"{refused}-7/10", withoutData], heard);
    }

    private Action<Action<TrelvanError>> Operation(string path)
    {
        var (agreements, rating, push) = (player.Sdk.GetPreparedAgreementSigning(), player.Sdk.GetPreparedAppRating(), new PushService(player.Sdk.Configuration));
        var file = new TrelvanAgreementSigningFile();
        file.SetAgreements([]);
        return Path.GetFileName(path) switch
        {
            "has_agreed" => answer => agreements.Signing().InformAsap((error, _) => answer(error)),
            "agree" => answer => agreements.Sign(file, answer.Invoke),
            "policies" => answer => agreements.RequestAssignedAgreements((error, _) => answer(error)),
            "popup_in_setting_page" => answer => agreements.Termination().RequestAssignedAgreements((error, _, _) => answer(error)),
            Player.GameId => answer => rating.GetDefaultDistributorAppStore((error, _) => answer(error)),
            "do" => answer => ReviewListener.Ask(player, rating).Standard!.Feedback(new TrelvanAppRatingFeedback(4, "1", "Fine"), answer.Invoke),
            "register_device" => answer => push.RegisterDevice(new RegisterInfo { RegId = "token" }, answer.Invoke),
            _ => answer => push.MarkMessage("1", "1", answer.Invoke),
        };
    }
}
