namespace Hushery.LocalServices;

internal sealed class Player
{
    // Old tokens stay good for the clients that still hold them, up to this many.
    private const int MostTokens = 8;

    public required int Id { get; init; }

    /// <summary>The device of a guest; empty for a player who came with a publisher's account.</summary>
    public string Device { get; init; } = "";

    public string AccountId { get; init; } = "";

    /// <summary>Moves the player to another account.</summary>
    public string MoveCode { get; init; } = Secrets.NewId()[..8];

    public int Keys { get; set; } = 10;

    public int Diamonds { get; set; } = 50;

    public int Clovers { get; set; }

    public SortedSet<int> FirstActions { get; init; } = [];

    /// <summary>Hashes, oldest first.</summary>
    public List<string> Tokens { get; init; } = [];

    public string NewToken()
    {
        var token = Secrets.NewToken();
        Tokens.Add(Secrets.Hash(token));
        if (Tokens.Count > MostTokens)
            Tokens.RemoveAt(0);
        return token;
    }
}
