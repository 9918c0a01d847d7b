namespace Hushery.Engine;

/// <summary>The layers by which cameras choose what they show.</summary>
public static class Layers
{
    public const int Default = 0;
    public const int Ui = 5;
    public const int FormScenes = 18;
    public const int Ui3D = 20;
    public const int Hidden = 31;

    private static readonly (int Layer, string Name)[] Names =
        [(Default, "Default"), (Ui, "UI"), (FormScenes, "FormScenes"), (Ui3D, "3DUI"), (Hidden, "Hidden")];

    /// <summary>The number of a named layer, or -1.</summary>
    public static int Find(string name)
    {
        foreach (var entry in Names)
            if (entry.Name == name)
                return entry.Layer;
        return -1;
    }

    /// <summary>The name of a layer, or "".</summary>
    public static string NameOf(int layer)
    {
        foreach (var entry in Names)
            if (entry.Layer == layer)
                return entry.Name;
        return "";
    }
}
