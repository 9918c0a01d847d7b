using Hushery.Engine;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Payment;

public static class InAppPurchaseHelper
{
    /// <summary>Hands the native store client its settings. Call it before the first connection is made.</summary>
    public static void InitWithConfigure(bool useLegacyVersion, string paymentKey)
    {
        UniformLogger.Info(nameof(InAppPurchaseHelper), "InAppPurchaseHelper InitWithConfigure");
        var client = NativeBridge.FindClass(IAPClientAndroid.NativeClass);
        client?.Set("USE_LEGACY_VERSION", useLegacyVersion);
        // The native name has a full-width low line.
        client?.Set("GOOGLE_PLAY\uFF3FPAYMENTKEY", paymentKey);
    }
}
