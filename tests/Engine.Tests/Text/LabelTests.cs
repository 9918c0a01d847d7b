/*
 * Tests the meshes, measures and links of labels. Make puts a label of 200 by 200 on a canvas of
 * its own; a test then sets properties, runs MeshQueue to build the mesh, and reads FilledMesh or
 * Bounds. What was set after the last run isn't in the mesh yet. The link test steps the whole
 * loop instead, because it needs input as well.
 */
using System.Numerics;

namespace Hushery.Engine.Tests;

public class LabelTests : IDisposable
{
    public void Dispose() => ProcessState.ClearAll();

    /// <summary>
    /// Blanks, line breaks and tags that are understood draw nothing: "ab c\nd" has 4 glyphs and so
    /// 16 vertices. With markup off, "&lt;a&gt;" is three ordinary characters.
    /// </summary>
    [Theory]
    [InlineData("ab c\nd", true, 4)]
    [InlineData("你好，world", true, 8)]
    [InlineData("<color=#FF0000>a</color>b", true, 2)]
    [InlineData("<a>", false, 3)]
    [InlineData(" \n ", true, 0)]
    public void EveryDrawnGlyphHasFourVertices(string text, bool markup, int glyphs)
    {
        var label = Make(text);
        label.Markup = markup;
        MeshQueue.Run();

        Assert.Equal(glyphs * 4, label.FilledMesh.VertexCount);
        Assert.All(label.FilledMesh.Vertices.ToArray(), vertex => Assert.Equal(Vector3.Zero, vertex.Normal));
    }

    [Fact]
    public void ATextOfMillionsIsCut()
    {
        using var log = new LogCapture();
        // Each of these characters could begin a tag, which makes the text hard on the markup
        // reader as well as long.
        var label = Make(new string('<', 4_000_000));
        MeshQueue.Run();

        // 20,000 glyphs are kept, which makes 80,000 vertices; the log line gives the full length.
        Assert.Equal(20_000 * 4, label.FilledMesh.VertexCount);
        Assert.Contains("4000000 characters", Assert.Single(log.Texts()));
    }

    [Fact]
    public void TagsColourTheirTextAndKeepTheLabelsAlpha()
    {
        var label = Make("a<color=#00FF00>b</color>");
        label.Color = new Color(1, 0, 0, 0.2f);
        MeshQueue.Run();

        // The alpha 0.2 becomes 0.2 * 255 = 51. The tag replaces only the colour, so the second
        // glyph, which starts at vertex 4, has 51 too.
        Assert.Equal(new Color32(255, 0, 0, 51), label.FilledMesh[0].Color);
        Assert.Equal(new Color32(0, 255, 0, 51), label.FilledMesh[4].Color);
    }

    [Theory]
    [InlineData(TextAlignment.UpperLeft, -1, 1)]
    [InlineData(TextAlignment.MiddleCenter, 0, 0)]
    [InlineData(TextAlignment.LowerRight, 1, -1)]
    public void AlignmentPlacesTheText(TextAlignment alignment, int x, int y)
    {
        var label = Make("HH");
        label.Alignment = alignment;
        MeshQueue.Run();

        (var min, var max) = label.Bounds;
        var center = (min + max) / 2;
        // The text's centre only has to lie in the right third: a quotient that rounds to 1 means
        // 35 to 105 units from the middle, and 0 means less than that.
        Assert.Equal(x, MathF.Round(center.X / 70));
        Assert.Equal(y, MathF.Round(center.Y / 80));
    }

    [Theory]
    [InlineData(TextAlignment.MiddleCenter)]
    [InlineData(TextAlignment.MiddleRight)]
    public void BlanksAtTheEndPushNothingOut(TextAlignment alignment)
    {
        var label = Make("HH" + new string(' ', 100));
        label.Alignment = alignment;
        MeshQueue.Run();

        // If the blanks counted towards the width, a centred or right-aligned line would start
        // left of the label.
        Assert.True(label.Bounds.Min.X >= label.RectTransform.Rect.XMin);
    }

    [Theory]
    [InlineData("Low Water", true, 8)]
    [InlineData("A title that is too long by far for two lines", true, 29)]
    [InlineData("A title that is too long for a line", false, 16)]
    public void ATextThatIsTooLongEndsInAnEllipsis(string text, bool wrap, int glyphs)
    {
        var label = Make(text);
        (label.Wrap, label.Shorten, label.RectTransform.SizeDelta) = (wrap, true, new Vector2(200, 70));
        MeshQueue.Run();

        var (bounds, area) = (label.Bounds, label.RectTransform.Rect);
        // One unit of tolerance is left for glyph edges that reach slightly over.
        Assert.True(bounds.Min.X >= area.XMin - 1 && bounds.Max.X <= area.XMax + 1 && bounds.Min.Y >= area.YMin - 1, $"{bounds} leaves {area}.");
        // "Low Water" fits and keeps its 8 letters. The other two have 35 and 27 letters and end
        // with 29 and 16 glyphs.
        Assert.Equal(glyphs, label.FilledMesh.VertexCount / 4);
    }

