using System.IO.Compression;
using Newtonsoft.Json;

namespace Hushery.LocalServices;

/// <summary>Reads the JSON files that the resource server gives out, so that client and server can't disagree about a price.</summary>
internal sealed class ServedTree(string folder, Action<string> log)
{
    private readonly HashSet<string> faulty = [];

    /// <summary>Null when the file is missing or damaged. That is logged once, however often it is tried.</summary>
    public T? Read<T>(string path)
        where T : class
    {
        try
        {
            using var file = File.OpenRead(Path.Combine(folder, path));
            using var text = new StreamReader(
                path.EndsWith(".gz", StringComparison.Ordinal) ? new GZipStream(file, CompressionMode.Decompress) : file);
            var content = ServiceJson.Read<T>(text.ReadToEnd()) ?? throw new JsonException("It is empty.");
            faulty.Remove(path);
            return content;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or InvalidDataException or JsonException)
        {
            if (faulty.Add(path))
                log($"Local services: the catalogue lacks what stands in {path}. {failure.Message}");
            return null;
        }
    }
}
