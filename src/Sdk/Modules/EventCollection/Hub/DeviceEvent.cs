/*
 * Adds a first-run flag and a digest of the facts to the daily rule of the base class. Update must
 * follow a successful write, since it stores the digest that later checks compare with.
 */
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>The SDK client's device event: also due after the install, and when a fact has changed.</summary>
internal sealed class DeviceEvent() : AbstractDeviceEvent("trelvan.sdk.ec.device.event.last.send.timestamp")
{
    private const string DigestKey = "trelvan.sdk.ec.device.event.info.md5", NotFirstKey = "trelvan.sdk.payment.is.not.first.send.device.info";

    public override bool ShouldGenerate()
    {
        if (Profile.ReadBoolean(NotFirstKey)) return base.ShouldGenerate() || Profile.ReadString(DigestKey) != Digest();
        // Set before the event is written. If that write fails, no digest is stored, and the
        // comparison above keeps the event due.
        Profile.WriteBoolean(NotFirstKey, true);
        return true;
    }

    public override void Update()
    {
        Profile.WriteString(DigestKey, Digest());
        base.Update();
    }

    /// <summary>
    /// Also covers three ids that the event's own facts lack. Changing the parts or their order
    /// changes the digest and makes the event due again on installed devices.
    /// </summary>
    private static string Digest() =>
        MD5Helper.GetMd5String(Facts().ToSimpleString() + UIIDFactory.GetUIID() + DeviceInfoHelper.GetAdId() + UDIDManager.SharedInstance().GetUDID());
}
