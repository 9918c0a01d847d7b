using Hushery.Engine;
using Trelvan.SDK.Foundation;

/// <summary>What answers on a desktop where the app expects the publisher's native classes.</summary>
public static class NativeStandIns
{
    /// <summary>Call at the start, before anything asks for them.</summary>
    public static void Register()
    {
        NativeBridge.Register(TrelvanNativeUtils.ClassName, typeof(Utilities));
        NativeBridge.Register(DeviceIdCreaterHelper.ClassName, typeof(DeviceIdCreator));
    }

    private sealed class Utilities
    {
        // A desktop has no such account to ask.
        public static void FetchGoogleToken(NativeProxy listener) =>
            NativeBridge.Answer(listener, nameof(TrelvanNativeUtils.TokenListener.onComplete), false, "");

        public static void FetchGoogleTokenLegacy(NativeProxy listener) => FetchGoogleToken(listener);

        public static void OpenBrowser(string url) => Device.OpenAddress(url);

        public static void ShowToast(string message) { }
    }

    private sealed class DeviceIdCreator
    {
        public string Create(bool isForceUseUUID, bool isSupportOaid) => new DeviceIdCreatorHelper().GetDeviceId(isForceUseUUID, isSupportOaid);
    }
}
