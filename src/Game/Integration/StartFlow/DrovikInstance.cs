using Hushery.Engine;
using Trelvan.SDK.Core;

/// <summary>Holds the SDK's root object and what it is built from.</summary>
public static class DrovikInstance
{
    private static TrelvanConfigurationProvider? provider;
    private static Drovik? instance;

    static DrovikInstance() => ProcessState.Register(() => (provider, instance) = (null, null));

    public static void SetConfigurationProvider(TrelvanConfigurationProvider newProvider) => provider = newProvider;

    /// <summary>Drops the root object; the next is built from the provider stored last.</summary>
    public static void Reset(string newGameId)
    {
        instance?.Uninitialize(newGameId);
        instance = null;
    }

    public static Drovik Get() =>
        instance ??= new Drovik(provider ?? throw new InvalidOperationException("The SDK has no configuration provider yet."));
}
