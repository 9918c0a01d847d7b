using Hushery.Engine;

/// <summary>Makes materials for shaders known by name.</summary>
internal static class EffectShader
{
    private static readonly HashSet<string> missing = [];

    static EffectShader() => ProcessState.Register(missing.Clear);

    /// <summary>Null, with one line in the log, when there is no such shader.</summary>
    public static Material? NewMaterial(string shaderName)
    {
        if (Shader.Find(shaderName) is { } shader)
            return new Material(shader);

        if (missing.Add(shaderName))
            Log.Error($"The shader '{shaderName}' is missing, what uses it is drawn plainly.");
        return null;
    }

    /// <summary>The same, with a plain material in place of null.</summary>
    public static Material NewMaterialOrPlain(string shaderName) => NewMaterial(shaderName) ?? new Material(Graphic.DefaultMaterial);
}
