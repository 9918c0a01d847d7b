/// <summary>Asks to take over new content.</summary>
public class UpdateHotfixTipPanel : LaunchPanel;
