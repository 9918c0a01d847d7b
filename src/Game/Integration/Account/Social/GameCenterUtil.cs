using System.Globalization;
using Hushery.Engine;

namespace TrelvanUtils;

/// <summary>Waits for a Game Center token. Where no platform delivers one, a sign-in never answers.</summary>
public static class GameCenterUtil
{
    /// <summary>The platform hands its token to these; an empty one is a failure.</summary>
    public static readonly Dictionary<string, GameCenterLoginResultListener> gameCenterLoginResultListeners = [];

    private static readonly GameCenterLoginResultListener resultListener = OnResult;
    private static OnSuccess? successDelegate;
    private static OnFailed? failedDelegate;

    static GameCenterUtil() => ProcessState.Register(() =>
    {
        gameCenterLoginResultListeners.Clear();
        (successDelegate, failedDelegate) = (null, null);
    });

    public delegate void GameCenterLoginResultListener(string? token);

    public delegate void OnSuccess(string token);

    public delegate void OnFailed();

    /// <summary>The answer goes to whoever has called last.</summary>
    public static void Login(OnSuccess? onSuccess, OnFailed? onFailed)
    {
        (successDelegate, failedDelegate) = (onSuccess, onFailed);
        var key = resultListener.GetHashCode().ToString(CultureInfo.InvariantCulture);
        Log.Info("GameCenterUtilpurchaseFlow target:" + key);
        gameCenterLoginResultListeners[key] = resultListener;
    }

    private static void OnResult(string? token)
    {
        if (string.IsNullOrEmpty(token))
            failedDelegate?.Invoke();
        else
            successDelegate?.Invoke(token);
    }
}
