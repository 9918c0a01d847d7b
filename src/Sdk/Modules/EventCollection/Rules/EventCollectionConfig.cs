using Hushery.Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>The "ec" block of the configuration's meta text: the streams, and the strategies that hold for this version.</summary>
internal sealed class EventCollectionConfig
{
    private const string Tag = "Config";

    private readonly JObject block;
    private readonly string sdkVersionKey, gameVersionKey;
    private readonly EventStrategyConfig common;

    private EventCollectionConfig(JObject meta, string gameVersionName)
    {
        block = ((meta["ec"] as JObject)?["v1"] as JObject) ?? throw new FormatException("There is no block.");
        sdkVersionKey = "sdk-" + DrovikVersion.GetVersion().GenerateProduct();
        gameVersionKey = "game-" + gameVersionName;
        Verify();
        common = new EventStrategyConfig("global").WithLimitsOf(block["global"]).WithPatternsOf(block["global"]);
        Mode = (((meta["flags"] as JObject)?.GetInt("sdk") ?? 0) & 1) == 0 ? Mode.Normal : Mode.OnlyRecord;
    }

    public Mode Mode { get; }

    public AWSKinesisStreamConfig Streams => new((JArray)block["streams"]!);

    /// <summary>None when the block is missing or any piece of it is invalid.</summary>
    public static EventCollectionConfig? Create(string metaText, string gameVersionName)
    {
        try
        {
            var config = new EventCollectionConfig(Json.ParseObject(metaText), gameVersionName);
            UniformLogger.Info(Tag, "validate eventcollectionAppconfigSchema ok.");
            return config;
        }
        catch (Exception e) when (e is FormatException or JsonException)
        {
            // The reader's message could quote the secret.
            Log.Error("validate eventcollectionAppconfigSchema error. " + (e is FormatException ? e.Message : "It is no JSON."));
            return null;
        }
    }

    public EventStrategyConfig SDKConfig() => Effective("sdk", sdkVersionKey);

    public EventStrategyConfig GameConfig() => Effective("game", gameVersionKey);

    /// <summary>The strategy of the listed accounts. It takes nothing from the global block.</summary>
    public EventStrategyConfig CurrentConfig() => new EventStrategyConfig("TrelvanID").WithLimitsOf(block["user"]).WithPatternsOf(block["user"]);

    public string[] GetCurrentTrelvanIDs() => block["vips"] is JArray ids ? [.. ids.Select(id => (string)id!)] : [];

    // The patterns of the plain "sdk" and "game" blocks have never counted, and servers may rely on that.
    private EventStrategyConfig Effective(string name, string versionKey) =>
        (common with { Name = name }).WithLimitsOf(block[name]).WithLimitsOf(block[versionKey]).WithPatternsOf(block[versionKey]);

    private void Verify()
    {
        Require(block["streams"] is JArray { Count: >= 4 } streams && streams.All(IsText), "streams.length() < 4");
        Require(block["global"] is JObject global && global["edges"] is JArray, "global has no edges");
        foreach (var key in new[] { "global", "sdk", sdkVersionKey, "game", gameVersionKey, "user" })
        {
            if (block.IsNull(key)) continue;
            var strategy = block[key] as JObject ?? throw new FormatException(key + " is no object");
            Require(strategy.IsNull("edges") || strategy["edges"] is JArray { Count: >= 3 } edges && edges.All(IsInteger), "edges.length() < 3");
            Require(strategy.IsNull("discarded") || AreTexts(strategy["discarded"]), "discarded is no list of texts");
            Require(strategy.IsNull("levels") || IsInteger(strategy["levels"]!) && (int)strategy["levels"]! is >= 0 and <= EventStrategyConfig.AllLevels,
                "!(levels >= 0 && levels <= 511)");
        }
        Require(block.IsNull("vips") || AreTexts(block["vips"]), "vips is no list of texts");
    }

    private static bool IsInteger(JToken value) => value is JValue { Value: long and >= int.MinValue and <= int.MaxValue };

    private static bool IsText(JToken value) => value.Type is JTokenType.String or JTokenType.Integer;

    private static bool AreTexts(JToken? value) => value is JArray list && list.All(IsText);

    private static void Require(bool holds, string failure)
    {
        if (!holds) throw new FormatException(failure);
    }
}
