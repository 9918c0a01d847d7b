/*
 * Names a listener by its declaring type and method, preceded by its object's path when the target
 * is a component.
 */
namespace Hushery.Engine;

internal static class Listeners
{
    public static string Describe(Delegate listener)
    {
        var name = listener.Method.DeclaringType is { } type ? $"{type.Name}.{listener.Method.Name}" : listener.Method.Name;
        return listener.Target is Component component ? $"{component.SceneObject.Path}: {name}" : name;
    }
}
