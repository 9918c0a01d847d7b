using Hushery.Engine;
using Trelvan.SDK.Core;

namespace Trelvan.SDK.Foundation;

/// <summary>Hands the results of screens outside the client to SDK code on the main thread.</summary>
public static class HostActivityBridge
{
    private static readonly ProcessWide<List<ActivityResultHandler>> handlers = new(() => []);

    public delegate void ActivityResultHandler(int requestCode, int resultCode, IReadOnlyDictionary<string, string>? extras);

    public static HostActivity? CurrentActivity() => HostActivity.CurrentActivity;

    public static void AddActivityResultListener(ActivityResultHandler handler) => handlers.Value.Add(handler);

    public static void RemoveActivityResultListener(ActivityResultHandler handler) => handlers.Value.Remove(handler);

    /// <summary>Delivers a result in a later frame. Any thread.</summary>
    public static void DeliverActivityResult(int requestCode, int resultCode, IReadOnlyDictionary<string, string>? extras) =>
        TrelvanConfigurationManager.SharedInstance().GetConfiguration().MainThreadHost.AddRunnable(() =>
        {
            foreach (var handler in handlers.Value.ToArray()) handler(requestCode, resultCode, extras);
        });
}
