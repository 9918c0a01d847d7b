using System.Numerics;

namespace Hushery.Engine;

/// <param name="Parent">The bone's number that it hangs on, or −1. Parents come first.</param>
public sealed record Bone(string Name, int Parent, Vector2 Position, float Angle, Vector2 Scale);

/// <summary>A sprite on a bone, placed in the bone's own space.</summary>
public sealed record BoneSprite(int Bone, Sprite Sprite, Matrix3x2 Placement);

/// <summary>What a skeleton looks like: its sprites in drawing order.</summary>
public sealed record SkeletonSkin(string Name, IReadOnlyList<BoneSprite> Sprites);

/// <summary>Bones, the sprites on them by skin, and the clips that move them.</summary>
public sealed class SkeletonData(IReadOnlyList<Bone> bones, IReadOnlyList<SkeletonSkin> skins, IReadOnlyList<AnimationClip> clips) : EngineObject
{
    public IReadOnlyList<Bone> Bones { get; } = bones;
    public IReadOnlyList<SkeletonSkin> Skins { get; } = skins;

    /// <summary>Their curves name bones.</summary>
    public IReadOnlyList<AnimationClip> Clips { get; } = clips;

    /// <summary>The bone's number, or −1.</summary>
    public int FindBone(string name)
    {
        for (var i = 0; i < Bones.Count; i++)
            if (Bones[i].Name == name)
                return i;
        return -1;
    }
}
