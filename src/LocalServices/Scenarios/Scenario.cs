using Newtonsoft.Json.Linq;

namespace Hushery.LocalServices;

/// <summary>A text that the program puts into its key-value storage before its first scene.</summary>
public sealed record StoredText(string Key, string Value, bool IsProtected = false);

/// <summary>A file that the program puts below its data folder before its first scene.</summary>
/// <param name="IsPersistent">Below the persistent folder, where the SDK keeps its files, instead of the game's writable one.</param>
public sealed record StoredFile(string Path, byte[] Content, bool IsPersistent = false);

/// <summary>One situation to start the program in: how the services behave and what the storage holds.</summary>
/// <param name="About">What a player meets in it, for the list of them all.</param>
public sealed partial record Scenario(string Name, string About = "")
{
    /// <summary>Changes the members of the published configuration. Takes the time at which the server starts.</summary>
    public Action<JObject, DateTimeOffset>? Configure { get; init; }

    /// <summary>Changes the members of the configuration's enciphered meta text.</summary>
    public Action<JObject>? ConfigureMeta { get; init; }

    /// <summary>Published in place of the configuration's JSON.</summary>
    public string? ConfigurationText { get; init; }

    /// <summary>Whether the white list holds the account of every device that asks for the configuration.</summary>
    public bool ListsAskingDevice { get; init; }

    /// <summary>Whether the configuration asks for the log files of that account.</summary>
    public bool WantsLogsOfAskingDevice { get; init; }

    /// <summary>As for <see cref="LocalServer.Prepare"/>.</summary>
    public IReadOnlyList<(string Path, PreparedReply Reply)> Replies { get; init; } = [];

    public PreparedReply? ReplyToAll { get; init; }

    /// <summary>How the resource server answers when a file is first asked for.</summary>
    public PreparedReply? FirstReplyForEachFile { get; init; }

    /// <summary>What the resource server sends at most, over all its connections; 0 for no limit.</summary>
    public int BytesPerSecond { get; init; }

    /// <summary>Whether a start finds the data of the last one in this scenario. Otherwise each begins afresh.</summary>
    public bool KeepsData { get; init; }

    /// <summary>Whether the advertising networks have anything to show.</summary>
    public bool HasVideos { get; init; } = true;

    /// <summary>How long nothing listens on the server's port.</summary>
    public TimeSpan Delay { get; init; }

    /// <summary>Sets up the services' state before they answer anything. <see cref="GameServices.PlayerAdded"/> reaches players to come.</summary>
    public Action<LocalServer>? Prepare { get; init; }

    /// <summary>Asked for once the services are prepared, so that it can hold their tokens and versions.</summary>
    public Func<LocalServer, IReadOnlyList<StoredText>> StoredTexts { get; init; } = _ => [];

    /// <inheritdoc cref="StoredTexts"/>
    public Func<LocalServer, IReadOnlyList<StoredFile>> StoredFiles { get; init; } = _ => [];

    /// <summary>Makes the key that the client trusts in place of the one that signed the scripts.</summary>
    public Func<string>? ScriptKey { get; init; }

    /// <summary>For a start on the data that a run in this scenario has left: nothing is prepared a second time.</summary>
    public Scenario Resumed() => this with { Prepare = null, Replies = [], StoredTexts = _ => [], StoredFiles = _ => [] };

    public static Scenario? Find(string name) => All.FirstOrDefault(scenario => scenario.Name == name);
}
