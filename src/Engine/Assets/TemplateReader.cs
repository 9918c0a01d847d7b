/*
 * Turns a template's XML into a tree of scene objects in two passes. Read parses the text,
 * ReadObject makes objects and components from the top down, and ReadSettings then fills the
 * components queued on the way. Both passes share that queue, the set of objects copied from other
 * templates and the error list. Faults in the content are noted and reading goes on, so a tree can
 * come back together with errors. Queue and set are not cleared, so an instance is good for one
 * call of Read.
 */
using System.Collections;
using System.Numerics;
using System.Reflection;
using System.Xml.Linq;

namespace Hushery.Engine;

/// <summary>Builds one template. Errors are collected, so that a check shows all of them at once.</summary>
internal sealed class TemplateReader(string fileName, TemplateResolver resolver)
{
    /// <summary>
    /// One of these on a new object gives it a RectTransform even when its parent has none.
    /// </summary>
    private static readonly string[] RectAttributes = ["anchors", "pivot", "size"];

    private readonly List<(Component Component, XElement Element)> components = [];

    // Objects taken from another template, which the file may change.
    private readonly HashSet<SceneObject> taken = [];

    public List<TemplateError> Errors { get; } = [];

    /// <summary>
    /// Null when XmlFile.Parse refuses the text: malformed XML, another root element or nesting
    /// that is too deep.
    /// </summary>
    public SceneObject? Read(string xml)
    {
        XElement root;
        try
        {
            root = XmlFile.Parse(xml, fileName, "Object");
        }
        catch (XmlFileException e)
        {
            // Takes Reason, not Message, which already begins with the file and line that
            // TemplateError puts in front. No object exists yet, so the file's name serves as
            // path.
            Errors.Add(new TemplateError(fileName, e.Line, Path.GetFileNameWithoutExtension(fileName), e.Reason));
            return null;
        }

        var template = ReadObject(root, null);
        // References may lead anywhere in the tree, so settings come when all of it stands.
        foreach (var (component, element) in components)
            ReadSettings(component, component.SceneObject, element);
        // Looks at the component, not the element, because a copied template may have brought the
        // value. A setting that failed to read and is still null is reported here a second time.
        foreach (var (component, element) in components)
            foreach (var setting in SettingList.For(component.GetType()).All)
                if (setting.Required && setting.Get(component) is null or "")
                    Fail(element, component.SceneObject, $"{component.GetType().Name} needs '{setting.Name}'");
        return template;
    }

    /// <summary>
    /// The parent has to stand first: its transform decides whether a new child gets a rectangle,
    /// and its copied children are searched by name.
    /// </summary>
    private SceneObject ReadObject(XElement element, Transform? parent)
    {
        var made = FindOrMake(element, parent);
        // A component may ask for a rectangle, which the children then have too.
        foreach (var child in element.Elements())
            if (child.Name != "Object")
                Try(child, made, () => components.Add((ComponentOf(made, ComponentTypes.Find(child.Name.LocalName)), child)));
        // Comes after the components, since "position" sets the anchored position once one of them
        // has brought a rectangle, and before the children, which take over the layer.
        foreach (var attribute in element.Attributes())
            Try(attribute, made, () => SetAttribute(made, attribute.Name.LocalName, attribute.Value));
        // An explicit size wins. A copied rectangle keeps the size it came with unless the file
        // sets its anchors.
        if (made.Transform is RectTransform rect && element.Attribute("size") == null && (element.Attribute("anchors") != null || !taken.Contains(made)))
            FillAnchors(rect);
        foreach (var child in element.Elements("Object"))
            ReadObject(child, made.Transform);
        return made;
    }

    /// <summary>The object of that name that came with a template; otherwise a new one, bare or with what its template holds.</summary>
    private SceneObject FindOrMake(XElement element, Transform? parent)
    {
        var name = (string?)element.Attribute("name") ?? "Object";
        if (element.Attribute("template") is { } template)
        {
            if (resolver(template.Value, typeof(SceneObject)) is SceneObject found)
                return Take(found, name, parent);
            // Falls through to a bare object, so that the rest of the element is still checked.
            Errors.Add(new TemplateError(fileName, XmlFile.LineOf(template), name, $"there is no template '{template.Value}'"));
        }
        else if (parent?.FindChild(name)?.SceneObject is { } known && taken.Contains(known))
        {
            // Only copied objects are matched by name. Two plain siblings of the same name in the
            // file stay two objects.
            return known;
        }

        var withRect = parent is RectTransform || RectAttributes.Any(attribute => element.Attribute(attribute) != null);
        return new SceneObject(name, parent, withRect, isTemplate: true) { Layer = parent?.SceneObject.Layer ?? 0 };
    }

