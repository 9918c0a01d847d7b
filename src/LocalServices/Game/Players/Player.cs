namespace Hushery.LocalServices;

/// <summary>A player of the game server.</summary>
internal sealed record Player
{
    public required int Id { get; init; }

    /// <summary>The id of the publisher's account that he belongs to; null when he came another way.</summary>
    public string? Account { get; init; }

    /// <summary>Moves a player without an account into one.</summary>
    public required string MoveCode { get; init; }

    public PlayerStatus Status { get; init; }

    public long LastSeen { get; init; }

    public string Nickname => $"Reader {Id}";

    /// <summary>The number of his picture, 1 to 3.</summary>
    public int Face => 1 + Id % 3;
}
