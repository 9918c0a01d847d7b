using Hushery.Engine;

namespace ADTracking;

/// <summary>Reports events to the analytics client, once that has found what it depends on.</summary>
public class FirebaseTracker : IADTracker
{
    private const int Available = 0, Missing = 1;

    // Set on the client's thread.
    private volatile bool isAvailable;

    public void Init(string customerInfo)
    {
        if (FirebaseAnalytics.Platform is { } client)
            client.CheckAndFixDependencies(TakeStatus);
        else
            TakeStatus(Missing);
    }

    public void Track(string name, Dictionary<string, object> extraInfos)
    {
        if (!isAvailable)
        {
            Log.Info("请检测手机上的谷歌服务是否正常。");
            return;
        }
        Log.Info("FirebaseAnalytics:" + name);
        FirebaseAnalytics.Platform?.LogEvent(name, EventValues.AsTexts(extraInfos));
    }

    /// <param name="continuation">Runs on the main thread in a later frame, with null when there is no id.</param>
    public void GetAnalyticsInstanceIdAsync(Action<string?> continuation)
    {
        if (FirebaseAnalytics.Platform is { } client)
            client.FetchInstanceId(End);
        else
            End(null);

        void End(string? id) => MainThread.Post(() => continuation(id));
    }

    private void TakeStatus(int status)
    {
        isAvailable = status == Available;
        if (!isAvailable)
            Log.Info($"Could not resolve all Firebase dependencies: {status}");
    }
}
