/*
 * Posts device registrations and message states to the publisher as forms. TrelvanPushTask makes
 * an instance for each task it sends and uses the answer's error to decide whether the task file
 * is deleted or stays for a later tick.
 */
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Framework;

namespace Trelvan.SDK.Modules.Push;

/// <summary>The publisher's push service.</summary>
public sealed class PushService : SimpleServiceClient
{
    private const string Path = "/common/push/";

    private static readonly ServiceErrorCodes
        RegisterCodes = new("210101", "210103", "210104", "210105"),
        MarkCodes = new("210201", "210203", "210204", "210205");

    public PushService(TrelvanConfiguration configuration) : base(configuration, isUseAPIGateway: true) =>
        AddHTTPInterceptor(new APIVersionInterceptor(APIVersion()));

    public delegate void TrelvanRegisterDeviceResultDelegate(TrelvanError error);

    public delegate void TrelvanMarkMessageResultDelegate(TrelvanError error);

    /// <summary>
    /// The form's names are not those of the task file: RegId, read from "reg_id", goes out as
    /// "d_regid", and LastRegId as "d_old_regid". A new field needs a name in both places.
    /// </summary>
    public void RegisterDevice(RegisterInfo info, TrelvanRegisterDeviceResultDelegate answer)
    {
        (string Name, string? Value)[] fields =
        [
            ("d_type", info.PushMessgeType), ("trelvanid", info.TrelvanID), ("g_id", info.GameId), ("d_regid", info.RegId),
            ("d_old_regid", info.LastRegId), ("tz_timezone", info.Timezone), ("d_country", info.Country), ("d_language", info.Language),
            ("nickname", info.Nickname), ("d_adid", info.ADID), ("d_serial_id", info.SerialID), ("d_model", info.Model),
            ("d_manufacturer", info.Manufacturer), ("d_os_version", info.OSVersion), ("d_operator_code", info.OperatorCode),
            ("d_operator_name", info.OperatorName),
        ];
        // Null and empty values are left out altogether: without a nickname the form has no
        // "nickname" field. The filter also makes the null-forgiving x.Value! hold.
        var form = fields.Where(x => !string.IsNullOrEmpty(x.Value)).ToDictionary(x => x.Name, x => x.Value!);
        Post(Path + "register_device", null, form, DeviceHeaders, new ServiceResultListener(RegisterCodes, answer.Invoke));
    }

    /// <summary>
    /// Unlike a registration, this sends both fields even when they are empty; TrelvanPushTask
    /// passes "" for a value its file lacks.
    /// </summary>
    public void MarkMessage(string messageId, string messageState, TrelvanMarkMessageResultDelegate answer) =>
        Post(Path + "set_msg_opened", null, new() { ["qid"] = messageId, ["q_status"] = messageState }, DeviceHeaders,
            new ServiceResultListener(MarkCodes, answer.Invoke));

    protected override string BaseURL() => "";

    protected override string APIVersion() => "1.0";
}
