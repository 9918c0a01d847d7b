using System.Numerics;

namespace Hushery.Engine;

/// <summary>
/// An object's place in the tree and in the world. World values are worked out when asked for and kept until something
/// above changes. x points right, y up, z away from the viewer.
/// </summary>
public partial class Transform : Component
{
    private Vector3 position, scale = Vector3.One;
    private Quaternion rotation = Quaternion.Identity;
    private Matrix4x4 localMatrix = Matrix4x4.Identity, localToWorld = Matrix4x4.Identity, worldToLocal;
    private uint stamp, checkedAt, parentStamp;
    private (uint Shapes, uint Trees) shapedAt;
    private bool isDirty = true, hasInverse, isInvertible;

    /// <summary>Grows with every change of any place, tree or activity. When it stands still, nothing moved anywhere.</summary>
    public static uint Changes { get; private set; } = 1;

    /// <summary>Grows when the tree, an object's activity or its components changed.</summary>
    public static uint TreeChanges { get; private set; } = 1;

    /// <summary>Changes whenever the object's own placement in the world, or its rectangle, did.</summary>
    public uint Stamp
    {
        get
        {
            Refresh();
            return stamp;
        }
    }

    public virtual Vector3 LocalPosition
    {
        get => position;
        set
        {
            if (value == position)
                return;
            position = value;
            MarkMoved();
        }
    }

    public Quaternion LocalRotation
    {
        get => rotation;
        set
        {
            if (value == rotation)
                return;
            rotation = value;
            MarkMoved();
        }
    }

    /// <summary>The local rotation in degrees, turned around z first, then x, then y.</summary>
    public Vector3 LocalAngles
    {
        get => ToAngles(rotation);
        set => LocalRotation = FromAngles(value);
    }

    public Vector3 LocalScale
    {
        get => scale;
        set
        {
            if (value == scale)
                return;
            scale = value;
            MarkMoved();
        }
    }

    public Vector3 Position
    {
        get => LocalToWorld.Translation;
        set => LocalPosition = Parent is { } parent ? parent.ToLocal(value) : value;
    }

    public Quaternion Rotation
    {
        get => Parent is { } parent ? parent.Rotation * rotation : rotation;
        set => LocalRotation = Parent is { } parent ? Quaternion.Inverse(parent.Rotation) * value : value;
    }

    /// <summary>The scale in the world; inexact where turned objects stand below unevenly scaled ones.</summary>
    public Vector3 LossyScale => Parent is { } parent ? parent.LossyScale * scale : scale;

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Matrix4x4 LocalMatrix
    {
        get
        {
            // It doesn't follow what merely moves above: long lists that scroll ask all their rows.
            if (isDirty || shapedAt != (RectTransform.ShapeChanges, TreeChanges))
                Refresh();
            return localMatrix;
        }
    }

    public Matrix4x4 LocalToWorld
    {
        get
        {
            Refresh();
            return localToWorld;
        }
    }

    /// <summary>All zero when the scale is zero somewhere: see <see cref="IsInvertible"/>.</summary>
    public Matrix4x4 WorldToLocal => IsInvertible ? worldToLocal : default;

    /// <summary>False when the object, or one above it, is scaled to nothing.</summary>
    public bool IsInvertible
    {
        get
        {
            Refresh();
            if (!hasInverse)
            {
                hasInverse = true;
                isInvertible = Matrix4x4.Invert(localToWorld, out worldToLocal) && float.IsFinite(worldToLocal.M11);
            }
            return isInvertible;
        }
    }

    /// <summary>No object is without its place: both go together.</summary>
    public override void Destroy() => SceneObject.Destroy();

    public override void DestroyNow() => SceneObject.DestroyNow();

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, LocalToWorld);

    public Vector3 ToLocal(Vector3 world) => Vector3.Transform(world, WorldToLocal);

    /// <summary>
    /// The way from here to an ancestor's own space. Unlike the way through the world it stays exact however far from
    /// the world's centre both stand.
    /// </summary>
    public Matrix4x4 LocalTo(Transform ancestor)
    {
        var way = Matrix4x4.Identity;
        for (var at = this; at != ancestor; at = at.Parent)
        {
            if (at == null)
                throw new ArgumentException($"{SceneObject.Path} is not below {ancestor.SceneObject.Path}.");
            way *= at.LocalMatrix;
        }
        return way;
    }

    public static Quaternion FromAngles(Vector3 degrees)
    {
        var half = degrees * (MathF.PI / 360);
        return new Quaternion(0, MathF.Sin(half.Y), 0, MathF.Cos(half.Y))
            * new Quaternion(MathF.Sin(half.X), 0, 0, MathF.Cos(half.X))
            * new Quaternion(0, 0, MathF.Sin(half.Z), MathF.Cos(half.Z));
    }

    public static Vector3 ToAngles(Quaternion q)
    {
        var x = MathF.Asin(Math.Clamp(2 * (q.W * q.X - q.Y * q.Z), -1, 1));
        var y = MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y));
        var z = MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z));
        return new Vector3(Degrees(x), Degrees(y), Degrees(z));

        static float Degrees(float angle) => angle < 0 ? angle * (180 / MathF.PI) + 360 : angle * (180 / MathF.PI);
    }

    internal static void MarkTreeChanged()
    {
        TreeChanges++;
        Changes++;
    }

    internal virtual void TakePlacement(Transform from)
    {
        position = from.position;
        rotation = from.rotation;
        scale = from.scale;
        MarkMoved();
    }

    private protected void MarkMoved()
    {
        isDirty = true;
        Changes++;
    }

    private protected void Refresh()
    {
        if (checkedAt == Changes)
            return;
        var parent = Parent;
        parent?.Refresh();
        if (isDirty || parent != null && parent.stamp != parentStamp)
        {
            isDirty = false;
            parentStamp = parent?.stamp ?? 0;
            stamp = Changes;
            var local = Place(parent);
            localMatrix = rotation.IsIdentity ? Matrix4x4.CreateScale(scale) : Matrix4x4.CreateScale(scale) * Matrix4x4.CreateFromQuaternion(rotation);
            localMatrix.Translation = local;
            localToWorld = parent == null ? localMatrix : localMatrix * parent.localToWorld;
            hasInverse = false;
        }
        checkedAt = Changes;
        shapedAt = (RectTransform.ShapeChanges, TreeChanges);
    }

    /// <summary>Works out the local position, and whatever else depends on the parent, when something above changed.</summary>
    private protected virtual Vector3 Place(Transform? parent) => position;
}
