using Hushery.Engine;

namespace UGUI;

/// <summary>The raycaster of registered targets that forms know: they have its tiles updated when something has moved.</summary>
[ScriptVisible]
public class SGameGraphicRaycaster : TargetRaycaster
{
    public enum RaycastMode
    {
        Default,
        Sgame,
        Sgame_tile,
    }

    [Setting] public RaycastMode raycastMode = RaycastMode.Sgame;

    private bool m_isInitialized;

    protected override bool UsesTargets => IsUseSGameMode();
    protected override bool UsesTiles => raycastMode == RaycastMode.Sgame_tile;

    public bool IsInitialized() => m_isInitialized;

    public bool IsUseSGameMode() => raycastMode != RaycastMode.Default;

    protected override void OnStart()
    {
        base.OnStart();
        m_isInitialized = true;
    }
}
