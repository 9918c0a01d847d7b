using Hushery.Engine;

/// <summary>Calls static methods of native classes by name.</summary>
[ScriptVisible]
public static class AndroidHelper
{
    public static void CallStaticMethod(string className, string methodName, params object?[] args) =>
        CallStaticMethod<object>(className, methodName, args);

    public static T? CallStaticMethod<T>(string className, string methodName, params object?[] args)
    {
        if (GameUtility.isEditorMode)
            return default;

        using var found = NativeBridge.FindClass(className);
        return found == null ? default : found.Call<T>(methodName, args);
    }

    /// <summary>Packaged files can't be read this way: the caller has others.</summary>
    public static byte[]? ReadAssetFileBytes(string filePath) => null;
}
