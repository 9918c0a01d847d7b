using Hushery.Engine;

/// <summary>Holds the player's state while the app runs.</summary>
[HotPatchable]
public class UserDataManager : Singleton<UserDataManager>
{
    public AppconfInfo appconfinfo = new();

    /// <summary>App version, "@" and server version; empty until the server has told.</summary>
    public string ResVersion = "";
    public string DataTableVersion = "";

    public HttpInfoReturn<VersionInfo>? versionInfo;
    public HttpInfoReturn<IpAdressInfo>? userIpAddressInfo;
    public HttpInfoReturn<ClearRecordResultInfo>? clearRecordResultInfo;

    public UserData UserData { get; private set; } = new();
    public ThirdLoginData LoginInfo { get; set; } = new();

    public void AnalyzeUserIp() { }

    public void GetBookVersionInfo() { }

    /// <summary>Checksums of the stored cover bundles by their paths.</summary>
    public Dictionary<string, uint> GetLoadedCoverImage() => [];

    public void GetLoginInfoByLocal() { }

    public void GetVersion() { }

    public void ResetMoney(int vType, int vNum, bool vShow) { }
}
