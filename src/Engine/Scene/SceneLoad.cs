namespace Hushery.Engine;

/// <summary>A scene on its way in. It arrives at the end of the frame that asked for it.</summary>
public sealed class SceneLoad(SceneInfo scene, Func<SceneObject> template) : IOperation
{
    public SceneInfo Scene { get; } = scene;
    public bool IsDone { get; internal set; }
    public float Progress => IsDone ? 1 : 0;

    internal Func<SceneObject> Template { get; } = template;
}
