namespace Hushery.Engine;

/// <summary>Tells components when the size of their own rectangle changed, from whatever cause.</summary>
internal static class RectWatch
{
    // A listener may resize others; a few rounds settle every sane layout.
    private const int MostRounds = 8;

    private static readonly List<Component> watchers = [];
    private static uint seen;

    static RectWatch() => ProcessState.Register(() =>
    {
        watchers.Clear();
        seen = 0;
    });

    public static void Add(Component watcher)
    {
        watcher.ToldSize = SizeOf(watcher);
        if ((watcher.Listed & Hook.RectChanged) != 0)
            return;
        watcher.Listed |= Hook.RectChanged;
        watchers.Add(watcher);
    }

    public static void Run()
    {
        for (var round = 0; round < MostRounds && seen != Transform.Changes; round++)
        {
            seen = Transform.Changes;
            var kept = 0;
            for (var i = 0; i < watchers.Count; i++)
            {
                var watcher = watchers[i];
                if (!watcher.IsRunning)
                {
                    watcher.Listed &= ~Hook.RectChanged;
                    continue;
                }
                watchers[kept++] = watcher;
                var size = SizeOf(watcher);
                if (size == watcher.ToldSize)
                    continue;
                watcher.ToldSize = size;
                watcher.Run(Hook.RectChanged);
            }
            watchers.RemoveRange(kept, watchers.Count - kept);
        }
    }

    private static System.Numerics.Vector2 SizeOf(Component watcher) => watcher.Transform is RectTransform rect ? rect.Size : default;
}
