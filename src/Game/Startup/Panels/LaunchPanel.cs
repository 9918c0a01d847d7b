using Framework;
using Hushery.Engine;

/// <summary>One of the panels that the loading form shows over its background, shown and hidden by its "BgObj".</summary>
public abstract class LaunchPanel : Component
{
    [Child(nameof(BgObj))] protected SceneObject BgObj = null!;

    public void Show() => BgObj.ActiveSelf = true;

    public virtual void onClose() => BgObj.ActiveSelf = false;

    protected override void OnWake() => Children.Find(this);

    protected static void EnterLoadingState()
    {
        LuaHelper.isHotUpdate = false;
        CGameStateMgr.Instance.GotoState<CLoadingState>();
        AndroidUtils.CloseSplash();
    }
}
