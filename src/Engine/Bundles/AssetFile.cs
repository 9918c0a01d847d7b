namespace Hushery.Engine;

/// <summary>Reads one asset of a bundle, or the source file that is to become one. Asset paths are in lower case.</summary>
public static class AssetFile
{
    private const string Root = "assets/";

    /// <summary>How other files name the asset: its path without the ending that tells its kind.</summary>
    public static string ReferenceOf(string assetPath)
    {
        var kind = KindOf(assetPath);
        return assetPath[..^(kind.PackedEnding?.Length ?? kind.Suffix.Length + Path.GetExtension(assetPath).Length)];
    }

    public static bool LoadsAs(string assetPath, Type type) => KindOf(assetPath, type) != null;

    /// <summary>The asset; null when it is of another type. A damaged one raises an exception that says what is wrong.</summary>
    /// <param name="fileName">For messages.</param>
    /// <param name="resolver">
    /// Finds what begins with "assets/", given in lower case and without "#part". Other references are built in.
    /// A picture's sprite asks it for the texture.
    /// </param>
    public static EngineObject? Read(string assetPath, string fileName, byte[] data, Type type, TemplateResolver resolver) =>
        KindOf(assetPath, type)?.Read(Describe(assetPath, fileName, data, resolver), type);

    /// <summary>Everything that is wrong with an asset of any kind. The line is 0 where there is none to name.</summary>
    /// <inheritdoc cref="Read"/>
    public static IReadOnlyList<TemplateError> Check(string assetPath, string fileName, byte[] data, TemplateResolver resolver)
    {
        try
        {
            (KindOf(assetPath, typeof(Texture)) ?? KindOf(assetPath)).Read(Describe(assetPath, fileName, data, resolver), typeof(EngineObject));
            return [];
        }
        catch (TemplateException e)
        {
            return e.Errors;
        }
        catch (Exception e)
        {
            var (line, reason) = e is XmlFileException xml ? (xml.Line, xml.Reason) : (0, e.Message);
            return [new TemplateError(fileName, line, Path.GetFileName(fileName), reason)];
        }
    }

    internal static string Normalize(string path) => path.Replace('\\', '/').Trim('/').ToLowerInvariant();

    /// <summary>The first kind that the asset is of.</summary>
    internal static ResourceKind KindOf(string assetPath) =>
        Holds(ResourceKind.Scene, assetPath) ? ResourceKind.Scene : Array.Find(ResourceKind.All, kind => Holds(kind, assetPath))!;

    internal static ResourceKind? KindOf(string assetPath, Type type)
    {
        var first = KindOf(assetPath);
        if (first == ResourceKind.Scene)
            return null;
        // Any file has bytes, but only one of no other kind counts as text.
        return first.Serves(type) ? first : Array.Find(ResourceKind.All, kind => kind.Type != typeof(TextAsset) && kind.Serves(type) && Holds(kind, assetPath));
    }

    internal static ResourceFile Describe(string assetPath, string fileName, byte[] data, TemplateResolver resolver)
    {
        return new ResourceFile(ReferenceOf(assetPath), fileName, data, Resolve);

        EngineObject? Resolve(string reference, Type type)
        {
            var path = Normalize(reference);
            if (!path.StartsWith(Root, StringComparison.Ordinal))
                return Resources.Find(reference, type);
            return path.Contains('#') ? ResourceParts.Find(reference, type, Resolve) : resolver(path, type);
        }
    }

    private static bool Holds(ResourceKind kind, string assetPath) => kind.PackedEnding is { } ending
        ? assetPath.EndsWith(ending, StringComparison.Ordinal)
        : kind.Accepts(assetPath) && Path.GetFileNameWithoutExtension(assetPath.AsSpan()).EndsWith(kind.Suffix);
}
