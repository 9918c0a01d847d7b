using Hushery.Engine;

/// <summary>Reports the game's own events to the game server.</summary>
[ScriptVisible]
public class GamePointManager : Singleton<GamePointManager>
{
    public string? TargetPanel;

    public void SetStartTime() { }

    public void SetTargetPanel(int index) => TargetPanel = $"enter_{index}";

    /// <param name="isEnter">Sends even before the server has allowed it.</param>
    public void BuriedPoint(
        string event_name, string area_name = "", string area_value = "", string bookid = "", string dialogid = "", string option_value = "",
        EventHandler? callback = null, bool isEnter = false)
    { }
}
