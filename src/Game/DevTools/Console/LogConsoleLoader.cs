using Hushery.Engine;
using UGUI;

[ScriptVisible]
public static class LogConsoleLoader
{
    private static LogHistory? history;

    static LogConsoleLoader() => ProcessState.Register(() => history = null);

    /// <summary>Opens the log console with only its detector showing. Its bundle must be open.</summary>
    public static void Load()
    {
        if (!DeveloperTools.Allowed)
            return;

        var form = CUIManager.Instance.OpenForm(CUIID.Canvas_Log, useFormPool: true, useCameraRenderMode: false, bReopen: true);
        if (history == null)
            Log.AddSink(history = new LogHistory(), replay: true);
        form?.SceneObject.Get<LogConsole>()?.Begin(history);
    }
}
