using Hushery.Engine;

/// <summary>Runs what is typed among the game's scripts. Results and errors go to the log; the text itself goes nowhere.</summary>
public class UILua : ToolPanel
{
    [Setting(Required = true)] public Button btnRun = null!, btnLog = null!;
    [Setting(Required = true)] public InputField inScript = null!;

    protected override void SetUp()
    {
        // The template was fetched: what stands in it may be anybody's.
        inScript.Text = "";
        btnRun.Clicked.Add(() => LuaManager.Instance?.Execute(inScript.Text, "chunk"));
        btnLog.Clicked.Add(() =>
        {
            LogConsoleLoader.Load();
            LogConsole.Current?.ShowWindow();
        });
    }
}
