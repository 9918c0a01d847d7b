using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Hushery.DeviceServices;

/// <summary>What a local service said to a stand-in.</summary>
/// <param name="Status">The HTTP status; 0 when no whole reply came.</param>
public readonly record struct ServiceAnswer(int Status, string Text)
{
    public static ServiceAnswer None => new(0, "");

    public bool IsSuccess => Status == 200;

    /// <summary>The service has understood and said no, in a text that a player can read. Asking again won't help.</summary>
    public bool IsRefusal => Status is >= 400 and < 500;

    /// <summary>The JSON object of a success; null for anything else.</summary>
    public JObject? ReadJson()
    {
        try
        {
            using var reader = new JsonTextReader(new StringReader(Text)) { DateParseHandling = DateParseHandling.None };
            return IsSuccess ? JObject.Load(reader) : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
