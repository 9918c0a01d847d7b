/*
 * Wires marked fields to the scene by reflection. The public method walks the owner's class chain,
 * the middle overload tells arrays from single fields, and the last one follows the path and picks
 * the object or component. A missing child, or a missing component not marked as added, throws.
 */
using System.Globalization;
using System.Reflection;
using Hushery.Engine;

/// <summary>Fills in the fields that are marked with <see cref="ChildAttribute"/>.</summary>
public static class Children
{
    public static void Find(Component owner)
    {
        // Private fields of a base class only show on that class itself.
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        // Starts at the most derived class and climbs until there is no base type, so inherited
        // marked fields are filled too.
        for (var type = owner.GetType(); type != null; type = type.BaseType)
        {
            foreach (var field in type.GetFields(own))
            {
                if (field.GetCustomAttribute<ChildAttribute>() is { } child)
                    field.SetValue(owner, Find(owner.SceneObject, child, field.FieldType));
            }
        }
    }

    private static object Find(SceneObject above, ChildAttribute child, Type type)
    {
        // Only an array type has an element type here; any other field is looked up once, with its
        // name unformatted.
        if (type.GetElementType() is not { } element)
            return Find(above, child.Name, type, child.Added);

        var all = Array.CreateInstance(element, child.Count);
        // Names count from 1 but slots from 0: "Item{0}" with a count of 3 puts "Item1" in slot 0
        // and "Item3" in slot 2. A count of 0 leaves an empty array.
        for (var i = 0; i < child.Count; i++)
            all.SetValue(Find(above, string.Format(CultureInfo.InvariantCulture, child.Name, i + 1), element, child.Added), i);
        return all;
    }

    private static EngineObject Find(SceneObject above, string path, Type type, bool isAdded)
    {
        var found = above;
        // Each step searches below the previous find, so "Button/Text" looks for "Text" under
        // "Button".
        foreach (var name in path.Split('/'))
            found = DisplayUtil.GetChild(found, name) ?? throw new InvalidOperationException($"{above.Path} has no child '{path}'.");
        if (type == typeof(SceneObject))
            return found;

        return found.Get(type) ?? (isAdded ? found.AddComponent(type) : throw new InvalidOperationException($"{found.Path} has no {type.Name}."));
    }
}
