using System.Globalization;
using Hushery.Engine;

/// <summary>What the script that applies a choice of servers needs: the presets' addresses, their check, and a new start.</summary>
[ScriptVisible]
public static class ServerSelection
{
    public const int LiveGameServer = 5, ManualGameServer = 6;
    public const int FirstResourceRoot = 3, LiveResources = 6, ManualResources = 7;

    /// <summary>Where the addresses that were typed are stored.</summary>
    public const string GameServerKey = "mCustomSvr", ResourcesKey = "mCustomRes";

    /// <summary>Empty for a preset that the settings leave open.</summary>
    public static string GameServerOf(int preset) => Entry(AppSettings.Current.Game.Environments, preset);

    /// <inheritdoc cref="GameServerOf"/>
    public static string ResourcesOf(int preset) => Entry(AppSettings.Current.Game.ResourceRoots, preset);

    public static AddressFault Check(string address)
    {
        if (address.Length == 0)
            return AddressFault.Empty;
        if (address.Any(char.IsWhiteSpace))
            return AddressFault.Blank;
        if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri is not { Scheme: "http" or "https", UserInfo: "", Query: "", Fragment: "" })
            return AddressFault.NoServer;
        if (address.EndsWith('/'))
            return AddressFault.LastSlash;
        if (uri.IsLoopback)
            return AddressFault.None;

        // A release has its tools for the local services alone. A scenario must not be a way to take them to a real server.
        if (!RunKind.Current.IsDebugBuild)
            return AddressFault.Elsewhere;
        return uri.Scheme == "https" ? AddressFault.None : AddressFault.PlainHttp;
    }

    /// <summary>Starts the scripts again, which log in. In a later frame: the caller's own environment ends with it.</summary>
    public static void LogInAnew()
    {
        if (DeveloperTools.Allowed)
            LoomUtil.QueueOnMainThread(_ => TrelvanSDKManager.Instance.StartScriptsAnew(), null);
    }

    private static string Entry(Dictionary<string, string> addresses, int preset) =>
        addresses.GetValueOrDefault(preset.ToString(CultureInfo.InvariantCulture), "");
}
