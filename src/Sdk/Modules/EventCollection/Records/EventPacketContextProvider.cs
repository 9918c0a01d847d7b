using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.EventCollection;

internal sealed class EventPacketContextProvider(TrelvanConfiguration configuration, TrelvanAccountCompactProxy account)
{
    public EventPacketContext CreateEventPacketContext() => new(
        account.GetTrelvanId(), configuration.GameId, UIIDFactory.GetUIID(), UDIDManager.SharedInstance().GetUDID() ?? "", DeviceInfoHelper.GetAdId());
}
