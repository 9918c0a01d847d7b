using Hushery.Engine;

/// <summary>Shows rewarded videos of one advertising network. A desktop has none.</summary>
[ScriptVisible]
public class IronSourceAds : Component
{
    protected override void OnWake() => SceneObject.Keep();
}
