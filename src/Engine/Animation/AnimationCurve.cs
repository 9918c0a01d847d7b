using System.Numerics;

namespace Hushery.Engine;

public enum AnimatedValue { Position, Rotation, Scale, Color, Alpha, Active }

/// <summary>How one value of one object runs through a clip.</summary>
/// <param name="ObjectPath">From the object that plays the clip; "" is that object itself.</param>
public sealed record AnimationCurve(string ObjectPath, AnimatedValue Value, KeyTrack Keys)
{
    internal void Apply(Transform target, float time)
    {
        var value = Keys.At(time);
        var vector = new Vector3(value.X, value.Y, value.Z);
        switch (Value)
        {
            case AnimatedValue.Position when target is RectTransform rect:
                rect.AnchoredPosition3D = vector;
                break;
            case AnimatedValue.Position:
                target.LocalPosition = vector;
                break;
            case AnimatedValue.Rotation:
                target.LocalAngles = vector;
                break;
            case AnimatedValue.Scale:
                target.LocalScale = vector;
                break;
            case AnimatedValue.Color when target.SceneObject.Get<Graphic>() is { } graphic:
                graphic.Color = Color.FromVector(value);
                break;
            case AnimatedValue.Alpha when target.SceneObject.Get<Group>() is { } group:
                group.Alpha = value.X;
                break;
            case AnimatedValue.Alpha when target.SceneObject.Get<Graphic>() is { } graphic:
                graphic.Color = graphic.Color.WithAlpha(value.X);
                break;
            case AnimatedValue.Active:
                // A switch turns at its key, not halfway to it.
                target.SceneObject.ActiveSelf = value.X >= 1;
                break;
        }
    }
}
