using Newtonsoft.Json.Linq;

namespace Hushery.LocalServices;

/// <summary>The application configuration that every game id and name gets. Tests change its members in place.</summary>
public sealed class PublishedConfiguration
{
    public JObject Body { get; } = [];

    /// <summary>What travels enciphered in the member "_".</summary>
    public JObject Meta { get; } = [];

    /// <summary>Sent in place of the JSON when it is set.</summary>
    public string? Text { get; set; }
}
