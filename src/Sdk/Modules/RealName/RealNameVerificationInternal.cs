using System.Globalization;
using Hushery.Engine;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Compliance;

/// <summary>One answer of the verification service, and its copy on the device, for each game id and account.</summary>
internal sealed class RealNameVerificationInternal
{
    private const string Tag = TrelvanRealNameVerification.Tag, Prefix = "trelvan.sdk.real.name.verification.";

    private readonly string rawString;

    private RealNameVerificationInternal(string rawString, TrelvanRealNameVerificationResult result) =>
        (this.rawString, Data) = (rawString, new() { RealNameVerificationResult = result });

    public TrelvanRealNameVerificationResultBackup Data { get; }

    /// <summary>Reads a reply: the answer, or none and the reason.</summary>
    public static (TrelvanError Error, RealNameVerificationInternal? Answer) Create(string text)
    {
        try
        {
            var reply = Json.ParseObject(text);
            var code = (int)reply["error"]!["code"]!;
            return code == 0
                ? (TrelvanError.NoneError(), new(text, ResultOf((JObject)reply["data"]!)))
                : (TrelvanError.Instantiated("290101", "10", code), null);
        }
        catch (Exception e)
        {
            // The failure's message could quote a name.
            Log.Error("The identity's reply can't be read: " + e.GetType().Name);
            return (TrelvanError.Instantiated("290103", "20", 301), null);
        }
    }

    public static RealNameVerificationInternal? CreateFromCache(string accountId, string gameId)
    {
        var storage = new LocalStorage();
        var text = storage.ReadProtected(Key("cache", accountId, gameId));
        if (text.Length == 0) UniformLogger.Info(Tag, "cache data is empty");
        if (text.Length == 0 || Create(text).Answer is not { } kept) return null;
        kept.Data.BackupsTimeStamp = storage.ReadLong(Key("timestamp", accountId, gameId));
        kept.Data.AccessKeyMD5 = storage.ReadString(Key("access.key", accountId, gameId));
        return kept;
    }

    public void Serialize(string accountId, string gameId, string accessKey)
    {
        var storage = new LocalStorage();
        storage.WriteProtected(Key("cache", accountId, gameId), rawString);
        storage.WriteLong(Key("timestamp", accountId, gameId), DateTimeHelper.GetNowTimeStamp());
        storage.WriteString(Key("access.key", accountId, gameId), MD5Helper.GetMd5String(accessKey));
    }

    /// <summary>Whether this kept answer may stand in for a request.</summary>
    public bool IsValidFor(string accessKey) =>
        Data.RealNameVerificationResult is { Duration: not 0 } result
        && Data.AccessKeyMD5 == MD5Helper.GetMd5String(accessKey)
        && SystemClockHelper.CurrentTimeMillis() / 1000 < result.ExpiresAt;

    private static string Key(string kind, string accountId, string gameId) => $"{Prefix}{kind}.{gameId}_{accountId}";

    private static TrelvanRealNameVerificationResult ResultOf(JObject data)
    {
        var state = (int)data["state"]!;
        UniformLogger.Info(Tag, "stateValue:" + state.ToString(CultureInfo.InvariantCulture));
        var cache = data["cache"] as JObject;
        var result = new TrelvanRealNameVerificationResult
        {
            State = state is >= -1 and <= 2 ? (TrelvanRealNameVerificationState)state : TrelvanRealNameVerificationState.Unknow,
            IsMinor = (int?)data["is_adult"] == 0,
            PI = (string?)data["pi"],
            Duration = (long?)cache?["duration"] ?? 0,
            ExpiresAt = (long?)cache?["expires_at"] ?? 0,
        };
        if (result.IsMinor) result.JuvenilesLevel = (TrelvanJuvenilesLevel)data.GetInt("juveniles_level");
        try
        {
            result.Name = data.Require("name");
            result.IDCard = data.Require("idcard");
            result.IsLegalHoliday = (int)data["extra"]!["today_is_legal_holiday"]! == 1;
        }
        catch (Exception e)
        {
            UniformLogger.Warn(Tag, "The reply names no whole identity: " + e.GetType().Name);
        }
        return result;
    }
}
