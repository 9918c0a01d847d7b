using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Hushery.LocalServices;

/// <summary>Reads what only the server knows: the JSON files that lie beside the served tree.</summary>
internal sealed class ServerFiles(string folder, Action<string> log)
{
    /// <summary>One member of a file. Null after a fault, which is logged.</summary>
    public T? Read<T>(string file, string member)
        where T : class
    {
        try
        {
            var json = ServiceJson.Read<JObject>(File.ReadAllText(Path.Combine(folder, file)));
            return json?[member]?.ToObject<T>(ServiceJson.Serializer) ?? throw new JsonException("It is missing.");
        }
        catch (Exception failure) when (failure is JsonException or IOException or UnauthorizedAccessException
            or InvalidCastException or FormatException or ArgumentException or OverflowException)
        {
            Complain(file, $"\"{member}\" can't be read. {failure.Message}");
            return null;
        }
    }

    /// <summary>A record of values. A missing or unsound one, which is logged, leaves those that it has by itself.</summary>
    public T ReadTerms<T>(string file, string member, Func<T, bool> isSound)
        where T : class, new()
    {
        if (Read<T>(file, member) is not { } terms)
            return new();
        if (isSound(terms))
            return terms;
        Complain(file, $"\"{member}\" lacks a value or has one out of range, and is left out.");
        return new();
    }

    /// <summary>The sound entries of a list; each of the others is logged.</summary>
    public T[] ReadList<T>(string file, string member, Func<T, bool> isSound)
        where T : class
    {
        var entries = Read<T?[]>(file, member) ?? [];
        for (var i = 0; i < entries.Length; i++)
        {
            if (entries[i] is { } entry && isSound(entry))
                continue;
            entries[i] = null;
            Complain(file, $"entry {i + 1} of \"{member}\" lacks a value or has one out of range, and is left out.");
        }
        return [.. entries.OfType<T>()];
    }

    public void Complain(string file, string fault) => log($"Local services: {file}: {fault}");
}
