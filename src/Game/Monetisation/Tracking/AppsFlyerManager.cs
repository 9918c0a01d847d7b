using ADTracking;
using Hushery.Engine;

/// <summary>The game's entry point for attribution events.</summary>
[ScriptVisible]
public class AppsFlyerManager : Singleton<AppsFlyerManager>
{
    /// <summary>Which account the events are about.</summary>
    public string Trelvanid = "";
    public IADTracker? tracker;

    public void AndroidVersion() { }

    public void IOSVersion() { }

    public void FIRST_PRUCHASE() { }

    public void FIRST_BUY(int afcode, string? price) { }
}
