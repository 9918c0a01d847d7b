using System.Globalization;
using Hushery.Engine;

public partial class GameHttpNet
{
    private int mAuditsStatus = 1;
    private string _serverAddress = "", homeAddress = "";
    private string _assetBundleAddress = "";
    private string mGameUrlHead = "";

    /// <summary>1 for the primary game host, anything else for the alternate one.</summary>
    public int AuditStatus { get => mAuditsStatus; set => mAuditsStatus = value; }

    /// <summary>
    /// The game server that the version reply named; it goes before the settings' hosts. Whoever sets another one chooses it
    /// for this run, and it begins without a token.
    /// </summary>
    public string ServerAddress
    {
        get => _serverAddress;
        set
        {
            if (value == _serverAddress)
                return;
            if (DeveloperTools.Allowed && value != homeAddress && ServerSelection.Check(value) is var fault and not AddressFault.None)
            {
                Log.Error($"The game server stays as it is: the new address has the fault {fault}.");
                return;
            }
            _serverAddress = value;
            UseTokenForThisRun("");
            // The last server's answer to a login would bring its token.
            DropCalls();
        }
    }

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

    /// <summary>The settings' chat belongs to the settings' game server. One that was chosen is asked for its own.</summary>
    internal string ChatHost => IsAtHome ? AppSettings.Current.Game.ChatHost : ServerAddress;

    /// <inheritdoc cref="ChatHost"/>
    internal string ChatEndpoint => IsAtHome ? AppSettings.Current.Game.ChatEndpoint : $"ws{ServerAddress["http".Length..]}/chat";

    private bool IsAtHome => _serverAddress == "" || _serverAddress == homeAddress;

    /// <summary>Whether a request to this address may carry what the player is known by. A token goes to no server but the one that gave it.</summary>
    internal bool IsOwnServer(string address)
    {
        var settings = AppSettings.Current.Game;
        return IsAt(GameUrlHead) || IsAtHome && (IsAt(settings.Host) || IsAt(settings.AlternateHost) || IsAt(settings.ChatHost));

        bool IsAt(string server) =>
            Uri.TryCreate(server, UriKind.Absolute, out var own) && Uri.TryCreate(address, UriKind.Absolute, out var asked) && RawAddress.SameOrigin(own, asked);
    }

    /// <summary>Takes the address that the game server gives of itself.</summary>
    internal void FollowServer(string address)
    {
        if (IsAtHome)
            homeAddress = _serverAddress = address;
        else
            ServerAddress = address;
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
