using System.Security.Cryptography;
using Hushery.Engine;

/// <summary>Accepts analytics events and sends none. The steps of start, login and purchase meet in <see cref="OnEvent"/>.</summary>
[ScriptVisible]
public partial class TalkingDataManager : Singleton<TalkingDataManager>
{
    private const string DeviceIdKey = "HusheryDeviceId";
    private const int DeviceIdLength = 34;

    public static string AppId => AppSettings.Current.Marketing.TalkingDataAppId;

    private static string CountedDevice => DeviceIdCreaterHelper.Instance.GetDeviceId(true);

    /// <summary>Made up once for each installation. It is all that a guest logs in with, so nobody else may have it.</summary>
    public string GetDeviceId() =>
        KeyValueStore.GetDeviceId(DeviceIdKey, () => RandomNumberGenerator.GetString("abcdefghijklmnopqrstuvwxyz0123456789", DeviceIdLength));

    public void OpenApp(string stepName) => OnEvent(OnThisPlatform(stepName), new() { ["OpenApp"] = CountedDevice });

    /// <param name="type">1 for Facebook, 2 for Google.</param>
    public void LoginAccount(string info, int type) =>
        OnEvent(OnThisPlatform(info) + type switch { 1 => "_Facebook", 2 => "_GooglePlay", _ => "" }, new() { ["imme"] = CountedDevice });

    public void DoCharge(string info, string? orderId)
    {
        var values = new Dictionary<string, object> { ["imme"] = CountedDevice };
        if (!string.IsNullOrEmpty(orderId))
            values["orderId"] = orderId;
        OnEvent(OnThisPlatform(info), values);
    }

    /// <summary>No service is connected.</summary>
    public void OnEvent(string? actionId, Dictionary<string, object>? values, bool sendToAppsflyer = false) { }

    public void RecordProtocolError(string? vProtocol, IScriptTable? luaTable) => luaTable?.Release();

    public Dictionary<string, object> DicStrToDicObj(Dictionary<string, string>? vDic) => vDic?.ToDictionary(pair => pair.Key, object (pair) => pair.Value) ?? [];

    private static string? OnThisPlatform(string? step) => step?.Replace("##", "2_android");
}
