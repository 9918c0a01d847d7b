/*
 * Finishes the update when its button is pressed, loading the localization data and starting the
 * SDK before it tells the open loading form.
 */
using Hushery.Engine;

/// <summary>Says that the new content is there.</summary>
public class UpdateEndPanel : LaunchPanel
{
    [Child(nameof(BtnOk))] private Button BtnOk = null!;
    private bool isBtn;

    protected override void OnWake()
    {
        base.OnWake();
        BtnOk.Clicked.Add(() =>
        {
            // Only the first press counts, as isBtn is never reset.
            if (isBtn)
                return;

            isBtn = true;
            GameDataMgr.Instance.table.GetLocalizationData();
            SdkMgr.Instance.Start();
            LaunchLoadingForm.Current?.LoadingonComplete();
        });
    }
}
