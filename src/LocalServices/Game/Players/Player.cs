namespace Hushery.LocalServices;

/// <summary>A player of the game server.</summary>
internal sealed record Player
{
    private static readonly string[] Names = ["Alex", "Billie", "Charlie", "Frankie", "Jamie", "Jules", "Kit", "Morgan", "Robin", "Rowan", "Sam"];

    public required int Id { get; init; }

    /// <summary>The id of the publisher's account that he belongs to; null when he came another way.</summary>
    public string? Account { get; init; }

    /// <summary>Moves a player without an account into one.</summary>
    public required string MoveCode { get; init; }

    public PlayerStatus Status { get; init; }

    public long LastSeen { get; init; }

    /// <summary>The stories call him by it.</summary>
    public string Nickname => Names[Id % Names.Length];

    /// <summary>The number of his picture, 1 to 3.</summary>
    public int Face => 1 + Id % 3;
}
