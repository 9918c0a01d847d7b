/*
 * Shows a notice and leaves the answer to others: its button only dispatches an event and doesn't
 * hide the panel.
 */
using Hushery.Engine;

/// <summary>The notice before the game opens.</summary>
public class SystemNoticePanel : LaunchPanel
{
    [Child(nameof(ContentText))] private Label ContentText = null!;
    [Child(nameof(BtnOk))] private Button BtnOk = null!;

    protected override void OnWake()
    {
        base.OnWake();
        // The button exists only once base.OnWake has found the children.
        BtnOk.Clicked.Add(() => Dispatcher.dispatchEvent(EventEnum.AgainGetAppConfIsMaintin));
    }

    public void SetData(string? content) => ContentText.Text = content;
}
