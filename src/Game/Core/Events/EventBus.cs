/*
 * Keeps a list of processors per event name, and Post hands an event to the list under the name
 * that the event carries. Delivery is synchronous and in order of registration, so Post returns
 * after the last processor has run.
 */
using Hushery.Engine;

/// <summary>Hands a named event object to the processors registered under its name.</summary>
public static class EventBus
{
    public const string FLOW_EVENT = "flow_event";

    private static readonly Dictionary<string, List<IEventProcess>> processes = [];

    /// <summary>
    /// The callback is bound to this one dictionary, so the field must keep the same object.
    /// </summary>
    static EventBus() => ProcessState.Register(processes.Clear);

    public static void Register(string name, IEventProcess process)
    {
        if (!processes.TryGetValue(name, out var list))
            processes[name] = list = [];
        // Duplicates are kept: a processor registered twice gets each event twice.
        list.Add(process);
    }

    public static void UnRegister(string name, IEventProcess process)
    {
        // An emptied list stays, so a later Post logs a size of 0 instead of the error.
        if (processes.TryGetValue(name, out var list))
            list.Remove(process);
    }

    public static void Post<T>(DemoEvent<T> eventO)
    {
        var name = eventO.GetName();
        if (!processes.TryGetValue(name, out var list))
        {
            Log.Error($"Not found Process register event:{name}!!");
            return;
        }

        Log.Info($"deliver event:{name} process size:{list.Count}");
        // The live list: a processor registered meanwhile is reached too.
        for (var i = 0; i < list.Count; i++)
            list[i].Process(eventO);
    }
}

public interface IEventProcess
{
    /// <summary>
    /// The type parameter is on the method, so one processor can receive events with different data
    /// types.
    /// </summary>
    void Process<T>(DemoEvent<T> demoEvent);
}

/// <summary>A named event with its data.</summary>
public class DemoEvent<T>
{
    private string name = "";
    private T data = default!;

    public string GetName() => name;
    public void SetName(string value) => name = value;
    public T GetData() => data;
    public void SetData(T value) => data = value;
}
