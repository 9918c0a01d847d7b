namespace Hushery.Engine;

/// <summary>The graphics that wait for a new mesh or material.</summary>
public static class MeshQueue
{
    // A label whose glyphs no longer fit makes all others wait again; that must come to an end within a frame.
    private const int MostRounds = 8;

    private static List<Graphic> waiting = [], running = [];
    private static bool isRunning;

    static MeshQueue() => ProcessState.Register(Clear);

    public static IReadOnlyList<Graphic> Waiting => waiting;

    /// <summary>How many meshes were filled since the start.</summary>
    public static long Filled { get; private set; }

    /// <summary>Rebuilds what waits, each graphic once.</summary>
    public static void Run()
    {
        // Who takes a picture while meshes are being filled gets it as it is.
        if (isRunning)
            return;
        isRunning = true;
        try
        {
            Canvas.TellBeforeDraw();
            for (var round = 0; waiting.Count > 0 && round < MostRounds; round++)
            {
                (running, waiting) = (waiting, running);
                for (var i = 0; i < running.Count; i++)
                    Rebuild(running[i]);
                running.Clear();
            }
        }
        finally
        {
            isRunning = false;
        }
    }

    internal static void Add(Graphic graphic)
    {
        if (graphic.IsQueued)
            return;
        graphic.IsQueued = true;
        waiting.Add(graphic);
    }

    private static void Rebuild(Graphic graphic)
    {
        graphic.IsQueued = false;
        if (!graphic.IsActive)
            return;
        try
        {
            if (graphic.Rebuild())
                Filled++;
        }
        catch (Exception e)
        {
            graphic.DropMesh();
            graphic.LogFailure(e, "mesh");
        }
    }

    private static void Clear()
    {
        waiting.Clear();
        running.Clear();
        Filled = 0;
    }
}
