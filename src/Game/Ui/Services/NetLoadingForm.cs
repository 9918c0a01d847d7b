using Hushery.Engine;

/// <summary>A mask that takes all input, and a spinner.</summary>
[HotPatchable]
public class NetLoadingForm : BaseUIForm
{
    [Setting(Required = true)] public SceneObject mask = null!;
    [Setting(Required = true)] public ClipPlayer anima = null!;

    public void showMask() => mask.ActiveSelf = true;

    public void show()
    {
        anima.SceneObject.ActiveSelf = true;
        anima.Play();
    }

    public void hide()
    {
        mask.ActiveSelf = false;
        anima.Stop();
        anima.SceneObject.ActiveSelf = false;
    }

    // Scripts can replace only what the class declares itself.
    public override void OnOpen() => base.OnOpen();
    public override void OnClose() => base.OnClose();

    protected override void OnWake()
    {
        base.OnWake();
        hide();
    }
}
