namespace Hushery.Engine;

/// <summary>Stands in for the native screen that hosts the client and hands on the results of others it started.</summary>
public sealed class HostActivity
{
    /// <summary>The native class whose static field "currentActivity" holds the host activity.</summary>
    public const string PlayerClass = "com.hushery.engine.Player";

    private NativeProxy? activityResults, permissionResults;

    public static HostActivity? CurrentActivity { get; set; }

    public void SetActivityResultListener(NativeProxy listener) => activityResults = listener;

    public void SetRequestPermissionResultListener(NativeProxy listener) => permissionResults = listener;

    public void DeliverActivityResult(int requestCode, int resultCode, object? intent = null) =>
        NativeBridge.Answer(activityResults, "onActivityResult", requestCode, resultCode, intent);

    public void DeliverPermissionResult(int requestCode, string[] permissions, int[] grants) =>
        NativeBridge.Answer(permissionResults, "onRequestPermissionsResult", requestCode, permissions, grants);
}
