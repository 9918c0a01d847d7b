using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Account;

/// <summary>When the access key was last renewed.</summary>
public sealed class TrelvanSessionProfile
{
    private const string Key = "trelvan.sdk.account.last.refresh.session.timestamp";
    private const long Interval = 86400;

    private readonly LocalStorage storage = new();

    /// <summary>True once a day. The attempt counts, not its success.</summary>
    public bool ShouldNeedRenewSession()
    {
        var now = DateTimeHelper.GetNowTimeStamp();
        if (now - ReadLastRefreshSessionTimestamp() < Interval) return false;
        SaveLastRefreshSessionTimestamp(now);
        return true;
    }

    public void SaveLastRefreshSessionTimestamp(long seconds) => storage.WriteLong(Key, seconds);

    public long ReadLastRefreshSessionTimestamp() => storage.ReadLong(Key);
}
