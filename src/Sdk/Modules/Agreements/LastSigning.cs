using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Agreements;

/// <summary>When one account was last known to have signed. Make it before asking: the account may change until the answer comes.</summary>
internal sealed class LastSigning(string gameId, string accountId)
{
    private const long OneDay = 86400;

    private readonly LocalStorage storage = new();
    private readonly string key = $"trelvan.sdk.agreement.last.signing.timestamp._{gameId}_{accountId}";

    public bool IsRecent => DateTimeHelper.GetNowTimeStamp() - storage.ReadLong(key) <= OneDay;

    public void SetToNow() => storage.WriteLong(key, DateTimeHelper.GetNowTimeStamp());
}
