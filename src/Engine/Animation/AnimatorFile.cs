/*
 * Builds an animator controller from XML. Clips are read first because states refer to them by
 * name, and the initial state is checked against the finished list; an unknown name throws a
 * FormatException.
 */
namespace Hushery.Engine;

/// <summary>Reads the states and clips of an animator.</summary>
internal static class AnimatorFile
{
    public static AnimatorController Read(ResourceFile file) => XmlFile.Read(file, "Animator", root =>
    {
        var clips = root.Elements("Clip").Select(element => ClipXml.Read(file, element)).ToList();
        var states = root.Elements("State").Select(element => XmlFile.At(file, element, state =>
        {
            var name = state.Required("clip");
            // States that name the same clip share one object. Of two clips with the same name,
            // the first is taken.
            var clip = clips.Find(clip => clip.Name == name) ?? throw new FormatException($"there is no clip '{name}'");
            return new AnimatorState(state.Required("name"), clip, (string?)state.Attribute("trigger"));
        })).ToList();
        var initial = (string?)root.Attribute("initial");
        if (initial != null && !states.Exists(state => state.Name == initial))
            throw new FormatException($"there is no state '{initial}'");
        return new AnimatorController(states, initial);
    });
}
