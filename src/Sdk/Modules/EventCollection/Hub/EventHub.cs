/*
 * Routes events and id changes to clients whose streams and strategies come from the primary
 * configuration. Init must run first: it makes the context provider, subscribes to
 * PrimaryAppConfLoaded and starts the default client. Each such notification stores the meta text
 * and, if that can be parsed, Configure builds a new set of clients. Id changes are passed on only
 * once a set exists.
 */
using Hushery.Engine;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Modules.AppConf;

namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>
/// Owns the clients that write and upload events. It begins with the default client alone, and every valid configuration
/// replaces all clients.
/// </summary>
public sealed class EventHub : INotificationObserver
{
    internal const string Tag = "EventHub";

    private const string ConfigKey = "trelvan.sdk.ec.config", TrelvanIdKey = "trelvan.sdk.ec.trelvanid";

    private static readonly ProcessWide<EventHub> instance = new(() => new EventHub());

    private readonly LocalStorage localStorage = new();
    private readonly string gameVersionName = AppInfoHelper.GetAppVersionName();
    private readonly AccountDefaultCompactProxy account = new();
    /// <summary>
    /// Stands in until a configuration arrives; Init takes the default client's strategy from it.
    /// </summary>
    private TrelvanEventCollectionEnvConfig environment = new(new("game"), new("sdk"), new("TrelvanID"));
    private EventPacketContextProvider? contextProvider;
    private EventHubClient? defaultClient, gameClient, sdkClient;
    /// <summary>
    /// Empty until the first valid configuration, which is what IsAvailable tests.
    /// </summary>
    private EventHubClient[] configuredClients = [];
    /// <summary>
    /// Kept in memory only, so the first id after a start is never reported as a change.
    /// </summary>
    private string? gameId;

    private bool IsAvailable => configuredClients.Length > 0;

    public static EventHub SharedInstance() => instance.Value;

    /// <summary>Whether the configuration's meta text holds a block that the hub can follow.</summary>
    public static bool VerifyEventCollection(string metaText, string gameVersionName) => EventCollectionConfig.Create(metaText, gameVersionName) != null;

    public void Init(TrelvanConfiguration configuration)
    {
        // Made before the observer is added, because OnNotification ignores everything while there
        // is no provider.
        contextProvider = new EventPacketContextProvider(configuration, account);
        TrelvanNotificationCenter.SharedInstance().AddObserver(TrelvanNotification.PrimaryAppConfLoaded, this);
        defaultClient = new DefaultEventHubClient(new ClientFacts(contextProvider, Mode.Normal, "", gameVersionName), Choice(environment.SdkStrategy, []));
        defaultClient.OnEventHubInit();
    }

    /// <summary>The clients stay, and go on taking events.</summary>
    public void Uninit() => TrelvanNotificationCenter.SharedInstance().RemoveObserver(TrelvanNotification.PrimaryAppConfLoaded, this);

    public void OnNotification(TrelvanNotification notification)
    {
        // Ignores other payloads, and notifications that come before Init.
        if (notification.GetObject() is not PrimaryAppConfigLoadedEvent { AppConfInternal: var loaded } || contextProvider == null) return;
        // It holds the streams' secret.
        localStorage.WriteProtected(ConfigKey, loaded.GetMetaData());
        // The text was stored before this test, so one that can't be parsed still replaces the
        // stored copy, while the present clients stay in use.
        if (EventCollectionConfig.Create(loaded.GetMetaData(), gameVersionName) is { } config)
            Configure(config, new ClientFacts(contextProvider, config.Mode, loaded.GetClientIp(), gameVersionName));
    }

    /// <summary>The first id that it hears is only noted.</summary>
    public void OnGameIdChange(string gameId)
    {
        // An id heard before there are clients is not even noted; the next one after that counts
        // as the first.
        if (!IsAvailable) return;
        // After "A" was noted, "B" is reported to each client as a change from "A" to "B"; a
        // second "B" reports nothing.
        if (this.gameId != null && this.gameId != gameId)
            foreach (var client in configuredClients) client.OnGameIdChanged(this.gameId, gameId);
        this.gameId = gameId;
    }

    public void OnTrelvanIdChange(string id)
    {
        // Read from storage, so unlike the game id it is compared across restarts.
        var older = localStorage.ReadString(TrelvanIdKey);
        if (!IsAvailable || id == older) return;
        foreach (var client in configuredClients) client.OnTrelvanIdChanged(older, id);
        // Stored after the clients were told; if one of them throws, the same id counts as new at
        // the next call.
        localStorage.WriteString(TrelvanIdKey, id);
    }

    public EventHubClient? GameClient() => gameClient;

    public EventHubClient? InternalClient() => sdkClient;

    public EventHubClient? DefaultClient() => defaultClient;

    public TrelvanEventCollectionEnvConfig GetCollectionEnvConfig() => environment;

    public TrelvanAccountCompactProxy GetAccountCompactProxy() => account;

    private void Configure(EventCollectionConfig config, ClientFacts facts)
    {
        var (gameStream, sdkStream) = (config.Streams.GenerateGameStreamConfig(), config.Streams.GenerateSdkStreamConfig());
        var vips = config.GetCurrentTrelvanIDs();
        // Replaced before the clients are made, because Choice reads the user strategy from it.
        environment = new(config.GameConfig(), config.SDKConfig(), config.CurrentConfig(), gameStream, sdkStream);

        // The SDK client takes over the default client's work; InternalEventCollection asks for
        // the SDK client first.
        defaultClient = null;
        gameClient = new GameEventHubClient(facts, gameStream, Choice(environment.GameStrategy, vips));
        sdkClient = new SDKEventHubClient(facts, sdkStream, Choice(environment.SdkStrategy, vips));
        // A client of type Game on the SDK stream. It is reached through configuredClients alone,
        // so it hears of the init and of id changes.
        var experimentalClient = new GameEventHubClient(facts, sdkStream, Choice(environment.GameStrategy, vips));
        configuredClients = [gameClient, sdkClient, experimentalClient];
        // Comes after all fields are set, since the SDK client may write its device event during
        // this call.
        foreach (var client in configuredClients) client.OnEventHubInit();

        UniformLogger.Info(Tag,
            $"{config.Mode}; {environment.GameStrategy}; {environment.SdkStrategy}; {environment.UserStrategy}; vips: {string.Join(", ", vips)}");
    }

    /// <summary>
    /// Reads the environment at the moment of the call, so a strategy change needs new clients.
    /// </summary>
    private StrategyChoice Choice(EventStrategyConfig own, string[] vips) => new(own, environment.UserStrategy, vips, account);
}
