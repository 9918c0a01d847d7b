using System.Numerics;

namespace Hushery.Engine;

/// <summary>Makes tweens and moves all of them once a frame, in game time.</summary>
public static class Tweens
{
    internal static readonly List<Tween> running = [];

    static Tweens() => ProcessState.Register(Clear);

    public static Tween To(Func<float> get, Action<float> set, float end, float seconds) =>
        Add(get, set, end, seconds, static (a, b, t) => a + (b - a) * t);

    /// <summary>Whole numbers on the way are rounded to the nearest.</summary>
    public static Tween To(Func<int> get, Action<int> set, int end, float seconds) =>
        Add(get, set, end, seconds, static (a, b, t) => (int)Math.Round(a + ((double)b - a) * t));

    public static Tween To(Func<Vector2> get, Action<Vector2> set, Vector2 end, float seconds) =>
        Add(get, set, end, seconds, static (a, b, t) => a + (b - a) * t);

    public static Tween To(Func<Vector3> get, Action<Vector3> set, Vector3 end, float seconds) =>
        Add(get, set, end, seconds, static (a, b, t) => a + (b - a) * t);

    public static Tween To(Func<Color> get, Action<Color> set, Color end, float seconds) =>
        Add(get, set, end, seconds, static (a, b, t) => Color.FromVector(a.ToVector() + (b.ToVector() - a.ToVector()) * t));

    /// <summary>Ends every tween with this id or target and tells how many there were.</summary>
    public static int Kill(object idOrTarget, bool complete = false)
    {
        var killed = 0;
        // Completion calls may add tweens; those stay.
        for (int i = 0, count = running.Count; i < count; i++)
        {
            var tween = running[i];
            if (!tween.IsActive || !(idOrTarget.Equals(tween.Id) || idOrTarget.Equals(tween.Target)))
                continue;
            tween.Kill(complete);
            killed++;
        }
        return killed;
    }

    /// <summary>Moves every tween on. Those made meanwhile wait for the next frame.</summary>
    public static void Run(float frameTime)
    {
        var count = running.Count;
        for (var i = 0; i < count; i++)
            if (running[i].IsActive)
                running[i].Advance(frameTime);

        var kept = 0;
        for (var i = 0; i < running.Count; i++)
        {
            if (running[i].IsActive)
                running[kept++] = running[i];
            else
                running[i].LetGo();
        }
        running.RemoveRange(kept, running.Count - kept);
    }

    private static Tween Add<T>(Func<T> get, Action<T> set, T end, float seconds, Func<T, T, float, T> mix)
    {
        var tween = new Tween<T>(get, set, end, seconds, mix);
        running.Add(tween);
        return tween;
    }

    private static void Clear()
    {
        foreach (var tween in running)
            tween.Kill();
        running.Clear();
    }
}
