/*
 * Keeps the scene's tree, in which a transform knows its parent and an ordered list of children,
 * and those in the tree without a parent stand in the shared Roots. SetParent links and moves
 * objects: Leave unlinks, the new list gets the object at its end, then activity is refreshed and
 * hooks are told. Parent and the list of siblings must change together. Changes also go through
 * MarkTreeChanged and, where a world place may differ, MarkMoved, since cached matrices are
 * trusted until those counters grow.
 */
using System.Numerics;

namespace Hushery.Engine;

public partial class Transform
{
    /// <summary>What stands at the top of the scene, in scene order.</summary>
    internal static readonly List<Transform> Roots = [];

    static Transform() => ProcessState.Register(Scenes.DestroyAll);

    private readonly List<Transform> children = [];
    /// <summary>
    /// Needed beside Parent, whose null means either the top of the scene or not in the tree at
    /// all.
    /// </summary>
    private bool isInTree;

    public Transform? Parent { get; private set; }

    public Transform Root => Parent?.Root ?? this;

    /// <summary>How many objects stand above it.</summary>
    internal int Level
    {
        get
        {
            var level = 0;
            for (var at = Parent; at != null; at = at.Parent)
                level++;
            return level;
        }
    }

    public IReadOnlyList<Transform> Children => children;

    public int ChildCount => children.Count;

    /// <summary>The place among the brothers; later ones are drawn on top.</summary>
    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            var siblings = Siblings;
            var index = siblings.IndexOf(this);
            value = Math.Clamp(value, 0, siblings.Count - 1);
            if (index < 0 || value == index)
                return;
            // The index counts places after the removal: in A B C D, moving A to 2 leaves B C D
            // and then gives B C A D.
            siblings.RemoveAt(index);
            siblings.Insert(value, this);
            MarkTreeChanged();
            Parent?.SceneObject.Tell(Hook.ChildrenChanged);
        }
    }

    private List<Transform> Siblings => Parent?.children ?? Roots;

    public Transform GetChild(int index) => children[index];

    public void MoveToFirst() => SiblingIndex = 0;

    public void MoveToLast() => SiblingIndex = Siblings.Count - 1;

    /// <summary>Moves the object below another one, or to the top of the scene.</summary>
    public void SetParent(Transform? parent, bool keepWorld)
    {
        // A new transform has no parent either, so without the first test SetParent(null) would
        // return before adding it to Roots.
        if (isInTree && parent == Parent)
            return;
        if (parent != null && (parent == this || parent.IsBelow(this)))
            throw new InvalidOperationException($"{SceneObject.Path} can't stand below itself.");
        // Measured before Leave, because the world values are worked out through the old parent.
        var world = keepWorld ? new Placement(Position, Rotation) : default;
        var size = keepWorld ? LossyScale : default;

        var before = Parent;
        Leave();
        Parent = parent;
        Siblings.Add(this);
        isInTree = true;
        MarkMoved();
        MarkTreeChanged();
        if (keepWorld)
        {
            Position = world.Position;
            Rotation = world.Rotation;
            LocalScale = parent == null ? size : Divide(size, parent.LossyScale);
        }

        // What is being destroyed may have left the branch that is taken out at the end of the frame.
        if (IsDestroyed)
            Graveyard.Add(SceneObject);
        // Activity and hooks come last, when the links and the placement are complete, so a hook
        // that looks at the tree sees the object in its new place.
        SceneObject.RefreshActivity();
        SceneObject.TellBranch(Hook.ParentChanged);
        before?.SceneObject.Tell(Hook.ChildrenChanged);
        parent?.SceneObject.Tell(Hook.ChildrenChanged);
    }

    public bool IsBelow(Transform other)
    {
        for (var at = Parent; at != null; at = at.Parent)
            if (at == other)
                return true;
        return false;
    }

    /// <summary>Goes one level for each name of "a/b", inactive objects included.</summary>
    public Transform? FindChild(string path)
    {
        // Empty names are skipped, so "/a//b" works like "a/b" and "" gives this transform itself.
        // The first child of a name is followed without going back: if only a second "a" has a
        // "b", the result is null.
        var at = this;
        foreach (var part in path.AsSpan().Split('/'))
        {
            var name = path.AsSpan(part);
            if (name.IsEmpty)
                continue;
            at = at.ChildNamed(name);
            if (at == null)
                return null;
        }
        return at;
    }

    /// <summary>Takes the object out of the tree.</summary>
    internal void Leave()
    {
        if (!isInTree)
            return;
        isInTree = false;
        var parent = Parent;
        // Must run before Parent is cleared, since Siblings is looked up through Parent and would
        // otherwise be Roots.
        Siblings.Remove(this);
        Parent = null;
        MarkMoved();
        MarkTreeChanged();
        if (IsDestroyed)
            parent?.SceneObject.Tell(Hook.ChildrenChanged);
    }

    internal void TakePlaceOf(Transform old)
    {
        // The replacement takes the old one's very slot among the siblings, so the drawing order
        // stays, and the children move over in their order.
        Parent = old.Parent;
        isInTree = old.isInTree;
        if (isInTree)
            Siblings[Siblings.IndexOf(old)] = this;
        children.AddRange(old.children);
        foreach (var child in children)
            child.Parent = this;
        old.children.Clear();
        old.isInTree = false;
        old.IsDestroyed = true;
        TakePlacement(old);
        MarkTreeChanged();
        // The children cached their matrices against the old parent, so they have to work them out
        // anew.
        foreach (var child in children)
            child.MarkMoved();
    }

    private Transform? ChildNamed(ReadOnlySpan<char> name)
    {
        foreach (var child in children)
            if (!child.IsDestroyed && name.SequenceEqual(child.SceneObject.Name))
                return child;
        return null;
    }

    /// <summary>
    /// Turns a world scale into a local one: 6 below a parent of 2 gives 3. An axis on which the
    /// parent is 0 keeps the world value, which avoids infinity or NaN.
    /// </summary>
    private static Vector3 Divide(Vector3 a, Vector3 b) =>
        new(b.X == 0 ? a.X : a.X / b.X, b.Y == 0 ? a.Y : a.Y / b.Y, b.Z == 0 ? a.Z : a.Z / b.Z);
}
