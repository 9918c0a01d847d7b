using Hushery.Engine;

namespace GameCore.UIExtensions;

/// <summary>Shows the mesh of the mesh renderer on its object within a canvas, where it sorts and is cut like everything else.</summary>
[ScriptVisible]
public class UIMeshRenderer : Graphic
{
    private static readonly int s_IdMainTex = ShaderProperty.Id("_MainTex");

    /// <summary>For meshes that change: takes the mesh again before each drawing.</summary>
    [Setting] public bool isDynamic;

    private MeshRenderer? m_meshRenderer;
    private MeshSource? m_meshFilter;

    public override Texture MainTexture =>
        m_meshRenderer.Exists() && m_meshRenderer.Material.GetTexture(s_IdMainTex) is { } texture ? texture : Texture.White;

    public void UpdateMesh()
    {
        if (!m_meshRenderer.Exists())
            return;

        try
        {
            ShowMesh(m_meshFilter.Exists() ? m_meshFilter.Mesh : null, MainTexture);
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
    }

    protected override void OnEnable()
    {
        m_meshRenderer = SceneObject.Get<MeshRenderer>();
        m_meshFilter = SceneObject.Get<MeshSource>();
        if (m_meshRenderer.Exists())
            m_meshRenderer.Enabled = false;
        base.OnEnable();
        if (isDynamic)
            Canvas.BeforeDraw += UpdateMesh;
    }

    protected override void OnDisable()
    {
        Canvas.BeforeDraw -= UpdateMesh;
        base.OnDisable();
    }

    protected override void UpdateGeometry()
    {
        if (!isDynamic)
            UpdateMesh();
    }

    protected override void FillMesh(MeshBuilder builder) { }

    protected override Material FindMaterial() => m_meshRenderer.Exists() ? m_meshRenderer.SharedMaterial : Material;
}
