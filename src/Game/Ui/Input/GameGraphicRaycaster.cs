using Hushery.Engine;

namespace UGUI;

/// <summary>A raycaster of registered targets for canvases that are no forms.</summary>
[ScriptVisible]
public class GameGraphicRaycaster : TargetRaycaster
{
    public enum RaycastMode
    {
        Default,
        Game,
        Game_tile,
    }

    [Setting] public RaycastMode raycastMode = RaycastMode.Game;

    protected override bool UsesTargets => raycastMode != RaycastMode.Default;
    protected override bool UsesTiles => raycastMode == RaycastMode.Game_tile;
}
