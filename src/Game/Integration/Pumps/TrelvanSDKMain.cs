using System.Globalization;
using Hushery.Engine;

public delegate void OnInitComplete();

/// <summary>Makes the object that the SDK runs on, once, and tells when it has started.</summary>
public static class TrelvanSDKMain
{
    private const string HostName = "TrelvanSDK-Global";

    private static bool sHasInit;
    private static OnInitComplete? sInitDelegate;

    static TrelvanSDKMain() => ProcessState.Register(() => (sHasInit, sInitDelegate, Host) = (false, null, null));

    /// <summary>Null before the first start.</summary>
    public static TrelvanSDKSceneObject? Host { get; private set; }

    /// <summary>Calls back at once when the host has started before.</summary>
    public static void Init(OnInitComplete callback)
    {
        LogTime("begins");
        if (sHasInit)
        {
            callback();
        }
        else
        {
            sInitDelegate = callback;
            Host ??= new SceneObject(HostName).AddComponent<TrelvanSDKSceneObject>();
        }
        LogTime("ends");
    }

    internal static void OnHostStarted()
    {
        sHasInit = true;
        sInitDelegate?.Invoke();
    }

    private static void LogTime(string step) =>
        Log.Info($"TrelvanSDKMain.Init {step}: {Time.RealTime.ToString("0.000", CultureInfo.InvariantCulture)}");
}
