using System.Reflection;

namespace Hushery.Engine;

/// <summary>Messages to objects by name, which native code sends from any thread.</summary>
public static class SceneMessages
{
    /// <summary>In the next frame the operation of that name runs on every component of the object.</summary>
    public static void Send(string objectName, string operation, string text) =>
        MainThread.Post(() => Deliver(objectName, operation, text));

    private static void Deliver(string objectName, string operation, string text)
    {
        var target = SceneObject.Find(objectName);
        var found = false;
        for (var i = 0; target != null && i < target.Components.Count; i++)
        {
            var component = target.Components[i];
            if (FindOperation(component.GetType(), operation) is not { } method)
                continue;
            found = true;
            try
            {
                method.Invoke(component, method.GetParameters().Length == 0 ? null : [text]);
            }
            catch (TargetInvocationException e)
            {
                component.LogFailure(e.InnerException ?? e, operation);
            }
        }
        if (!found)
            Log.Warning(target == null ? $"No object \"{objectName}\" for the message {operation}." : $"\"{objectName}\" has no operation {operation}.");
    }

    internal static MethodInfo? FindOperation(Type type, string name)
    {
        const BindingFlags any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        return type.GetMethod(name, any, [typeof(string)]) ?? type.GetMethod(name, any, []);
    }
}
