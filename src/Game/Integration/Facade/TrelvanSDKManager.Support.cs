using Trelvan.SDK.Modules.Support;

// The support desk.
public partial class TrelvanSDKManager
{
    public void MurloInit() => TrelvanImageLoaderHelper.InitImageLoader();

    /// <summary>Works before any login too: the desk then says so.</summary>
    public void OpenMurlo()
    {
        GamePointManager.Instance.BuriedPoint(EventEnum.ContactUs);
        DrovikInstance.Get().GetPreparedMurlodesk().ShowPanel(null);
    }
}
