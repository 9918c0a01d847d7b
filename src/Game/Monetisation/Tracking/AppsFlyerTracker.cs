using Hushery.Engine;

namespace ADTracking;

/// <summary>Starts a lookup, and later hands its text to the continuation; null when it has found none.</summary>
public delegate void AsyncTaskDelegate(Action<string?> continuation);

/// <summary>Reports events to the attribution client.</summary>
public class AppsFlyerTracker(AsyncTaskDelegate? instanceIdSource = null) : IADTracker
{
    static AppsFlyerTracker() => ProcessState.Register(() => Platform = null);

    /// <summary>Without one nothing is sent.</summary>
    public static IAttributionClient? Platform { get; set; }

    /// <summary>Looks up the id by which the analytics service knows this installation.</summary>
    public AsyncTaskDelegate? InstanceIdSource => instanceIdSource;

    public void Init(string customerInfo)
    {
        if (Platform is not { } client)
            return;
        client.SetDebugLog(true);
        client.SetCustomerUserId(customerInfo);
        client.Init(AppSettings.Current.Marketing.AppsFlyerDevKey);
        client.Start();
    }

    public void Track(string name, Dictionary<string, object> extraInfos) => Platform?.SendEvent(name, EventValues.AsTexts(extraInfos));
}
