/// <summary>The AppsFlyer client on the device. It reports nothing back.</summary>
public interface IAttributionClient
{
    void SetDebugLog(bool isOn);

    void SetCustomerUserId(string id);

    void Init(string devKey);

    void Start();

    void SendEvent(string name, IReadOnlyDictionary<string, string> values);
}
