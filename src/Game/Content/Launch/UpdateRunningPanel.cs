/// <summary>Shows how far the content update has come.</summary>
public class UpdateRunningPanel : LaunchPanel
{
    public Action<bool>? onComplete { get; private set; }

    public void SetData() { }

    public void StartLoading2(Action<bool>? callback) => onComplete = callback;

    public void CustomUpdate() { }
}
