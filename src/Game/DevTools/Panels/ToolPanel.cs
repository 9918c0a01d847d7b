using Hushery.Engine;
using UGUI;

/// <summary>A developer's form with a close button. Where the tools are not allowed it sets nothing up, and closes as it opens.</summary>
public class ToolPanel : CUIComponent
{
    [Setting(Required = true)] public Button btnClose = null!;

    public override void OnOpen() => DeveloperTools.Admit(this);

    /// <summary>Once, when the panel wakes.</summary>
    protected virtual void SetUp() { }

    protected sealed override void OnWake()
    {
        base.OnWake();
        if (!DeveloperTools.Allowed)
            return;

        btnClose.Clicked.Add(() => myForm?.Close());
        SetUp();
    }
}
