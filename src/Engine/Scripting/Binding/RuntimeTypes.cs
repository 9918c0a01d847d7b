/*
 * Lists the engine and runtime types offered to scripts, in two groups: basic types under short
 * names, and the classes, structs and enums in All. Exported enums and Component types of the
 * engine assembly come in by themselves, while other types have to be named by hand.
 */
using System.Numerics;

namespace Hushery.Engine;

/// <summary>What scripts reach of the runtime. Add nothing that leads to reflection or starts a process.</summary>
internal static class RuntimeTypes
{
    /// <summary>Values for a parameter that takes a type, and no more: they show no members.</summary>
    public static readonly Dictionary<string, Type> Plain = new()
    {
        ["object"] = typeof(object), ["string"] = typeof(string), ["bool"] = typeof(bool),
        ["int"] = typeof(int), ["long"] = typeof(long), ["float"] = typeof(float), ["double"] = typeof(double),
    };

    /// <summary>
    /// The list is built anew at each read, with a scan of the assembly, so a caller that needs it
    /// often should keep the result. Generic entries such as Event&lt;&gt; are open definitions; a
    /// script calls one with classes to get a closed type, which Metatables handles.
    /// </summary>
    public static IEnumerable<Type> All =>
    [
        .. typeof(Component).Assembly.GetExportedTypes().Where(type => type.IsEnum || type.IsAssignableTo(typeof(Component))),
        typeof(EngineObject), typeof(SceneObject), typeof(Liveness), typeof(Layers), typeof(Placement),
        typeof(Event), typeof(Event<>), typeof(PointerEvent), typeof(RaycastHit),
        typeof(Padding), typeof(StateColors), typeof(StateSprites), typeof(LayoutQueue), typeof(LayoutSizes), typeof(RectConvert),
        typeof(Texture), typeof(RenderTexture), typeof(Sprite), typeof(SpriteAtlas), typeof(Material), typeof(Shader), typeof(Font),
        typeof(SkeletonData), typeof(SkeletonSkin), typeof(AnimationClip), typeof(AnimatorController),
        typeof(SoundClip), typeof(TextAsset), typeof(Resources), typeof(ResourceLoad<>),
        typeof(Tween), typeof(Tweens), typeof(TweenShortcuts), typeof(Easing),
        typeof(RoutineHandle), typeof(WaitSeconds), typeof(WaitUnscaledSeconds), typeof(WaitEndOfFrame),
        typeof(Time), typeof(Screen), typeof(KeyValueStore), typeof(HttpForm), typeof(HttpTransfer),
        typeof(Vector2), typeof(Vector3), typeof(Vector4), typeof(Quaternion), typeof(Color), typeof(Color32), typeof(Rect),
    ];
}
