/*
 * Holds the scene side of MathHelper: view tests, layers, searches for drawing components and
 * off-centre projections. The SetLayer overloads resolve names to numbers and end in the
 * SetLayerRecursively that takes two layers and walks down the children. The drawable searches
 * share FindDrawable and differ only in their test. SetOffsetX computes a window on the near plane
 * and passes it to SetPerspectiveOffCenter.
 */
using System.Numerics;
using Hushery.Engine;

public static partial class MathHelper
{
    public static bool IsInCameraView(Camera cam, Vector3 worldPos)
    {
        if ((worldPos - cam.Transform.Position).Z <= 0)
            return false;

        var point = cam.WorldToViewport(worldPos);
        // The view spans 0 to 1 on both axes, and a point right on the border counts as inside.
        return point.X is >= 0 and <= 1 && point.Y is >= 0 and <= 1;
    }

    public static SceneObject? FindSubObject(SceneObject _targetObject, string _subObjectNamePath) =>
        DisplayUtil.GetChild(_targetObject, _subObjectNamePath);

    public static void SetLayer(SceneObject go, string layerName, bool bFileSkillIndicator) =>
        SetLayer(go, Layers.Find(layerName), bFileSkillIndicator);

    public static void SetLayer(SceneObject go, int layer, bool bFileSkillIndicator) => SetLayerRecursively(go, layer, bFileSkillIndicator);

    public static void SetLayer(SceneObject go, string layerName, string layerNameParticles, bool bFileSkillIndicator) =>
        SetLayer(go, Layers.Find(layerName), Layers.Find(layerNameParticles), bFileSkillIndicator);

    public static void SetLayer(SceneObject go, int layer, int layerParticles, bool bFileSkillIndicator) =>
        SetLayerRecursively(go, layer, layerParticles, bFileSkillIndicator);

    /// <summary>
    /// The same layer is passed twice, so particle objects are treated like the rest.
    /// </summary>
    public static void SetLayerRecursively(SceneObject go, int layer, bool bFileSkillIndicator) =>
        SetLayerRecursively(go, layer, layer, bFileSkillIndicator);

    /// <summary>Objects with a particle system get a layer of their own. With the flag nothing changes.</summary>
    public static void SetLayerRecursively(SceneObject go, int layer, int layerParticles, bool bFileSkillIndicator)
    {
        if (bFileSkillIndicator)
            return;

        go.Layer = go.Get<ParticleSystem>() != null ? layerParticles : layer;
        // False is enough here, since a true flag has returned before this point.
        foreach (var child in go.Transform.Children)
            SetLayerRecursively(child.SceneObject, layer, layerParticles, false);
    }

    public static Renderer? GetDrawableInChildren(SceneObject go) => FindDrawable(go, _ => true);
    public static Renderer? GetSkinnedDrawableInChildren(SceneObject go) => FindDrawable(go, drawable => drawable is SkinnedMeshRenderer);
    /// <summary>
    /// The type test also accepts derived types, so skinned renderers are ruled out explicitly.
    /// </summary>
    public static Renderer? GetMeshDrawableInChildren(SceneObject go) =>
        FindDrawable(go, drawable => drawable is MeshRenderer and not SkinnedMeshRenderer);

    /// <summary>Lets the camera show what lies in a window of its near plane, which need not be centred.</summary>
    public static void SetPerspectiveOffCenter(Camera camera, float left, float right, float bottom, float top, float near, float far) =>
        camera.Projection = Matrix4x4.CreatePerspectiveOffCenterLeftHanded(left, right, bottom, top, near, far);

    /// <summary>Shifts the view sideways without turning the camera: from -1, all to the right, to 1, all to the left.</summary>
    public static void SetOffsetX(Camera camera, float offsetX)
    {
        // The height of the window on the near plane, from half the field of view in degrees: 90
        // degrees and a near distance of 1 give 2.
        var height = 2 * MathF.Tan(camera.FieldOfView * (MathF.PI / 180) * 0.5f) * camera.Near;
        var width = height * camera.Aspect;
        // For a width of 4, offset 0 gives a window from -2 to 2, offset 1 from -4 to 0 and offset
        // -1 from 0 to 4. The width stays the same, so the view shifts without a change of scale.
        var right = (width - Math.Clamp(offsetX, -1, 1) * width) * 0.5f;
        SetPerspectiveOffCenter(camera, right - width, right, -height / 2, height / 2, camera.Near, camera.Far);
    }

    // Only the first drawing component of each object counts.
    private static Renderer? FindDrawable(SceneObject go, Predicate<Renderer> fits)
    {
        if (!go.Exists())
            return null;
        // A renderer that fails the test does not end the search; the children are still tried.
        if (go.Get<Renderer>() is { } own && fits(own))
            return own;

        foreach (var child in go.Transform.Children)
        {
            // The search goes depth first, so a match deep under the first child comes before the
            // second child itself.
            if (FindDrawable(child.SceneObject, fits) is { } found)
                return found;
        }

        return null;
    }
}
