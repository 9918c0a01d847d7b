using System.Reflection;

namespace Hushery.Engine;

/// <summary>Runs the parameterless operation of a name on every component of an object that has one.</summary>
internal static class OperationCall
{
    private static readonly Dictionary<(Type, string), MethodInfo?> known = [];

    public static void Run(SceneObject target, string name)
    {
        var found = false;
        // The operation may add or remove components.
        foreach (var component in target.Components.ToArray())
        {
            if (!component.Exists() || Find(component.GetType(), name) is not { } operation) continue;
            found = true;
            try
            {
                operation.Invoke(component, null);
            }
            catch (TargetInvocationException e)
            {
                component.LogFailure(e.InnerException ?? e, name);
            }
        }
        if (!found) Log.Warning($"{target.Path}: no component has the operation {name}");
    }

    private static MethodInfo? Find(Type type, string name)
    {
        if (known.TryGetValue((type, name), out var operation)) return operation;
        const BindingFlags own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (var at = type; at != null && operation == null; at = at.BaseType)
            operation = at.GetMethod(name, own, []);
        return known[(type, name)] = operation;
    }
}
