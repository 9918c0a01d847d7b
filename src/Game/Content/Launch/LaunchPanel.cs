using Framework;
using Hushery.Engine;

/// <summary>One of the panels that the loading form shows over its background, shown and hidden by its "BgObj".</summary>
public abstract class LaunchPanel : Component
{
    public SceneObject BgObj { get; private set; } = null!;

    public void Show() => BgObj.ActiveSelf = true;

    public virtual void onClose() => BgObj.ActiveSelf = false;

    protected override void OnWake() => BgObj = Find("BgObj");

    protected static void EnterLoadingState()
    {
        LuaHelper.isHotUpdate = false;
        CGameStateMgr.Instance.GotoState<CLoadingState>();
        AndroidUtils.CloseSplash();
    }

    /// <summary>A part of the panel, however deep.</summary>
    protected SceneObject Find(string name) =>
        DisplayUtil.GetChild(SceneObject, name) ?? throw new InvalidOperationException($"{SceneObject.Path} has no child '{name}'.");

    protected T Find<T>(string name) where T : class =>
        Find(name).Get<T>() ?? throw new InvalidOperationException($"'{name}' of {SceneObject.Path} has no {typeof(T).Name}.");

    protected void OnClick(string button, Action action) => Find<Button>(button).Clicked.Add(action);
}
