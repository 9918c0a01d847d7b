using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>What the game wants to travel with a purchase: whom to credit, and values of its own.</summary>
public sealed class TrelvanPaymentPayload(string? charId, int serverId)
{
    private readonly OrderedDictionary<string, string> values = [];

    /// <summary>The first value of a key stays. Empty keys and values are ignored.</summary>
    public void SetValue(string? key, string? value)
    {
        if (key is not (null or "" or "cha_id" or "server_id") && !string.IsNullOrEmpty(value)) values.TryAdd(key, value);
    }

    public string? GetCharId() => charId;

    public int GetServerId() => serverId;

    public IReadOnlyDictionary<string, string> GetVaules() => values;

    /// <summary>For a purchase without a payload: who plays now, as the game's delegate says.</summary>
    internal static TrelvanPaymentPayload OfCurrentPlayer(TrelvanConfiguration configuration) => new(
        GameCall.Ask(() => configuration.GameDelegate?.GetGameCharacter()?.GetCharId(), null),
        GameCall.Ask(() => configuration.GameDelegate?.GetGameServer()?.GetServerId() ?? 0, 0));
}
