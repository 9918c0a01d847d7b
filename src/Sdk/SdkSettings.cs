namespace Trelvan.SDK.Foundation;

/// <summary>What the program's settings file says about the publisher's services. Handed over before the SDK starts.</summary>
public sealed class SdkSettings
{
    public static SdkSettings Current { get; set; } = new();

    public string GameId { get; set; } = "10000100001";
    public string GameIdIndonesian { get; set; } = "10001100001";
    public Dictionary<string, string> SecretKeys { get; set; } = [];
    /// <summary>32 bytes in Base64 that open the configuration's "_" member. Only a configuration with one needs it.</summary>
    public string MetaKey { get; set; } = "";
    /// <summary>Base addresses in the order static, standby, SND.</summary>
    public List<string> ConfigurationHosts { get; set; } = [];
    public List<string> GatewayPrefixes { get; set; } = [];
    public List<string> AccountPrefixes { get; set; } = [];
    public List<string> PaymentPrefixes { get; set; } = [];

    /// <summary>Tells the store of a game. It is the one service that stands neither behind the gateway nor under a prefix.</summary>
    public string DistributionHost { get; set; } = "";

    public string RootDomain { get; set; } = "";
    public string RootDomainBrightmere { get; set; } = "";
    public List<string> OwnDomains { get; set; } = [];
    public string ExtraDomain { get; set; } = "";
    /// <summary>Three names, each with an optional ":port".</summary>
    public List<string> TimeServers { get; set; } = [];
    public bool AllowPlainHttp { get; set; }
    /// <summary>The stream service's address, with "{0}" for the region. Without it events are kept, not uploaded.</summary>
    public string EventHost { get; set; } = "";
    /// <summary>Takes the SDK's events until a configuration names other streams.</summary>
    public StreamSettings DefaultStream { get; set; } = new();
    /// <summary>Signs incident reports. Without it none is sent.</summary>
    public string ReportKey { get; set; } = "";

    /// <summary>Fills what is empty from services that all stand at one address, as those of this machine do.</summary>
    /// <param name="timeServer">Name and port.</param>
    /// <param name="secretKey">Gives the key of a game id.</param>
    public void FillFrom(string address, string timeServer, Func<string, string> secretKey, string metaKey)
    {
        foreach (var gameId in new[] { GameId, GameIdIndonesian })
            if (!SecretKeys.ContainsKey(gameId)) SecretKeys[gameId] = secretKey(gameId);
        if (MetaKey.Length == 0) MetaKey = metaKey;
        if (ConfigurationHosts.Count == 0) ConfigurationHosts = [address, address, address];
        if (GatewayPrefixes.Count == 0) GatewayPrefixes = [address];
        if (AccountPrefixes.Count == 0) AccountPrefixes = [address];
        if (PaymentPrefixes.Count == 0) PaymentPrefixes = [address];
        if (DistributionHost.Length == 0) DistributionHost = address;
        if (TimeServers.Count == 0) TimeServers = [timeServer];
    }

    /// <summary>The same for the services that take events and incident reports.</summary>
    public void FillReportingFrom(string address, StreamSettings defaultStream, string reportKey)
    {
        if (EventHost.Length == 0) EventHost = address;
        if (DefaultStream == new StreamSettings()) DefaultStream = defaultStream;
        if (ReportKey.Length == 0) ReportKey = reportKey;
    }

    /// <summary>Raises for an address that would let tokens, records or content go through the net in the clear.</summary>
    public void EnsureSafe(Uri address)
    {
        if (address.Scheme is "https" or "wss") return;
        if (address.Scheme is not ("http" or "ws")) throw new InvalidOperationException("The address is not one of the web.");
        if (!address.IsLoopback && !AllowPlainHttp)
            throw new InvalidOperationException($"{address.Host} would be reached without encryption. Only the setting 'sdk.allowPlainHttp' allows that.");
    }

    /// <summary>Ends the start when a value that the SDK can't do without is empty, naming its setting.</summary>
    public void EnsureComplete()
    {
        Require(GameId.Length > 0, "gameId");
        Require(GameIdIndonesian.Length > 0, "gameIdIndonesian");
        Require(SecretKeys.Count > 0, "secretKeys");
        Require(ConfigurationHosts.Count > 0, "configurationHosts");
        Require(GatewayPrefixes.Count > 0, "gatewayPrefixes");
        Require(AccountPrefixes.Count > 0, "accountPrefixes");
        Require(PaymentPrefixes.Count > 0, "paymentPrefixes");
        Require(TimeServers.Count > 0, "timeServers");
        string[] hosts = [.. ConfigurationHosts, .. GatewayPrefixes, .. AccountPrefixes, .. PaymentPrefixes, DistributionHost];
        if (hosts.Any(x => x.Contains("{0}")))
            Require(RootDomain.Length > 0, "rootDomain");
    }

    /// <summary>The root domain of a brand family: Brightmere has its own, all others share one.</summary>
    internal string RootDomainOf(bool brightmere) => brightmere ? RootDomainBrightmere : RootDomain;

    private static void Require(bool present, string name)
    {
        if (!present) throw new InvalidOperationException($"The setting 'sdk.{name}' is empty.");
    }
}
