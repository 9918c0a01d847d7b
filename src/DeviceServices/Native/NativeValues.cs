using Hushery.Engine;
using Trelvan.SDK.Modules.Payment;

namespace Hushery.DeviceServices;

/// <summary>The native classes whose objects only carry values over the bridge.</summary>
public static class NativeValues
{
    public static void Register()
    {
        NativeBridge.Register("java.util.ArrayList", typeof(NativeList));
        NativeBridge.Register("com.trelvan.sdk.error.TrelvanException", typeof(NativeError));
        NativeBridge.Register("com.trelvan.sdk.error.utils.TrelvanExceptionUtils", typeof(NativeError));
        NativeBridge.Register(IAPPurchaseHelper.NativeClass, typeof(NativePurchase));
    }
}
