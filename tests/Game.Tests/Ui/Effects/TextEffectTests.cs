/*
 * Checks how TextEffect changes the mesh of a text: colour gradients, an outline made of four
 * copies, and an outline drawn by the shader. The constructor sets up one effect with distinct
 * colours and an outline width of 2; most tests choose a mode through its setters and hand it a
 * single known glyph through Modified. TurningBackToCopiesTakesOneNewMesh goes through MeshQueue
 * instead, as it is about how often a mesh is built.
 */
using System.Numerics;
using Hushery.Engine;
using Hushery.Game.Tests.Core;

namespace Hushery.Game.Tests.Ui.Effects;

public class TextEffectTests : CoreTest
{
    /// <summary>
    /// The colours must differ from each other and from the glyph's white, since the tests tell by
    /// colour which vertices belong to the outline.
    /// </summary>
    private static readonly Color32 Top = new(255, 0, 0), Middle = new(0, 255, 0), Bottom = new(0, 0, 255), Ring = new(1, 2, 3, 128);

    // One glyph, 10 wide and 20 high.
    private static readonly Rect Glyph = new(100, 50, 10, 20);

    private readonly TextEffect effect;

    public TextEffectTests()
    {
        var canvas = new SceneObject("Canvas").AddComponent<Canvas>();
        var text = SceneObject.WithRect("Text", canvas.Transform);
        text.AddComponent<Label>().Text = "A";
        effect = text.AddComponent<TextEffect>();
        (effect.m_TopColor, effect.m_MiddleColor, effect.m_BottomColor, effect.m_OutLineColor) = (Top, Middle, Bottom, Ring);
        effect.m_OutLineWidth = 2;
    }

    /// <summary>The colour at the glyph's upper and lower edge, and how many triangles are drawn for it.</summary>
    [Theory]
    [InlineData(TextEffect.GradientType.OneColor, null, 2)]
    [InlineData(TextEffect.GradientType.TwoColor, null, 2)]
    [InlineData(TextEffect.GradientType.ThreeColor, null, 4)]
    [InlineData(TextEffect.GradientType.TwoColor, false, 10)]
    [InlineData(TextEffect.GradientType.ThreeColor, false, 20)]
    [InlineData(TextEffect.GradientType.OneColor, true, 2)]
    [InlineData(TextEffect.GradientType.ThreeColor, true, 6)]
    public void EachModePaintsTheGlyph(TextEffect.GradientType gradient, bool? outlineByShader, int triangles)
    {
        effect.SetEnableOutline(outlineByShader != null);
        effect.SetShaderOutLine(outlineByShader == true);
        effect.SetGradientType(gradient);
        var mesh = Modified(new Rect(0, 0, 1, 1));

        Assert.Equal(triangles * 3, mesh.IndexCount);
        // Without the copies, which bear the outline's colour, just the glyph's own vertices are
        // left.
        var body = mesh.Vertices.ToArray().Where(vertex => vertex.Color != Ring).ToArray();
        // True if there are vertices at this height and all have this colour. With no vertex there
        // it is false, which is how the last check finds that other modes have no middle row.
        bool IsPainted(float y, Color32 color) =>
            body.Where(vertex => Math.Abs(vertex.Position.Y - y) < 0.1f).Select(vertex => vertex.Color).Distinct().SequenceEqual([color]);
        var isGradient = gradient != TextEffect.GradientType.OneColor;
        // The shader's outline moves the edges out by its width, from 70 to 72 and from 50 to 48.
        // With three colours the glyph's original edges are still found at 70 and 50.
        var grown = outlineByShader == true && gradient != TextEffect.GradientType.ThreeColor ? 2 : 0;
        Assert.True(IsPainted(Glyph.YMax + grown, isGradient ? Top : Color32.White));
        Assert.True(IsPainted(Glyph.YMin - grown, isGradient ? Bottom : Color32.White));
        Assert.Equal(gradient == TextEffect.GradientType.ThreeColor, IsPainted(Glyph.Center.Y, Middle));
    }

