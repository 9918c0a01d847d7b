/// <summary>Asks for an update of the app, or demands it.</summary>
public class UpdateTipPanel : LaunchPanel
{
    public void SetData(string? content, int isforceUpdate) { }
}
