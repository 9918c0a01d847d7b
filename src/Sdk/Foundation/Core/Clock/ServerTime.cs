using Hushery.Engine;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.AppConf;

namespace Trelvan.SDK.Core;

/// <summary>The publisher's clock: the last server time heard plus the time that has passed since.</summary>
public sealed class ServerTime : IComponent, INotificationObserver
{
    private const string Tag = "ServerTime";
    private const int ReceiveTimeout = 5000, TrustedMilliseconds = 60000;

    private static readonly ProcessWide<ServerTime> instance = new(() => new ServerTime());

    private long serverFakeBootTime;
    private long expiresTimeNTP;
    private bool isSynchronized;
    private bool inSyncServerTime;
    private int ntpServerSelector;

    public static ServerTime ShareInstance() => instance.Value;

    public void OnPreInit() => TrelvanNotificationCenter.SharedInstance().AddObserver(TrelvanNotification.PrimaryAppConfLoaded, this);

    public void OnDestroy() => TrelvanNotificationCenter.SharedInstance().RemoveObserver(TrelvanNotification.PrimaryAppConfLoaded, this);

    /// <summary>Unix milliseconds. Means nothing before the clock was synchronised.</summary>
    public long GetSeverTimestamp() => serverFakeBootTime + SystemClockHelper.ElapsedRealtime();

    public bool IsSynchronizedServerTime() => isSynchronized;

    public void OnNotification(TrelvanNotification notification)
    {
        // A time server's answer is the better one as long as it is trusted.
        if (SystemClockHelper.ElapsedRealtime() < expiresTimeNTP) return;
        if (notification.GetObject() is not PrimaryAppConfigLoadedEvent loaded || loaded.AppConfInternal.IsBackups()) return;
        if (loaded.EasternStandardTime == null)
        {
            UniformLogger.Warn(Tag, "server time is loaded unsuccessfully");
            return;
        }
        var time = loaded.EasternStandardTime.Timestamp * 1000;
        if (time <= 0) time = SystemClockHelper.CurrentTimeMillis();
        serverFakeBootTime = BootTime(time, loaded.RequestTime, SystemClockHelper.ElapsedRealtime());
        isSynchronized = true;
    }

    /// <summary>Asks the next time server, unless one is being asked or has answered within the last minute.</summary>
    public void SyncServerTime()
    {
        var servers = SdkSettings.Current.TimeServers;
        if (SystemClockHelper.ElapsedRealtime() < expiresTimeNTP || servers.Count == 0)
        {
            UniformLogger.Info(Tag, "The time servers are not asked.");
            return;
        }
        if (inSyncServerTime)
        {
            UniformLogger.Warn(Tag, "Sync Server Time is processing.");
            return;
        }
        inSyncServerTime = true;
        new Query(this).Excute(servers[Math.Min(ntpServerSelector, servers.Count - 1)]);
    }

    private void OnAnswer(long? bootTime)
    {
        inSyncServerTime = false;
        if (bootTime == null)
        {
            if (ntpServerSelector < SdkSettings.Current.TimeServers.Count - 1) ntpServerSelector++;
            return;
        }
        expiresTimeNTP = SystemClockHelper.ElapsedRealtime() + TrustedMilliseconds;
        serverFakeBootTime = bootTime.Value;
        isSynchronized = true;
    }

    private static long BootTime(long serverTime, long requestTime, long elapsed) => serverTime + requestTime / 2 - elapsed;

    // The answer may take seconds, which the main thread must not wait for.
    private sealed class Query(ServerTime owner) : AsyncTask<string, long?>(TrelvanConfigurationManager.SharedInstance().GetConfiguration().MainThreadHost)
    {
        protected override long? DoInBackground(string server)
        {
            try
            {
                var begin = SystemClockHelper.ElapsedRealtime();
                var time = NTPServerHelper.GetTimestamp(server, ReceiveTimeout);
                var end = SystemClockHelper.ElapsedRealtime();
                return BootTime(time, end - begin, end);
            }
            catch (Exception e)
            {
                UniformLoggerForNotMainThread.Warn(Tag, $"{server} gave no time: {e.Message}");
                return null;
            }
        }

        protected override void OnPostExecute(long? bootTime) => owner.OnAnswer(bootTime);
    }
}
