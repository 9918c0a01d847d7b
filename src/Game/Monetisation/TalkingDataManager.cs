using System.Security.Cryptography;
using Hushery.Engine;

/// <summary>Accepts analytics events and sends none.</summary>
[ScriptVisible]
public class TalkingDataManager : Singleton<TalkingDataManager>
{
    private const string DeviceIdKey = "HusheryDeviceId";
    private const int DeviceIdLength = 34;

    public void InitSdk() { }

    public void SetAccountId(string account) { }

    public void OpenApp(string stepName) { }

    public void LoginAccount(string info, int type) { }

    public void DoCharge(string info, string? orderId) { }

    public void ShopBuy(int typeId, string? price) { }

    public void Dispose() { }

    /// <summary>Made up once for each installation. It is all that a guest logs in with, so nobody else may have it.</summary>
    public string GetDeviceId() =>
        KeyValueStore.GetDeviceId(DeviceIdKey, () => RandomNumberGenerator.GetString("abcdefghijklmnopqrstuvwxyz0123456789", DeviceIdLength));
}
