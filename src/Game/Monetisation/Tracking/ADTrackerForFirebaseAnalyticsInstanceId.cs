namespace ADTracking;

/// <summary>The tracker that the app uses. No attribution service is connected.</summary>
public class ADTrackerForFirebaseAnalyticsInstanceId : IADTracker
{
    public void Init(string customerInfo) { }

    public void Track(string name, Dictionary<string, object> extraInfos) { }
}
