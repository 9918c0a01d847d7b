namespace ADTracking;

/// <summary>The tracker that the app uses: attribution alone, with the analytics service's id on the launch event.</summary>
public class ADTrackerForFirebaseAnalyticsInstanceId : TrackerGroup
{
    protected override IADTracker[] CreateTrackers() => [new AppsFlyerTracker(new FirebaseTracker().GetAnalyticsInstanceIdAsync)];
}
