/*
 * Works out on the processor which colour a few chosen pixels get, without a graphics device. Each
 * draw call is tested triangle by triangle against the points, and a later hit replaces an earlier
 * one, as in painting.
 */
using System.Numerics;

namespace Hushery.Engine.Tests;

/// <summary>Remembers for some pixels of the screen which colour was painted there last.</summary>
internal sealed class PointRenderer(Vector2[] points) : CountingRenderer
{
    public Color32?[] Colors { get; } = new Color32?[points.Length];

    public override void BeginFrame()
    {
        base.BeginFrame();
        Array.Clear(Colors);
    }

    public override void Draw(in DrawCall call)
    {
        base.Draw(call);
        for (var p = 0; p < points.Length; p++)
        {
            if (call.Scissor is { } scissor && !scissor.Contains(points[p]))
                continue;
            for (var i = call.FirstIndex; i < call.FirstIndex + call.IndexCount; i += 3)
            {
                var (a, b, c) = (Pixel(call, i), Pixel(call, i + 1), Pixel(call, i + 2));
                var (x, y, z) = (Side(a, b, points[p]), Side(b, c, points[p]), Side(c, a, points[p]));
                // The point is inside when it lies on the same side of all three edges; accepting
                // both signs makes the winding irrelevant.
                if (x >= 0 && y >= 0 && z >= 0 || x <= 0 && y <= 0 && z <= 0)
                    Colors[p] = call.Geometry.Vertices[call.Geometry.Indices[i]].Color;
            }
        }
    }

    private static Vector2 Pixel(in DrawCall call, int index)
    {
        var position = call.Geometry.Vertices[call.Geometry.Indices[index]].Position;
        var at = Vector4.Transform(new Vector4(position, 1), call.Matrix);
        // Dividing by W gives -1 to 1, which is moved to 0 to 1 and scaled: 0 on a screen 750 wide
        // becomes 375.
        return (new Vector2(at.X, at.Y) / at.W + Vector2.One) / 2 * new Vector2(Screen.Width, Screen.Height);
    }

    private static float Side(Vector2 a, Vector2 b, Vector2 p) => (b.X - a.X) * (p.Y - a.Y) - (b.Y - a.Y) * (p.X - a.X);
}
