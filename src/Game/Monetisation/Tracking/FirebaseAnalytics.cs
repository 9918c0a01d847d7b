using Hushery.Engine;

/// <summary>The way to the analytics client.</summary>
public static class FirebaseAnalytics
{
    static FirebaseAnalytics() => ProcessState.Register(() => Platform = null);

    /// <summary>Without one nothing is sent.</summary>
    public static IAnalyticsClient? Platform { get; set; }

    public static void LogEvent(string name, params (string Name, string Value)[] parameters) => Platform?.LogEvent(name, parameters.ToDictionary());

    public static void RecordCrash(Exception failure) => Platform?.RecordCrash(failure);
}
