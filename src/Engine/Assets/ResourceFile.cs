namespace Hushery.Engine;

/// <summary>
/// A resource as it lies in its source: the path it is loaded by, its file's name for messages, its content,
/// and where its references lead.
/// </summary>
internal sealed record ResourceFile(string Path, string FileName, byte[] Data, TemplateResolver Resolve)
{
    public string Name => Path[(Path.LastIndexOf('/') + 1)..];

    public string Text => Files.ToText(Data);

    /// <summary>A path in the file that stands for a neighbour unless it begins with "/".</summary>
    public string Beside(string path) =>
        path.StartsWith('/') ? path[1..] : Path[..(Path.LastIndexOf('/') + 1)] + path;
}
