/// <summary>The notice before the login.</summary>
public class SystemNoticePanel : LaunchPanel
{
    public void SetData(string? content) { }
}
