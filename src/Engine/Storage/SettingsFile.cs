using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Hushery.Engine;

/// <summary>The program's settings.json with the user's own laid over it, read once at start.</summary>
public static class SettingsFile
{
    private const string FileName = "settings.json";

    private static readonly JsonSerializerOptions reading = new(JsonSerializerDefaults.Web)
    {
        ReadCommentHandling = JsonCommentHandling.Skip,
        AllowTrailingCommas = true,
        // Else a name that stands there twice is only found when the object is used.
        AllowDuplicateProperties = false,
    };

    private static JsonObject document = [];

    static SettingsFile() => ProcessState.Register(() => document = []);

    public static void Load(string programFolder, string userFolder)
    {
        document = Read(programFolder);
        Lay(Read(userFolder), document);
    }

    /// <summary>A section as a record; what the files leave out keeps the record's defaults.</summary>
    public static T Section<T>(string name) where T : new()
    {
        if (document[name] is not JsonObject given)
        {
            if (document[name] != null)
                Log.Error($"'{name}' of {FileName} is no group of values, its defaults serve.");
            return new T();
        }
        foreach (var (key, _) in given)
        {
            if (typeof(T).GetProperty(key, BindingFlags.Public | BindingFlags.Instance | BindingFlags.IgnoreCase) == null)
                Log.Warning($"{FileName} sets '{name}.{key}', which nobody reads. Is it misspelled?");
        }
        var section = given.DeepClone().AsObject();
        while (true)
        {
            try
            {
                return section.Deserialize<T>(reading) ?? new T();
            }
            catch (JsonException e)
            {
                // The failure's path is "$.member", with more behind it where the member is a record.
                var member = e.Path?.Split('.', '[').ElementAtOrDefault(1) ?? "";
                Log.Error($"'{name}.{member}' of {FileName} can't be used, its default serves: {e.Message}");
                if (!section.Remove(member))
                    return new T();
            }
        }
    }

    private static JsonObject Read(string folder)
    {
        var path = Path.Combine(folder, FileName);
        if (!Files.Exists(path))
            return [];
        try
        {
            var read = JsonSerializer.Deserialize<JsonObject>(Files.ReadText(path), reading) ?? [];
            DropNulls(read);
            return read;
        }
        catch (Exception e) when (e is JsonException or ArgumentException or IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} can't be read and is left out: {e.Message}");
            return [];
        }
    }

    // Null is no value: below it the other file's serves, or the default.
    private static void DropNulls(JsonNode? node)
    {
        if (node is JsonObject group)
        {
            foreach (var (name, value) in group.ToArray())
            {
                if (value == null)
                    group.Remove(name);
                DropNulls(value);
            }
        }
        else if (node is JsonArray list)
        {
            list.RemoveAll(static item => item == null);
            foreach (var item in list)
                DropNulls(item);
        }
    }

    private static void Lay(JsonObject above, JsonObject below)
    {
        foreach (var (name, value) in above)
        {
            if (value is JsonObject inner && below[name] is JsonObject outer)
                Lay(inner, outer);
            else
                below[name] = value?.DeepClone();
        }
    }
}
