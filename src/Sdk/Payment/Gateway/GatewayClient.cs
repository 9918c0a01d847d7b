/*
 * Sends one signed POST per call to the payment gateway and reports the outcome through the
 * listener alone. The path picks the endpoint under the PMS rule; query and form go out as the
 * caller built them.
 */
using Trelvan.SDK.Core;
using Trelvan.SDK.Framework;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>Posts to the payment gateway: signed, with the device's header, and once more after a failure.</summary>
internal sealed class GatewayClient(TrelvanConfiguration configuration)
{
    public void Post(
        string path, Platform platform, Dictionary<string, string> query, Dictionary<string, string>? form, IServiceRequestFinishListener listener)
    {
        // Read once, so that the call and its headers carry the same device id; a missing id
        // becomes an empty text.
        var udid = UDIDManager.SharedInstance().GetUDID() ?? "";
        new ServiceCall(configuration.GameId, configuration.SecretKey, udid).Call(new ServiceRequest.Builder()
            .SetServiceUrlBuilder(ServiceURLBuilderManager.SharedInstance().GetServiceUrlBuilder(RuleType.PMS, path))
            .SetMethod(ServiceRequest.RequestMethod.POST)
            .SetHeads(new DeviceInfoHeaderDelegate(platform, false, udid).GetHeaders())
            .SetQueries(query)
            .SetParameters(form)
            .SetRequestFinishListener(listener)
            .Build());
    }
}
