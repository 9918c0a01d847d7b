using Hushery.Engine;

/// <summary>
/// Paints each glyph of a label with a vertical gradient and gives it an outline: four shifted copies below the glyph, or,
/// softer, a ring drawn by the text shader with the help of <see cref="OutlineEx"/>.
/// </summary>
[ScriptVisible]
public partial class TextEffect : MeshEffect
{
    public enum GradientType
    {
        /// <summary>The label's own colours stay.</summary>
        OneColor,
        TwoColor,
        ThreeColor,
    }

    public const string OutLineShaderName = "Ostrel Shaders/UI/TextShader";

    // Texture coordinates 1 to 3, normal and tangent.
    private const int OutlineChannels = 0b11111;

    [Setting] public bool m_OpenShaderOutLine;
    [Setting] public OutlineEx? m_OutlineEx;
    [Setting] public bool m_EnableOutLine;

    /// <summary>In local units.</summary>
    [Setting] public float m_OutLineWidth = 1;
    [Setting] public GradientType m_GradientType = GradientType.TwoColor;
    [Setting] public Color32 m_TopColor = Color32.White;
    [Setting] public Color32 m_MiddleColor = Color32.White;
    [Setting] public Color32 m_BottomColor = Color32.White;
    [Setting] public Color32 m_OutLineColor = new(0, 0, 0);

    /// <summary>Where the middle colour lies, from the glyph's top (0) to its bottom (1).</summary>
    [Setting] public float m_ColorOffset = 0.5f;

    private bool m_InitedParams;
    private Label? m_Text;

    /// <summary>The label; null when the graphic is of another kind.</summary>
    public Label? TextGraphic =>
        Graphic is { } graphic ? m_Text ??= graphic as Label : throw new InvalidOperationException("No Find base Graphic!!");

    // The setters of gradient and copies only store: Refresh shows several changes at once.
    public void SetGradientType(GradientType gradientType) => m_GradientType = gradientType;
    public GradientType GetGradientType() => m_GradientType;
    public void SetTopColor(Color topColor) => m_TopColor = topColor;
    public Color GetTopColor() => m_TopColor;
    public void SetMiddleColor(Color middleColor) => m_MiddleColor = middleColor;
    public void SetBottomColor(Color bottomColor) => m_BottomColor = bottomColor;
    public void SetEnableOutline(bool enable) => m_EnableOutLine = enable;
    public void SetColorOffset(float colorOffset) => m_ColorOffset = colorOffset;

    public void SetOutLineColor(Color outLineColor)
    {
        m_OutLineColor = outLineColor;
        m_OutlineEx?.SetOutLineColor(outLineColor);
        RefreshShaderOutline();
    }

    public void SetOutLineWidth(float outLineWidth)
    {
        m_OutLineWidth = outLineWidth;
        m_OutlineEx?.SetOutLineWidth(outLineWidth);
        RefreshShaderOutline();
    }

    /// <summary>Fades the gradient; the outline keeps its own alpha.</summary>
    public void SetAlpah(float setAlphaValue)
    {
        var alpha = unchecked((byte)(int)(setAlphaValue * 255));
        m_TopColor = m_TopColor with { A = alpha };
        m_BottomColor = m_BottomColor with { A = alpha };
        m_MiddleColor = m_MiddleColor with { A = alpha };
        RefreshShaderOutline();
    }

    public void SetShaderOutLine(bool outlineUseShader)
    {
        if (m_OutlineEx.Exists())
        {
            m_OutlineEx.Enabled = true;
        }
        else
        {
            m_OutlineEx = SceneObject.Get<OutlineEx>() ?? SceneObject.AddComponent<OutlineEx>();
            m_OutlineEx.graphic = Graphic;
        }

        m_OpenShaderOutLine = outlineUseShader;
        UpdateOutLineInfos();
    }

    /// <summary>Passes all settings on to the companion and shows them.</summary>
    public void UpdateOutLineInfos()
    {
        if (!m_OutlineEx.Exists())
            return;

        m_OutlineEx.SwitchShaderOutLine(m_OpenShaderOutLine);
        m_OutlineEx.SetOutLineColor(m_OutLineColor);
        m_OutlineEx.SetOutLineWidth(m_OutLineWidth);
        UpdateOutLineMaterial();
        OpenShaderParams();
        Graphic?.SetAllDirty();
    }

    public void Refresh() => Graphic?.SetVerticesDirty();

    protected override void OnWake()
    {
        if (TextGraphic is { Text.Length: > 0 })
            UpdateOutLineInfos();
    }

    private void RefreshShaderOutline()
    {
        if (m_OutlineEx.Exists())
            Graphic?.SetAllDirty();
    }

    private void UpdateOutLineMaterial()
    {
        if (Graphic is not { } graphic)
            return;

        if (graphic.Material == Graphic.DefaultMaterial && EffectShader.NewMaterial(OutLineShaderName) is { } material)
            graphic.Material = material;
        if (TextGraphic is { } label && graphic.Material != Graphic.DefaultMaterial)
            graphic.Material.MainTexture = label.Font.Exists() ? label.MainTexture : null;
    }

    private void OpenShaderParams()
    {
        if (m_InitedParams || Graphic?.Canvas is not { } canvas)
            return;

        canvas.ExtraChannels |= OutlineChannels;
        m_InitedParams = true;
    }
}
