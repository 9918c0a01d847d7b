/*
 * Builds animation clips from XML: attributes give the name, length and looping, and each child
 * element becomes a curve. The child's tag names the animated value, which in turn decides how the
 * text of its keys is read.
 */
using System.Numerics;
using System.Xml.Linq;

namespace Hushery.Engine;

/// <summary>Reads the clips of animators and skeletons. Only compiled code gives a clip events: they call operations by name.</summary>
internal static class ClipXml
{
    private const float ShortestLoop = 0.001f;

    public static AnimationClip Read(ResourceFile file, XElement element) => XmlFile.At(file, element, clip =>
    {
        var read = new AnimationClip(clip.Required("name"), clip.Value("length", 0f)) { Loops = clip.Value("loops", false) };
        // Written as a negation so that NaN is refused too. The lower limit bounds the rounds in
        // ClipPlayback.Advance: at 0.001 s, a frame of 0.02 s already takes about 20.
        if (read.Loops && !(read.Length >= ShortestLoop))
            throw new FormatException($"a clip that loops lasts {ShortestLoop} s or longer");
        read.Curves.AddRange(clip.Elements().Select(part => XmlFile.At(file, part, ReadCurve)));
        return read;
    });

    private static AnimationCurve ReadCurve(XElement part)
    {
        var value = (AnimatedValue)ValueText.Read(typeof(AnimatedValue), part.Name.LocalName);
        // Without an "object" attribute the curve moves the playing object itself.
        return new AnimationCurve((string?)part.Attribute("object") ?? "", value, KeyTrack.Parse(part.Required("keys"), text => ReadValue(value, text)));
    }

    /// <summary>
    /// Packs each kind into four numbers, so that KeyTrack can blend them all alike. Position,
    /// rotation and scale leave W at 0; Active and Alpha repeat one number, of which
    /// AnimationCurve.Apply reads X.
    /// </summary>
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
