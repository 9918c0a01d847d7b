/*
 * Builds a configuration record from a header and a JSON body, stores it and copies it for the
 * game. Create is the common path for replies and stored copies: it sets the raw values, then
 * reads the header, then the body. That order matters, because the header's reading depends on the
 * backup flag and the body's on the server time. Serialize and CreateAppConfFromCache share their
 * keys, so both need the same name and game id.
 */
using System.Globalization;
using Hushery.Engine;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.AppConf;

/// <summary>A configuration as the SDK keeps it: with the server's time, and with a copy for starts without a network.</summary>
public class AppConfInternal : TrelvanPrimaryAppConf
{
    internal const string HeaderName = "X-TRELVAN";

    private const string Tag = "TrelvanAppConf";
    private const string CacheKey = "trelvan.sdk.appconf.cache.", HeadersKey = "trelvan.sdk.appconf.headers.",
        TimestampKey = "trelvan.sdk.appconf.download.timestamp.";

    private TrelvanEasternStandardTime? easternStandardTime;
    private bool isBackups;

    /// <summary>
    /// Parses the raw text anew at each access, so keep the result in a local when reading several
    /// members. Null when the text can't be parsed.
    /// </summary>
    private JObject? Body => Read(() => Json.ParseObject(GetRawString()), "body");

    /// <summary>The record of a reply or a stored copy; none when the header holds an unreadable number.</summary>
    public static AppConfInternal? Create(IReadOnlyDictionary<string, string>? headers, string body, bool isBackUp)
    {
        var header = headers == null ? "" : new HTTPResponseHeaders(headers).Get(HeaderName);
        var record = new AppConfInternal();
        record.SetHeaders(header);
        record.SetRawString(body);
        record.SetBackups(isBackUp);
        // The default that stands when the body names no readable rating.
        record.SetAppRatingStatus(new TrelvanAppRatingStatus(TrelvanAppRatingMode.Minimized));
        try
        {
            record.ReadHeader();
        }
        catch (Exception e)
        {
            Log.Error($"The configuration's header {HeaderName} can't be read: {e.GetType().Name}");
            return null;
        }
        record.ReadBody();
        return record;
    }

    public static AppConfInternal? CreateAppConfFromCache(string name, string gameId)
    {
        var storage = new LocalStorage();
        var body = storage.ReadString(CacheKey + gameId + "_" + name);
        var headers = new Dictionary<string, string> { [HeaderName] = storage.ReadString(HeadersKey + gameId + "_" + name) };
        // An empty body means that nothing was stored. An empty header doesn't stop the copy: id
        // and update time then keep their defaults.
        return body.Length == 0 ? null : Create(headers, body, true);
    }

    /// <summary>Unix seconds, 0 when nothing is stored.</summary>
    public static long GetAppconfDownloadTimestamp(string name, string gameId) =>
        new LocalStorage().ReadLong(TimestampKey + gameId + "_" + name);

    /// <summary>Stores the copy for starts without a network. A body that is no JSON leaves the last good one in place.</summary>
    public void Serialize(string name, string gameId)
    {
        if (Body == null) return;
        var storage = new LocalStorage();
        storage.WriteString(CacheKey + gameId + "_" + name, GetRawString());
        // The header is stored too, since id, update time and source come from it and not from the
        // body.
        storage.WriteString(HeadersKey + gameId + "_" + name, GetHeaders());
        storage.WriteLong(TimestampKey + gameId + "_" + name, DateTimeHelper.GetNowTimeStamp());
    }

    public TrelvanAppConf ToAppConf() => CopyTo(new TrelvanAppConf());

    /// <summary>
    /// Adds what the primary configuration has beyond the base. Server time and backup flag stay
    /// behind in this record.
    /// </summary>
    public TrelvanPrimaryAppConf ToPrimaryAppConf()
    {
        var conf = CopyTo(new TrelvanPrimaryAppConf());
        conf.SetMetaData(GetMetaData());
        conf.SetGameFlags(GetGameFlags());
        conf.SetAppRatingStatus(GetAppRatingStatus());
        conf.SetInformType(GetInformType());
        conf.SetMaintenance(GetMaintenance());
        return conf;
    }

    /// <inheritdoc cref="TrelvanPrimaryAppConf.GetMetaData"/>
    public virtual string GetTextData() => GetMetaData();

    /// <summary>Whether this is a stored copy.</summary>
    public bool IsBackups() => isBackups;

    public void SetBackups(bool value) => isBackups = value;

    /// <summary>The server's time when it answered; none in a stored copy.</summary>
    public TrelvanEasternStandardTime? GetEasternStandardTime() => easternStandardTime;

