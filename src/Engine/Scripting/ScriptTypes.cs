using System.Reflection;

namespace Hushery.Engine;

/// <summary>The classes that scripts reach by name. They are facts of the program, so they stay for the life of the process.</summary>
public static class ScriptTypes
{
    private static readonly Lock gate = new();
    private static readonly Dictionary<string, Type> byName = [];
    private static readonly HashSet<string> namespaces = [];
    private static readonly HashSet<Type> registered = [];
    private static readonly HashSet<Assembly> game = [], searched = [];

    static ScriptTypes()
    {
        foreach (var type in RuntimeTypes.All)
            Add(type);
        foreach (var (name, type) in RuntimeTypes.Plain)
        {
            Name(name, type);
            Name(type.FullName!, type);
        }
    }

    /// <summary>Registers the marked classes and the enumerations of an assembly. Objects of its other classes show their fields and properties.</summary>
    public static void Register(Assembly assembly)
    {
        lock (gate)
        {
            if (!searched.Add(assembly))
                return;
            game.Add(assembly);
            foreach (var type in assembly.GetTypes())
            {
                if (type.IsEnum ? type.IsVisible : type.IsDefined(typeof(ScriptVisibleAttribute), false) || type.IsDefined(typeof(HotPatchableAttribute), false))
                    Add(type);
            }
        }
    }

    /// <summary>
    /// Registers one class of the program, marked or not; of a generic one also the arguments from its own assembly, as another
    /// would open whole. Do it before a script meets an object of it.
    /// </summary>
    public static void Register(Type type)
    {
        lock (gate)
        {
            game.Add(type.Assembly);
            Add(type.IsConstructedGenericType ? type.GetGenericTypeDefinition() : type);
            foreach (var argument in type.GenericTypeArguments.Where(argument => argument.Assembly == type.Assembly))
                Register(argument);
        }
    }

    /// <summary>The class of a full name; a nested one follows its outer class after "." or "+". Null for what scripts don't reach.</summary>
    public static Type? Find(string fullName)
    {
        lock (gate)
            return byName.GetValueOrDefault(fullName.Replace('+', '.'));
    }

    /// <summary>Registered, and not one of the runtime's.</summary>
    public static bool IsGameClass(Type type) => IsRegistered(type) && IsOfGame(type);

    internal static bool IsRegistered(Type type)
    {
        lock (gate)
            return registered.Contains(type.IsConstructedGenericType ? type.GetGenericTypeDefinition() : type);
    }

    internal static bool IsOfGame(Type type)
    {
        lock (gate)
            return game.Contains(type.Assembly);
    }

    internal static bool IsNamespace(string name)
    {
        lock (gate)
            return namespaces.Contains(name);
    }

    /// <summary>The full name of a class that is called so in another namespace or letter case.</summary>
    internal static string? Resembling(string fullName)
    {
        var last = fullName[(fullName.LastIndexOf('.') + 1)..];
        lock (gate)
            return byName.FirstOrDefault(entry => entry.Value.Name.Equals(last, StringComparison.OrdinalIgnoreCase)).Key;
    }

    /// <summary>Whether the game has such a class, but not for scripts.</summary>
    internal static bool IsUnmarked(string fullName)
    {
        lock (gate)
            return game.Any(assembly => assembly.GetType(fullName) != null);
    }

    /// <summary>A type's short name as a script's writer knows it.</summary>
    internal static string ScriptName(this Type type) =>
        RuntimeTypes.Plain.FirstOrDefault(plain => plain.Value == type).Key
        ?? (type.IsArray ? $"{type.GetElementType()!.ScriptName()}[]"
            : type.IsGenericType ? $"{type.Name.Split('`')[0]}<{string.Join(", ", type.GetGenericArguments().Select(ScriptName))}>"
            : type.Name);

    private static void Add(Type type)
    {
        if (!registered.Add(type))
            return;
        if (!type.ContainsGenericParameters)
            Name(type.FullName!.Replace('+', '.'), type);
        else if (type.FullName!.Split('`') is [var name, _] && !byName.ContainsKey(name))
            Name(name, type);
        foreach (var nested in type.GetNestedTypes())
            Add(nested);
    }

    private static void Name(string name, Type type)
    {
        byName[name] = type;
        for (var dot = name.IndexOf('.'); dot >= 0; dot = name.IndexOf('.', dot + 1))
            namespaces.Add(name[..dot]);
    }
}
