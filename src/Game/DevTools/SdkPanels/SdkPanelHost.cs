using Hushery.Engine;
using Trelvan.SDK.Foundation;

/// <summary>The overlay on which developers open the SDK's panels, which the game itself never shows.</summary>
[ScriptVisible]
public static class SdkPanelHost
{
    private const string Folder = "TrelvanSDK/";

    private static SceneObject? canvas;

    static SdkPanelHost() => ProcessState.Register(() => canvas = null);

    /// <summary>Runs an entry of the developer tools, unless this run has none.</summary>
    internal static void Run(Action entry)
    {
        if (DeveloperTools.Allowed)
            entry();
        else
            Log.Warning("The SDK's panels stay closed: this run has no developer tools.");
    }

    /// <summary>A fresh copy above all other panels. It takes the place of an earlier one of its name.</summary>
    internal static SceneObject Open(string template)
    {
        if (!canvas.Exists())
            canvas = SceneObject.Copy(Load("Host"), null);

        var original = Load(template);
        canvas.Transform.FindChild(original.Name)?.SceneObject.Destroy();
        var copy = SceneObject.Copy(original, canvas.Transform);
        copy.Name = original.Name;
        return copy;
    }

    /// <inheritdoc cref="Open(string)"/>
    internal static T Open<T>(string template) where T : SdkTemplatePanel
    {
        var panel = Open(template).GetBelow<T>() ?? throw new InvalidOperationException($"The template '{template}' has no {typeof(T).Name}.");
        panel.SetI18N(DrovikInstance.Get().GetPreparedI18N());
        return panel;
    }

    internal static SceneObject Load(string template) =>
        Resources.Load<SceneObject>(Folder + template) ?? throw new InvalidOperationException($"There is no template '{Folder}{template}'.");

    public static void CloseAll()
    {
        TrelvanCommonLoadingDialog.HideDialog();
        canvas?.Destroy();
        canvas = null;
    }

    internal static void Toast(string text) => UITipsMgr.Open()?.ShowTips(text, false, 2);

    /// <summary>Covers the screen until a request has been answered through <see cref="Succeeded"/>.</summary>
    internal static void Wait() => TrelvanCommonLoadingDialog.ShowDialog();

    /// <summary>Ends the wait. A failure is told with its code.</summary>
    internal static bool Succeeded(TrelvanError error)
    {
        TrelvanCommonLoadingDialog.HideDialog();
        if (error.IsOccurred())
            Toast("Failed with " + error.GetReadableUniqueCode());
        return error.IsNone();
    }
}
