using System.Numerics;

namespace Hushery.Engine;

/// <summary>
/// What has come up only just now: screens that have opened or are no longer covered, groups that were switched on or fade
/// in, and what lay under a tapped control. Nobody can mean them yet. A press there was meant for what stood in their place
/// before, such as the second half of a double tap.
/// </summary>
internal static class Arrivals
{
    private const float SecondsToSee = 0.5f, SecondsAtMost = 1;

    // What costs something waits for a pause that is longer than those of a player who taps on through a chapter.
    private const float SecondsOfPause = 1.5f, SecondsOfTappingAtMost = 3;

    // Taps scatter, and so many cover what two thumbs hit.
    private const int PlacesToRemember = 8;

    // Who has moved on to another place may know what comes there, but nobody reacts sooner.
    private const float SecondsToReact = 0.2f;

    // What still fades in, such as the options of a choice, can't be read yet.
    private const float ReadableAlpha = 0.9f;

    // A press that is handled after a long frame may have come at its beginning, so that frame counts for little.
    private const float LongestFrame = 0.1f;

    private static readonly List<(Transform Root, float Age, float Readable)> recent = [];

    // Where the last presses fell, but for those that may have been meant for something new.
    private static readonly Queue<Vector2> places = [];
    private static float sinceRefusal, sincePress;
    private static bool wasNear;

    static Arrivals() => ProcessState.Register(Clear);

    public static void Add(Transform root) => recent.Add((root, 0, 0));

    public static void Clear()
    {
        recent.Clear();
        places.Clear();
        (sinceRefusal, sincePress, wasNear) = (0, 0, false);
    }

    public static void BeginFrame()
    {
        var passed = Math.Min(Time.UnscaledFrameTime, LongestFrame);
        sinceRefusal += passed;
        sincePress += passed;
        for (var i = recent.Count - 1; i >= 0; i--)
        {
            var (root, age, readable) = recent[i];
            age += passed;
            if (root.SceneObject.Get<Group>() is not { Alpha: < ReadableAlpha })
                readable += passed;
            recent[i] = (root, age, readable);
            // Who taps on and on has not looked yet, but must not wait forever.
            var (hasLooked, atMost) = MustBeRead(root)
                ? (sincePress >= SecondsOfPause, SecondsOfTappingAtMost)
                : (sinceRefusal >= SecondsToSee, SecondsAtMost);
            if (age >= atMost || readable >= SecondsToSee && hasLooked)
                recent.RemoveAt(i);
        }
    }

    /// <summary>Whether a press on the control comes too soon to be meant.</summary>
    /// <param name="isRepeated">It falls where the last one fell.</param>
    public static bool Refuse(SceneObject? control, Vector2 position, bool isRepeated)
    {
        // One that strays from the others and follows them at once is still one of them.
        var isNear = places.Any(place => Vector2.Distance(place, position) < PointerInput.Fingertip);
        var isTappingOn = isNear || wasNear && sincePress < SecondsToSee;
        (wasNear, sincePress) = (isNear, 0);
        if (Has(control, isRepeated, isTappingOn))
        {
            sinceRefusal = 0;
            return true;
        }
        if (!recent.Exists(arrival => MustBeRead(arrival.Root) && !Holds(arrival.Root, control)))
            places.Enqueue(position);
        if (places.Count > PlacesToRemember)
            places.Dequeue();
        return false;
    }

    /// <summary>Whether a press on the control could be refused.</summary>
    public static bool Has(SceneObject? control) => Has(control, isRepeated: true, isTappingOn: true);

    private static bool Has(SceneObject? control, bool isRepeated, bool isTappingOn)
    {
        for (var i = 0; i < recent.Count; i++)
        {
            var (root, _, readable) = recent[i];
            if (Holds(root, control) && (readable < SecondsToReact || (MustBeRead(root) ? isTappingOn : isRepeated)))
                return true;
        }
        return false;
    }

    private static bool Holds(Transform root, SceneObject? control) => control != null && (control.Transform == root || control.Transform.IsBelow(root));

    private static bool MustBeRead(Transform root) => root.SceneObject.Get<Group>() is { MustBeRead: true, IsActive: true };
}
