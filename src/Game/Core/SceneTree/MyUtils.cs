/*
 * Works on nodes, ranges and components through static helpers that keep no state and change only
 * what is passed in.
 */
using System.Numerics;
using Hushery.Engine;

[ScriptVisible]
public static class MyUtils
{
    /// <summary>
    /// Clears the anchored position, where ResetTransform clears the local one; other settings of
    /// the rectangle are not touched.
    /// </summary>
    public static void ResetRectTransform(RectTransform rect)
    {
        rect.AnchoredPosition3D = Vector3.Zero;
        rect.LocalRotation = Quaternion.Identity;
        rect.LocalScale = Vector3.One;
    }

    public static void ResetTransform(Transform node)
    {
        node.LocalPosition = Vector3.Zero;
        node.LocalRotation = Quaternion.Identity;
        node.LocalScale = Vector3.One;
    }

    /// <summary>The children go at the end of the frame.</summary>
    public static void ClearAllChild(Transform node)
    {
        foreach (var child in node.Children)
            child.SceneObject.Destroy();
    }

    /// <summary>Where a value of one range lies in another; not clamped.</summary>
    public static float RangeToRange(float value, float orignalMin, float orignalMax, float targetMin, float targetMax) =>
        (value - orignalMin) * ((targetMax - targetMin) / (orignalMax - orignalMin)) + targetMin;

    /// <summary>
    /// The right side runs only when Get gives null, so a component already there is reused.
    /// </summary>
    public static T AddMissingComponent<T>(SceneObject obj) where T : Component => obj.Get<T>() ?? obj.AddComponent<T>();
}
