/// <summary>Says how long the maintenance lasts.</summary>
public class MaintenancePanel : LaunchPanel
{
    public void SetData(string? content, string time) { }

    public void UpdateMaintinTime(int time) { }
}