    public void SetEasternStandardTime(TrelvanEasternStandardTime? value) => easternStandardTime = value;

    /// <summary>
    /// A field added to TrelvanAppConf has to be copied here as well, or the game's copy lacks it.
    /// </summary>
    private T CopyTo<T>(T conf) where T : TrelvanAppConf
    {
        conf.SetId(GetId());
        conf.SetUpdateAt(GetUpdateAt());
        conf.SetRawString(GetRawString());
        conf.SetHeaders(GetHeaders());
        conf.SetClientIp(GetClientIp());
        conf.SetNode(GetNode());
        conf.SetProtocolNumber(GetProtocolNumber());
        conf.SetSource(GetSource());
        return conf;
    }

    // "protocol,id,update time,source,node;t=Unix seconds;ip=address as a number". Of a stored copy only what
    // describes the configuration itself still holds.
    private void ReadHeader()
    {
        if (GetHeaders().Length == 0)
        {
            UniformLogger.Warn(Tag, $"header {HeaderName} is null.");
            return;
        }
        // For example, "1,42,x,21,n;t=1700000000;ip=5" gives protocol "1", id 42, update time "x",
        // source Remote, node "n", the server time and an address made from 5.
        var segments = GetHeaders().Split(';');
        var fields = segments[0].Split(',');
        if (fields.Length > 1) SetId(int.Parse(fields[1], CultureInfo.InvariantCulture));
        if (fields.Length > 2) SetUpdateAt(fields[2]);
        if (fields.Length > 3) SetSource(SourceOf(fields[3]));
        // Node, server time and client address describe one reply, so a stored copy leaves them
        // unset.
        if (isBackups) return;

        SetProtocolNumber(fields[0]);
        if (fields.Length > 4) SetNode(fields[4]);
        else UniformLogger.Warn(Tag, "appConfig node is null.");
        if (ValueOf(segments, 1) is { } time) easternStandardTime = TrelvanEasternStandardTime.InitWithTimestampOfSecond(time);
        else UniformLogger.Warn(Tag, "appConfig service time is null.");
        if (ValueOf(segments, 2) is { } address) SetClientIp(IPHelper.LongToIp(address));
    }

    /// <summary>
    /// Goes by position and doesn't check the name before "=". A missing segment or one without "="
    /// gives null; a value that is no number throws, and Create then returns null.
    /// </summary>
    private static long? ValueOf(string[] segments, int index) =>
        index < segments.Length && segments[index].Split('=') is { Length: > 1 } parts
            ? long.Parse(parts[1], CultureInfo.InvariantCulture)
            : null;

    private TrelvanAppSource SourceOf(string code)
    {
        switch (code)
        {
            case "21": return TrelvanAppSource.Remote;
            case "11": return TrelvanAppSource.Local;
            case "12": return TrelvanAppSource.Rescue;
            default:
                UniformLogger.Warn(Tag, "appConfig source is not define.");
                // An unknown code keeps the present source, which is Remote in a new record.
                return GetSource();
        }
    }

    private void ReadBody()
    {
        // Without a server time, as in a stored copy, Now() takes its place.
        var now = easternStandardTime ?? TrelvanEasternStandardTime.Now();
        if (Body is not { } body)
        {
            // An unreadable body still gets a maintenance record, with nothing but the time in it.
            SetMaintenance(new TrelvanGameMaintenance { ServerTime = now });
            return;
        }
        SetMaintenance(TrelvanGameMaintenance.Create(body, now));
        var metaData = AppConfHelper.ParseMetaDataFromJson(body);
        SetMetaData(metaData);
        // The flags lie inside the deciphered text, under "flags" and "game". Text without them
        // gives 0, while no text at all leaves the flags as they were.
        if (metaData.Length > 0) SetGameFlags(Read(() => (int?)Json.ParseObject(metaData)["flags"]?["game"], "flags") ?? 0);
        // The number is cast to the enum, so 1 means Standard. An absent member gives null and
        // keeps the default from Create.
        if (Read(() => (int?)body["Misc"]?["rating"], "Misc") is { } mode) SetAppRatingStatus(new TrelvanAppRatingStatus((TrelvanAppRatingMode)mode));
        if (Read(() => (string?)body["InformedConsent"]?["mode"], "InformedConsent") is { } type) SetInformType(type);
    }

    // A member that can't be read keeps what stood there before.
    private static T? Read<T>(Func<T?> read, string member)
    {
        try
        {
            return read();
        }
        catch (Exception e)
        {
            Log.Error($"The configuration's '{member}' can't be read: {e.GetType().Name}");
            return default;
        }
    }
}
