/*
 * Keeps just two values, in memory: InitFirebase sets the flag, which nothing here lowers again,
 * and SetUserId stores what it is given, null included.
 */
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

    public void AnalyticsLogin() { }

    public void AnalyticsProgress() { }

    public void AnalyticsScore() { }

    public void AnalyticsGroupJoin() { }

    public void AnalyticsLevelUp() { }

    /// <summary>
    /// Leaves the user id and the flag as they are.
    /// </summary>
    public void ResetAnalyticsData() { }
}
