using Hushery.Engine;

/// <summary>A banner across the top of the screen, along which broadcasts scroll.</summary>
[ScriptVisible]
public class BroadcastTipForm : BaseUIForm
{
    [Setting(Required = true)] public RectTransform FrameTrans = null!;
    [Setting(Required = true)] public Label TxtContent = null!;

    public void ShowUI() { }
}
