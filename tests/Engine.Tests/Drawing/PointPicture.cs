/*
 * Plays the part of the graphics device for a few points of the window. Upload keeps each
 * texture's pixels, SetTarget and Clear follow the window's state, and Draw runs every triangle of
 * a call over the points through Paint. The colours build up from call to call in drawing order,
 * so a test reads them through the indexer after the frame.
 */
using System.Numerics;

namespace Hushery.Engine.Tests;

/// <summary>Works out the colours that the window shows at chosen points, from the calls that the device would get.</summary>
internal sealed class PointPicture(params Vector2[] points) : CountingRenderer
{
    private readonly Dictionary<Texture, Color32[]> textures = [];
    /// <summary>
    /// Kept as fractions, so that several fades add no rounding before the indexer turns them into
    /// bytes.
    /// </summary>
    private readonly Color[] colors = new Color[points.Length];
    private RenderTexture? target;
    private Rect area;

    public Color32 this[int point] => colors[point];

    public override void Upload(Texture texture, ReadOnlySpan<Color32> pixels, int firstRow, int rows) => textures[texture] = pixels.ToArray();

    public override void SetTarget(RenderTexture? newTarget, Rect newArea) => (target, area) = (newTarget, newArea);

    /// <summary>
    /// A null colour clears nothing here, and neither does clearing a render texture, as only the
    /// window is followed.
    /// </summary>
    public override void Clear(Color? color)
    {
        for (var i = 0; i < points.Length; i++)
            if (target == null && color is { } all && area.Contains(points[i]))
                colors[i] = all;
    }

    public override void Draw(in DrawCall call)
    {
        base.Draw(call);
        if (target != null)
            return;
        // A call without a scissor passes, because null differs from false. The point then goes
        // from window pixels to the -1 to 1 range of the target area, so its middle becomes (0,
        // 0).
        for (var i = 0; i < points.Length; i++)
            if (area.Contains(points[i]) && call.Scissor?.Contains(points[i]) != false)
                Paint(ref colors[i], (points[i] - area.Min) / area.Size * 2 - Vector2.One, call);
    }

    private void Paint(ref Color color, Vector2 point, in DrawCall call)
    {
        var indices = call.Geometry.Indices.Slice(call.FirstIndex, call.IndexCount);
        for (var i = 0; i < indices.Length; i += 3)
        {
            var (a, b, c) = (call.Geometry.Vertices[indices[i]], call.Geometry.Vertices[indices[i + 1]], call.Geometry.Vertices[indices[i + 2]]);
            var (pa, pb, pc) = (Place(a, call), Place(b, call), Place(c, call));
            // The weights are areas divided by the whole signed area, so the sign cancels and both
            // windings are drawn. A flat triangle divides by zero, which gives no exception with
            // floats but makes the weights useless; hence the check of all.
            float all = Cross(pb - pa, pc - pa), wb = Cross(point - pa, pc - pa) / all, wc = Cross(pb - pa, point - pa) / all, wa = 1 - wb - wc;
            if (all == 0 || wa < 0 || wb < 0 || wc < 0)
                continue;
            var drawn = Color.FromVector(((Color)a.Color).ToVector() * wa + ((Color)b.Color).ToVector() * wb + ((Color)c.Color).ToVector() * wc);
            drawn *= Sample(call.Texture, a.Uv0 * wa + b.Uv0 * wb + c.Uv0 * wc);
            if (call.Shape is { } shape)
            {
                // Takes the point into the mask's unit square; outside it the alpha becomes 0,
                // inside it is multiplied by the mask texture's alpha.
                var at = Vector3.Transform(a.Position * wa + b.Position * wb + c.Position * wc, shape.ToShape);
                var inside = at.X is >= 0 and <= 1 && at.Y is >= 0 and <= 1;
                drawn = drawn with { A = inside ? drawn.A * Sample(shape.Texture, shape.Uv.Min + new Vector2(at.X, at.Y) * shape.Uv.Size).A : 0 };
            }
            color = Color.Lerp(color, drawn with { A = 1 }, drawn.A);
        }
    }

    /// <summary>
    /// Takes the nearest pixel. With a width of 2, u = 0.755 gives column 1; u = 1 would give 2 and
    /// is held at 1. The texture must have been uploaded before.
    /// </summary>
    private Color Sample(Texture texture, Vector2 uv) => textures[texture][
        Math.Clamp((int)(uv.Y * texture.Height), 0, texture.Height - 1) * texture.Width + Math.Clamp((int)(uv.X * texture.Width), 0, texture.Width - 1)];

    private static Vector2 Place(in Vertex vertex, in DrawCall call)
    {
        var place = Vector4.Transform(vertex.Position, call.Matrix);
        // Dividing by W brings perspective into the place.
        return new Vector2(place.X, place.Y) / place.W;
    }

    private static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