    /// <summary>
    /// Noting the copied objects lets nested elements change them by name and reuse their
    /// components instead of attaching second ones.
    /// </summary>
    private SceneObject Take(SceneObject template, string name, Transform? parent)
    {
        var copy = Copier.CopyTemplate(template, parent);
        copy.Name = name;
        var all = new List<Transform>();
        copy.GetAllBelow(all);
        taken.UnionWith(all.Select(transform => transform.SceneObject));
        return copy;
    }

    private Component ComponentOf(SceneObject made, Type type) => (taken.Contains(made) ? made.Get(type) : null) ?? made.Attach(type);

    // Who stretches an object over its parent means exactly that, not the size of a new rectangle on top.
    private static void FillAnchors(RectTransform rect)
    {
        // Anchors from (0, 0) to (1, 0) span (1, 0): the width becomes 0, so the rectangle is as
        // wide as its parent, and the height stays.
        var span = rect.AnchorMax - rect.AnchorMin;
        rect.SizeDelta = new Vector2(span.X == 0 ? rect.SizeDelta.X : 0, span.Y == 0 ? rect.SizeDelta.Y : 0);
    }

    /// <summary>
    /// Throws on what it can't use, and Try makes that an error of this one attribute. "name" and
    /// "template" are passed over because FindOrMake has already used them.
    /// </summary>
    private static void SetAttribute(SceneObject made, string name, string text)
    {
        var rect = made.Transform as RectTransform;
        switch (name)
        {
            case "name" or "template":
                break;
            case "active":
                made.ActiveSelf = (bool)ValueText.Read(typeof(bool), text);
                break;
            case "once":
                made.Once = (bool)ValueText.Read(typeof(bool), text);
                break;
            case "tag":
                made.Tag = text;
                break;
            case "layer":
                // A number from 0 to 31 is the layer itself. Other text, "40" included, is looked
                // up as a layer's name.
                made.Layer = int.TryParse(text, out var number) && number is >= 0 and < 32 ? number
                    : Layers.Find(text) is >= 0 and var layer ? layer : throw new FormatException($"there is no layer '{text}'");
                break;
            case "position" when rect != null:
                rect.AnchoredPosition3D = ValueText.Position(text);
                break;
            case "position":
                made.Transform.LocalPosition = ValueText.Position(text);
                break;
            case "rotation":
                made.Transform.LocalAngles = ValueText.Angles(text);
                break;
            case "scale":
                made.Transform.LocalScale = ValueText.Scale(text);
                break;
            case "anchors":
                // In the order left, bottom, right, top: 0, 0, 1, 0.5 gives the minimum (0, 0) and
                // the maximum (1, 0.5).
                var n = ValueText.Numbers(text, 4);
                (rect!.AnchorMin, rect.AnchorMax) = (new Vector2(n[0], n[1]), new Vector2(n[2], n[3]));
                break;
            case "pivot":
                rect!.Pivot = (Vector2)ValueText.Read(typeof(Vector2), text);
                break;
            case "size":
                rect!.SizeDelta = (Vector2)ValueText.Read(typeof(Vector2), text);
                break;
            default:
                throw new FormatException($"an object has no '{name}'");
        }
    }

