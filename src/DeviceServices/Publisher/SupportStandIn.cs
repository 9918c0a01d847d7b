using Trelvan.SDK.Modules.Support;

namespace Hushery.DeviceServices;

internal sealed class SupportStandIn(ServiceLink services) : IMurloHelper
{
    public IMurlodesk GetMurlodeskDialogInstance(string udid, string gameId) => new SupportDesk(services);
}
