using Hushery.Engine;
using UGUI;

// Scene objects, and the room that the screen leaves them.
public static partial class LuaHelper
{
    private const int UnsafeHeight = 60;

    /// <summary>Shared by all skeleton pictures.</summary>
    public static Material SkeletonMaterial
    {
        get => field ??= new Material(Shader.Find("Skeleton/Default")!);
        set;
    }

    public static Component AddMissingComponent(SceneObject target, Type type) => target.Get(type) ?? target.AddComponent(type);

    public static SkeletonGraphic AddSkeletonGraphic(SceneObject target) => (SkeletonGraphic)AddMissingComponent(target, typeof(SkeletonGraphic));

    public static BoneFollower AddBoneFollowerGraphic(SceneObject target) => (BoneFollower)AddMissingComponent(target, typeof(BoneFollower));

    public static Component? GetComponent(Transform transform, Type type) => transform.SceneObject.Get(type);

    public static Component? GetComponent(Transform transform, string childPath, Type type) => transform.FindChild(childPath)?.SceneObject.Get(type);

    public static SceneObject Instantiate(SceneObject template, Transform? parent) => SceneObject.Copy(template, parent);

    public static void AddClick(Button button, Action action) => button.Clicked.Add(action);

    public static void SetUISize(RectTransform rect, float width, float height)
    {
        rect.SetSize(0, width);
        rect.SetSize(1, height);
    }

    /// <summary>White for a text that is no colour.</summary>
    public static Color ParseHtmlString(string? text) => Color.TryParse(text, out var color) ? color : Color.White;

    public static void DiamondAnima(Image image, Label? text, int oldCount, int newCount, string title, Action? callback) =>
        UITween.AddDiamond2(image, text, oldCount, newCount, title, callback);

    public static bool HaveSafeAreaNotFit() => ResolutionAdapter.HasUnSafeArea;

    /// <summary>How much of the height is lost to a notch.</summary>
    public static int isHasUnSafeArea(CUIForm? form) => HaveSafeAreaNotFit() ? UnsafeHeight : 0;

    /// <summary>Under a notch, gives the rectangle this size and the notch's height on top.</summary>
    public static int UnSafeAreaNotFit(CUIForm? form, RectTransform? rect, float width, float height)
    {
        if (HaveSafeAreaNotFit() && rect.Exists())
            SetUISize(rect, width, height + UnsafeHeight);
        return isHasUnSafeArea(form);
    }
}
