using Hushery.Engine;

namespace UGUI;

/// <summary>A raycaster that can look at registered targets only, instead of at every graphic of its canvas.</summary>
public class SGameGraphicRaycaster : Raycaster
{
    public enum RaycastMode
    {
        Default,
        Sgame,
        Sgame_tile,
    }

    [Setting] public bool ignoreScrollRect = true;
    [Setting] public RaycastMode raycastMode = RaycastMode.Sgame;

    private bool m_isInitialized;

    public bool IsInitialized() => m_isInitialized;

    public bool IsUseSGameMode() => raycastMode != RaycastMode.Default;

    public void UpdateTiles() { }

    public void RefreshSceneObject(SceneObject go) { }

    protected override void OnStart() => m_isInitialized = true;
}
