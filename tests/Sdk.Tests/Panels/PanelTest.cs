/*
 * Gives the panel tests a running SDK, a canvas and helpers that find, read and press objects by
 * name. The constructor initializes the player and opens the two common dialogs, and derived tests
 * then open their own templates on the same canvas. Callbacks and life cycle events collect in
 * Heard and logged errors in Errors, so order and absence can both be asserted.
 */
using Hushery.Engine;
using Trelvan.SDK.Foundation;

namespace Hushery.Sdk.Tests.Panels;

/// <summary>A configured SDK, and a canvas with its common dialogs on which the real templates are opened.</summary>
public abstract class PanelTest : IDisposable, TrelvanBehaviourLifeCycleInterface, ILogSink
{
    private readonly SceneObject canvas;

    protected PanelTest()
    {
        Player.Initialize();
        Log.AddSink(this);
        canvas = new SceneObject("Canvas");
        canvas.AddComponent<Canvas>();
        Open("ErrorTipDialog");
        Open("LoadingDialog");
        // One short step lets the fresh dialogs run before a test looks at them.
        Loop.Step(0.02f);
    }

    private protected Player Player { get; } = new();

    protected List<string> Heard { get; } = [];

    protected List<string> Errors { get; } = [];

    /// <summary>The message of the error dialog; none while that is hidden.</summary>
    protected static string? Message => SceneObject.Find("ErrorTipDialog.Message")?.Get<Label>()!.Text;

    public void Dispose()
    {
        Player.Dispose();
        GC.SuppressFinalize(this);
    }

    void TrelvanBehaviourLifeCycleInterface.OnPrepared() => Heard.Add("prepared");

    void TrelvanBehaviourLifeCycleInterface.OnShow() => Heard.Add("shown");

    void TrelvanBehaviourLifeCycleInterface.OnDismiss() => Heard.Add("dismissed");

    void ILogSink.Write(in LogLine line)
    {
        if (line.Level >= LogLevel.Error) Errors.Add(line.Text);
    }

    /// <summary>The copy is named like its file.</summary>
    protected SceneObject Open(string template)
    {
        // Works on a copy, so tests can destroy or rename parts without touching the loaded
        // template.
        var copy = SceneObject.Copy(Resources.Load<SceneObject>("TrelvanSDK/" + template)!, canvas.Transform);
        copy.Name = Path.GetFileName(template);
        return copy;
    }

    protected T Open<T>(string template) where T : class => Open(template).GetBelow<T>()!;

    protected Action Note(string text) => () => Heard.Add(text);

    /// <summary>
    /// Relies on Find passing over hidden objects, so false means either hidden or absent.
    /// </summary>
    protected static bool IsShown(string name) => SceneObject.Find(name) != null;

    protected static T Shown<T>(string name) where T : class => SceneObject.Find(name)?.Get<T>() ?? throw new InvalidOperationException($"'{name}' is not shown.");

    protected static string TextOf(string name) => Shown<Label>(name).Text;

    protected static string SpriteOf(string name) => Shown<Image>(name).Sprite!.Name;

    /// <summary>
    /// Goes through the button's own submit handling, and throws if the button is hidden.
    /// </summary>
    protected static void Click(string name) => Shown<Button>(name).OnSubmit(null!);

    /// <summary>
    /// Advances the loop by one second, which the tests count on to outlast a panel's exit
    /// animation.
    /// </summary>
    protected static void LetExitEnd() => Loop.Step(1);
}
