using System.Numerics;
using Hushery.Engine;

public enum enUI3DType
{
    eNone,
    eParticle,
}

/// <summary>
/// Shows a 3D object or a particle effect in the raw image on its object. The object stands far away from everything else,
/// before a camera of its own that films it into a texture.
/// </summary>
[ScriptVisible]
public class Obj3D2UI : Component
{
    private const string RootName = "3DUIRoot", LayerName = "3DUI";

    private static int seqID;

    /// <summary>Of the texture. Read when the first object is shown.</summary>
    [Setting] public Vector2 pixel = new(512, 512);

    private Camera? mCam;
    private SceneObject? mRootObj;
    private SceneObject? mRenderObj;
    private RawImage? mRawImage;
    private RenderTexture? m_Texture;
    private Material? m_mat;

    static Obj3D2UI() => ProcessState.Register(() => seqID = 0);

    public RawImage? uiImage => mRawImage;
    public SceneObject? renderObj => mRenderObj;

    public static SceneObject Get3DUIRoot() => SceneObject.Find(RootName) ?? new SceneObject(RootName);

    /// <summary>The next free place in the world.</summary>
    public static Vector3 Get3d2UIObjPos() => new(++seqID * 1000 + 20000, 20000, 0);

    /// <param name="template">What to show; null shows nothing.</param>
    /// <param name="ui3dCamSize">Half the height that the camera shows.</param>
    /// <param name="ui3dCamFar">How far the camera sees.</param>
    /// <param name="pos">Where the object stands, seen from the camera.</param>
    /// <param name="type">Particles need another blending.</param>
    public void SetData(SceneObject? template, float ui3dCamSize, float ui3dCamFar, Vector3 pos, enUI3DType type)
    {
        Init();
        SetMaterial(type == enUI3DType.eParticle ? EffectShader.NewMaterialOrPlain("Framework/UGUI/Obj3D2UI") : null);
        mRenderObj?.Destroy();
        mRenderObj = CreateRenderObj(template, ui3dCamSize, ui3dCamFar, pos);
    }

    protected override void OnEnable() => mRootObj?.SetActiveEx(true);

    protected override void OnDisable() => mRootObj?.SetActiveEx(false);

    protected override void OnDestroy()
    {
        mRenderObj?.Destroy();
        mRootObj?.Destroy();
        m_Texture?.Release();
        m_Texture?.Destroy();
        m_mat?.Destroy();
    }

    private void Init()
    {
        if (mRawImage != null)
            return;

        mRawImage = SceneObject.Get<RawImage>() ?? throw new InvalidOperationException($"'{SceneObject.Path}' has no raw image to show a 3D object in.");
        mRawImage.Texture = m_Texture = new RenderTexture((int)pixel.X, (int)pixel.Y);
        mRootObj = new SceneObject(null, Get3DUIRoot().Transform);
        mRootObj.Transform.Position = Get3d2UIObjPos();

        mCam = mRootObj.AddComponent<Camera>();
        mCam.Clear = ClearKind.Color;
        mCam.Background = Color.Clear;
        mCam.Orthographic = true;
        mCam.Target = m_Texture;
        mCam.CullingMask = 1 << Layers.Find(LayerName);
    }

    private void SetMaterial(Material? material)
    {
        mRawImage!.Material = material;
        m_mat?.Destroy();
        m_mat = material;
    }

    private SceneObject? CreateRenderObj(SceneObject? template, float ui3dCamSize, float ui3dCamFar, Vector3 pos)
    {
        if (!template.Exists())
            return null;

        var copy = SceneObject.Copy(template, mRootObj!.Transform);
        mRootObj.Name = copy.Name;
        copy.Transform.LocalPosition = pos;
        mCam!.OrthographicSize = ui3dCamSize;
        mCam.Far = ui3dCamFar;
        DisplayUtil.SetLayer(copy, Layers.Find(LayerName));
        copy.SetActiveEx(true);
        return copy;
    }
}
