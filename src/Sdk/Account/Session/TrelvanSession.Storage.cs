using Hushery.Engine;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Account;

// How sessions come to be: from storage, or from a login reply.
public sealed partial class TrelvanSession
{
    public static TrelvanSession RestoreAsCurrent(TrelvanConfiguration configuration)
    {
        RestoreCacheAsCurrent(configuration);
        return currentSession!;
    }

    /// <summary>Makes the stored session the current one, be it valid or not.</summary>
    public static void RestoreCacheAsCurrent(TrelvanConfiguration configuration)
    {
        var session = Restore(configuration, "", sensitiveInformationObfuscator.Value, out var isReadable);
        session.ssotokenExpirationTime = session.storage.ReadLong(SSOTokenTimeKey);
        current.Value = session;
        // New decoys at each start. After a failed read the files stay: they may be readable again next time.
        if (isReadable) session.StoreSecrets();
        session.DumpToLogCat();
    }

    /// <summary>Makes the stored session invalid, so that the next start signs in as the device's guest.</summary>
    public static void ForgetStored()
    {
        KeyValueStore.SetText(LoginTypeKey, "");
        KeyValueStore.KeepCopy(LoginTypeKey);
    }

    /// <summary>The session as it was at the first login ever. It does not become current.</summary>
    public static TrelvanSession FirstLoginedSession(TrelvanConfiguration configuration) =>
        Restore(configuration, OnFirstLogin, sensitiveInformationObfuscatorForFirstLogin.Value, out _);

    /// <summary>Makes and stores the new current session.</summary>
    public static TrelvanSession QuickCreate(TrelvanConfiguration configuration, TrelvanLoginType loginType, string TrelvanID, string accesskey,
        bool hasBind, long timeToVerify, string? thirdPlatformAccessKey, string? thirdPlatformId)
    {
        var session = new TrelvanSession(configuration);
        current.Value = session;
        session.SetLoginType(loginType);
        session.SetTrelvanID(TrelvanID);
        session.SetAccesskey(accesskey);
        session.SetHasBind(hasBind);
        session.SetThirdPlatformAccessKey(thirdPlatformAccessKey);
        session.SetThirdPlatformId(thirdPlatformId);
        session.SetTimeToVerify(timeToVerify);
        // The key is on the disk already: a kill must not leave it beside the last account's id.
        session.storage.Flush();
        TrelvanAccountManagementGuideline.Existing?.ClearAccountInfo();
        session.DumpToLogCat();
        return session;
    }

    /// <summary>Raises when the reply lacks something, and leaves the current session in place.</summary>
    public static TrelvanSession CreateFromJsonObjectAndUpdateCurrentSession(TrelvanConfiguration configuration, JObject reply)
    {
        var data = reply["data"]!;
        var trelvanId = data.Require("trelvanid");
        var token = data.Require("access_token");
        if (trelvanId.Length == 0 || token.Length == 0) throw new FormatException("The login reply has no account or no token.");
        var info = data["token_info"]!;
        return QuickCreate(configuration, TrelvanLoginTypeHelper.GetLoginType(info.Require("type")), trelvanId, token, true,
            DateTimeHelper.GetNowTimeStamp() + (long)info["lifecycle"]!, null, info.Require("key"));
    }

    public void PersistFirstLoginedSession()
    {
        var store = sensitiveInformationObfuscatorForFirstLogin.Value;
        store.SetIndexSeed(TrelvanID);
        WriteSensitiveInformation(store);
        storage.WriteLong(TimeToVerifyKey + OnFirstLogin, accessKeyExpireTimeStamp);
        storage.WriteBoolean(HasBindKey + OnFirstLogin, hasBind);
        storage.WriteString(LoginTypeKey + OnFirstLogin, TrelvanLoginTypeHelper.GetLoginTypeName(loginType));
        storage.WriteString(IdKey + OnFirstLogin, TrelvanID);
        storage.WriteString(ThirdPlatformIdKey + OnFirstLogin, thirdPlatformId);
    }

    private static TrelvanSession Restore(TrelvanConfiguration configuration, string suffix, SensitiveInformationObfuscator store, out bool isReadable)
    {
        var session = new TrelvanSession(configuration);
        var storage = session.storage;
        session.loginType = TrelvanLoginTypeHelper.GetLoginType(KeyValueStore.GetTextOrCopy(LoginTypeKey + suffix));
        session.TrelvanID = storage.ReadString(IdKey + suffix);
        store.SetIndexSeed(session.TrelvanID);
        MovePlainAccessKey(storage, PlainAccessKeyKey + suffix, store);
        isReadable = store.Read(out var secrets);
        session.accessKey = secrets.accessKey;
        session.ssotoken = secrets.SSOTokenData;
        session.hasBind = storage.ReadBoolean(HasBindKey + suffix);
        if (storage.ReadString(PlainPlatformKeyKey + suffix).Length > 0) storage.WriteString(PlainPlatformKeyKey + suffix, "");
        session.thirdPlatformId = storage.ReadString(ThirdPlatformIdKey + suffix);
        session.accessKeyExpireTimeStamp = storage.ReadLong(TimeToVerifyKey + suffix);
        return session;
    }

    // Earlier versions kept the access key in plain text.
    private static void MovePlainAccessKey(LocalStorage storage, string key, SensitiveInformationObfuscator store)
    {
        if (storage.ReadString(key) is { Length: > 0 } plain && store.Write(new SensitiveInformation { accessKey = plain })) storage.WriteString(key, "");
    }
}
