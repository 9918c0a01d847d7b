using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;
using Hushery.Engine;

/// <summary>Fills in the fields that are marked with <see cref="ChildAttribute"/>.</summary>
public static class Children
{
    private static readonly ConcurrentDictionary<Type, FieldInfo[]> known = new();

    public static void Find(Component owner)
    {
        foreach (var field in DeclaredBy(owner.GetType()))
        {
            var child = field.GetCustomAttribute<ChildAttribute>()!;
            if (field.FieldType.GetElementType() is not { } type)
            {
                field.SetValue(owner, Find(owner.SceneObject, child.Name, field.FieldType, child.Added));
                continue;
            }

            var all = Array.CreateInstance(type, child.Count);
            for (var i = 0; i < child.Count; i++)
                all.SetValue(Find(owner.SceneObject, string.Format(CultureInfo.InvariantCulture, child.Name, i + 1), type, child.Added), i);
            field.SetValue(owner, all);
        }
    }

    private static FieldInfo[] DeclaredBy(Type type) => known.GetOrAdd(type, static type =>
    {
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        var found = new List<FieldInfo>();
        for (var at = type; at != null; at = at.BaseType)
            found.AddRange(at.GetFields(own).Where(field => field.IsDefined(typeof(ChildAttribute))));
        return [.. found];
    });

    private static EngineObject Find(SceneObject above, string path, Type type, bool isAdded)
    {
        var found = above;
        foreach (var name in path.Split('/'))
            found = DisplayUtil.GetChild(found, name) ?? throw new InvalidOperationException($"{above.Path} has no child '{path}'.");
        if (type == typeof(SceneObject))
            return found;

        return found.Get(type) ?? (isAdded ? found.AddComponent(type) : throw new InvalidOperationException($"{found.Path} has no {type.Name}."));
    }
}
