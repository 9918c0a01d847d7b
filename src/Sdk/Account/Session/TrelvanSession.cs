using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Account;

/// <summary>
/// The account that is signed in. What may be known of it lies in the key-value store, its secrets in enciphered files.
/// </summary>
public sealed partial class TrelvanSession
{
    private const string Tag = "TrelvanSession";
    private const string LoginTypeKey = "trelvan.sdk.account.login.type", IdKey = "trelvan.sdk.account.trelvanid",
        HasBindKey = "trelvan.sdk.account.has.bind", ThirdPlatformIdKey = "trelvan.sdk.account.third.platform.id",
        TimeToVerifyKey = "trelvan.sdk.account.time.to.verify", SSOTokenTimeKey = "trelvan.sdk.account.ssotoken.time.to.verify",
        PlainAccessKeyKey = "trelvan.sdk.account.accesskey", PlainPlatformKeyKey = "trelvan.sdk.account.third.platform.accessKey",
        OnFirstLogin = ".on.first.logined";

    private static readonly ProcessWide<TrelvanSession?> current = new(() => null);
    private static readonly ProcessWide<SensitiveInformationObfuscator>
        sensitiveInformationObfuscator = new(() => new(Folders.PersistentData, "")),
        sensitiveInformationObfuscatorForFirstLogin = new(() => new(Folders.PersistentData, "_XX"));

    private readonly LocalStorage storage = new();
    private readonly SessionService sessionService;
    private TrelvanLoginType loginType;
    private string TrelvanID = "", accessKey = "", thirdPlatformId = "";
    private string? ssotoken;
    private long accessKeyExpireTimeStamp, ssotokenExpirationTime;
    private bool hasBind;

    public TrelvanSession(TrelvanConfiguration configuration) => sessionService = new SessionService(configuration);

    /// <summary>None until the first restore or login, then the latest one's.</summary>
    public static TrelvanSession? currentSession => current.Value;

    // An answer may arrive after somebody else has logged in. It then changes this object only.
    internal bool IsCurrent => ReferenceEquals(currentSession, this)
        || currentSession is { } other && other.TrelvanID == TrelvanID && other.accessKey == accessKey;

    /// <summary>In memory only.</summary>
    public string thirdPlatformAccessKey { get; private set; } = "";

    [ScriptVisible] public string GetTrelvanId() => TrelvanID;

    public string GetAccesskey() => accessKey;

    public string? GetSSOToken() => ssotoken;

    public TrelvanLoginType GetLoginType() => loginType;

    public bool IsHasBind() => hasBind;

    /// <summary>Unix seconds at which the access key counts as expired.</summary>
    public long GetTimeToVerify() => accessKeyExpireTimeStamp;

    public void SetLoginType(TrelvanLoginType type)
    {
        loginType = type;
        Store(LoginTypeKey, TrelvanLoginTypeHelper.GetLoginTypeName(type));
    }

    public void SetTrelvanID(string? id)
    {
        TrelvanID = id ?? "";
        Store(IdKey, TrelvanID);
    }

    public void SetAccesskey(string? key)
    {
        accessKey = key ?? "";
        StoreSecrets();
    }

    public void SetSSOToken(string? token)
    {
        ssotoken = token ?? "";
        StoreSecrets();
    }

    public void SetSSOTokenExpirationTime(long seconds)
    {
        ssotokenExpirationTime = seconds;
        if (IsCurrent) storage.WriteLong(SSOTokenTimeKey, seconds);
    }

    public void SetHasBind(bool flag)
    {
        hasBind = flag;
        if (IsCurrent) storage.WriteBoolean(HasBindKey, flag);
    }

    public void SetThirdPlatformId(string? id)
    {
        thirdPlatformId = id ?? "";
        Store(ThirdPlatformIdKey, thirdPlatformId);
    }

    public void SetThirdPlatformAccessKey(string? key) => thirdPlatformAccessKey = key ?? "";

    public void SetTimeToVerify(long seconds)
    {
        accessKeyExpireTimeStamp = seconds;
        if (IsCurrent) storage.WriteLong(TimeToVerifyKey, seconds);
    }

    public bool IsValid()
    {
        var isValid = loginType != TrelvanLoginType.None && accessKey.Length > 0;
        UniformLogger.Info(Tag, "isValid:" + isValid);
        return isValid;
    }

    /// <summary>Somebody has signed in, and his secrets can't be read. A guest doesn't need them: this device logs him in.</summary>
    internal bool IsLocked => accessKey.Length == 0 && loginType is not (TrelvanLoginType.None or TrelvanLoginType.Guest);

    public bool IsSessionExpired() => DateTimeHelper.GetNowTimeStamp() > accessKeyExpireTimeStamp;

    public bool IsSessionError()
    {
        DumpToLogCat();
        return !IsValid() || DateTimeHelper.GetNowTimeStamp() >= accessKeyExpireTimeStamp;
    }

    public bool IsNeedRenewalAccessKey() => new TrelvanSessionProfile().ShouldNeedRenewSession();

    /// <summary>Writes what may be known of the session to the log.</summary>
    public void DumpToLogCat() => UniformLogger.Info(Tag,
        $"loginType:{TrelvanLoginTypeHelper.GetLoginTypeName(loginType)}, TrelvanID:{TrelvanID}, expires:{accessKeyExpireTimeStamp}, hasBind:{hasBind}");

    /// <summary>Writes nothing: whatever else a session holds is secret.</summary>
    public void DumpExtra()
    {
    }

    /// <summary>Puts the access key and the single-sign-on token into a secret store.</summary>
    public void WriteSensitiveInformation(SensitiveInformationObfuscator store) =>
        store.Write(new SensitiveInformation { accessKey = accessKey, SSOTokenData = ssotoken });

    private void Store(string key, string value)
    {
        if (IsCurrent) storage.WriteString(key, value);
    }

    private void StoreSecrets()
    {
        if (!IsCurrent) return;
        sensitiveInformationObfuscator.Value.SetIndexSeed(TrelvanID);
        WriteSensitiveInformation(sensitiveInformationObfuscator.Value);
        // Or whoever loses the store would become the device's guest in silence.
        KeyValueStore.KeepCopy(LoginTypeKey);
    }
}
