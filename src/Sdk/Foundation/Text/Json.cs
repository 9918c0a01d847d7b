using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Trelvan.SDK.Foundation;

/// <summary>Reads JSON texts without touching their values: a text that looks like a date stays a text.</summary>
internal static class Json
{
    private static readonly JsonLoadSettings Settings = new() { CommentHandling = CommentHandling.Ignore };

    public static JObject ParseObject(string text)
    {
        using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
        var value = JObject.Load(reader, Settings);
        if (reader.Read()) throw new JsonReaderException("There is text after the JSON object.");
        return value;
    }
}
