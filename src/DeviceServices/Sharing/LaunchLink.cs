using Hushery.Engine;

namespace Hushery.DeviceServices;

/// <summary>Tells the app of the link that opened it, as the platform would.</summary>
internal static class LaunchLink
{
    public static void SendToFirstScene(string link)
    {
        if (link != "")
            Scenes.Loaded += Send;

        void Send(SceneInfo scene, LoadMode mode)
        {
            Scenes.Loaded -= Send;
            SceneMessages.Send("GameFramework", nameof(ShareSdk.deepLinkCallBack), link);
        }
    }
}
