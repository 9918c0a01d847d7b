/*
 * Turns attribution calls into journal lines under one client name: the setters pass through
 * SendEvent with their argument as the only value, while Init and Start leave just their names.
 */
namespace Hushery.DeviceServices;

internal sealed class AttributionStandIn(AnalyticsJournal journal) : IAttributionClient
{
    private const string Client = "attribution";

    /// <summary>
    /// The value reads "True" or "False".
    /// </summary>
    public void SetDebugLog(bool isOn) => SendEvent(nameof(SetDebugLog), new Dictionary<string, string> { ["isOn"] = $"{isOn}" });

    public void SetCustomerUserId(string id) => SendEvent(nameof(SetCustomerUserId), new Dictionary<string, string> { ["id"] = id });

    // The key is a secret.
    public void Init(string devKey) => journal.Add(Client, nameof(Init));

    public void Start() => journal.Add(Client, nameof(Start));

    public void SendEvent(string name, IReadOnlyDictionary<string, string> values) => journal.Add(Client, name, values);
}
