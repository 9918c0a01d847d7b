/*
 * Counts the objects and copied components of one template as TemplateReader builds it, and raises
 * an XmlFileException at the element that goes past a limit. The counts add up over the whole
 * read, so each has to be reported before the object or copy is made.
 */
using System.Xml.Linq;

namespace Hushery.Engine;

/// <summary>Stops a template from growing without bounds: a few small files that include each other ten times make billions of objects.</summary>
internal sealed class TemplateSize(string fileName)
{
    public const int MostObjects = 50_000;

    private const int MostCopiedComponents = 10 * MostObjects;

    private int objects, copiedComponents;

    public void AddObject(Transform? parent, XElement where) => Add(DepthBelow(parent), where);

    /// <summary>Counts a template before it is copied below this parent.</summary>
    public void AddCopy(SceneObject template, Transform? parent, XElement where) => AddCopy(template, DepthBelow(parent), where);

    private void AddCopy(SceneObject original, int depth, XElement where)
    {
        Add(depth, where);
        // Only components that come with copies are counted here, up to 500,000.
        if ((copiedComponents += original.Components.Count) > MostCopiedComponents)
            throw Refuse(where, $"the template grows past {MostCopiedComponents} components");
        // What the template itself includes is already part of its tree, so this walk counts it
        // too. Add stops the recursion at the greatest depth.
        for (var i = 0; i < original.Transform.ChildCount; i++)
            AddCopy(original.Transform.GetChild(i).SceneObject, depth + 1, where);
    }

    private void Add(int depth, XElement where)
    {
        if (depth > XmlFile.MostDepth)
            throw Refuse(where, $"objects are nested deeper than {XmlFile.MostDepth}");
        if (++objects > MostObjects)
            throw Refuse(where, $"the template grows past {MostObjects} objects");
    }

    private static int DepthBelow(Transform? parent)
    {
        // A root has depth 1, its child 2.
        var depth = 1;
        for (; parent != null; parent = parent.Parent)
            depth++;
        return depth;
    }

    private XmlFileException Refuse(XElement where, string reason) => new(fileName, XmlFile.LineOf(where), reason);
}
