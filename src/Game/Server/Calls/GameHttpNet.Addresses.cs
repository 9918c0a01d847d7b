using System.Globalization;
using Hushery.Engine;

public partial class GameHttpNet
{
    private int mAuditsStatus = 1;
    private string _serverAddress = "";
    private string _assetBundleAddress = "";
    private string mGameUrlHead = "";

    /// <summary>1 for the primary game host, anything else for the alternate one.</summary>
    public int AuditStatus { get => mAuditsStatus; set => mAuditsStatus = value; }

    /// <summary>The game server that the version reply named; it goes before the settings' hosts.</summary>
    public string ServerAddress { get => _serverAddress; set => _serverAddress = value; }

    /// <summary>The resource server that the version reply named.</summary>
    public string AssetBundleAddress { get => _assetBundleAddress; set => _assetBundleAddress = value; }

    /// <summary>The game server's address, without a slash at the end.</summary>
    public string GameUrlHead
    {
        get
        {
            var settings = AppSettings.Current.Game;
            return mGameUrlHead = ServerAddress.Length > 0 ? ServerAddress
                : AuditStatus == 1 ? settings.Host
                : settings.AlternateHost;
        }
    }

    /// <summary>Where resources lie, with a slash at the end; empty when no place is known.</summary>
    public string GetResourcesUrl()
    {
        var type = GameDataMgr.Instance.ResourceType;
        var root = AssetBundleAddress.Length > 0 ? AssetBundleAddress
            : type == 7 ? KeyValueStore.GetText("mCustomRes")
            : AppSettings.Current.Game.ResourceRoots.GetValueOrDefault(type.ToString(CultureInfo.InvariantCulture), "");
        return root.Length > 0 ? root + "/resources/" : "";
    }

    public string GetBookABUrl() => BundleRoot("book");

    public string GetABUrlCommon() => BundleRoot("common", UserDataManager.Instance.ResVersion);

    public string GetABUrlDatatable() => BundleRoot("datatable", UserDataManager.Instance.DataTableVersion);

    public string GetABUrlImageWall() => BundleRoot("imagewall");

    private string BundleRoot(string kind) => $"{GetResourcesUrl()}{kind}/{GameUtility.Platform}/";

    // "1.2.0@15", the versions of app and content, are two folders.
    private string BundleRoot(string kind, string versions) => $"{BundleRoot(kind)}{versions.Replace('@', '/')}/";
}
