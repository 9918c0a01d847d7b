using Hushery.Engine;

/// <summary>Accepts the scripts' analytics calls and sends none.</summary>
[ScriptVisible]
public class FirebaseSdk
{
    public bool IsInitialized { get; private set; }

    public string? UserId { get; private set; }

    public void Init() { }

    public void InitFirebase() => IsInitialized = true;

    public void SetUserId(string? userId) => UserId = userId;

    public void AnalyticsLogin() => LOG.Info("Logging a login event.");

    public void AnalyticsProgress() => LOG.Info("Logging a progress event.");

    public void AnalyticsScore() => LOG.Info("Logging a post-score event.");

    public void AnalyticsGroupJoin() => LOG.Info("Logging a group join event.");

    public void AnalyticsLevelUp() => LOG.Info("Logging a level up event.");

    public void ResetAnalyticsData() => LOG.Info("Reset analytics data.");
}
