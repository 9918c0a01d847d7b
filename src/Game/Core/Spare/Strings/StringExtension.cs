using System.Diagnostics.CodeAnalysis;
using Hushery.Engine;

/// <summary>Paths, names and hashes of texts.</summary>
public static class StringExtension
{
    public const string asset_str = "Assets/";

    [return: NotNullIfNotNull(nameof(s))]
    public static string? RemoveExtension(this string? s) => s?.LastIndexOf('.') is >= 0 and int dot ? s[..dot] : s;

    public static string? GetFileExtension(this string? s) => s?.LastIndexOf('.') is >= 0 and int dot ? s[(dot + 1)..] : null;

    public static string? GetFileExtensionUpper(this string? s) => s.GetFileExtension()?.ToUpperInvariant();

    [return: NotNullIfNotNull(nameof(s))]
    public static string? FullPathToAssetPath(this string? s) =>
        s == null ? null : asset_str + s[(Folders.ApplicationData.Length + 1)..].Replace('\\', '/');

    public static string? AssetPathToFullPath(this string? s) =>
        s?.StartsWith(asset_str, StringComparison.Ordinal) == true ? $"{Folders.ApplicationData}/{s[asset_str.Length..]}" : null;

    /// <summary>The names of the object and those above it, joined by dots.</summary>
    public static string GetHierarchyName(this SceneObject? go)
    {
        if (!go.Exists())
            return "<null>";
        return go.Transform.Parent is { } parent ? $"{parent.SceneObject.GetHierarchyName()}.{go.Name}" : go.Name;
    }

    /// <summary>The 31-multiplier hash, wrapping in 32 bits.</summary>
    public static int JavaHashCode(this string s)
    {
        var hash = 0;
        foreach (var unit in s)
            hash = unchecked(hash * 31 + unit);
        return hash;
    }

    /// <summary>The same with the letters A to Z taken for a to z.</summary>
    public static int JavaHashCodeIgnoreCase(this string s)
    {
        var hash = 0;
        foreach (var unit in s)
            hash = unchecked(hash * 31 + (unit is >= 'A' and <= 'Z' ? unit + ('a' - 'A') : unit));
        return hash;
    }
}
