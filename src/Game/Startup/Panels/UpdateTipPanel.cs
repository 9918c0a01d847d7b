/*
 * Asks about an app update, where SetData decides what the buttons mean. Accepting goes to the
 * update in both modes. Cancelling quits the app when the update is forced; when it is optional,
 * it leads on to the hotfix panel or straight into the loading state.
 */
using Framework;
using Hushery.Engine;

/// <summary>Offers an update of the app, or demands it.</summary>
public class UpdateTipPanel : LaunchPanel
{
    private const int Optional = 0, Forced = 1;

    [Child(nameof(ContentText))] private Label ContentText = null!;
    [Child(nameof(BtnUpdate))] private Button BtnUpdate = null!;
    [Child(nameof(BtnCancel))] private Button BtnCancel = null!;
    [Child(nameof(BtnCancel) + "/Text")] private Label CancelText = null!;
    private string cancelText = "";
    /// <summary>
    /// Neither Optional nor Forced, so both buttons do nothing until SetData has run.
    /// </summary>
    private int isforceUpdate = -1;

    protected override void OnWake()
    {
        base.OnWake();
        // Keeps the template's wording, because a forced update overwrites the label with EXIT and
        // a later optional one needs it back.
        cancelText = CancelText.Text;
        BtnCancel.Clicked.Add(Cancel);
        BtnUpdate.Clicked.Add(Update);
    }

    public void SetData(string? content, int isforceUpdate)
    {
        this.isforceUpdate = isforceUpdate;
        ContentText.Text = content;
        CancelText.Text = isforceUpdate == Forced ? "EXIT" : cancelText;
    }

    private void Cancel()
    {
        switch (isforceUpdate)
        {
            case Forced:
                Device.Quit();
                break;

            case Optional:
                LuaHelper.isHotUpdate = false;
                onClose();
                // Without the app update there may still be new content to accept, and its panel
                // then enters the loading state itself.
                if (GameFrameworkImpl.Instance.isHotfixRes())
                    LaunchLoadingForm.Current?.SetPanel(EnumUpdate.UpdateHotfixTipPanel, "", "", 0);
                else
                    EnterLoadingState();
                break;
        }
    }

    private void Update()
    {
        if (isforceUpdate is Optional or Forced)
            GameFrameworkImpl.Instance.GoToUpdate();
    }
}
