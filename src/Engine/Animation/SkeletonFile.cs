/*
 * Turns the XML of a skeleton into a SkeletonData: first the atlas, then bones, skins and clips,
 * as the later steps look up what the earlier ones have built. Bones refer to each other and carry
 * sprites by their index in the list, so the order of the elements counts. An unknown atlas,
 * sprite or bone ends the reading with a FormatException.
 */
using System.Numerics;
using System.Xml.Linq;

namespace Hushery.Engine;

/// <summary>Reads a skeleton, whose sprites all come from one atlas.</summary>
internal static class SkeletonFile
{
    public static SkeletonData Read(ResourceFile file) => XmlFile.Read(file, "Skeleton", root =>
    {
        // Without the attribute the atlas is sought under the skeleton's own path: for "Units/Bat"
        // the name "Bat" leads Beside back to "Units/Bat".
        var path = file.Beside(root.Value("atlas", file.Name));
        var atlas = file.Resolve(path, typeof(SpriteAtlas)) as SpriteAtlas ?? throw new FormatException($"there is no atlas '{path}'");
        var bones = new List<Bone>();
        // FindBone sees only the bones read so far, so a parent has to stand before its children.
        // SkeletonPose relies on that order.
        foreach (var element in root.Elements("Bone"))
            bones.Add(XmlFile.At(file, element, bone => new Bone(bone.Required("name"), FindBone(bones, (string?)bone.Attribute("parent")),
                bone.Value("position", Vector2.Zero), bone.Value("rotation", 0f), ReadScale(bone))));

        var skins = root.Elements("Skin").Select(element => XmlFile.At(file, element, skin => new SkeletonSkin(skin.Required("name"),
            [.. skin.Elements("Sprite").Select(part => XmlFile.At(file, part, sprite => ReadSprite(sprite, bones, atlas)))]))).ToList();

        var clips = root.Elements("Clip").Select(element => ClipXml.Read(file, element)).ToList();
        // The number is not needed here: the call raises an error for a curve that names no bone,
        // which SkeletonPose would pass over in silence.
        foreach (var curve in clips.SelectMany(clip => clip.Curves))
            FindBone(bones, curve.ObjectPath);
        return new SkeletonData(bones, skins, clips);
    });

    private static BoneSprite ReadSprite(XElement element, List<Bone> bones, SpriteAtlas atlas)
    {
        var name = element.Required("sprite");
        var sprite = atlas.Get(name) ?? throw new FormatException($"the atlas has no sprite '{name}'");
        var placement = SkeletonPose.Place(element.Value("position", Vector2.Zero), element.Value("rotation", 0f), ReadScale(element));
        return new BoneSprite(FindBone(bones, element.Required("bone")), sprite, placement);
    }

    private static Vector2 ReadScale(XElement element) =>
        element.Attribute("scale") is { } scale ? ValueText.Scale(scale.Value) is var s ? new Vector2(s.X, s.Y) : default : Vector2.One;

    private static int FindBone(List<Bone> bones, string? name)
    {
        // A bone without a parent attribute comes here and becomes a root, marked by −1.
        if (name == null)
            return -1;
        var found = bones.FindIndex(bone => bone.Name == name);
        return found >= 0 ? found : throw new FormatException($"there is no bone '{name}' before this");
    }
}
