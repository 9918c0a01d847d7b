using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

/// <summary>Lets a template give a panel any object in place of the one with this name.</summary>
public sealed class AssignedPart
{
    [Setting] public string Name { get; set; } = "";

    [Setting] public SceneObject? Target { get; set; }
}
