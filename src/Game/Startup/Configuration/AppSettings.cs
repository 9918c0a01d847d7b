using Hushery.Engine;

/// <summary>What the settings file says about the game, handed over before the first scene.</summary>
public sealed record AppSettings
{
    private static readonly ProcessWide<AppSettings> current = new(() => new AppSettings());

    public static AppSettings Current { get => current.Value; set => current.Value = value; }

    public GameSection Game { get; init; } = new();
    public AppSection App { get; init; } = new();
    public PlatformSection Platform { get; init; } = new();
    public DefaultsSection Defaults { get; init; } = new();
    public MarketingSection Marketing { get; init; } = new();
    public ScriptsSection Scripts { get; init; } = new();

    public static AppSettings Load() => new()
    {
        Game = SettingsFile.Section<GameSection>("game"),
        App = SettingsFile.Section<AppSection>("app"),
        Platform = SettingsFile.Section<PlatformSection>("platform"),
        Defaults = SettingsFile.Section<DefaultsSection>("defaults"),
        Marketing = SettingsFile.Section<MarketingSection>("marketing"),
        Scripts = SettingsFile.Section<ScriptsSection>("scripts"),
    };

    /// <summary>Base addresses without a slash at the end. Where one is empty, the local services stand in.</summary>
    public sealed record GameSection
    {
        public string Host { get; init; } = "";
        public string AlternateHost { get; init; } = "";

        /// <summary>The game servers that developers can select, by the presets 0 to 5.</summary>
        public Dictionary<string, string> Environments { get; init; } = [];

        /// <summary>By the resource types 3 to 6.</summary>
        public Dictionary<string, string> ResourceRoots { get; init; } = [];
        public string ChatHost { get; init; } = "";

        /// <summary>The chat's socket: a "ws" or "wss" address without a query.</summary>
        public string ChatEndpoint { get; init; } = "";

        /// <summary>Shows the server that an order is finished by this client.</summary>
        public string ProofWord { get; init; } = "";
    }

    /// <summary>The installed app and its pages.</summary>
    public sealed record AppSection
    {
        public string Version { get; init; } = "1.5.7";
        public string Package { get; init; } = "com.trelvan.android.inkmothnevraldhushery";

        /// <summary>The package name is appended.</summary>
        public string StorePage { get; init; } = "";
        public string SocialPage { get; init; } = "";

        /// <summary>The publisher's account site, without a slash at the end. Old players are moved there.</summary>
        public string AccountSite { get; init; } = "";
    }

    /// <summary>What the app is known by at the platform's stores and sign-in. A class, so that no text form shows the secrets.</summary>
    public sealed class PlatformSection
    {
        public int IosAppId { get; init; }
        public string GoogleClientId { get; init; } = "";
        public string StoreLicenceKey { get; init; } = "";
        public string StoreToken { get; init; } = "";
    }

    /// <summary>Stand in for a remote configuration that can't be had.</summary>
    public sealed record DefaultsSection
    {
        public string GoogleUrl { get; init; } = "";
        public string AppleUrl { get; init; } = "";
        public string PageHost { get; init; } = "";

        /// <summary>The account that is let in during maintenance.</summary>
        public string WhiteListed { get; init; } = "00000000000000000000000000000000";
    }

    /// <summary>How the advertising and analytics services know the app. Any may be empty. The keys are secrets.</summary>
    public sealed record MarketingSection
    {
        public string IronSourceAppKey { get; init; } = "";
        public string GoogleAdUnitAndroid { get; init; } = "";

        /// <summary>Not used on this platform.</summary>
        public string GoogleAdUnitIos { get; init; } = "";
        public string CorvaneAppId { get; init; } = "";
        public string CorvaneAppKey { get; init; } = "";
        public string CorvanePlacementId { get; init; } = "";
        public string AppsFlyerDevKey { get; init; } = "";
        public string TalkingDataAppId { get; init; } = "";
    }

    /// <summary>Whose scripts may run.</summary>
    public sealed record ScriptsSection
    {
        /// <summary>Base64 of the public key info of the one who signs the package.</summary>
        public string PublicKey { get; init; } = "";
    }
}
