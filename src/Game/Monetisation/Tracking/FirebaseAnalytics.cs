/// <summary>Accepts analytics events and sends none.</summary>
public static class FirebaseAnalytics
{
    public static void LogEvent(string name, params (string Name, string Value)[] parameters) { }
}
