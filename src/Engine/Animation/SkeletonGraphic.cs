/*
 * Draws each sprite of the current skin as a quad and lets clips move the bones below them. Play
 * chooses a clip and Advance moves its time on; both call Move, which brings the pose up to date
 * and marks the vertices dirty when a bone has moved. FillMesh then reads pose and skin. Setting
 * Data replaces the pose and the skin together, and a null clip means that nothing plays.
 */
using System.Numerics;

namespace Hushery.Engine;

/// <summary>Shows a skeleton in a canvas, with its origin at the object's pivot.</summary>
public sealed class SkeletonGraphic : Graphic, IAnimated
{
    private SkeletonData? data;
    private SkeletonPose? pose;
    private SkeletonSkin? skin;
    private AnimationClip? clip;
    private bool loops;
    private float time;

    /// <summary>Another skeleton begins with its first skin and stands still.</summary>
    [Setting]
    public SkeletonData? Data
    {
        get => data;
        set
        {
            if (value == data)
                return;
            data = value;
            pose = value == null ? null : new SkeletonPose(value);
            skin = value?.Skins.FirstOrDefault();
            // The clip belongs to the former skeleton, so it has to go before Move poses the new
            // one.
            Stop();
            SetAllDirty();
            // Fills the new pose, whose matrices are all zero until its first Take. Without a clip
            // the bones get the places written in the skeleton.
            Move();
        }
    }

    /// <summary>The skin's name; "" is the first one.</summary>
    [Setting]
    public string Skin
    {
        get => skin?.Name ?? "";
        set
        {
            if (value == Skin)
                return;
            // Looks in the skeleton at hand, so Data has to be set before a skin can be named. An
            // unknown name leaves the present skin in place.
            var found = value.Length == 0 ? data?.Skins.FirstOrDefault() : data?.Skins.FirstOrDefault(each => each.Name == value);
            if (found == null)
            {
                Log.Warning($"{SceneObject.Path}: the skeleton '{data}' has no skin '{value}'");
                return;
            }
            skin = found;
            SetAllDirty();
        }
    }

    /// <summary>The clip that is looped from the start on, if any.</summary>
    [Setting]
    public string InitialClip { get; set; } = "";

    public bool IsPlaying => clip != null && IsActive;

    /// <summary>
    /// The mesh is drawn with one texture. A skeleton file takes its sprites from one atlas, so
    /// that of the first serves them all.
    /// </summary>
    public override Texture? MainTexture => skin?.Sprites.Count > 0 ? skin.Sprites[0].Sprite.Texture : null;

    /// <summary>Plays a clip from its beginning, once or until the next call.</summary>
    public void Play(string name, bool loop = false)
    {
        // An unknown name ends the clip that was playing too, and the bones stay where they are.
        clip = data?.Clips.FirstOrDefault(each => each.Name == name);
        if (clip == null)
        {
            Log.Warning($"{SceneObject.Path}: the skeleton '{data}' has no clip '{name}'");
            return;
        }
        loops = loop;
        time = 0;
        // Shows the clip's beginning at once, even while the object is inactive and not advanced.
        Move();
        if (IsActive)
            Animations.Add(this);
    }

    /// <summary>Stays as it is at this moment.</summary>
    public void Stop() => clip = null;

    /// <summary>Where a bone stands, in local units; false when there is no such bone.</summary>
    public bool TryGetBone(string name, out Matrix3x2 place)
    {
        var bone = data?.FindBone(name) ?? -1;
        // A bone is found only when there is data, and the pose is set along with it, so it can't
        // be null here.
        place = bone < 0 ? Matrix3x2.Identity : pose![bone];
        return bone >= 0;
    }

    void IAnimated.Advance(float seconds)
    {
        if (!IsPlaying || seconds == 0)
            return;
        time += seconds;
        var ended = time >= clip!.Length;
        // With a length of 2, a time of 2.25 goes on at 0.25 in a loop, but is held at 2
        // otherwise, so that the clip ends exactly on its last moment. A length of 0 is kept from
        // the remainder, which would be NaN.
        if (ended)
            time = loops && clip.Length > 0 ? time % clip.Length : clip.Length;
        Move();
        // Only after Move: with a null clip it would put the bones back to where they stand
        // without one.
        if (ended && !loops)
            clip = null;
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        // A clip that was chosen while inactive, or was playing when disabled, goes on from its
        // time. The initial clip begins when there is none, so also after Stop or a clip that has
        // ended.
        if (clip == null && InitialClip.Length > 0)
            Play(InitialClip, true);
        else if (clip != null)
            Animations.Add(this);
    }

    protected override void FillMesh(MeshBuilder mesh)
    {
        if (skin == null || pose == null)
            return;
        Color32 color = Color;
        for (var i = 0; i < skin.Sprites.Count; i++)
        {
            var part = skin.Sprites[i];
            var sprite = part.Sprite;
            if (!sprite.Texture.Exists())
                continue;
            // Row vectors go through the left matrix first: from the sprite to its bone, then from
            // the bone to the skeleton.
            var place = part.Placement * pose[part.Bone];
            // Puts the pivot at the origin: a sprite of 40 by 60 with its pivot at (20, 30)
            // reaches from (−20, −30) to (20, 30).
            var area = new Rect(-sprite.Pivot, sprite.Rect.Size);
            mesh.AddQuad(
            [
                new Vertex(new Vector3(Vector2.Transform(new Vector2(area.XMin, area.YMax), place), 0), color, sprite.Uv[0]),
                new Vertex(new Vector3(Vector2.Transform(area.Max, place), 0), color, sprite.Uv[1]),
                new Vertex(new Vector3(Vector2.Transform(new Vector2(area.XMax, area.YMin), place), 0), color, sprite.Uv[2]),
                new Vertex(new Vector3(Vector2.Transform(area.Min, place), 0), color, sprite.Uv[3]),
            ]);
        }
    }

    private void Move()
    {
        if (pose?.Take(clip, time) == true)
            SetVerticesDirty();
    }
}
