/*
 * Fills an object's settings from an XML element, converting each value by the type of its
 * setting. Read matches attributes and child elements to the owner's SettingList and sets each
 * inside Try, which turns expected exceptions into entries of Errors, so that one bad setting
 * doesn't keep the next from being read. ReadText handles text; ReadElements handles child
 * elements and calls Read again for nested records; paths end in ReadReference. CheckRequired
 * looks at the values that the owner holds, so it comes after Read.
 */
using System.Collections;
using System.Reflection;
using System.Xml.Linq;

namespace Hushery.Engine;

/// <summary>
/// Reads the settings of components and data objects, and collects a file's errors. Paths of objects start at a
/// component's own object; a data object has none.
/// </summary>
internal sealed class SettingsReader(string fileName, TemplateResolver resolver)
{
    public List<TemplateError> Errors { get; } = [];

    /// <summary>Attributes are settings; so are child elements, which hold records, entries of lists or longer texts.</summary>
    public void Read(object owner, SceneObject? at, XElement element)
    {
        var known = SettingList.For(owner.GetType());
        // Unknown names share the null key, which a lookup allows. Attributes come first in each
        // group, so an attribute and an element of the same name match neither of the first two
        // patterns below and are refused as set twice.
        var written = element.Attributes().Concat<XObject>(element.Elements()).ToLookup(part => known.Find(NameOf(part)));
        foreach (var part in written[null])
            Fail(part, at, $"{owner.GetType().Name} has no setting '{NameOf(part)}'");
        // In the order that copies use, so that a setting finds those it builds on whatever the order in the file.
        foreach (var setting in known.All)
            if (written[setting].ToArray() is { Length: > 0 } parts)
                Try(parts[0], at, () => setting.Set(owner, parts switch
                {
                    [XAttribute attribute] => ReadText(setting.Type, attribute.Value, at),
                    [XElement, ..] => ReadElements(setting.Type, [.. parts.Cast<XElement>()], setting.Get(owner), at),
                    _ => throw new FormatException($"'{setting.Name}' is set more than once"),
                }));
    }

    public void CheckRequired(object owner, SceneObject? at, XElement element)
    {
        // Tests the value that the owner holds, not what the element says, so one that came with a
        // copied template counts. An empty string counts as missing.
        foreach (var setting in SettingList.For(owner.GetType()).All)
            if (setting.Required && setting.Get(owner) is null or "")
                Fail(element, at, $"{owner.GetType().Name} needs '{setting.Name}'");
    }

    private static string NameOf(XObject part) => part is XAttribute attribute ? attribute.Name.LocalName : ((XElement)part).Name.LocalName;

    private object? ReadElements(Type type, XElement[] elements, object? present, SceneObject? at)
    {
        // Each element is one entry, read with nothing present, so the new list replaces the old
        // one instead of adding to it.
        if (ItemType(type) is { } item)
            return MakeList(type, item, [.. elements.Select(element => ReadElements(item, [element], null, at))]);
        if (elements.Length > 1)
            throw new FormatException($"'{elements[0].Name}' is set more than once");
        if (IsSingle(type))
            return ReadText(type, elements[0].Value, at);
        // A struct comes boxed, so its settings stick to this copy.
        var record = present ?? Activator.CreateInstance(type, true)!;
        // A record that is already there is changed in place and keeps what the element doesn't
        // mention. Errors inside are noted by the nested Read, so the record is still returned and
        // set.
        Read(record, at, elements[0]);
        return record;
    }

    private object? ReadText(Type type, string text, SceneObject? at)
    {
        // "1; 2" gives two entries, and empty text an empty list rather than one empty entry.
        if (ItemType(type) is { } item)
            return MakeList(type, item, text.Length == 0 ? [] : Array.ConvertAll(text.Split(';', StringSplitOptions.TrimEntries), part => ReadText(item, part, at)));
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (ValueText.CanRead(type))
            return ValueText.Read(type, text);
        // Empty text clears a reference. Plain values also pass IsSingle, so they have to be dealt
        // with before this.
        if (IsSingle(type))
            return text.Length == 0 ? null : ReadReference(type, text, at);
        throw new FormatException($"a {type.Name} is written as a child element");
    }

    private EngineObject ReadReference(Type type, string path, SceneObject? at)
    {
        if (!type.IsInterface && type != typeof(SceneObject) && !typeof(Component).IsAssignableFrom(type))
            return resolver(path, type) ?? throw new FormatException($"there is no {type.Name} '{path}'");
        // The tree comes first, so an object in it hides a template of the same path. Without an
        // object to start from, only the resolver is asked.
        var found = (at == null ? null : Walk(at, path)) ?? resolver(path, typeof(SceneObject)) as SceneObject
            ?? throw new FormatException($"there is neither an object nor a template '{path}'");
        if (type == typeof(SceneObject))
            return found;
        return found.Get(type) ?? throw new FormatException($"'{path}' has no {type.Name}");
    }

    /// <summary>Follows a path from an object: "." is itself, ".." its parent, a name its child.</summary>
    private static SceneObject? Walk(SceneObject from, string path)
    {
        var at = from.Transform;
        foreach (var step in path.Split('/'))
        {
            // From a button, "../Title" goes to its parent and then to that parent's child Title.
            // A step above the root or to a missing child ends the walk with null.
            at = step switch { "." => at, ".." => at.Parent, _ => at.FindChild(step) };
            if (at == null)
                return null;
        }
        return at.SceneObject;
    }

    private static bool IsSingle(Type type) =>
        ValueText.CanRead(Nullable.GetUnderlyingType(type) ?? type) || type.IsInterface || typeof(EngineObject).IsAssignableFrom(type);

    private static Type? ItemType(Type type) =>
        type.IsArray ? type.GetElementType() : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0] : null;

    private static IList MakeList(Type type, Type itemType, object?[] items)
    {
        // The array has the exact item type, since List's constructor takes a sequence of that
        // type. It is passed as Array, so Activator sees one argument and not a list of them.
        var array = Array.CreateInstance(itemType, items.Length);
        items.CopyTo(array, 0);
        return type.IsArray ? array : (IList)Activator.CreateInstance(type, array)!;
    }

    /// <summary>Notes what a step raises as an error at this place.</summary>
    public void Try(XObject where, SceneObject? at, Action read)
    {
        // Only these kinds become errors; others pass through. What a constructor or setter raises
        // under reflection comes wrapped, so the inner message is the one noted.
        try
        {
            read();
        }
        catch (Exception e) when (e is FormatException or InvalidDataException or IOException or MissingMethodException)
        {
            Fail(where, at, e.Message);
        }
        catch (TargetInvocationException e)
        {
            Fail(where, at, (e.InnerException ?? e).Message);
        }
    }

    private void Fail(XObject where, SceneObject? at, string message) =>
        Errors.Add(new TemplateError(fileName, XmlFile.LineOf(where), at?.Path ?? Path.GetFileName(fileName), message));
}
