using System.Globalization;
using Hushery.Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;
using Newtonsoft.Json.Linq;

/// <summary>
/// The one way to and from JSON text. Its first use sets the conventions for every conversion in the process.
/// </summary>
[HotPatchable]
public static partial class JsonHelper
{
    static JsonHelper() => Init();

    public static T? JsonToObject<T>(string? json) => JsonToObject(json, typeof(T)) is T value ? value : default;

    public static object? JsonToObject(string? json, Type type)
    {
        try
        {
            return JsonConvert.DeserializeObject(json!, type);
        }
        catch (Exception e)
        {
            LogUnreadable(json, type, e);
            return null;
        }
    }

    public static string ObjectToJson(object? o, Formatting formatting = Formatting.None)
    {
        try
        {
            return JsonConvert.SerializeObject(o, formatting);
        }
        catch (Exception e)
        {
            Log.Error($"json序列化错误:object={o?.GetType().Name},{e.GetType().Name}");
            return "";
        }
    }

    /// <summary>The head of a server reply, or null when the text has none.</summary>
    public static JsonObject? JsonToJObject(string? json)
    {
        try
        {
            using var reader = new JsonTextReader(new StringReader(json!)) { DateParseHandling = DateParseHandling.None };
            var reply = JObject.Load(reader);
            // The reader objects to text after the closing brace only when it gets there.
            while (reader.Read()) { }
            return new JsonObject
            {
                code = int.Parse(TextOf(reply, "code"), CultureInfo.InvariantCulture),
                msg = TextOf(reply, "msg"),
                hasData = reply["data"] is { HasValues: true },
            };
        }
        catch (Exception e)
        {
            LogUnreadable(json, typeof(JObject), e);
            return null;
        }
    }

    private static void Init()
    {
        var settings = new JsonSerializerSettings
        {
            DateFormatHandling = DateFormatHandling.MicrosoftDateFormat,
            DateFormatString = "yyyy-MM-dd HH:mm:ss",
            // Else a text member that looks like a date comes back as another text.
            DateParseHandling = DateParseHandling.None,
            NullValueHandling = NullValueHandling.Ignore,
            Converters =
            {
                new StringEnumConverter(),
                new ColorConverter(),
                new StringPrimitiveConverter(),
                new NullToStringConverter(),
            },
        };
        JsonConvert.DefaultSettings = () => settings;
    }

    private static string TextOf(JObject reply, string member) =>
        reply.ContainsKey(member) ? JavaJsonAdapter.optString(reply, member) : throw new JsonException($"The reply has no member '{member}'.");

    // Replies hold tokens, and so may the message of what went wrong with them.
    private static void LogUnreadable(string? json, Type type, Exception e) =>
        Log.Error($"解析json错误:type={type.Name},length={json?.Length},{e.GetType().Name}");
}

/// <summary>The head of a server reply; code 200 means success.</summary>
public class JsonObject
{
    public int code;
    public string msg = "";

    /// <summary>Without any data a record would hold its defaults, and a balance of 0 is believed.</summary>
    public bool hasData;
}
