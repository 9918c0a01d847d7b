namespace Hushery.Engine;

/// <summary>Finds the types of components and data objects by short or full name in all loaded assemblies.</summary>
internal static class ComponentTypes
{
    private static readonly Lock gate = new();
    private static ILookup<string, Type>? byName, byFullName;

    static ComponentTypes() => AppDomain.CurrentDomain.AssemblyLoad += (_, _) =>
    {
        lock (gate)
            byName = byFullName = null;
    };

    /// <summary>The type; a <see cref="FormatException"/> when there is none or more than one.</summary>
    public static Type Find(string name) => Find(name, typeof(Component), "component");

    /// <inheritdoc cref="Find(string)"/>
    public static Type FindData(string name) => Find(name, typeof(DataObject), "data object");

    private static Type Find(string name, Type baseType, string kind)
    {
        Type[] found;
        lock (gate)
        {
            if (byName == null || byFullName == null)
            {
                var all = Collect();
                byName = all.ToLookup(type => type.Name);
                byFullName = all.ToLookup(type => type.FullName!.Replace('+', '.'));
            }
            found = [.. (byFullName.Contains(name) ? byFullName[name] : byName[name]).Where(baseType.IsAssignableFrom)];
        }
        return found.Length switch
        {
            1 => found[0],
            0 => throw new FormatException($"there is no {kind} {name}"),
            _ => throw new FormatException($"{name} may be {string.Join(" or ", found.Select(type => type.FullName))}: write the full name"),
        };
    }

    private static List<Type> Collect()
    {
        var engine = typeof(Component).Assembly;
        return AppDomain.CurrentDomain.GetAssemblies()
            .Where(assembly => assembly == engine || !assembly.IsDynamic && assembly.GetReferencedAssemblies().Any(name => name.Name == engine.GetName().Name))
            .SelectMany(assembly => assembly.GetTypes())
            .Where(type => !type.IsAbstract && !type.ContainsGenericParameters)
            .Where(type => typeof(Component).IsAssignableFrom(type) || typeof(DataObject).IsAssignableFrom(type))
            .ToList();
    }
}
