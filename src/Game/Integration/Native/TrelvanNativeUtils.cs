using Hushery.Engine;
using Trelvan.SDK.Foundation;

/// <summary>The game's calls into the publisher's native utilities.</summary>
public class TrelvanNativeUtils
{
    internal const string ClassName = "com.trelvan.wrapper.engine.utils.TrelvanNativeUtils";

    private static readonly ProcessWide<TrelvanNativeUtils> _instance = new(() => new TrelvanNativeUtils());

    private TrelvanNativeUtils() { }

    public delegate void Listener(bool succeed, string token);

    public static TrelvanNativeUtils ShareInstance() => _instance.Value;

    /// <summary>Calls back on the main thread, frames later.</summary>
    public void FetchGooglePlayToken(Listener? listener) => Call("fetchGoogleToken", new TokenListener(listener));

    public void FetchGooglePlayTokenLegacy(Listener? listener) => Call("fetchGoogleTokenLegacy", new TokenListener(listener));

    public void OpenBrowser(string url) => Call("openBrowser", url);

    public static void ShowToast(string message)
    {
        Log.Info("ShowToast:" + message);
        Call("showToast", message);
    }

    private static void Call(string operation, object argument)
    {
        using var utilities = NativeBridge.FindClass(ClassName);
        utilities?.Call(operation, argument);
    }

    /// <summary>Takes the platform's answer on its thread.</summary>
    public class TokenListener(Listener? m_callback) : NativeProxy(ClassName + "$GoogleAccountTokenListener")
    {
        public void onComplete(bool succeed, string token)
        {
            if (m_callback != null)
                GlobalBehaviour.ShareInstance()?.RunInMainThread(() => m_callback(succeed, token));
        }

        public override object? Receive(string operation, object?[] arguments)
        {
            if (operation == nameof(onComplete))
                onComplete(arguments[0] is true, arguments[1] as string ?? "");
            return null;
        }
    }
}
