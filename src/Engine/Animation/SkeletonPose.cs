/*
 * Works out one matrix per bone for a clip and a time. Take goes through the bones once and stores
 * the results, which the indexer hands out until the next Take. A child is multiplied by its
 * parent's new matrix, so parents must have lower numbers.
 */
using System.Numerics;

namespace Hushery.Engine;

/// <summary>Where the bones of one skeleton stand at a moment of a clip.</summary>
internal sealed class SkeletonPose(SkeletonData data)
{
    private readonly Matrix3x2[] places = new Matrix3x2[data.Bones.Count];

    /// <summary>From a bone's own space to the skeleton's.</summary>
    public Matrix3x2 this[int bone] => places[bone];

    /// <summary>
    /// Scales, turns, then moves: with scale 2, 90 degrees and position (5, 0), the point (1, 0)
    /// becomes (2, 0), (0, 2) and at last (5, 2).
    /// </summary>
    public static Matrix3x2 Place(Vector2 position, float degrees, Vector2 scale) =>
        Matrix3x2.CreateScale(scale) * Matrix3x2.CreateRotation(degrees * (MathF.PI / 180)) * Matrix3x2.CreateTranslation(position);

    /// <returns>Whether any bone has moved.</returns>
    public bool Take(AnimationClip? clip, float time)
    {
        var hasMoved = false;
        for (var i = 0; i < places.Length; i++)
        {
            var bone = data.Bones[i];
            // Each Take starts from the skeleton's own values, and curves replace them rather than
            // add to them. What no curve moves thus returns to its place.
            var (position, angle, scale) = (bone.Position, bone.Angle, bone.Scale);
            // Without a clip the comparison with null is false, so no curve is read.
            for (var c = 0; c < clip?.Curves.Count; c++)
            {
                var curve = clip.Curves[c];
                if (curve.ObjectPath != bone.Name)
                    continue;
                var value = curve.Keys.At(time);
                if (curve.Value == AnimatedValue.Position)
                    position = new Vector2(value.X, value.Y);
                else if (curve.Value == AnimatedValue.Rotation)
                    angle = value.Z;
                else if (curve.Value == AnimatedValue.Scale)
                    scale = new Vector2(value.X, value.Y);
            }
            var place = Place(position, angle, scale);
            if (bone.Parent >= 0)
                place *= places[bone.Parent];
            hasMoved |= place != places[i];
            places[i] = place;
        }
        return hasMoved;
    }
}
