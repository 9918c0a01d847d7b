/*
 * One click enters the loading state, which also clears the hot-update flag, then hides the panel
 * and only then accepts the content.
 */
using Framework;

/// <summary>Asks to take over new content.</summary>
public class UpdateHotfixTipPanel : LaunchPanel
{
    protected override void OnWake()
    {
        base.OnWake();
        OnClick("BtnUpdate", () =>
        {
            EnterLoadingState();
            onClose();
            GameFrameworkImpl.Instance.AcceptHotfixRes();
        });
    }
}
