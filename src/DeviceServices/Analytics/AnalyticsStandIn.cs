/*
 * Answers analytics calls on the spot: events, crashes and the dependency check become journal
 * lines, while the instance id is kept in the key-value store and leaves no line.
 */
using Hushery.Engine;

namespace Hushery.DeviceServices;

internal sealed class AnalyticsStandIn(AnalyticsJournal journal) : IAnalyticsClient
{
    private const string Client = "analytics", InstanceIdKey = "HusheryAnalyticsInstanceId";

    public void CheckAndFixDependencies(Action<int> answer)
    {
        journal.Add(Client, nameof(CheckAndFixDependencies));
        MainThread.Post(() => answer(0));
    }

    public void LogEvent(string name, IReadOnlyDictionary<string, string> parameters) => journal.Add(Client, name, parameters);

    // Made up once for each installation.
    public void FetchInstanceId(Action<string?> answer)
    {
        // An empty text means that no id is stored yet. The 32 hex digits made here are kept, so
        // later calls answer with the same ones.
        if (KeyValueStore.GetText(InstanceIdKey) == "")
            KeyValueStore.SetText(InstanceIdKey, $"{Guid.NewGuid():N}");
        answer(KeyValueStore.GetText(InstanceIdKey));
    }

    // The message could hold anything. The log has it, redacted.
    public void RecordCrash(Exception failure) => LogEvent(nameof(RecordCrash), new Dictionary<string, string> { ["type"] = failure.GetType().Name });
}
