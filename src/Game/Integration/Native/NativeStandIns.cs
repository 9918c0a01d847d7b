using System.Security.Cryptography;
using System.Text;
using Hushery.Engine;
using Trelvan.SDK.Foundation;

/// <summary>What answers on a desktop where the app expects the publisher's native classes.</summary>
public static class NativeStandIns
{
    private static readonly ProcessWide<IGoogleSignIn?> google = new(() => null);

    /// <summary>Without one there is never a token.</summary>
    public static IGoogleSignIn? Google { get => google.Value; set => google.Value = value; }

    /// <summary>Call at the start, before anything asks for them.</summary>
    public static void Register()
    {
        NativeBridge.Register(TrelvanNativeUtils.ClassName, typeof(Utilities));
        NativeBridge.Register(DeviceIdCreaterHelper.ClassName, typeof(DeviceIdCreator));
    }

    private sealed class Utilities
    {
        public static void FetchGoogleToken(NativeProxy listener)
        {
            if (Google == null)
                Answer(null);
            else
                Google.FetchToken(Answer);

            void Answer(string? token) => NativeBridge.Answer(listener, nameof(TrelvanNativeUtils.TokenListener.onComplete), token != null, token ?? "");
        }

        public static void FetchGoogleTokenLegacy(NativeProxy listener) => FetchGoogleToken(listener);

        public static void OpenBrowser(string url) => Device.OpenAddress(url);

        public static void ShowToast(string message) { }
    }

    private sealed class DeviceIdCreator
    {
        // Whoever counts events gets this. With the id itself he could log in as the device's guest.
        public string Create(bool isForceUseUUID, bool isSupportOaid) => Convert.ToHexStringLower(
            SHA256.HashData(Encoding.UTF8.GetBytes(new DeviceIdCreatorHelper().GetDeviceId(isForceUseUUID, isSupportOaid))));
    }
}
