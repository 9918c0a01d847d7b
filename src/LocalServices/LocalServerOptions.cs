namespace Hushery.LocalServices;

/// <summary>What a <see cref="LocalServer"/> is started with.</summary>
public sealed class LocalServerOptions
{
    /// <summary>Taken when it is free; 0 means any port.</summary>
    public int PreferredPort { get; init; }

    /// <summary>Keeps accounts, players and keys over a restart. When empty they live as long as the server.</summary>
    public string DataFolder { get; init; } = "";

    /// <summary>The packed content, which the resource server gives out.</summary>
    public string ServedFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "served");

    /// <summary>What the game server knows beside its players; none of it is given out as a file.</summary>
    public string ServerFolder { get; init; } = Path.Combine(AppContext.BaseDirectory, "server");

    /// <summary>The app that the test store sells for, and whose receipts the gateway takes.</summary>
    public string Package { get; init; } = "";

    /// <summary>What a client must send to finish an order of the direct road.</summary>
    public string ProofWord { get; init; } = "";

    public Scenario? Scenario { get; init; }

    /// <summary>For tests alone: what is kept are whole bodies, with their tokens.</summary>
    public bool RecordsRequests { get; init; }

    /// <summary>Real time when none is given.</summary>
    public Func<DateTimeOffset>? Clock { get; init; }

    /// <summary>Takes warnings and errors, from any thread. Standard error when none is given.</summary>
    public Action<string>? Log { get; init; }
}
