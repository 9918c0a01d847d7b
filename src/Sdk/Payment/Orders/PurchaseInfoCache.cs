/*
 * Ties an order to its buyer and takes the server and character out of the payload once, at
 * construction. The other values are kept as given.
 */
using Hushery.Engine;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>Who bought an order, as it is kept on the device.</summary>
public sealed class PurchaseInfoCache
{
    private const string Tag = "PurchaseInfoCache";

    public PurchaseInfoCache(string? orderId, string trelvanId, string gameId, string payload)
    {
        (OrderId, TrelvanId, GameId, Payload) = (orderId, trelvanId, gameId, payload);
        // A payload that can't be read must not lose the buyer: the object is still built, with
        // server 0 and no character.
        try
        {
            var outer = Json.ParseObject(payload);
            // Without a server_id at the top, the members are looked for one level down, in an
            // object named payload.
            var members = outer.IsNull("server_id") ? outer["payload"]! : outer;
            (ServerId, CharId) = ((int)members["server_id"]!, (string?)members["cha_id"]);
        }
        catch (Exception e)
        {
            Log.Error($"The payload of {orderId} names no server: {e.GetType().Name}");
        }
        UniformLogger.Info(Tag, $"orderId:{orderId},trelvanId:{trelvanId},gameId:{gameId},serverId:{ServerId},charId:{CharId}");
    }

    public string? OrderId { get; }

    public string TrelvanId { get; }

    public string GameId { get; }

    public string Payload { get; }

    public int ServerId { get; }

    public string? CharId { get; }

    /// <summary>
    /// Includes the whole payload, unlike the log line above.
    /// </summary>
    public override string ToString() => $"orderId:{OrderId},trelvanId:{TrelvanId},gameId:{GameId},payload:{Payload}";
}
