namespace Hushery.Engine;

/// <summary>Messages to objects by name, which native code sends from any thread.</summary>
public static class SceneMessages
{
    /// <summary>In the next frame the operation of that name runs on every component of the object.</summary>
    public static void Send(string objectName, string operation, string text) => MainThread.Post(() =>
    {
        if (SceneObject.Find(objectName) is { } target)
            OperationCall.Run(target, operation, text);
        else
            Log.Warning($"No object \"{objectName}\" for the message {operation}.");
    });
}
