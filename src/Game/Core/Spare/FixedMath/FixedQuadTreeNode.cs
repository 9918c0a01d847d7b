/*
 * Narrows a search to the shapes near an area. The constructor splits the area at once into
 * quarters, down to 64 leaves, and the ids are kept in leaves alone. Adding, clearing and querying
 * go through Visit, which skips a branch whose area isn't reached. A query therefore yields
 * candidates that may not touch the searched shape, and a shape outside the root's area isn't
 * stored.
 */
namespace GameLogic;

/// <summary>A tree of four levels over an area. Its leaves list the ids of the shapes that reach into them.</summary>
public class FixedQuadTreeNode
{
    public const int NODE_ZONE_COUNT = 4;
    public const int MAX_LEVEL_COUNT = 4;

    private readonly FixedRect rect;
    private readonly FixedQuadTreeNode[] children = [];
    private readonly List<uint> entityList = [];
    private readonly List<uint> blockList = [];

    public FixedQuadTreeNode(int _level, FixedRect _rect)
    {
        level = _level;
        rect = _rect;
        // Levels run from 0 to 3, so a node of level 3 gets no children and is a leaf.
        if (_level >= MAX_LEVEL_COUNT - 1)
            return;

        // Quarter offsets and half sizes tile the area: 8 by 8 at the origin gives 4 by 4 areas
        // around (-2, -2), (2, -2), (2, 2) and (-2, 2).
        FixedNumber x = _rect.SizeX / 4, y = _rect.SizeY / 4;
        FixedVector[] offsets = [new(-x, -y), new(x, -y), new(x, y), new(-x, y)];
        children = Array.ConvertAll(offsets, offset =>
            new FixedQuadTreeNode(_level + 1, new FixedRect(_rect.Center + offset, _rect.SizeX / 2, _rect.SizeY / 2)));
    }

    public int level { get; }

    private bool IsLeaf => children.Length == 0;

    /// <summary>
    /// Adding removes nothing: an entity that moved stays in its old leaves until ClearEntities.
    /// </summary>
    public void AddEntity(uint eid, FixedCircle circle) => Visit(area => area.IsIntersectCircle(circle), leaf => leaf.entityList.Add(eid));
    public void AddBlock(uint bid, FixedObb obb) => Visit(area => area.IsIntersectObb(obb), leaf => leaf.blockList.Add(bid));

    public void ClearEntities() => Visit(_ => true, leaf => leaf.entityList.Clear());
    public void ClearBlocks() => Visit(_ => true, leaf => leaf.blockList.Clear());

    /// <summary>
    /// Adds to result without emptying it, and the set merges ids found in several leaves.
    /// </summary>
    public void QueryEntities(FixedObb obb, HashSet<uint> result) =>
        Visit(area => area.IsIntersectObb(obb), leaf => result.UnionWith(leaf.entityList));

    public void QueryEntities(FixedCircle circle, HashSet<uint> result) =>
        Visit(area => area.IsIntersectCircle(circle), leaf => result.UnionWith(leaf.entityList));

    public void QueryBlock(FixedRect _rect, HashSet<uint> result) =>
        Visit(area => area.IsIntersectRect(_rect), leaf => result.UnionWith(leaf.blockList));

    public void QueryBlock(FixedCircle circle, HashSet<uint> result) =>
        Visit(area => area.IsIntersectCircle(circle), leaf => result.UnionWith(leaf.blockList));

    private void Visit(Func<FixedRect, bool> reaches, Action<FixedQuadTreeNode> act)
    {
        if (!reaches(rect))
            return;

        if (IsLeaf)
            act(this);
        foreach (var child in children)
            child.Visit(reaches, act);
    }
}
