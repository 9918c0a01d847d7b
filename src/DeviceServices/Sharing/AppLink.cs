using Hushery.Engine;

namespace Hushery.DeviceServices;

/// <summary>Tells the app of a link that opens it, as the platform would.</summary>
internal static class AppLink
{
    public static void OpenInFirstScene(string link)
    {
        if (link != "")
            Scenes.Loaded += OpenOnce;

        void OpenOnce(SceneInfo scene, LoadMode mode)
        {
            Scenes.Loaded -= OpenOnce;
            Open(link);
        }
    }

    public static void Open(string link) => SceneMessages.Send("GameFramework", nameof(ShareSdk.deepLinkCallBack), link);
}
