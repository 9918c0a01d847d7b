using Newtonsoft.Json.Linq;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>The gateway's advice on a request that it refused.</summary>
public sealed record RequestRetryProfile(bool IsRetryable, int RetryInterval)
{
    public static RequestRetryProfile InstanceFormJobject(JObject reply) =>
        new((bool?)reply["error"]?["retryable"] ?? false, (int?)reply["error"]?["retry_interval"] ?? 0);
}
