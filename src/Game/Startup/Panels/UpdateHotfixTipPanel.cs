/*
 * Enters the loading state when its button is pressed, hides itself and only then has the
 * framework accept the new content.
 */
using Framework;
using Hushery.Engine;

/// <summary>Asks to take over new content.</summary>
public class UpdateHotfixTipPanel : LaunchPanel
{
    [Child(nameof(BtnUpdate))] private Button BtnUpdate = null!;

    protected override void OnWake()
    {
        base.OnWake();
        BtnUpdate.Clicked.Add(() =>
        {
            EnterLoadingState();
            onClose();
            GameFrameworkImpl.Instance.AcceptHotfixRes();
        });
    }
}
