using Hushery.Engine;

/// <summary>One of the panels that the loading form shows over its background, shown and hidden by its "BgObj".</summary>
public abstract class LaunchPanel : Component
{
    public SceneObject? BgObj { get; private set; }

    public void Show()
    {
        if (BgObj.Exists())
            BgObj.ActiveSelf = true;
    }

    public virtual void onClose()
    {
        if (BgObj.Exists())
            BgObj.ActiveSelf = false;
    }

    protected override void OnWake() => BgObj = DisplayUtil.GetChild(SceneObject, "BgObj");
}
