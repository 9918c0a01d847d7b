using Microsoft.AspNetCore.StaticFiles;

namespace Hushery.LocalServices;

/// <summary>Gives out pictures and tables from the program's content, and the two web pages.</summary>
public sealed class ResourceServices
{
    private static readonly FileExtensionContentTypeProvider ContentTypes = new();

    private readonly string root;

    // Until the build packs the served tree, the launch picture lies among the built-in content.
    internal ResourceServices(string servedFolder) =>
        root = Path.GetFullPath(Directory.Exists(servedFolder) ? servedFolder : Path.Combine(AppContext.BaseDirectory, "content", "served"));

    internal static bool Serves(string path) =>
        path is "/store" or "/social"
        || path.StartsWith("/resources/", StringComparison.Ordinal)
        || path.StartsWith("/tables/", StringComparison.Ordinal);

    internal ServiceReply Answer(RecordedRequest request) => request.Path switch
    {
        "/store" => Page("The app's store page."),
        "/social" => Page("The app's social page."),
        var path => File(path),
    };

    private static ServiceReply Page(string text, int status = 200) =>
        ServiceReply.Text($"<!doctype html><title>Hushery</title><p>{text}", "text/html; charset=utf-8", status);

    private ServiceReply File(string path)
    {
        var file = Path.GetFullPath(Path.Join(root, Uri.UnescapeDataString(path)));
        if (!file.StartsWith(root + Path.DirectorySeparatorChar, StringComparison.Ordinal) || !System.IO.File.Exists(file))
            return Page("There is no such file.", status: 404);
        if (!ContentTypes.TryGetContentType(file, out var type))
            type = "application/octet-stream";
        return new ServiceReply(System.IO.File.ReadAllBytes(file), type);
    }
}
