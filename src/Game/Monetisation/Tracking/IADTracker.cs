namespace ADTracking;

/// <summary>Reports events to one attribution service.</summary>
public interface IADTracker
{
    void Init(string customerInfo);

    void Track(string name, Dictionary<string, object> extraInfos);
}
