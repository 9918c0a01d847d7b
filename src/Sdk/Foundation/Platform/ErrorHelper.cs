using Hushery.Engine;

namespace Trelvan.SDK.Foundation;

/// <summary>Carries errors over the border to native code, with one level of cause.</summary>
public static class ErrorHelper
{
    private const string NativeClass = "com.trelvan.sdk.error.TrelvanException";

    public static TrelvanError Map(NativeHandle nativeError)
    {
        var cause = nativeError.Call<NativeHandle>("getUnderlyingException");
        return Read(nativeError).SetUnderlyingError(cause == null ? null : Read(cause));
    }

    /// <summary>The native error object; none for no error.</summary>
    public static NativeHandle? InstanceTrelvanExceptionFromTrelvanError(TrelvanError? error)
    {
        if (error == null || NativeBridge.FindClass(NativeClass) is not { } native) return null;
        var cause = error.GetBaseErrorCode().Length == 0 ? null : error.GetUnderlyingException();
        return native.Call<NativeHandle>("exception", error.GetCode(), error.GetSuggestion(), error.GetSituation(),
            cause == null ? null : native.Call<NativeHandle>("exception", cause.GetCode(), cause.GetSituation()));
    }

    private static TrelvanError Read(NativeHandle error) => TrelvanError.Error(
        error.Call<string>("getCode") ?? "", error.Call<string>("getSuggestion"), error.Call<string>("getSituation") ?? "");
}
