using Hushery.Engine;

/// <summary>The flow table: how far the SDK's start has come, as told by "flow_event".</summary>
public static class DataCenter
{
    private static readonly Dictionary<FlowType, FlowData> flowStatus = [];
    private static FlowEventProcess? flowEventProcess;

    static DataCenter() => ProcessState.Register(() =>
    {
        flowStatus.Clear();
        flowEventProcess = null;
    });

    private static Dictionary<FlowType, FlowData> Flows
    {
        get
        {
            SetUp();
            return flowStatus;
        }
    }

    /// <summary>Begins to listen. Steps that were reported earlier are lost.</summary>
    public static void SetUp()
    {
        if (flowEventProcess != null)
            return;

        foreach (var type in Enum.GetValues<FlowType>())
        {
            if (type != FlowType.UNKNOWN)
                Store(type, false);
        }
        EventBus.Register(EventBus.FLOW_EVENT, flowEventProcess = new FlowEventProcess());
    }

    public static IReadOnlyCollection<FlowData> GetAllFlow() => Flows.Values;

    public static bool IsAllFlowDone() => Flows.Values.All(flow => flow.GetDone());

    /// <summary>The record of a step; a new one of no type when the table lacks it.</summary>
    public static FlowData GetFlow(FlowType type) => Flows.GetValueOrDefault(type) ?? new FlowData();

    /// <summary>Begins the table anew.</summary>
    public static void OnDestory()
    {
        if (flowEventProcess != null)
            EventBus.UnRegister(EventBus.FLOW_EVENT, flowEventProcess);
        flowEventProcess = null;
        flowStatus.Clear();
        SetUp();
    }

    private static void Store(FlowType type, bool done) => flowStatus[type] = NewFlow(type, done);

    internal static FlowData NewFlow(FlowType type, bool done)
    {
        var flow = new FlowData();
        flow.SetFlowType(type);
        flow.IsDone(done);
        return flow;
    }

    private sealed class FlowEventProcess : IEventProcess
    {
        public void Process<T>(DemoEvent<T> demoEvent)
        {
            if (demoEvent.GetData() is FlowData flow)
                flowStatus[flow.GetFlowType()] = flow;
        }
    }
}
