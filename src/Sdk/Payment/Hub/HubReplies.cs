/*
 * Turns the payment hub's raw answers into an error paired with a value that is null unless the
 * reading succeeded. Limits and order numbers share Read, which checks the code and then runs a
 * reader on the data; cards have their own path because their errors are sorted into finer kinds.
 * The incoming error doubles as the success result once it is known not to have occurred.
 * PaymentService calls these methods from its request callbacks.
 */
using Hushery.Engine;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Framework;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>Reads the payment hub's replies. Nothing raises: what can't be read is an error without a value.</summary>
internal static class HubReplies
{
    public static (TrelvanError Error, List<TrelvanGameItem>? InApp, List<TrelvanGameItem>? Subs) Cards(TrelvanError error, string? text)
    {
        // The caller gets the card error that fits the transport code, with the transport error
        // kept beneath it.
        if (error.IsOccurred()) return (OfCardTransport(error).SetUnderlyingError(error), null, null);
        if (string.IsNullOrEmpty(text)) SDKEventHelper.LogProductsExceptionEvent(error, "reponse empty");
        try
        {
            var reply = Json.ParseObject(text ?? "");
            // Binds the code only when it isn't 0: a reply with code 7 ends here as CardsRefused
            // carrying 7, and its data is never read.
            if (ServiceBaseListener.CodeOf(reply) is not 0 and var code)
                return (TrelvanError.Instantiated(PaymentErrors.CardsRefused, PaymentErrors.Client, code), null, null);

            var subscriptions = (JArray)reply["data"]!["sub_card_list"]!;
            if (subscriptions.Count > 0) SDKEventHelper.LogProductsExceptionEvent(error, subscriptions.ToString());
            // Both arrays must be present, though they may be empty. One entry that is no JSON
            // object makes the whole reply unreadable, not just that card.
            return (error, ItemsOf((JArray)reply["data"]!["card_list"]!), ItemsOf(subscriptions));
        }
        catch (Exception e)
        {
            LogUnreadable(e);
            return (TrelvanError.Instantiated(PaymentErrors.CardsUnreadable, PaymentErrors.Server), null, null);
        }
    }

    /// <summary>
    /// ToList reads the entries at once, inside Read's try; a lazy sequence would raise later, in
    /// the caller.
    /// </summary>
    public static (TrelvanError Error, List<TrelvanPaymentLimitStateResult>? Limits) Limits(TrelvanError error, string? text) =>
        Read(error, text, data => ((JArray)data).Select(LimitOf).ToList());

    public static (TrelvanError Error, string? Number) OrderNumber(TrelvanError error, string? text) => Read(error, text, data => data.Require("sn"));

    /// <summary>
    /// Gives one of three failures or the value: the transport error as it came, the hub's own
    /// code, or Unreadable when parsing or readData raises.
    /// </summary>
    private static (TrelvanError, T?) Read<T>(TrelvanError error, string? text, Func<JToken, T> readData) where T : class
    {
        if (error.IsOccurred()) return (error, null);
        try
        {
            var reply = Json.ParseObject(text ?? "");
            var code = reply["error"]!.Require("code");
            // The code is compared as text, and data is touched only after a 0, so a refusal needs
            // no data member.
            return code == "0" ? (error, readData(reply["data"]!)) : (TrelvanError.Error(code), null);
        }
        catch (Exception e)
        {
            LogUnreadable(e);
            return (TrelvanError.Error(PaymentErrors.Unreadable), null);
        }
    }

    private static TrelvanError OfCardTransport(TrelvanError error) => error.GetCode() switch
    {
        "4000" or "6000" => TrelvanError.Error(PaymentErrors.CardsUnreachable, PaymentErrors.Transport),
        "5000" or "5001" => TrelvanError.Error(PaymentErrors.CardsUnreadable, PaymentErrors.Server),
        _ => TrelvanError.Error(PaymentErrors.CardsFailed, PaymentErrors.Server),
    };

    private static List<TrelvanGameItem> ItemsOf(JArray cards) => [.. cards.Select(card => TrelvanGameItem.CreateFromJsonNew((JObject)card))];

    private static TrelvanPaymentLimitStateResult LimitOf(JToken entry)
    {
        var limit = new TrelvanPaymentLimitStateResult();
        // An unlisted type becomes None but keeps its entry, with its own limit flag and message.
        // A missing type raises and fails the whole list.
        limit.SetLimitation((int)entry["type"]! switch
        {
            10 => TrelvanPaymentPurchaseLimitation.User,
            11 => TrelvanPaymentPurchaseLimitation.RunOutOfQuota,
            20 => TrelvanPaymentPurchaseLimitation.Device,
            _ => TrelvanPaymentPurchaseLimitation.None,
        });
        limit.SetLimit((bool)entry["limit"]!);
        limit.SetMessage((string?)entry["message"]);
        return limit;
    }

    private static void LogUnreadable(Exception e) => Log.Error("The payment hub's reply can't be read: " + e.GetType().Name);
}
