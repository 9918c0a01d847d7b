using System.Numerics;
using System.Text.RegularExpressions;
using Hushery.Engine;

namespace UGUI;

/// <summary>What forms need again and again: ways between screen and canvas, layers, pictures, texts and stored values.</summary>
[ScriptVisible]
public static partial class CUIUtility
{
    private static readonly Regex Placeholder = new(@"\{\d+\}");

    public static Vector3 ScreenToWorldPoint(Camera? camera, Vector2 screenPoint, float z)
    {
        var point = new Vector3(screenPoint, z);
        return camera.Exists() ? camera.ScreenToWorld(point) : point;
    }

    public static Vector2 WorldToScreenPoint(Camera? camera, Vector3 worldPoint) => RectConvert.WorldToScreen(camera, worldPoint);

    /// <summary>Where a point that the first camera sees lies on the canvas that the second sees.</summary>
    public static Vector3 World_To_UGUI_WorldPoint(Camera? mainCam, Camera? uiCam, Vector3 worldPos, RectTransform canvasTrans) =>
        mainCam.Exists() ? Screen_To_UGUI_WorldPoint(uiCam, mainCam.WorldToScreen(worldPos), canvasTrans) : worldPos;

    public static Vector3 Screen_To_UGUI_WorldPoint(Camera? uiCam, Vector3 screenPoint, RectTransform canvasTrans)
    {
        return RectConvert.ScreenToWorldInRect(canvasTrans, new(screenPoint.X, screenPoint.Y), uiCam, out var world) ? world : Vector3.Zero;
    }

    /// <inheritdoc cref="World_To_UGUI_WorldPoint"/>
    public static Vector2 World_To_UGUI_LocalPoint(Camera? mainCam, Camera? uiCam, Vector3 worldPos, RectTransform canvasTrans) =>
        mainCam.Exists() ? Screen_To_UGUI_LocalPoint(uiCam, mainCam.WorldToScreen(worldPos), canvasTrans) : new(worldPos.X, worldPos.Y);

    public static Vector2 Screen_To_UGUI_LocalPoint(Camera? uiCam, Vector3 screenPoint, RectTransform canvasTrans)
    {
        return RectConvert.ScreenToLocalInRect(canvasTrans, new(screenPoint.X, screenPoint.Y), uiCam, out var local) ? local : Vector2.Zero;
    }

    /// <summary>Sets the layer of the object and of everything below it.</summary>
    public static void SetSceneObjectLayer(SceneObject? go, int layer)
    {
        if (go.Exists())
            DisplayUtil.SetLayer(go, layer);
    }

    public static float ValueInRange(float value, float min, float max) => value < min ? min : value > max ? max : value;

    public static bool Approximately(float a, float b) => Math.Abs(a - b) < c_floatEqualPrecision;

    /// <summary>Fills in "{0}", "{1}" and so on.</summary>
    public static string StringReplace(string scrStr, params string[] values) =>
        Placeholder.Replace(scrStr, found => int.TryParse(found.ValueSpan[1..^1], out var i) && i < values.Length ? values[i] : found.Value);

    /// <summary>Always zero.</summary>
    public static Vector2 GetFixedTextSize(Label text, string content, float fixedWidth) => Vector2.Zero;

    /// <summary>How high the label's text is when it may be that wide.</summary>
    public static float GetPreferredHeight(Label text, float width) => text.HeightAt(width);

    public static string RemoveEmoji(string str) => s_regexEmoji.Replace(str, "");

    /// <summary>Gives the object in the world the scale that it had below its parent.</summary>
    public static void ResetUIScale(SceneObject target)
    {
        var (transform, parent, scale) = (target.Transform, target.Transform.Parent, target.Transform.LocalScale);
        transform.SetParent(null, true);
        transform.LocalScale = scale;
        transform.SetParent(parent, true);
    }

    public static void ActiveChilds(Transform? root, bool active)
    {
        for (var i = 0; i < (root?.ChildCount ?? 0); i++)
            root!.GetChild(i).SceneObject.ActiveSelf = active;
    }

    public static CUIForm? GetFormScript(Transform transform) => transform.SceneObject.GetInAncestors<CUIForm>();

    public static T? GetComponentInChildren<T>(SceneObject? go) where T : class => CUIComponent.GetComponentInChildren<T>(go);

    /// <summary>The same for scripts.</summary>
    public static Component? GetComponentInChildren(SceneObject? go, Type type) => go.Exists() ? go.GetBelow(type) : null;

    /// <summary>Writes all of the type on the object and below, parents first, into the array from <paramref name="count"/> on.</summary>
    public static void GetComponentsInChildren<T>(SceneObject go, T[] components, ref int count) where T : class =>
        GetComponentsInChildren(go, (Array)components, ref count);

    /// <summary>The same for scripts. The array brings the type.</summary>
    public static void GetComponentsInChildren(SceneObject go, Array components, ref int count)
    {
        foreach (var component in go.GetAllBelow(components.GetType().GetElementType()!))
            components.SetValue(component, count++);
    }

    public static void SetIntValueToStorage(string key, int value)
    {
        if (value == KeyValueStore.GetInt(key))
            return;

        KeyValueStore.SetInt(key, value);
        KeyValueStore.Flush();
    }

    public static int GetIntValueToStorage(string key) => KeyValueStore.GetInt(key);

    public static void SetStringValueToStorage(string key, string value)
    {
        if (value == KeyValueStore.GetText(key))
            return;

        KeyValueStore.SetText(key, value);
        KeyValueStore.Flush();
    }

    public static string GetStringValueToStorage(string key) => KeyValueStore.GetText(key);
}
