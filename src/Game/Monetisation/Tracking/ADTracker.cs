namespace ADTracking;

/// <summary>Reports every event to all three services.</summary>
public class ADTracker : TrackerGroup
{
    protected override IADTracker[] CreateTrackers() => [new AppsFlyerTracker(), new FirebaseTracker(), new FacebookTracker()];
}
