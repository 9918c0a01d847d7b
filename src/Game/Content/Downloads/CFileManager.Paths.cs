public static partial class CFileManager
{
    private const string UsualExtractFolder = "Resources";

    public static string s_ifsExtractFolder = UsualExtractFolder;

    private static string? s_cachePath;
    private static string? s_ifsExtractPath;

    public static string CombinePath(string path1, string path2) =>
        (path1.Length == 0 || path1.EndsWith('/') ? path1 : path1 + "/") + (path2.StartsWith('/') ? path2[1..] : path2);

    /// <summary>A single piece is taken for a folder and ends in a slash.</summary>
    public static string CombinePaths(params string[] values) => values switch
    {
        [] => "",
        [var only] => CombinePath(only, ""),
        _ => values.Aggregate(CombinePath),
    };

    /// <summary>Works "." and ".." out of the text; the disk is not asked.</summary>
    public static string RelativeToAbsolutePath(string path)
    {
        var parts = new List<string>();
        foreach (var part in WithSlashes(path).Split('/'))
        {
            if (part == ".." && parts is [.., not ".."])
                parts.RemoveAt(parts.Count - 1);
            else if (part != ".")
                parts.Add(part);
        }

        return string.Join('/', parts);
    }

    /// <summary>What follows the last slash, unless that is the first character.</summary>
    public static string? GetFullName(string? fullPath) =>
        fullPath?.LastIndexOf('/') is > 0 and int slash ? fullPath[(slash + 1)..] : fullPath;

    /// <summary>The name without what follows its last dot, unless that is the first character.</summary>
    public static string? EraseExtension(string? fullName) =>
        fullName?.LastIndexOf('.') is > 0 and int dot ? fullName[..dot] : fullName;

    /// <summary>With its dot; empty when the last dot begins or ends the name.</summary>
    public static string GetExtension(string fullName) =>
        fullName.LastIndexOf('.') is > 0 and var dot && dot < fullName.Length - 1 ? fullName[dot..] : "";

    public static string GetFullDirectory(string fullPath) => WithSlashes(Path.GetDirectoryName(WithSlashes(fullPath)) ?? "");

    public static string GetFullPathInResources(string fullPath) => After("Assets/Resources/", fullPath);

    public static string GetFullPathInProject(string fullPath) => After("Project/", fullPath);

    /// <summary>A plain path, whatever the name says.</summary>
    public static string GetStreamingAssetsPathWithHeader(string fileName) => Path.Combine(GameUtility.ReadonlyPath, fileName);

    public static string GetCachePath() => s_cachePath ??= GameUtility.WritablePath;

    public static string GetCachePath(string fileName) => CombinePath(GetCachePath(), fileName);

    public static string GetCachePathWithHeader(string fileName) => GetLocalPathHeader() + GetCachePath(fileName);

    public static string GetLocalPathHeader() => "file://";

    /// <summary>Fixed by the first call.</summary>
    public static string GetIFSExtractPath() => s_ifsExtractPath ??= GetCachePath(s_ifsExtractFolder);

    private static string WithSlashes(string path) => path.Replace('\\', '/');

    private static string After(string folder, string path) => WithSlashes(path).Split(folder, 2) is [_, var rest] ? rest : "";
}
