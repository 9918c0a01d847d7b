namespace Hushery.Bench;

/// <summary>The repository's content, to be changed and packed.</summary>
internal static class SampleCopy
{
    /// <summary>A new temporary folder with "sample" and "content"; the caller takes it away.</summary>
    public static string Make()
    {
        var root = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(root, "Hushery.slnx")))
            root = Path.GetDirectoryName(root)!;
        var folder = Directory.CreateTempSubdirectory("hushery-bench-").FullName;
        foreach (var tree in new[] { "sample", "content" })
            CopyTree(Path.Combine(root, tree), Path.Combine(folder, tree));
        return folder;
    }

    public static void CopyTree(string from, string to)
    {
        foreach (var file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
        {
            var copy = new FileInfo(Path.Combine(to, Path.GetRelativePath(from, file)));
            copy.Directory!.Create();
            File.Copy(file, copy.FullName);
        }
    }
}
