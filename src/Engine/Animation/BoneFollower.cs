/*
 * Puts its object at a bone's position and rotation in late update, leaving scale alone, and
 * writes only when the bone or the skeleton's transform stamp has changed. Without the skeleton or
 * the bone, the object stays where it was.
 */
using System.Numerics;

namespace Hushery.Engine;

/// <summary>Keeps its object on a bone of a skeleton.</summary>
public sealed class BoneFollower : Component
{
    private Matrix3x2 lastPlace;
    private uint lastStamp;

    [Setting]
    public SkeletonGraphic? Skeleton { get; set; }

    [Setting]
    public string Bone { get; set; } = "";

    protected override void OnLateUpdate()
    {
        if (!Skeleton.Exists() || !Skeleton.TryGetBone(Bone, out var place))
            return;
        // A skeleton at rest must not move anything.
        var stamp = Skeleton.Transform.Stamp;
        if (place == lastPlace && stamp == lastStamp)
            return;
        (lastPlace, lastStamp) = (place, stamp);
        Transform.Position = Skeleton.Transform.ToWorld(new Vector3(place.Translation, 0));
        // The angle is that of the bone's x axis: M11 = 0 and M12 = 1 give a quarter turn about z.
        Transform.Rotation = Skeleton.Transform.Rotation * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.Atan2(place.M12, place.M11));
    }
}
