using Newtonsoft.Json;

namespace Hushery.LocalServices;

/// <summary>The versions of what is served, as the packer writes them to "versions.json".</summary>
public sealed record ServedVersions
{
    [JsonProperty("resource_version")]
    public int Resources { get; init; } = 1;

    [JsonProperty("database_version")]
    public int Database { get; init; } = 1;

    /// <summary>Path of the data-table archive below the served folder; empty when there is none.</summary>
    public string Archive { get; init; } = "";

    /// <summary>The version text of each book, by its id.</summary>
    public Dictionary<int, string> Books { get; init; } = [];
}
