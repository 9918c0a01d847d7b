using Newtonsoft.Json;

namespace Hushery.LocalServices;

/// <summary>The services' own JSON mapping. They share a process with the client, which changes the library's default one.</summary>
internal static class ServiceJson
{
    public static JsonSerializer Serializer { get; } = JsonSerializer.Create(new()
    {
        NullValueHandling = NullValueHandling.Ignore,
        DateParseHandling = DateParseHandling.None,
    });

    public static string Write(object value)
    {
        using var text = new StringWriter();
        Serializer.Serialize(text, value);
        return text.ToString();
    }

    public static T? Read<T>(string text)
    {
        using var reader = new JsonTextReader(new StringReader(text));
        return Serializer.Deserialize<T>(reader);
    }
}
