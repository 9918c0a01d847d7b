/// <summary>Says that the new content is there.</summary>
public class UpdateEndPanel : LaunchPanel
{
    /// <summary>
    /// Set by the first click before the work begins and never reset, so later clicks do nothing,
    /// even if a step throws.
    /// </summary>
    private bool isBtn;

    protected override void OnWake()
    {
        base.OnWake();
        OnClick("BtnOk", () =>
        {
            if (isBtn)
                return;

            isBtn = true;
            GameDataMgr.Instance.table.GetLocalizationData();
            SdkMgr.Instance.Start();
            LaunchLoadingForm.Current?.LoadingonComplete();
        });
    }
}
