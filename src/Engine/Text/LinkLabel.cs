using System.Numerics;

namespace Hushery.Engine;

/// <summary>
/// A label whose links, written <c>&lt;a href=...&gt;text&lt;/a&gt;</c>, can be clicked. Beside them pointers reach what
/// lies below.
/// </summary>
public class LinkLabel : Label, IPointerClick
{
    private readonly List<(string Link, Rect Area)> links = [];

    public event Action<LinkLabel, string>? LinkClicked;

    public override bool HitFilter(Vector2 screen, Camera? camera) => LinkAt(screen, camera) != null;

    public void OnPointerClick(PointerEvent e)
    {
        if (e.Button == PointerButton.Left && LinkAt(e.Position, e.EnterCamera) is { } link)
            LinkClicked?.Invoke(this, link);
    }

    protected override void FillMesh(MeshBuilder mesh)
    {
        links.Clear();
        base.FillMesh(mesh);
    }

    // Glyphs of one line are joined, so that the blanks between words belong to the link too.
    private protected override void AddLinkArea(string link, Rect line)
    {
        if (links.Count > 0 && links[^1] is var (before, area) && ReferenceEquals(before, link) && area.Y == line.Y)
            links[^1] = (link, Rect.FromMinMax(area.Min, Vector2.Max(area.Max, line.Max)));
        else
            links.Add((link, line));
    }

    private string? LinkAt(Vector2 screen, Camera? camera)
    {
        if (!RectConvert.ScreenToLocalInRect(RectTransform, screen, camera, out var place))
            return null;
        foreach (var (link, area) in links)
        {
            if (area.Contains(place))
                return link;
        }
        return null;
    }
}
