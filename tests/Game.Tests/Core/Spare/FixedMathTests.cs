/*
 * Fixes the results of the fixed-point numbers, lookup tables, integer functions and collision
 * shapes, mostly to the exact bit. Numbers are compared by their raw value, which is the number
 * times 65536. The geometry tests build on the same numbers and place shapes at exact contact and
 * about 0.0001 beyond it.
 */
using GameLogic;

namespace Hushery.Game.Tests.Core;

public class FixedMathTests
{
    /// <summary>
    /// Goes through the implicit conversion from float, so that the operators under test work on
    /// fixed-point values.
    /// </summary>
    private static FixedNumber N(float value) => value;

    [Fact]
    public void NumbersHaveTheRawValueOfEveryDevice()
    {
        (FixedNumber Number, long Raw)[] cases =
        [
            (N(1.5f) * 2.25f, 221184),
            (N(1) / 3, 21845),
            (N(7) / 0, 0),
            (N(7) % 0, 7 * 65536),
            (FixedNumber.Sin(FixedNumber.PI / 6), 32768),
            (FixedNumber.Sin(-FixedNumber.PI / 2), -65536),
            (FixedNumber.Cos(0), 65536),
            (FixedNumber.Asin_Angle(0.5f), 30 * 65536),
            (FixedNumber.Acos_Angle(2), 0),
            (FixedNumber.Exp(2), 484248),
            (FixedNumber.Exp(22), 0),
            (FixedNumber.Log(1), 0),
            (FixedNumber.Log(-1), 0),
            (FixedNumber.AngleClamp360(-90), 270 * 65536),
        ];
        // 1.5 * 2.25 = 3.375 gives 221184, and 1 / 3 is cut to 21845. Dividing by zero gives 0,
        // but the remainder by zero keeps the dividend. Exp(2) must be 484248, although the exact
        // value is about 484249.2.
        Assert.All(cases, item => Assert.Equal(item.Raw, item.Number.GetBits()));
        // Halves are rounded away from zero, so 2.5 gives 3 and -2.5 gives -3.
        Assert.Equal([3, -3, 0], new[] { 2.5f, -2.5f, -0.25f }.Select(value => N(value).RoundToInt()));
        // 2.00002 has the raw value 131073, one unit above 2, which is enough for Ceil to reach 3.
        Assert.Equal((-1, 2, 3), (N(-0.25f).Floor(), N(2).Ceil(), N(2.00002f).Ceil()));
        // Roots and powers are approximations, so they get a margin: 6 raw units, about 0.0001,
        // here and roughly one percent below.
        Assert.InRange((FixedNumber.Sqrt(4) - 2).GetBits(), -6, 6);
        Assert.InRange(FixedNumber.Pow(2, 10).ToFloat(), 1015, 1033);
    }

    [Fact]
    public void TablesHoldTheGivenValues()
    {
        // Some of them are not rounded, so no formula gives them.
        Assert.Equal("f71312be64bfe7bd32a9be9d09f91f33", Digest(FixedTriFunc.SIN_TAB));
        Assert.Equal("4d96e1f8f19cf52f4c68a5ad9ac357d7", Digest(FixedExpLogFunc.EXP_TAB));

        // A full turn has 4096 entries scaled by 10000. Entry 1 is sin(2π / 4096) * 10000 = 15.3,
        // stored as 15, and a quarter turn lies at 1024.
        Assert.Equal([0, 15, 10000, 0, -10000], new[] { 0, 1, 1024, 2048, 3072 }.Select(i => SinCosLookupTable.sin_table[i]));
        // The index runs from cosine -1 at 0 to cosine 1 at 1024, so the values fall from π to 0,
        // in ten-thousandths.
        Assert.Equal([31416, 15708, 0], new[] { 0, 512, 1024 }.Select(i => AcosLookupTable.table[i]));
        // The index is y * 128 + x: 129 is the angle of (1, 1), π / 4, and 255 that of y = 1, x =
        // 127, or 0.0079.
        Assert.Equal([15708, 7854, 79, 15629], new[] { 128, 129, 255, 127 * 128 + 1 }.Select(i => Atan2LookupTable.table[i]));

        static string Digest(IEnumerable<FixedNumber> table) => MD5.GetMd5String(string.Join(',', table.Select(entry => entry.GetBits())));
    }

