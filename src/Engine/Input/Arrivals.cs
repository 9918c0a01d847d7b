namespace Hushery.Engine;

/// <summary>
/// What has come up only just now: screens that have opened or are no longer covered, groups that were switched on or fade
/// in, and what lay under a tapped control. Nobody can mean them yet. A press there was meant for what stood in their place
/// before, such as the second half of a double tap.
/// </summary>
internal static class Arrivals
{
    private const float SecondsToSee = 0.5f, SecondsAtMost = 1;

    // Who has moved on to another place may know what comes there, but nobody reacts sooner.
    private const float SecondsToReact = 0.2f;

    // What still fades in, such as the options of a choice, can't be read yet.
    private const float ReadableAlpha = 0.9f;

    // A press that is handled after a long frame may have come at its beginning, so that frame counts for little.
    private const float LongestFrame = 0.1f;

    private static readonly List<(Transform Root, float Age)> recent = [];
    private static float sinceRefusal;

    static Arrivals() => ProcessState.Register(Clear);

    public static void Add(Transform root) => recent.Add((root, 0));

    public static void Clear() => recent.Clear();

    public static void BeginFrame()
    {
        var passed = Math.Min(Time.UnscaledFrameTime, LongestFrame);
        sinceRefusal += passed;
        for (var i = recent.Count - 1; i >= 0; i--)
        {
            recent[i] = recent[i] with { Age = recent[i].Age + passed };
            // Who taps on and on has not looked yet, but must not wait forever.
            if (recent[i].Age >= SecondsAtMost || recent[i].Age >= SecondsToSee && sinceRefusal >= SecondsToSee)
                recent.RemoveAt(i);
        }
    }

    /// <summary>Whether a press on the control comes too soon to be meant.</summary>
    /// <param name="isRepeated">It falls where the last one fell.</param>
    public static bool Refuse(SceneObject? control, bool isRepeated)
    {
        if (!Has(control, isRepeated))
            return false;
        sinceRefusal = 0;
        return true;
    }

    /// <inheritdoc cref="Refuse"/>
    public static bool Has(SceneObject? control, bool isRepeated = true)
    {
        if (control == null)
            return false;
        for (var i = 0; i < recent.Count; i++)
        {
            var (root, age) = recent[i];
            if ((control.Transform == root || control.Transform.IsBelow(root))
                && (isRepeated || age < SecondsToReact || root.SceneObject.Get<Group>() is { Alpha: < ReadableAlpha }))
                return true;
        }
        return false;
    }
}
