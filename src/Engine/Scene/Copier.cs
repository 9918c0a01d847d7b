/*
 * Copying takes two passes over a branch. Build makes the objects and bare components and notes
 * each original with its copy in one shared table; TakeSettings then walks the originals again and
 * sets each copy's settings through that table. The second pass must wait until the first has
 * covered everything, since a setting may refer to an object further down or to a later sibling.
 * Each entry point uses a Copier of its own, so the table serves one copying only.
 */
using System.Collections;

namespace Hushery.Engine;

/// <summary>Copies a branch: first the objects, then their settings with references into the branch turned to the copy, then it wakes.</summary>
internal sealed class Copier
{
    /// <summary>
    /// From original to copy, for objects, transforms and other components alike. What has no entry
    /// lies outside the branch, or was gone when its turn came.
    /// </summary>
    private readonly Dictionary<EngineObject, EngineObject> counterparts = [];
    private SceneObject? root;
    private bool makesTemplate;

    public static SceneObject Copy(SceneObject template, Transform? parent, Placement? world)
    {
        var copier = new Copier();
        var copy = copier.Build(template, parent, true);
        copy.Name = template.Name + "(Clone)";
        copier.TakeSettings(template);
        if (world is { } at)
        {
            copy.Transform.Position = at.Position;
            copy.Transform.Rotation = at.Rotation;
        }
        // Waking comes last, so that wake hooks find the settings and the placement already there.
        copy.IsAsleep = false;
        return copy;
    }

    /// <summary>Makes a template, or a part of one, that begins with all that another one holds.</summary>
    public static SceneObject CopyTemplate(SceneObject template, Transform? parent)
    {
        var copier = new Copier { makesTemplate = true };
        var copy = copier.Build(template, parent, false);
        copier.TakeSettings(template);
        return copy;
    }

    /// <summary>
    /// Copies the objects of a scene to the top, where they keep their names and stay asleep. They may refer to each other,
    /// and to those that a kept object stands for.
    /// </summary>
    public static List<SceneObject> CopyScene(SceneObject template, Func<SceneObject, SceneObject?> kept)
    {
        var copier = new Copier();
        var copies = new List<SceneObject>();
        var originals = new List<SceneObject>();
        foreach (var child in template.Transform.Children)
        {
            var original = child.SceneObject;
            if (kept(original) is { } known)
            {
                // A kept object gets entries but no settings: it stays out of the originals list
                // and keeps its own state, while references to it are still turned.
                copier.Match(original, known);
                continue;
            }
            originals.Add(original);
            copies.Add(copier.Build(original, null, true));
        }
        foreach (var original in originals)
            copier.TakeSettings(original);
        return copies;
    }

    /// <summary>
    /// Pairs by component type and child name, and goes down only where both sides have a child of
    /// that name.
    /// </summary>
    private void Match(SceneObject original, SceneObject known)
    {
        counterparts[original] = known;
        foreach (var component in original.Components)
            if (known.Get(component.GetType()) is { } same)
                counterparts[component] = same;
        foreach (var child in original.Transform.Children)
            if (known.Transform.FindChild(child.Name) is { } same)
                Match(child.SceneObject, same.SceneObject);
    }

    private SceneObject Build(SceneObject original, Transform? parent, bool isRoot)
    {
        var copy = new SceneObject(original.Name, parent, original.Transform is RectTransform, makesTemplate, isRoot)
        {
            Layer = original.Layer,
            Tag = original.Tag,
            ActiveSelf = original.ActiveSelf,
        };
        // Has to be set before the children are walked, because the check there compares with it.
        if (isRoot)
            root = copy;
        copy.Transform.TakePlacement(original.Transform);
        counterparts[original] = copy;
        counterparts[original.Transform] = copy.Transform;
        // Starts at 1 because the transform came with the new object; its placement and table
        // entry are handled above.
        for (var i = 1; i < original.Components.Count; i++)
        {
            var component = original.Components[i];
            if (component.Exists())
                counterparts[component] = copy.Attach(component.GetType());
        }
        for (var i = 0; i < original.Transform.ChildCount; i++)
        {
            var child = original.Transform.GetChild(i).SceneObject;
            // Who copies an object below itself finds the copy here too.
            if (child.Exists() && child != root)
                Build(child, copy.Transform, false);
        }
        return copy;
    }

    private void TakeSettings(SceneObject original)
    {
        // Without an entry nothing is set. That passes over components that were not copied, and
        // also a copy that hangs below its own original.
        for (var i = 1; i < original.Components.Count; i++)
            if (counterparts.TryGetValue(original.Components[i], out var copy))
                TakeSettings(original.Components[i], copy);
        for (var i = 0; i < original.Transform.ChildCount; i++)
            if (original.Transform.GetChild(i).SceneObject is var child && child.Exists())
                TakeSettings(child);
    }

    private void TakeSettings(object original, object copy)
    {
        foreach (var setting in SettingList.For(original.GetType()).All)
            setting.Set(copy, Counterpart(setting.Get(original)));
    }

    /// <summary>
    /// A reference to a child of the template becomes the copy's child; one to an object elsewhere
    /// stays as it is.
    /// </summary>
    private object? Counterpart(object? value)
    {
        switch (value)
        {
            case null or string:
                return value;
            case EngineObject o:
                return counterparts.GetValueOrDefault(o, o);
            // Must precede the list case: an array is an IList too, but its Add throws.
            case Array array:
                var newArray = Array.CreateInstance(array.GetType().GetElementType()!, array.Length);
                for (var i = 0; i < array.Length; i++)
                    newArray.SetValue(Counterpart(array.GetValue(i)), i);
                return newArray;
            case IList list:
                var newList = (IList)Activator.CreateInstance(list.GetType())!;
                foreach (var item in list)
                    newList.Add(Counterpart(item));
                return newList;
        }
        var type = value.GetType();
        // Values without settings are handed over as they are, so a reference type among them is
        // shared by original and copy.
        if (type.IsPrimitive || type.IsEnum || SettingList.For(type).All.Length == 0)
            return value;
        // A record of its own, so that a later change to the copy's doesn't reach the original's;
        // references inside it are turned as well.
        var record = Activator.CreateInstance(type, true)!;
        TakeSettings(value, record);
        return record;
    }
}
