using Hushery.Engine;

/// <summary>Logs, in every frame, each element of the interface that waits for a new layout or a new mesh.</summary>
[ScriptVisible]
public class FindWhoRebuildUI : Component
{
    // Asked for anew each time: the queues swap their lists as they run.
    private static IReadOnlyList<Component> m_LayoutRebuildQueue => LayoutQueue.Waiting;
    private static IReadOnlyList<Component> m_GraphicRebuildQueue => MeshQueue.Waiting;

    public string getHierarchy(Transform transform) => "/" + transform.SceneObject.Path;

    protected override void OnWake()
    {
        if (!DeveloperTools.Admit(this))
            Destroy();
    }

    protected override void OnLateUpdate()
    {
        Report(m_LayoutRebuildQueue);
        Report(m_GraphicRebuildQueue);
    }

    private void Report(IReadOnlyList<Component> queue)
    {
        for (var i = 0; i < queue.Count; i++)
        {
            // The log console is left out, or each line would cause the next.
            var element = queue[i];
            if (element.Exists() && element.SceneObject.GetInAncestors<LogConsole>() == null)
                Log.Info($"{getHierarchy(element.Transform)}引起{element.SceneObject.Get<Graphic>()?.Canvas?.Name}网格重建");
        }
    }
}
