using System.Diagnostics.CodeAnalysis;
using Hushery.Engine;

/// <summary>The folders and addresses of the bundle roots. Each is fixed by its first use and ends in "/".</summary>
[HotPatchable]
public static class AbUtility
{
    public static enLoadType loadType = enLoadType.eWebEngine;

    private static string? writable, readOnly, common, dataTable, book, imageWall;

    static AbUtility() => ProcessState.Register(() =>
    {
        loadType = enLoadType.eWebEngine;
        writable = readOnly = common = dataTable = book = imageWall = null;
    });

    public static string abWritablePath => writable ??= GameUtility.GetPath(GameUtility.WritablePath + "ab/");

    public static string abReadonlyPath => readOnly ??= MadeInEditor($"{GameUtility.ReadonlyPath}ab/{GameUtility.Platform}/");

    public static string AbBuildPath => $"{GameUtility.WritablePath}abbuild/{GameUtility.Platform}/";

    public static string abUrlCommon => common ??= GameHttpNet.Instance.GetABUrlCommon();

    public static string abUriDatatable => dataTable ??= GameHttpNet.Instance.GetABUrlDatatable();

    public static string bookUri => book ??= GameHttpNet.Instance.GetBookABUrl();

    public static string imageWallUri => imageWall ??= GameHttpNet.Instance.GetABUrlImageWall();

    /// <summary>Where indexes, the table archive and the download manager's bundles are kept.</summary>
    internal static string CacheFolder => abWritablePath + "/ab_cache/";

    internal static bool IsFileMode => loadType == enLoadType.eFile;

    [return: NotNullIfNotNull(nameof(name))]
    public static string? NormalizerAbName(string? name) => name?.Replace('\\', '/').ToLowerInvariant();

    public static string NormalizerDir(string dir) => dir.Replace('\\', '/');

    public static long GetLocalUtcTimestamp() => Time.UnixMilliseconds / 1000;

    /// <summary>The local file that a bundle's address names.</summary>
    internal static string FileOf(string address) => address.Split('?')[0];

    private static string MadeInEditor(string folder) => GameUtility.isEditorMode ? GameUtility.GetPath(folder) : folder;
}
