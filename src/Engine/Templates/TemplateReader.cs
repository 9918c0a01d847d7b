/*
 * Builds a tree of objects from XML in two passes. ReadObject goes from the root down: it makes,
 * copies or finds each object, attaches its components, sets its attributes and then reads its
 * children. Read then fills the components gathered on the way and checks their required settings.
 * Errors are shared with the SettingsReader, while an XmlFileException, from parsing or from
 * TemplateSize, ends the read. Lists and counts are never reset, so each template takes a new
 * reader.
 */
using System.Numerics;
using System.Xml.Linq;

namespace Hushery.Engine;

/// <summary>Builds one template. Errors are collected, so that a check shows all of them at once.</summary>
internal sealed class TemplateReader(string fileName, TemplateResolver resolver)
{
    /// <summary>
    /// Any of these on a new object gives it a RectTransform from the start, which SetAttribute
    /// relies on when it sets them.
    /// </summary>
    private static readonly string[] RectAttributes = ["anchors", "pivot", "size"];

    private readonly SettingsReader settings = new(fileName, resolver);
    private readonly TemplateSize size = new(fileName);
    private readonly List<(Component Component, XElement Element)> components = [];

    // Objects taken from another template, which the file may change.
    private readonly HashSet<SceneObject> taken = [];

    public List<TemplateError> Errors => settings.Errors;

    public SceneObject? Read(string xml)
    {
        SceneObject template;
        try
        {
            template = ReadObject(XmlFile.Parse(xml, fileName, "Object"), null);
        }
        catch (XmlFileException e)
        {
            Errors.Add(new TemplateError(fileName, e.Line, Path.GetFileNameWithoutExtension(fileName), e.Reason));
            return null;
        }

        // References may lead anywhere in the tree, so settings come when all of it stands.
        foreach (var (component, element) in components)
            settings.Read(component, component.SceneObject, element);
        // A separate loop, because two elements may name the same component of a copied object,
        // and the later one may supply what the first lacks.
        foreach (var (component, element) in components)
            settings.CheckRequired(component, component.SceneObject, element);
        return template;
    }

    private SceneObject ReadObject(XElement element, Transform? parent)
    {
        var made = FindOrMake(element, parent);
        // A component may ask for a rectangle, which the children then have too.
        foreach (var child in element.Elements())
            if (child.Name != "Object")
                settings.Try(child, made, () => components.Add((ComponentOf(made, ComponentTypes.Find(child.Name.LocalName)), child)));
        // Comes after the components, since "position" means the anchored position if the object
        // has a rectangle by now, and the local position otherwise.
        foreach (var attribute in element.Attributes())
            settings.Try(attribute, made, () => SetAttribute(made, attribute.Name.LocalName, attribute.Value));
        // A size that is written always stands. Without one, a new object is filled, and so is a
        // copied one whose anchors are written here; other copied objects keep their template's
        // size.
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
            // If the template can't be had, the error is noted and a bare object takes its place,
            // so that the rest of the element is still checked.
            if (FindTemplate(template, name) is { } found)
            {
                // Counted before copying, so that a template that is too large is refused before
                // its objects are made.
                size.AddCopy(found, parent, element);
                return Take(found, name, parent);
            }
        }
        else if (taken.Count > 0 && parent?.FindChild(name)?.SceneObject is { } known && taken.Contains(known))
        {
            // Only a child that came with a copy is changed this way. Siblings that the file
            // itself makes under one name stay separate objects.
            return known;
        }

        size.AddObject(parent, element);
        var withRect = parent is RectTransform || RectAttributes.Any(attribute => element.Attribute(attribute) != null);
        return new SceneObject(name, parent, withRect, isTemplate: true) { Layer = parent?.SceneObject.Layer ?? 0 };
    }

    private SceneObject? FindTemplate(XAttribute template, string name)
    {
        try
        {
            // There is no object yet whose path could be shown, so this doesn't go through
            // settings.Try and the error bears the name from the element.
            return resolver(template.Value, typeof(SceneObject)) as SceneObject ?? throw new FormatException($"there is no template '{template.Value}'");
        }
        catch (Exception e) when (e is FormatException or InvalidDataException or IOException)
        {
            Errors.Add(new TemplateError(fileName, XmlFile.LineOf(template), name, e.Message));
            return null;
        }
    }

    private SceneObject Take(SceneObject template, string name, Transform? parent)
    {
        var copy = Copier.CopyTemplate(template, parent);
        copy.Name = name;
        var all = new List<Transform>();
        copy.GetAllBelow(all);
        // Remembers the copied objects, so that nested elements can find them by name and change
        // them instead of adding new ones.
        taken.UnionWith(all.Select(transform => transform.SceneObject));
        return copy;
    }

    /// <summary>
    /// On a copied object an element changes the component that is there. On a new one each element
    /// attaches its own, so two of a kind give two components.
    /// </summary>
    private Component ComponentOf(SceneObject made, Type type) => (taken.Contains(made) ? made.Get(type) : null) ?? made.Attach(type);

    // Who stretches an object over its parent means exactly that, not the size of a new rectangle on top.
    private static void FillAnchors(RectTransform rect)
    {
        // With anchors "0 0 1 0" the span is 1 across and 0 upwards, so the width delta becomes 0
        // and the height stays.
        var span = rect.AnchorMax - rect.AnchorMin;
        rect.SizeDelta = new Vector2(span.X == 0 ? rect.SizeDelta.X : 0, span.Y == 0 ? rect.SizeDelta.Y : 0);
    }

    private static void SetAttribute(SceneObject made, string name, string text)
    {
        var rect = made.Transform as RectTransform;
        switch (name)
        {
            // FindOrMake has used these already; they are listed so that they don't count as
            // unknown.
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
                // A number from 0 to 31 is taken as it is. Anything else, such as "40", is looked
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
                // In the order min x, min y, max x, max y.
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
}
