namespace Trelvan.SDK.Modules.EventCollection;

/// <summary>What the hub goes by, for diagnostics. The streams are none before the first valid configuration.</summary>
public sealed record TrelvanEventCollectionEnvConfig(
    EventStrategyConfig GameStrategy, EventStrategyConfig SdkStrategy, EventStrategyConfig UserStrategy,
    StreamConfig? GameStream = null, StreamConfig? SdkStream = null);