    /// <summary>Attributes are settings; so are child elements, which hold records, entries of lists or longer texts.</summary>
    private void ReadSettings(object owner, SceneObject at, XElement element)
    {
        var known = SettingList.For(owner.GetType());
        // Unknown names gather under the null key, which a lookup allows. Attributes and elements
        // are grouped together, so a setting written in both ways counts as set twice.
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

    private static string NameOf(XObject part) => part is XAttribute attribute ? attribute.Name.LocalName : ((XElement)part).Name.LocalName;

    /// <summary>
    /// For a list each element is one item, and the result replaces the present list. A record is
    /// changed in place if there is one, so settings the file leaves out keep their values.
    /// </summary>
    private object? ReadElements(Type type, XElement[] elements, object? present, SceneObject at)
    {
        if (ItemType(type) is { } item)
            return MakeList(type, item, [.. elements.Select(element => ReadElements(item, [element], null, at))]);
        if (elements.Length > 1)
            throw new FormatException($"'{elements[0].Name}' is set more than once");
        if (IsSingle(type))
            return ReadText(type, elements[0].Value, at);
        // A struct comes boxed, so its settings stick to this copy.
        var record = present ?? Activator.CreateInstance(type, true)!;
        ReadSettings(record, at, elements[0]);
        return record;
    }

    private object? ReadText(Type type, string text, SceneObject at)
    {
        // "a; b" gives two items and "a;;b" three, the middle one empty. Empty text needs its own
        // case, as Split would make one empty item of it.
        if (ItemType(type) is { } item)
            return MakeList(type, item, text.Length == 0 ? [] : Array.ConvertAll(text.Split(';', StringSplitOptions.TrimEntries), part => ReadText(item, part, at)));
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (ValueText.CanRead(type))
            return ValueText.Read(type, text);
        // Empty text clears a reference, for instance one that came with a copied template.
        if (IsSingle(type))
            return text.Length == 0 ? null : ReadReference(type, text, at);
        throw new FormatException($"a {type.Name} is written as a child element");
    }

    /// <summary>
    /// An interface is looked for among an object's components. Assets of other kinds go straight
    /// to the resolver.
    /// </summary>
    private EngineObject ReadReference(Type type, string path, SceneObject at)
    {
        if (!type.IsInterface && type != typeof(SceneObject) && !typeof(Component).IsAssignableFrom(type))
            return resolver(path, type) ?? throw new FormatException($"there is no {type.Name} '{path}'");
        // The tree goes before templates of the same path. A template found here is referred to
        // itself, not copied.
        var found = Walk(at, path) ?? resolver(path, typeof(SceneObject)) as SceneObject
            ?? throw new FormatException($"there is neither an object nor a template '{path}'");
        if (type == typeof(SceneObject))
            return found;
        return found.Get(type) ?? throw new FormatException($"'{path}' has no {type.Name}");
    }

    /// <summary>Follows a path from an object: "." is itself, ".." its parent, a name its child.</summary>
    private static SceneObject? Walk(SceneObject from, string path)
    {
        // From Hall/Lamp, "../Door" goes up to Hall and down to its child Door. A step that leads
        // nowhere gives null, and the caller then tries the resolver.
        var at = from.Transform;
        foreach (var step in path.Split('/'))
        {
            at = step switch { "." => at, ".." => at.Parent, _ => at.FindChild(step) };
            if (at == null)
                return null;
        }
        return at.SceneObject;
    }

    /// <summary>
    /// Whether one text can hold the value. Interfaces count as references, so a setting typed
    /// IList&lt;T&gt; is not read as a list.
    /// </summary>
    private static bool IsSingle(Type type) =>
        ValueText.CanRead(Nullable.GetUnderlyingType(type) ?? type) || type.IsInterface || typeof(EngineObject).IsAssignableFrom(type);

    private static Type? ItemType(Type type) =>
        type.IsArray ? type.GetElementType() : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0] : null;

    /// <summary>
    /// The array gets the exact item type because the constructor of List&lt;T&gt; wouldn't take an
    /// object array.
    /// </summary>
    private static IList MakeList(Type type, Type itemType, object?[] items)
    {
        var array = Array.CreateInstance(itemType, items.Length);
        items.CopyTo(array, 0);
        return type.IsArray ? array : (IList)Activator.CreateInstance(type, array)!;
    }

    /// <summary>
    /// Keeps a failure to the part that caused it. Exceptions of other types are let through and
    /// end the whole reading.
    /// </summary>
    private void Try(XObject where, SceneObject at, Action read)
    {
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
            // Reflection wraps what a constructor throws, and only the inner message tells what
            // went wrong.
            Fail(where, at, (e.InnerException ?? e).Message);
        }
    }

    private void Fail(XObject where, SceneObject at, string message) =>
        Errors.Add(new TemplateError(fileName, XmlFile.LineOf(where), at.Path, message));
}
