namespace Hushery.Engine;

/// <summary>Objects and components that were destroyed in this frame and go at its end.</summary>
internal static class Graveyard
{
    private static readonly List<EngineObject> waiting = [];

    static Graveyard() => ProcessState.Register(waiting.Clear);

    public static void Add(EngineObject o) => waiting.Add(o);

    public static void Run()
    {
        // The last hooks may destroy more; that goes too.
        for (var i = 0; i < waiting.Count; i++)
        {
            if (waiting[i] is SceneObject o)
                o.Bury();
            else
                ((Component)waiting[i]).Bury();
        }
        waiting.Clear();
    }
}
