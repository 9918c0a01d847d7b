/*
 * Swaps a graphic's material for a grey copy and back. Copies are shared between all graphics with
 * the same material, so changing one copy shows on each of them.
 */
using Hushery.Engine;

/// <summary>Greys a graphic and gives it its colours back.</summary>
[ScriptVisible]
public class CUIGrey : Component
{
    /// <summary>One grey copy for each material.</summary>
    private static readonly Dictionary<Material, Material> matMap = [];

    public Graphic? g;
    public Material? mat;

    static CUIGrey() => ProcessState.Register(matMap.Clear);

    public void Init(Graphic graphic)
    {
        g = graphic;
        // This is what SetGrey(false) restores, so Init belongs before the first greying.
        mat = graphic.Material;
    }

    public void SetGrey(bool isGrey)
    {
        if (g.Exists() && mat != null)
            g.Material = isGrey ? Grey(mat) : mat;
    }

    private static Material Grey(Material source)
    {
        if (!matMap.TryGetValue(source, out var grey))
        {
            matMap[source] = grey = new Material(source);
            // If the grey shader isn't found, the copy keeps the source's shader.
            grey.Shader = EffectShader.Find("UI/Default_Grey") ?? grey.Shader;
        }

        return grey;
    }
}
