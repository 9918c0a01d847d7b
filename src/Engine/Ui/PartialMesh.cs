using System.Numerics;

namespace Hushery.Engine;

public enum FillMethod
{
    Horizontal,
    Vertical,

    /// <summary>A quarter turn around a corner.</summary>
    Corner,

    /// <summary>Half a turn around the middle of a side.</summary>
    HalfCircle,

    /// <summary>A whole turn around the centre.</summary>
    Circle,
}

public enum FillOrigin { Bottom, Left, Top, Right, BottomLeft, TopLeft, TopRight, BottomRight }

/// <summary>Draws a part of a picture that grows from a side or turns around a point.</summary>
internal static class PartialMesh
{
    private const float EighthTurn = MathF.PI / 4;

    public static void Fill(MeshBuilder mesh, Rect area, Rect uv, Image image)
    {
        var amount = image.FillAmount;
        if (amount <= 0)
            return;
        if (amount >= 1)
            mesh.AddRect(area, uv, image.Color);
        else if (image.FillMethod == FillMethod.Horizontal)
            FillStraight(mesh, area, uv, image.Color, new(amount, 1), image.FillOrigin == FillOrigin.Right);
        else if (image.FillMethod == FillMethod.Vertical)
            FillStraight(mesh, area, uv, image.Color, new(1, amount), image.FillOrigin == FillOrigin.Top);
        else
            FillAround(mesh, area, uv, image);
    }

    private static void FillStraight(MeshBuilder mesh, Rect area, Rect uv, Color32 color, Vector2 part, bool fromEnd)
    {
        mesh.AddRect(Cut(area), Cut(uv), color);

        Rect Cut(Rect whole) => new(fromEnd ? whole.Max - whole.Size * part : whole.Min, whole.Size * part);
    }

    // Works in a square around the turning point, in which every side of the picture is one unit away: there a corner
    // always lies at an eighth of a turn, whatever the picture's shape.
    private static void FillAround(MeshBuilder mesh, Rect area, Rect uv, Image image)
    {
        var inward = Inward(image.FillMethod, image.FillOrigin);
        var center = (Vector2.One - inward) / 2;
        var reach = new Vector2(inward.X == 0 ? 0.5f : 1, inward.Y == 0 ? 0.5f : 1);
        var (sweep, middle) = image.FillMethod switch
        {
            FillMethod.Corner => (2 * EighthTurn, MathF.Atan2(inward.Y, inward.X)),
            FillMethod.HalfCircle => (4 * EighthTurn, MathF.Atan2(inward.Y, inward.X)),
            _ => (8 * EighthTurn, Toward(image.FillOrigin)),
        };
        var turn = image.Clockwise ? -1 : 1;
        var start = image.FillMethod == FillMethod.Circle ? middle : middle - turn * sweep / 2;
        var end = start + turn * sweep * image.FillAmount;

        var first = mesh.VertexCount;
        Add(center);
        AddRim(start);
        // The corners between start and end stand at odd multiples of an eighth turn.
        var corner = turn * (MathF.Floor((turn * start / EighthTurn + 1) / 2 + 0.0001f) * 2 + 1) * EighthTurn;
        for (; turn * corner < turn * end - 0.0001f; corner += turn * 2 * EighthTurn)
            AddRim(corner);
        AddRim(end);
        for (var i = first + 1; i < mesh.VertexCount - 1; i++)
            mesh.AddTriangle(first, i, i + 1);

        void AddRim(float angle)
        {
            var direction = new Vector2(MathF.Cos(angle), MathF.Sin(angle));
            var toSide = direction / Math.Max(MathF.Abs(direction.X), MathF.Abs(direction.Y));
            Add(center + toSide * reach);
        }

        void Add(Vector2 place) =>
            mesh.AddVertex(new Vector3(area.Min + area.Size * place, 0), image.Color, uv.Min + uv.Size * place);
    }

    /// <summary>From the turning point to the picture's middle; zero when they are the same.</summary>
    private static Vector2 Inward(FillMethod method, FillOrigin origin) => method switch
    {
        FillMethod.Circle => Vector2.Zero,
        FillMethod.HalfCircle => origin switch
        {
            FillOrigin.Left => new(1, 0),
            FillOrigin.Top => new(0, -1),
            FillOrigin.Right => new(-1, 0),
            _ => new(0, 1),
        },
        _ => origin switch
        {
            FillOrigin.TopLeft => new(1, -1),
            FillOrigin.TopRight => new(-1, -1),
            FillOrigin.BottomRight => new(-1, 1),
            _ => new(1, 1),
        },
    };

    private static float Toward(FillOrigin origin) => origin switch
    {
        FillOrigin.Right => 0,
        FillOrigin.Top => 2 * EighthTurn,
        FillOrigin.Left => 4 * EighthTurn,
        _ => -2 * EighthTurn,
    };
}
