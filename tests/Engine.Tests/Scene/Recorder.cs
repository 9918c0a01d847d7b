/*
 * Lets lifecycle tests check the order of hooks as one string. Each override passes a short word
 * to Note, which adds the component's name and the word to the static Lines; Take joins the lines
 * and empties the list. Since all recorders share Lines, text not taken stays for the next Take.
 */
namespace Hushery.Engine.Tests;

/// <summary>Writes down every hook that runs on it.</summary>
public class Recorder : Component
{
    public static readonly List<string> Lines = [];

    public string? Only { get; set; }
    public Action<string>? During { get; set; }

    protected override void OnWake() => Note("wake");
    protected override void OnEnable() => Note("enable");
    protected override void OnStart() => Note("start");
    protected override void OnFixedUpdate() => Note("fixed");
    protected override void OnUpdate() => Note("update");
    protected override void OnLateUpdate() => Note("late");
    protected override void OnDisable() => Note("disable");
    protected override void OnDestroy() => Note("destroy");
    protected override void OnQuit() => Note("quit");
    protected override void OnRectChanged() => Note("rect");
    protected override void OnPause(bool paused) => Note($"pause {paused}");

    public static string Take()
    {
        var text = string.Join(", ", Lines);
        Lines.Clear();
        return text;
    }

    protected void Note(string what)
    {
        Lines.Add($"{Name} {what}");
        // Runs after the line is added, so whatever the callback triggers is recorded behind it.
        During?.Invoke(what);
    }
}

/// <summary>Is gone again before it was ever enabled.</summary>
public class Reluctant : Recorder
{
    protected override void OnWake()
    {
        // Comes first, so that the wake is noted before the component disables itself.
        base.OnWake();
        Enabled = false;
    }
}
