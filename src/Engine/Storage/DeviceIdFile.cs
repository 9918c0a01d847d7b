using System.Text.Json.Nodes;

namespace Hushery.Engine;

/// <summary>The second copy of the device's ids, and of what else has to outlive a lost store.</summary>
internal sealed class DeviceIdFile
{
    private const string FileName = "device-ids.json";

    private readonly string path;
    private readonly Dictionary<string, string> ids = [];
    private readonly bool isOutOfReach;

    public DeviceIdFile(string folder)
    {
        path = Path.Combine(folder, FileName);
        try
        {
            if (Files.Exists(path))
                ids = JsonNode.Parse(Files.ReadText(path))!.AsObject().ToDictionary(entry => entry.Key, entry => (string)entry.Value!);
        }
        catch (Exception e)
        {
            // A file that is only locked may hold the last copy.
            isOutOfReach = e is IOException or UnauthorizedAccessException;
            Log.Error($"{path} can't be read ({e.GetType().Name}); the store's ids are used.");
        }
    }

    public string? Find(string key) => ids.GetValueOrDefault(key) is { Length: > 0 } id ? id : null;

    public void Keep(string key, string id)
    {
        if (isOutOfReach || Find(key) == id)
            return;
        ids[key] = id;
        try
        {
            Files.WritePrivateText(path, new JsonObject(ids.Select(entry => KeyValuePair.Create(entry.Key, (JsonNode?)entry.Value))).ToJsonString());
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{path} can't be written: {e.Message}");
        }
    }
}
