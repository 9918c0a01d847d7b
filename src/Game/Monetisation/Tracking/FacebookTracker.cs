/*
 * Activates the app once the client is initialised, directly or from the callback of its
 * initialisation, and passes events on with their values as text.
 */
using Hushery.Engine;
using TrelvanUtils;

namespace ADTracking;

/// <summary>Reports events to the social network's client.</summary>
public class FacebookTracker : IADTracker
{
    public void Init(string customerInfo)
    {
        // Without a client neither branch activates anything, and Track only writes its log line.
        if (FacebookUtil.Client is { IsInitialized: true })
            Activate("FB.IsInitialized");
        else
            FacebookUtil.Client?.Init(() => Activate("FB.Init"), visibilityChanged: null);
    }

    public void Track(string name, Dictionary<string, object> extraInfos)
    {
        Log.Info("FB.Track");
        FacebookUtil.Client?.LogAppEvent(name, EventValues.AsTexts(extraInfos));
    }

    private static void Activate(string logLine)
    {
        Log.Info(logLine);
        FacebookUtil.Client?.ActivateApp();
    }
}
