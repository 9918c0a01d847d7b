/// <summary>Offers another try at the content update.</summary>
public class UpdateAgainPanel : LaunchPanel;
