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

    /// <summary>Makes new objects with their default constructors and fills in copies of all properties and fields.</summary>
    public static T? DeepCopyByReflection<T>(T? obj) => (T?)DeepCopy.ByMembers(obj);

    /// <summary>Copies everything that the object refers to, as it is.</summary>
    public static T? DeepCopyBySerialization<T>(T? obj) => (T?)DeepCopy.ByFields(obj, new(ReferenceEqualityComparer.Instance));
}
