/// <summary>Says that the content update has failed.</summary>
public class UpdateFailPanel : LaunchPanel;
