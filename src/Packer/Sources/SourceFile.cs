namespace Hushery.Packer;

/// <summary>A file of the sources.</summary>
/// <param name="Name">Its path below the folder that it was found in, with "/".</param>
internal sealed record SourceFile(string FullPath, string Name)
{
    /// <summary>The files of a tree in ordinal order, without what editors and file managers leave lying about.</summary>
    public static List<SourceFile> Below(string folder) => !Directory.Exists(folder) ? [] :
    [
        .. Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories)
            .Select(path => new SourceFile(path, Path.GetRelativePath(folder, path).Replace(Path.DirectorySeparatorChar, '/')))
            .Where(file => !file.Name.EndsWith('~') && !file.Name.Split('/').Any(step => step.StartsWith('.')))
            .OrderBy(file => file.Name, StringComparer.Ordinal),
    ];

    public byte[] Read() => File.ReadAllBytes(FullPath);
}
