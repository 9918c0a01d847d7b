namespace Hushery.LocalServices;

/// <summary>Ends a call with a code other than success, and takes back what it has written.</summary>
/// <param name="message">The game server sends it, and players may read it.</param>
internal sealed class Refusal(int code, string message = "") : Exception(message)
{
    public int Code => code;

    /// <summary>Keeps what the call has written so far.</summary>
    public bool WorkStands { get; init; }

    /// <summary>Sent by the publisher's services as the reply's data. The game server's refusals never have any.</summary>
    public object? Details { get; init; }

    public static Refusal BadField(string name) => new(400, $"The request has no valid \"{name}\".");

    public static Refusal NoSuch(string thing) => new(202, $"This {thing} could not be found.");

    public static Refusal TooFew(string things) => new(203, $"You don't have enough {things}.");

    public static Refusal OutOfTurn(string message) => new(205, message);
}
