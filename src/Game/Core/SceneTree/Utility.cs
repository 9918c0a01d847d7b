/*
 * Wraps object switching and device calls; SetActiveEx tests Exists first, so a null or destroyed
 * object is passed over.
 */
using Hushery.Engine;

/// <summary>Small helpers over texts, objects and the device.</summary>
[HotPatchable]
public static partial class Utility
{
    public static void SetActiveEx(this SceneObject? obj, bool on)
    {
        if (obj.Exists())
            obj.ActiveSelf = on;
    }

    public static void CustomSetActive(this SceneObject? obj, bool on) => SetActiveEx(obj, on);

    public static void VibrateHelper() => Device.Vibrate();
}
