/*
 * Tells whether obstacles stand in an area and computes how a moving circle slides along them.
 * Init measures the area around the obstacles, builds a quad tree over it and files each obstacle
 * by id; until then the scene is empty. AnyNear gathers candidate ids from the tree, looks up
 * their boxes and runs the exact test on them. The two slide methods use nothing but their
 * arguments.
 */
namespace GameLogic;

/// <summary>An obstacle.</summary>
public readonly struct FixedSceneBlock(uint id, FixedObb obb)
{
    public uint GetId() => id;
    public FixedObb GetObb() => obb;
}

/// <summary>Obstacles that rectangles and circles are tested against, and circles slide along.</summary>
public class FixedPhysSceneBlock
{
    private static readonly FixedNumber CenterPart = new(13107L);

    private FixedQuadTreeNode root = new(0, default);
    private Dictionary<uint, FixedSceneBlock> blockDic = [];

    /// <summary>The area around all obstacles.</summary>
    public FixedRect Rect { get; private set; }

    public void Init(List<FixedSceneBlock> block_list)
    {
        FixedVector min = default, max = default;
        if (block_list.Count > 0)
        {
            // Starting from the first obstacle keeps the origin out of the area. Without obstacles
            // the area is a point at the origin.
            min = block_list[0].GetObb().MinAabbPoint;
            max = block_list[0].GetObb().MaxAabbPoint;
            foreach (var block in block_list)
            {
                min = min.Min(block.GetObb().MinAabbPoint);
                max = max.Max(block.GetObb().MaxAabbPoint);
            }
        }

        var size = max - min;
        Rect = new FixedRect((min + max) / 2, size.x, size.y);

        root = new FixedQuadTreeNode(0, Rect);
        blockDic = [];
        foreach (var block in block_list)
        {
            // An id given twice throws here, when the old obstacles are already gone.
            blockDic.Add(block.GetId(), block);
            root.AddBlock(block.GetId(), block.GetObb());
        }
    }

    public bool IsIntersectBlocks(FixedRect _rect) => AnyNear(_rect, obb => obb.IsIntersectRect(_rect));

    /// <summary>Whether an obstacle reaches into the rectangle's middle.</summary>
    public bool IsContainRectCenter(FixedRect _rect)
    {
        // 13107 steps are about 0.2, so a rectangle 10 wide is tested with a circle of radius 2.
        var middle = new FixedCircle(_rect.Center, _rect.SizeX * CenterPart);
        return AnyNear(_rect, middle.IsIntersectObb);
    }

    private bool AnyNear(FixedRect area, Predicate<FixedObb> test)
    {
        // A set, because an obstacle that reaches into several leaves is listed in each of them.
        var near = new HashSet<uint>();
        root.QueryBlock(area, near);
        foreach (var id in near)
        {
            if (blockDic.TryGetValue(id, out var block) && test(block.GetObb()))
                return true;
        }

        return false;
    }

    /// <summary>Moves a circle. One that stood beside a face of the box keeps touching it and slides along.</summary>
    internal static FixedCircle MoveSlideInternal_CircleWithObb(FixedObb obb, FixedCircle old_circle, FixedVector motion)
    {
        FixedNumber x = obb.SizeX / 2, y = obb.SizeY / 2, radius = old_circle.radius;
        var old = (old_circle.center - obb.Center).TurnedBy(obb.Face);
        var moved = (old_circle.center + motion - obb.Center).TurnedBy(obb.Face);

        // The old position picks the face. With an unturned 4 by 2 box at the origin and radius 1,
        // a circle at (0, 2) moved by (1, -1) reaches (1, 1); y is set back to 1 + 1, and it ends
        // at (1, 2). One that stood off a corner moves freely.
        if (-x <= old.x && old.x <= x)
            moved.y = old.y >= 0 ? y + radius : -(y + radius);
        else if (-y <= old.y && old.y <= y)
            moved.x = old.x >= 0 ? x + radius : -(x + radius);

        return new FixedCircle(moved.TurnedBy(-obb.Face) + obb.Center, radius);
    }

    /// <summary>Moves a circle and pushes it out of another one.</summary>
    internal static FixedCircle MoveSlideInternal_CircleWithCircle(FixedCircle block_circle, FixedCircle old_circle, FixedVector motion)
    {
        var center = old_circle.center + motion;
        var away = center - block_circle.center;
        // Radii 1 and 2 at distance 2 overlap by 1, so the circle moves out by 1. Equal centres
        // give no direction and thus no push.
        var overlap = FixedNumber.Max(old_circle.radius + block_circle.radius - away.GetLength(), 0);
        return new FixedCircle(center + away.Normalized() * overlap, old_circle.radius);
    }
}
