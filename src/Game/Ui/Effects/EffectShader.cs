using Hushery.Engine;

/// <summary>Finds shaders by name, and makes materials for them.</summary>
internal static class EffectShader
{
    private static readonly HashSet<string> missing = [];

    static EffectShader() => ProcessState.Register(missing.Clear);

    /// <summary>Null, with one line in the log, when there is no such shader.</summary>
    public static Shader? Find(string shaderName)
    {
        var shader = Shader.Find(shaderName);
        if (shader == null && missing.Add(shaderName))
            Log.Error($"The shader '{shaderName}' is missing, what uses it is drawn plainly.");
        return shader;
    }

    /// <summary>Null when there is no such shader.</summary>
    public static Material? NewMaterial(string shaderName) => Find(shaderName) is { } shader ? new Material(shader) : null;

    /// <summary>The same, with a plain material in place of null.</summary>
    public static Material NewMaterialOrPlain(string shaderName) => NewMaterial(shaderName) ?? new Material(Graphic.DefaultMaterial);
}
