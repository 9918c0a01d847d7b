/*
 * Creates its trackers in Init through the subclass and then passes each event to them in turn.
 * The launch event may take a detour: a tracker with an id lookup gets it only when the lookup
 * answers.
 */
using Hushery.Engine;

namespace ADTracking;

/// <summary>Hands each event to several trackers, once to each. Only the attribution service learns whose start an event tells of.</summary>
public abstract class TrackerGroup : IADTracker
{
    private const string Launch = "TRELVAN_LAUNCH", SignUp = "SIGN_UP", SecondDay = "DAY2_RETENTION";

    /// <summary>
    /// Empty until Init, so events tracked earlier reach no tracker.
    /// </summary>
    private IADTracker[] trackers = [];

    public void Init(string customerInfo)
    {
        trackers = CreateTrackers();
        foreach (var tracker in trackers)
            tracker.Init(customerInfo);
    }

    public void Track(string name, Dictionary<string, object> extraInfos)
    {
        foreach (var tracker in trackers)
        {
            // The other trackers get these three events with no values, and so without the user
            // id.
            if (name == Launch && tracker is AppsFlyerTracker { InstanceIdSource: { } lookUp })
                lookUp(id => TrackLaunch(tracker, extraInfos, id));
            else if (name is Launch or SignUp or SecondDay && tracker is not AppsFlyerTracker)
                tracker.Track(name, []);
            else
                tracker.Track(name, extraInfos);
        }
    }

    protected abstract IADTracker[] CreateTrackers();

    private static void TrackLaunch(IADTracker tracker, Dictionary<string, object> values, string? instanceId)
    {
        // Without an id the launch is still reported, just without the extra value.
        if (!string.IsNullOrEmpty(instanceId))
        {
            Log.Info("task.IsCompleted id：" + instanceId);
            values["ga4f_aiid"] = instanceId;
        }
        tracker.Track(Launch, values);
    }
}
