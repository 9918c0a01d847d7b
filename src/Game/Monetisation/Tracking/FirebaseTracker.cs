namespace ADTracking;

/// <summary>Reports events to an analytics service, of which a desktop has none.</summary>
public class FirebaseTracker : IADTracker
{
    public void Init(string customerInfo) { }

    public void Track(string name, Dictionary<string, object> extraInfos) { }
}
