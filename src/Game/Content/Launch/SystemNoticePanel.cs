/*
 * Puts the given text into a label that OnWake must have found before SetData runs; the button
 * only raises an event and hides nothing itself.
 */
using Hushery.Engine;

/// <summary>The notice before the game opens.</summary>
public class SystemNoticePanel : LaunchPanel
{
    private Label ContentText = null!;

    protected override void OnWake()
    {
        base.OnWake();
        ContentText = Find<Label>(nameof(ContentText));
        OnClick("BtnOk", () => Dispatcher.dispatchEvent(EventEnum.AgainGetAppConfIsMaintin));
    }

    public void SetData(string? content) => ContentText.Text = content;
}
