/// <summary>Says that the content update has ended.</summary>
public class UpdateEndPanel : LaunchPanel;
