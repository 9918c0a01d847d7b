/*
 * Builds the JSON text that travels with a purchase and names the account, server and character to
 * credit. ForStore is the entry for both product kinds: an ordinary item gets the flat payload,
 * and a subscription gets an outer object that holds the flat payload as text. The flat one is
 * collected in an instance, turned into a JObject with the custom entries appended, and written
 * without spaces. PurchaseInfoCache and IAPStorage read these member names back, so renaming one
 * means changing them as well.
 */
using System.Globalization;
using Hushery.Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Payment;

public enum OrderType { Normal, FraudRepay }

/// <summary>Writes the developer payload: the text that tells the gateway which account, server and character to credit.</summary>
public sealed class IAPPayload
{
    private int serverId;
    private string? characterId, trelvanId, orderType, rmId;
    private IReadOnlyDictionary<string, string>? customInfo;

    /// <summary>
    /// Combines the order's kind with the player's data. A missing payload is replaced by that of
    /// the current player, so server and character then depend on the moment of the call.
    /// </summary>
    public static string GenerateInAppItemPayload(
        TrelvanConfiguration configuration, string trelvanId, OrderType orderType, string? rmId, TrelvanPaymentPayload? payload)
    {
        payload ??= TrelvanPaymentPayload.OfCurrentPlayer(configuration);
        // The rmId counts for a repayment only; an ordinary order writes null, even though ForItem
        // passes an empty text.
        var isRepay = orderType == OrderType.FraudRepay;
        return new IAPPayload
        {
            trelvanId = trelvanId,
            serverId = payload.GetServerId(),
            characterId = payload.GetCharId(),
            orderType = isRepay ? "5" : "1",
            rmId = isRepay ? rmId : null,
            customInfo = payload.GetVaules(),
        }.ToJson();
    }

    /// <summary>
    /// The inner payload is a string member, so its quotes and line breaks are escaped and a reader
    /// must parse twice. The outer text skips ToJson and keeps its indentation.
    /// </summary>
    public static string GenerateSubItemPayload(TrelvanConfiguration configuration, string trelvanId, string gameId, TrelvanPaymentPayload? payload) =>
        Indented(new JObject { ["u_id"] = trelvanId, ["game_id"] = gameId, ["payload"] = ForItem(configuration, trelvanId, payload) });

    public void SetServerId(int value) => serverId = value;

    public void SetCharacterId(string? value) => characterId = value;

    public void SetTrelvanId(string? value) => trelvanId = value;

    public void SetOrderType(string? value) => orderType = value;

    public void SetRmId(string? value) => rmId = value;

    public void SetCustomInfo(IReadOnlyDictionary<string, string>? value) => customInfo = value;

    /// <summary>Without any space, also inside the values: that is the form the gateway knows.</summary>
    public string ToJson() => Indented(ToJsonObject()).Replace(" ", "");

    /// <summary>Ends before a custom key that would replace a fixed member.</summary>
    public JObject ToJsonObject()
    {
        // Fixed members go in first, so that a custom key can't take their place. Those without a
        // value are written as null, not left out.
        var members = new JObject
        {
            ["u_id"] = trelvanId,
            ["server_id"] = serverId,
            ["cha_id"] = characterId,
            ["game_item_id"] = null,
            ["pm_type"] = orderType,
            ["rmid"] = rmId,
        };
        foreach (var (key, value) in customInfo ?? new Dictionary<string, string>())
        {
            // On a clash, such as a custom cha_id, the entries before it stay and those after it
            // are dropped, so the result depends on the dictionary's order.
            if (members.TryAdd(key, value)) continue;
            Log.Error($"The payload's own member '{key}' can't be replaced.");
            break;
        }
        return members;
    }

    /// <summary>The payload of an ordinary purchase.</summary>
    internal static string ForItem(TrelvanConfiguration configuration, string trelvanId, TrelvanPaymentPayload? payload) =>
        GenerateInAppItemPayload(configuration, trelvanId, OrderType.Normal, "", payload);

    /// <summary>The payload that the store gets with a product of this kind.</summary>
    internal static string ForStore(TrelvanConfiguration configuration, string trelvanId, TrelvanPaymentPayload? payload, bool isSubscription) =>
        isSubscription ? GenerateSubItemPayload(configuration, trelvanId, configuration.GameId, payload) : ForItem(configuration, trelvanId, payload);

    /// <summary>
    /// Also writes the records of IAPStorage, which recognises a plain one by its leading brace.
    /// </summary>
    internal static string Indented(JObject members)
    {
        // The fixed line break makes the same members give the same text on each platform; the
        // writer's default would follow the system.
        using var text = new StringWriter(CultureInfo.InvariantCulture) { NewLine = "\n" };
        members.WriteTo(new JsonTextWriter(text) { Formatting = Formatting.Indented });
        return text.ToString();
    }
}
