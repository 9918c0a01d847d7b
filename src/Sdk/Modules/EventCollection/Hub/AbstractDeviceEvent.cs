/*
 * Builds the device event from fresh facts and decides from a stored time whether it is due. A
 * client asks ShouldGenerate, writes the event, and calls Update only if the write succeeded, so a
 * failed one stays due.
 */
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>The event that describes app and device, and when it is due: at least once a day.</summary>
internal abstract class AbstractDeviceEvent(string timeKey)
{
    /// <summary>
    /// Already begins with the "sdk." prefix of the clients that send it, so Write adds none.
    /// </summary>
    public const string Name = "sdk.device";

    protected LocalStorage Profile { get; } = new();

    public static InternalEvent Generate() => new(Name, Facts());

    /// <summary>
    /// Strictly more than a day: 86400 seconds after the last event it is not yet due, at 86401 it
    /// is.
    /// </summary>
    public virtual bool ShouldGenerate() => DateTimeHelper.GetNowTimeStamp() - Profile.ReadLong(timeKey) > TimeSpan.SecondsPerDay;

    /// <summary>The event was written.</summary>
    public virtual void Update() => Profile.WriteLong(timeKey, DateTimeHelper.GetNowTimeStamp());

    /// <summary>
    /// DeviceEvent also digests these facts, so a value that varies from call to call, such as a
    /// time, would make its event due at every check.
    /// </summary>
    protected static JObject Facts() => new()
    {
        ["platform"] = "Android",
        ["sdk"] = DrovikVersion.GetVersion().GenerateProduct(),
        ["app"] = new JObject
        {
            ["id"] = AppInfoHelper.GetPackageName(), ["store_id"] = AppInfoHelper.GetPackageName(), ["version"] = AppInfoHelper.GetAppVersionName(),
        },
        ["device"] = new JObject
        {
            ["model"] = DeviceInfoHelper.GetModel(), ["brand"] = DeviceInfoHelper.GetBrand(), ["os"] = DeviceInfoHelper.GetOsVersion(),
        },
    };
}
