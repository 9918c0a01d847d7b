/// <summary>The steps of the SDK's start that the flow table follows.</summary>
public enum FlowType
{
    UNKNOWN,
    LOAD_APPCONFIG,
    LOGIN,
    INIT_PAY,
    TASK_ACCOUNT_SAFE_LV,
}

/// <summary>Whether one step has been reached.</summary>
public class FlowData
{
    private FlowType flowType;
    private bool done;

    public FlowType GetFlowType() => flowType;

    public void SetFlowType(FlowType value) => flowType = value;

    public bool GetDone() => done;

    public void IsDone(bool value) => done = value;
}
