using System.Reflection;

namespace Hushery.Engine;

/// <summary>Runs the operation of a name on every component of an object that has one, private ones too.</summary>
internal static class OperationCall
{
    private static readonly Dictionary<(Type, string, bool), MethodInfo?> known = [];

    /// <param name="target">The object.</param>
    /// <param name="name">The operation's.</param>
    /// <param name="text">For operations that take one; those without parameters run as well.</param>
    public static void Run(SceneObject target, string name, string? text = null)
    {
        var found = false;
        // The operation may add or remove components.
        foreach (var component in target.Components.ToArray())
        {
            if (!component.Exists() || Find(component.GetType(), name, text != null) is not { } operation)
                continue;
            found = true;
            try
            {
                operation.Invoke(component, operation.GetParameters().Length == 0 ? null : [text]);
            }
            catch (TargetInvocationException e)
            {
                component.LogFailure(e.InnerException ?? e, name);
            }
        }
        if (!found)
            Log.Warning($"{target.Path}: no component has the operation {name}");
    }

    private static MethodInfo? Find(Type type, string name, bool withText)
    {
        if (known.TryGetValue((type, name, withText), out var operation))
            return operation;
        if (withText)
            operation = Declared(type, name, typeof(string));
        return known[(type, name, withText)] = operation ?? Declared(type, name);
    }

    // Private operations of base classes only show on the class that declares them.
    private static MethodInfo? Declared(Type type, string name, params Type[] parameters)
    {
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (var at = type; at != null; at = at.BaseType)
            if (at.GetMethod(name, own, parameters) is { } found)
                return found;
        return null;
    }
}
