/*
 * Maps a request path to a file below one root folder and answers with that file, whole or from a
 * byte offset, or with a small HTML page. Answer chooses the reply, Find turns the path into a
 * file name, and Give builds the reply for a file that was found. BundleAt goes through the same
 * Find, so it can name a bundle only where Answer would give out a file. The constructor sets root
 * and throttle once, and the replies for files share that one Throttle.
 */
using System.Text.RegularExpressions;
using Microsoft.AspNetCore.StaticFiles;

namespace Hushery.LocalServices;

/// <summary>Gives out the served tree (indexes, bundles, tables, dialogue, pictures) and the two web pages.</summary>
public sealed partial class ResourceServices
{
    private static readonly FileExtensionContentTypeProvider ContentTypes = new();

    private readonly string root;
    private readonly Throttle? throttle;

    internal ResourceServices(string servedFolder, int bytesPerSecond)
    {
        // Absolute and without a trailing separator, since Find adds one itself before it
        // compares.
        root = Path.TrimEndingDirectorySeparator(Path.GetFullPath(servedFolder));
        throttle = bytesPerSecond > 0 ? new Throttle(bytesPerSecond) : null;
    }

    /// <summary>A request's path without the two version folders, which only tell caches apart.</summary>
    public static string ServedPath(string path) => VersionFolders().Replace(path, "");

    /// <summary>The file name, such as "assets/bundle/lua.ab", of the bundle at a request's path; null for anything else.</summary>
    public string? BundleAt(string path) => Find(path) is { } file ? BundleIndex.NameOf(file) : null;

    internal static bool Serves(string path) => path is "/store" or "/social" || IsFile(path);

    internal static bool IsFile(string path) =>
        path.StartsWith("/resources/", StringComparison.Ordinal) || path.StartsWith("/tables/", StringComparison.Ordinal);

    internal ServiceReply Answer(RecordedRequest request) => request.Path switch
    {
        "/store" => Page("The app's store page."),
        "/social" => Page("The app's social page."),
        var path => Find(path) is { } file ? Give(file, request.Header("Range")) : Page("There is no such file.", status: 404),
    };

    /// <summary>
    /// Turns "/resources/common/android/7/42/config" into "/resources/common/android/config". The
    /// lookbehind is tied to the start, so folders further down stay.
    /// </summary>
    [GeneratedRegex("(?<=^/resources/(?:common|datatable)/android/)[^/]*/[^/]*/")]
    private static partial Regex VersionFolders();

    // Other kinds of range are ignored, as a server may.
    [GeneratedRegex("^bytes=([0-9]{1,18})-$")]
    private static partial Regex OpenRange();

    private static ServiceReply Page(string text, int status = 200) =>
        ServiceReply.Text($"<!doctype html><title>Hushery</title><p>{text}", "text/html; charset=utf-8", status);

    private string? Find(string path)
    {
        var name = Uri.UnescapeDataString(ServedPath(path));
        // The prefix is tested on the path as sent, before unescaping. A NUL, sent as %00, would
        // make GetFullPath throw.
        if (!IsFile(path) || name.Contains('\0'))
            return null;

        // Join keeps root although name begins with a slash, where Combine would drop it.
        // GetFullPath resolves "..", so the next test sees the real place, and its separator keeps
        // a sibling folder "served2" from passing for "served".
        var file = Path.GetFullPath(Path.Join(root, name));
        return file.StartsWith(root + Path.DirectorySeparatorChar, StringComparison.Ordinal) && File.Exists(file) ? file : null;
    }

    private ServiceReply Give(string file, string range)
    {
        var type = ContentTypes.TryGetContentType(file, out var known) ? known : "application/octet-stream";
        var reply = new ServiceReply([], type) { File = file, Throttle = throttle };
        if (OpenRange().Match(range) is not { Success: true } asked)
            return reply;

        // Eighteen digits fit a long, so Parse can't overflow. Of 1000 bytes, "bytes=400-" gives
        // status 206 with "bytes 400-999/1000", and "bytes=1000-" gives 416.
        long start = long.Parse(asked.Groups[1].ValueSpan), length = new FileInfo(file).Length;
        return start < length
            ? reply with { Status = 206, Start = start, Headers = [("Content-Range", $"bytes {start}-{length - 1}/{length}")] }
            : Page("The file is shorter.", status: 416) with { Headers = [("Content-Range", $"bytes */{length}")] };
    }
}
