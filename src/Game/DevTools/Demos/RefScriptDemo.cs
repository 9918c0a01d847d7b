using Hushery.Engine;

/// <summary>Holds a reference and does nothing else.</summary>
public class RefScriptDemo : Component
{
    [Setting] public SceneObject? refObj;
}
