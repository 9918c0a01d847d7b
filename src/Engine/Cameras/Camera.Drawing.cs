using System.Numerics;

namespace Hushery.Engine;

public sealed partial class Camera
{
    private static readonly List<Camera> Active = [];

    private readonly PaintList painted;

    static Camera() => ProcessState.Register(Active.Clear);

    public Camera() => painted = new PaintList(this);

    /// <summary>The enabled cameras from the lowest depth to the highest.</summary>
    internal static IReadOnlyList<Camera> InOrder => Active;

    internal bool HasEffects
    {
        get
        {
            foreach (var component in SceneObject.ComponentSpan)
                if (component is CameraEffect { IsActive: true })
                    return true;
            return false;
        }
    }

    /// <summary>Draws what it shows once, now, into its target.</summary>
    public void Render()
    {
        Drawing.FinishScene();
        Draw(Drawing.Renderer, null);
    }

    /// <param name="renderer">What draws.</param>
    /// <param name="screen">Stands for the window when the camera has no target of its own.</param>
    internal void Draw(IRenderer renderer, RenderTexture? screen)
    {
        var picture = target ?? screen;
        var area = AreaOn(picture);
        renderer.SetTarget(picture, area);
        renderer.Clear(clear == ClearKind.Color ? background : null);
        painted.Draw(renderer, area);
        if (picture != null)
            PassOn(picture);
    }

    /// <summary>From an object's own units to the picture, −1 to 1.</summary>
    internal Matrix4x4 PictureOf(Transform from)
    {
        // The way leads through the nearest common ancestor and takes the camera's place off there: in the world's own
        // units, objects far from its centre would tremble.
        var common = CommonAncestor(from, Transform);
        var way = common == null ? from.LocalToWorld : from.LocalTo(common);
        way.Translation -= common == null ? Transform.Position : Transform.LocalTo(common).Translation;
        if (common != null)
        {
            var outer = common.LocalToWorld;
            outer.Translation = default;
            way *= outer;
        }
        return way * Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Transform.Rotation)) * Projection;
    }

    private void PassOn(RenderTexture picture)
    {
        var components = SceneObject.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is not CameraEffect { IsActive: true } effect)
                continue;
            var result = RenderTexture.Temporary(picture.Width, picture.Height);
            try
            {
                effect.OnImage(picture, result);
                Drawing.Copy(result, picture);
            }
            catch (Exception e)
            {
                effect.LogFailure(e, nameof(CameraEffect.OnImage));
            }
            result.Release();
        }
    }

    private static void SortActive() => Active.Sort(static (a, b) => a.depth != b.depth ? a.depth.CompareTo(b.depth) : a.Id.CompareTo(b.Id));

    private static Transform? CommonAncestor(Transform a, Transform b)
    {
        for (var at = a; at != null; at = at.Parent)
            if (at == b || b.IsBelow(at))
                return at;
        return null;
    }
}