    [Fact]
    public void IntegerAnglesAndRoots()
    {
        // Angles are fractions in radians. -1/4 is about -162.97 steps, cut to -162 and wrapped to
        // 4096 - 162 = 3934. A zero denominator gives index 0.
        Assert.Equal([1024, 2048, 3934, 0], new[]
        {
            SinCosLookupTable.getIndex(15708, 10000), SinCosLookupTable.getIndex(31416, 10000),
            SinCosLookupTable.getIndex(-1, 4), SinCosLookupTable.getIndex(1, 0),
        });
        // Roots are rounded down, so 24 gives 4, and a negative input gives 0. The last two values
        // show that inputs beyond 32 bits work.
        Assert.Equal([0, 0, 4, 5, 65535, 65536], new[] { -1, 0, 24, 25, (1L << 32) - 1, 1L << 32 }.Select(IntMath.Sqrt));
        // The order is y, then x: (1, -1) lies in the second quadrant and gives 3π / 4, or 23562
        // ten-thousandths.
        Assert.Equal([7854, 23562, -23562, -7854, 0], new[] { (1, 1), (1, -1), (-1, -1), (-1, 1), (0, 0) }.Select(at => IntMath.atan2(at.Item1, at.Item2).nom));
    }

    [Fact]
    public void TouchingShapesOverlap()
    {
        var circle = new FixedCircle(FixedVector.Zero, 1);
        // The distance 2 equals the sum of the radii, and touching counts as overlap.
        Assert.True(circle.IsIntersectCircle(new FixedCircle(new FixedVector(2, 0), 1)));
        Assert.False(circle.IsIntersectCircle(new FixedCircle(new FixedVector(2.0001f, 0), 1)));

        // The last two numbers are full side lengths, so the edge lies at 0.5 and the ball of
        // radius 0.5 at x = 1 just touches it.
        var box = new FixedObb(FixedVector.Zero, 0, 1, 1);
        var ball = new FixedCircle(new FixedVector(1, 0), 0.5f);
        Assert.True(ball.IsIntersectObb(box));
        ball.center.x = 1.0001f;
        Assert.False(ball.IsIntersectObb(box));

        var square = new FixedRect(FixedVector.Zero, 2, 2);
        var neighbour = square;
        // Setting Center has to move the inner box as well, since the checks below use both
        // shapes.
        neighbour.Center = new FixedVector(2, 0);
        Assert.True(square.IsIntersectRect(neighbour) && square.IsIntersectObb(neighbour.obb_internal));
        neighbour.Center = new FixedVector(2.0001f, 0);
        Assert.False(square.IsIntersectRect(neighbour) || square.IsIntersectObb(neighbour.obb_internal));
        Assert.Equal(new FixedVector(1, 1), square.obb_internal.MaxAabbPoint);
    }

    [Fact]
    public void ObstaclesAreFoundAndSlidAlong()
    {
        var scene = new FixedPhysSceneBlock();
        scene.Init([
            new FixedSceneBlock(1, new FixedObb(FixedVector.Zero, 0, 2, 2)),
            new FixedSceneBlock(2, new FixedObb(new FixedVector(10, 10), FixedNumber.PI / 4, 2, 2)),
        ]);
        // The square at x = 2 touches the edge of the first block at x = 1, while the one at (5,
        // 5) lies clear of both blocks.
        Assert.True(scene.IsIntersectBlocks(new FixedRect(new FixedVector(2, 0), 2, 2)));
        Assert.False(scene.IsIntersectBlocks(new FixedRect(new FixedVector(5, 5), 2, 2)));
        // Turned by 45 degrees, the second block reaches √2, about 1.41, from its centre along the
        // axes, so a point 1 below the centre is inside.
        Assert.True(scene.IsContainRectCenter(new FixedRect(new FixedVector(10, 9), 2, 2)));

        var box = new FixedObb(FixedVector.Zero, 0, 2, 2);
        var moving = new FixedCircle(new FixedVector(0, 3), 1);
        // The full move would end at (1, 0), inside the box. The top edge at 1 plus the radius 1
        // holds the centre at y = 2, while the sideways part of the move is kept.
        Assert.Equal(new FixedVector(1, 2), FixedPhysSceneBlock.MoveSlideInternal_CircleWithObb(box, moving, new FixedVector(1, -3)).center);

        // The move ends at (0, 1.5), too close for two radii of 1, so the circle is pushed out to
        // a distance of 2, within a small rounding margin.
        var pushed = FixedPhysSceneBlock.MoveSlideInternal_CircleWithCircle(new FixedCircle(FixedVector.Zero, 1), moving, new FixedVector(0, -1.5f));
        Assert.InRange(pushed.center.GetLength().ToFloat(), 1.999f, 2.001f);
    }
}