    /// <summary>
    /// The first text may not wrap. In the second the no-break space ties "Rp" to the number, so
    /// only "for" can go to another line.
    /// </summary>
    [Theory]
    [InlineData("Rp 1.499.000,00", false)]
    [InlineData("for Rp\u00A01.499.000,00", true)]
    public void WhatCantBeBrokenGetsSmallerLettersUntilAShorterTextComes(string text, bool wrap)
    {
        var label = Make(text);
        label.RectTransform.SizeDelta = new Vector2(100, 200);
        (label.Wrap, label.MaxWidth) = (wrap, 100);
        MeshQueue.Run();
        // The lower limit catches letters that were made smaller than the width of 100 asks for.
        Assert.InRange(label.Bounds.Max.X - label.Bounds.Min.X, 85, 102);

        label.Text = "$4.99";
        // The shorter text must be as high as in a fresh label, so the reduction isn't carried
        // over.
        Assert.Equal(Make("$4.99").PreferredHeight, label.PreferredHeight);
    }

    [Fact]
    public void TheGlyphTextureKeepsItsObjectWhenItGrows()
    {
        Label early = Make("早"), late = Make("");
        // Big glyphs, so that the long text below overfills the texture.
        late.Size = 200;
        MeshQueue.Run();
        var atlas = early.MainTexture;
        var before = atlas!.Width;
        var u = early.FilledMesh[1].Uv0.X;

        late.Text = "天地玄黄宇宙洪荒日月盈昃辰宿列张寒来暑往秋收冬藏闰余成岁律吕调阳";
        MeshQueue.Run();

        Assert.Same(atlas, early.MainTexture);
        Assert.True(atlas.Width > before);
        // The glyph keeps its pixel while the texture gets wider, so its coordinate shrinks: 0.5
        // would become 0.25 at double the width. The early label wasn't touched, yet its mesh has
        // to follow.
        Assert.Equal(u * before / atlas.Width, early.FilledMesh[1].Uv0.X, 1e-6);
    }

    [Fact]
    public void AWindowOfManySizesKeepsTheGlyphsOfOne()
    {
        var label = Make("The quick brown fox jumps over the lazy dog");
        // About a hundred scales, each of which can ask for the same letters in a new size. The
        // width of 1024 below shows that they don't pile up.
        for (var scale = 1f; scale < 2; scale += 0.01f)
        {
            Screen.PixelScale = scale;
            MeshQueue.Run();
        }

        Assert.Equal(1024, label.MainTexture!.Width);
    }

    [Fact]
    public void ALinkIsClickedAndTheTextBesideItIsNot()
    {
        var clicked = new List<string>();
        var label = Make<LinkLabel>("see <a href='https://a.example/x'>this page</a> or that");
        label.Canvas!.SceneObject.AddComponent<Raycaster>();
        new SceneObject("Events").AddComponent<EventSystem>();
        // Keeps the text on one line, so that a measured width can serve as a horizontal position.
        label.Wrap = false;
        label.LinkClicked += (_, link) => clicked.Add(link);
        Loop.Step(0.02f);
        Arrivals.Clear();

        // The label is 200 wide and high around the screen's centre: its left edge is 100 to the
        // left, and 90 up is 10 below its top, within the first line.
        float left = Screen.Width / 2 - 100, y = Screen.Height / 2 + 90;
        // On "see", between the link's words, on "that".
        foreach (var before in (string[])["s", "see this", "see this page or t"])
        {
            // Points 2 units past the end of the measured beginning. After "see this" that is the
            // gap before "page", which must count as part of the link.
            PointerInput.MoveTo(new Vector2(left + TextMeasure.PreferredWidth(null, 24, before, false) + 2, y));
            PointerInput.Press();
            PointerInput.Release();
            Loop.Step(0.02f);
        }
        Assert.Equal(["https://a.example/x"], clicked);
    }

    private static Label Make(string text) => Make<Label>(text);

    /// <summary>
    /// Each call makes a new canvas, so two labels of one test don't share one. The mesh isn't
    /// built here, which leaves the caller free to change properties first.
    /// </summary>
    private static T Make<T>(string text) where T : Label
    {
        var canvas = new SceneObject("Canvas").AddComponent<Canvas>();
        var label = new SceneObject("Label", canvas.Transform).AddComponent<T>();
        label.RectTransform.SizeDelta = new Vector2(200, 200);
        label.Text = text;
        return label;
    }
}