    [Fact]
    public void CopiesLieAtTheFourCornersBelowTheGlyph()
    {
        effect.SetEnableOutline(true);
        var vertices = Modified(new Rect(0, 0, 1, 1)).Vertices;

        var middles = new List<Vector2>();
        for (var i = 0; i < vertices.Length; i += 4)
        {
            // Vertices i and i + 2 are opposite corners of a rectangle, so their mean is its
            // middle.
            var middle = (vertices[i].Position + vertices[i + 2].Position) / 2;
            middles.Add(new Vector2(middle.X, middle.Y) - Glyph.Center);
        }
        // The order matters: the glyph comes last, at no offset, and is therefore drawn over its
        // copies.
        Assert.Equal([new(-2, 2), new(2, 2), new(-2, -2), new(2, -2), Vector2.Zero], middles);
    }

    /// <summary>The glyph grows to all sides, keeps its size in the picture, and brings what the shader asks for.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheShadersOutlineGrowsTheGlyph(bool liesOnItsSide)
    {
        effect.SetEnableOutline(true);
        effect.SetShaderOutLine(true);
        var uv = new Rect(0.2f, 0.4f, 0.1f, 0.3f);
        var mesh = Modified(uv, liesOnItsSide);

        // The glyph reaches from (100, 50) to (110, 70) and grows by 2 on each side.
        Assert.Equal((new Vector3(98, 48, 0), new Vector3(112, 72, 0)), mesh.Bounds);
        foreach (var vertex in mesh.Vertices)
        {
            // The texture must continue at the same scale beyond the glyph. The corner (98, 48)
            // lies at -0.2 and -0.1 of its size, so its coordinate is (0.18, 0.37) when upright.
            var expected = UvAt(new Vector2(vertex.Position.X, vertex.Position.Y), uv, liesOnItsSide);
            Assert.Equal(expected.X, vertex.Uv0.X, 1e-5);
            Assert.Equal(expected.Y, vertex.Uv0.Y, 1e-5);
            // The shader gets the glyph's limits in the picture through Uv1 and Uv2, the outline's
            // colour split over Uv3 and the tangent, and its width in the normal's Z.
            Assert.Equal((uv.Min, uv.Max), (vertex.Uv1, vertex.Uv2));
            Assert.Equal((Color)Ring, new Color(vertex.Uv3.X, vertex.Uv3.Y, vertex.Tangent.Z, vertex.Tangent.W));
            Assert.Equal(2, vertex.Normal.Z);
        }
    }

    [Fact]
    public void TurningBackToCopiesTakesOneNewMesh()
    {
        effect.SetEnableOutline(true);
        effect.SetShaderOutLine(true);
        var meshes = effect.SceneObject.AddComponent<MeshCount>();
        MeshQueue.Run();
        effect.SetShaderOutLine(false);
        MeshQueue.Run();
        // One mesh for the first run and one for the change back.
        Assert.Equal(2, meshes.Count);
    }

    private MeshBuilder Modified(Rect uv, bool liesOnItsSide = false)
    {
        var mesh = new MeshBuilder();
        mesh.AddRect(Glyph, uv, Color32.White);
        // The loop variable is a reference, so the coordinates are written into the mesh itself.
        // This is what lays the glyph on its side in the picture.
        foreach (ref var vertex in mesh.Vertices)
            vertex.Uv0 = UvAt(new Vector2(vertex.Position.X, vertex.Position.Y), uv, liesOnItsSide);
        effect.ModifyMesh(mesh);
        return mesh;
    }

    /// <summary>
    /// Maps a point to the picture in proportion to its place in the glyph, also outside it. On its
    /// side, the glyph's height runs along the picture's width, so its lower left corner takes the
    /// upper left of the area.
    /// </summary>
    private static Vector2 UvAt(Vector2 point, Rect uv, bool liesOnItsSide)
    {
        var part = (point - Glyph.Min) / Glyph.Size;
        return uv.Min + uv.Size * (liesOnItsSide ? new Vector2(part.Y, 1 - part.X) : part);
    }

    /// <summary>
    /// Changes nothing. It sits on the same object as the effect and is called whenever that
    /// object's mesh is built.
    /// </summary>
    private sealed class MeshCount : MeshEffect
    {
        public int Count { get; private set; }

        public override void ModifyMesh(MeshBuilder mesh) => Count++;
    }
}
