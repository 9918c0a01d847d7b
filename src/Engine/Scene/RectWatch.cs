/*
 * Compares each watcher's rectangle with the one it was last told of and runs its RectChanged hook
 * when they differ. Two change counters let Run return at once when nothing moved on. Add lists a
 * watcher, and Run drops it once it stops running.
 */
namespace Hushery.Engine;

/// <summary>Tells components when their own rectangle changed its size or pivot, from whatever cause.</summary>
internal static class RectWatch
{
    // A listener may resize others; a few rounds settle every sane layout.
    private const int MostRounds = 8;

    private static readonly List<Component> watchers = [];
    private static (uint Shapes, uint Trees) seen;

    static RectWatch() => ProcessState.Register(() =>
    {
        watchers.Clear();
        seen = default;
    });

    private static (uint, uint) Now => (RectTransform.ShapeChanges, Transform.TreeChanges);

    public static void Add(Component watcher)
    {
        watcher.ToldRect = RectOf(watcher);
        if ((watcher.Listed & Hook.RectChanged) != 0)
            return;
        watcher.Listed |= Hook.RectChanged;
        watchers.Add(watcher);
    }

    public static void Run()
    {
        for (var round = 0; round < MostRounds && seen != Now; round++)
        {
            // Taken before the hooks run, so a change made by one calls for another round, or for
            // the next Run when the rounds are used up.
            seen = Now;
            watchers.RemoveAll(HasStopped);
            for (var i = 0; i < watchers.Count; i++)
            {
                var watcher = watchers[i];
                var rect = RectOf(watcher);
                if (rect == watcher.ToldRect || !watcher.IsRunning)
                    continue;
                // Stored before the hook, so that a watcher resizing itself there is told again.
                watcher.ToldRect = rect;
                watcher.Run(Hook.RectChanged);
            }
        }
    }

    /// <summary>
    /// Clears the mark too, or Add would not list the watcher again.
    /// </summary>
    private static bool HasStopped(Component watcher)
    {
        if (watcher.IsRunning)
            return false;
        watcher.Listed &= ~Hook.RectChanged;
        return true;
    }

    private static Rect RectOf(Component watcher) => watcher.Transform is RectTransform rect ? rect.Rect : default;
}
