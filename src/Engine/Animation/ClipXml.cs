using System.Numerics;
using System.Xml.Linq;

namespace Hushery.Engine;

/// <summary>Reads the clips of animators and skeletons.</summary>
internal static class ClipXml
{
    public static AnimationClip Read(ResourceFile file, XElement element) => XmlFile.At(file, element, clip =>
    {
        var read = new AnimationClip(clip.Required("name"), clip.Value("length", 0f)) { Loops = clip.Value("loops", false) };
        foreach (var child in clip.Elements())
            XmlFile.At(file, child, part =>
            {
                if (part.Name == "Event")
                    read.Events.Add(new AnimationEvent(part.Value("time", 0f), part.Required("call")));
                else
                    read.Curves.Add(ReadCurve(part));
                return part;
            });
        return read;
    });

    private static AnimationCurve ReadCurve(XElement part)
    {
        var value = (AnimatedValue)ValueText.Read(typeof(AnimatedValue), part.Name.LocalName);
        return new AnimationCurve((string?)part.Attribute("object") ?? "", value, KeyTrack.Parse(part.Required("keys"), text => ReadValue(value, text)));
    }

    private static Vector4 ReadValue(AnimatedValue value, string text) => value switch
    {
        AnimatedValue.Position => new Vector4(ValueText.Position(text), 0),
        AnimatedValue.Rotation => new Vector4(ValueText.Angles(text), 0),
        AnimatedValue.Scale => new Vector4(ValueText.Scale(text), 0),
        AnimatedValue.Color => ((Color)ValueText.Read(typeof(Color), text.Trim())).ToVector(),
        AnimatedValue.Active => new Vector4((bool)ValueText.Read(typeof(bool), text) ? 1 : 0),
        _ => new Vector4(ValueText.Numbers(text, 1)[0]),
    };
}
