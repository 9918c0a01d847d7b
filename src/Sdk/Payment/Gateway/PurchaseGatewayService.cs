/*
 * Posts purchase receipts to the payment gateway and turns its reply codes into delivery states.
 * Both submit methods log the order, build the fields for their store and post through one
 * GatewayClient. Each post carries its own Reply, which holds the purchase, the callback and the
 * table that maps codes to states. When the answer arrives, Reply hands the callback that same
 * purchase with the state.
 */
using Hushery.Engine;
using static Trelvan.SDK.Modules.Payment.TrelvanPaymentDeliveryState;
using Trelvan.SDK.Core;
using Trelvan.SDK.Foundation;
using Trelvan.SDK.Framework;

namespace Trelvan.SDK.Modules.Payment;

public delegate void GooglePlaySubmitFinishedDelegate(bool isSuccess, TrelvanPaymentDeliveryState state, TrelvanIAPPurchase purchase);

public delegate void AppleSubmitFinishedDelegate(bool isSuccess, TrelvanPaymentDeliveryState state, TrelvanIAPPurchase purchase);

/// <summary>Delivers the receipts of consumables. The gateway checks them and credits the account.</summary>
public sealed class PurchaseGatewayService(TrelvanConfiguration configuration)
{
    private const string Tag = "PurchaseGatewayService";

    private readonly GatewayClient gateway = new(configuration);

    /// <summary>
    /// Bazaar's path already ends in a query with the escaped game id, which is why its fields
    /// below carry no game id. Types without a case of their own, Huawei among them, share the
    /// android path.
    /// </summary>
    public static string GetGooglePlaySubmitApi(TrelvanPaymentType type, string gameId) => type switch
    {
        TrelvanPaymentType.Bazaar => "/cafebazaar/callback.php?gameid=" + Uri.EscapeDataString(gameId),
        TrelvanPaymentType.Samsung => "/pay/gateway/samsung/app/notify",
        _ => "/pay/gateway/android/app/notify",
    };

    public static string GetAppleSubmitApi() => "/pay/gateway/apple/app/notify";

    /// <summary>For every store but Apple's.</summary>
    public void SubmitForGooglePlay(TrelvanPaymentType type, TrelvanIAPPurchase purchase, string gameId, string trelvanId, string serverId,
        string? chaId, string payload, GooglePlaySubmitFinishedDelegate? done)
    {
        Note(purchase, trelvanId, serverId, chaId);
        // Missing texts become empty ones, so the fields are still sent and the gateway decides
        // about them.
        var (receipt, signature) = (purchase.GetOriginalJson() ?? "", purchase.GetSignature() ?? "");
        Dictionary<string, string> query;
        Dictionary<string, string>? form = null;
        switch (type)
        {
            // Samsung's request names the purchase by its id; the receipt and signature are not
            // sent, and the form stays null.
            case TrelvanPaymentType.Samsung:
                query = new() { ["protocol_version"] = "5.0", ["purchase_id"] = purchase.GetPurchaseId() ?? "" };
                break;
            case TrelvanPaymentType.Bazaar:
                // Query and form are one and the same dictionary, so these fields travel both in
                // the address and in the body; a change to one changes the other.
                query = form = new()
                {
                    ["signed_data"] = receipt,
                    ["signature"] = signature,
                    ["server_id"] = serverId,
                    ["cha_id"] = chaId ?? "",
                    ["u_id"] = trelvanId,
                    ["payload"] = payload,
                };
                break;
            default:
                // The path is shared, so payment_type tells the stores apart: Huawei sends huawei,
                // any other type that gets here sends google_play.
                query = new()
                {
                    ["trelvanid"] = trelvanId,
                    ["game_id"] = gameId,
                    ["payment_type"] = type == TrelvanPaymentType.Huawei ? "huawei" : "google_play",
                };
                form = new() { ["signed_data"] = receipt, ["signature"] = signature, ["payload"] = payload };
                break;
        }
        // A code outside this table, or a missing one, gives None and thereby a failure.
        gateway.Post(GetGooglePlaySubmitApi(type, gameId), Platform.Android, query, form,
            new Reply(purchase, done, code => code switch { "0" => RequestAck, "1" => Processing, "2" => Delivered, _ => None }));
    }

    public void SubmitForApple(
        TrelvanIAPPurchase purchase, string gameId, string trelvanId, string serverId, string? chaId, string payload, AppleSubmitFinishedDelegate? done)
    {
        Note(purchase, trelvanId, serverId, chaId);
        // Apple's receipt travels in the form, while the order id goes into the query as
        // transaction_id. The code table differs from the one above: -98 means Processing, and the
        // fallback is Delivered instead of None, so the two can't be merged.
        gateway.Post(GetAppleSubmitApi(), Platform.IOS,
            new() { ["trelvanid"] = trelvanId, ["game_id"] = gameId, ["transaction_id"] = purchase.GetOrderId() ?? "" },
            new() { ["receipt_data"] = purchase.GetOriginalJson() ?? "", ["payload"] = payload },
            new Reply(purchase, done == null ? null : done.Invoke, code => code switch { "0" => RequestAck, "-98" => Processing, _ => Delivered }));
    }

    private static void Note(TrelvanIAPPurchase purchase, string trelvanId, string serverId, string? chaId) =>
        UniformLogger.Info(Tag, $"u_id:{trelvanId} orderId:{purchase.GetOrderId()} mSku:{purchase.GetSku()} server_id:{serverId} cha_id:{chaId}");

    /// <summary>
    /// Apple's callback is wrapped into the Google Play delegate type, whose parameters are the
    /// same, so that one listener serves both.
    /// </summary>
    private sealed class Reply(TrelvanIAPPurchase purchase, GooglePlaySubmitFinishedDelegate? done, Func<string?, TrelvanPaymentDeliveryState> stateOf)
        : IServiceRequestFinishListener
    {
        public void OnFinished(TrelvanError error, string? rawResponse)
        {
            // A transport error or an empty reply is None without any parsing.
            var state = error.IsOccurred() || string.IsNullOrEmpty(rawResponse) ? None : Read(rawResponse);
            // Success means any state but None, so Processing also arrives as true; a caller that
            // needs a finished delivery must look at the state.
            GameCall.Run(() => done?.Invoke(state != None, state, purchase));
        }

        private TrelvanPaymentDeliveryState Read(string reply)
        {
            // Covers the code table too. A reply without an error object raises here and ends as
            // None, so the callback still gets its answer.
            try
            {
                var code = (string?)Json.ParseObject(reply)["error"]!["code"];
                UniformLogger.Info(Tag, "code in result " + code);
                return stateOf(code);
            }
            catch (Exception e)
            {
                // Names the exception's type only, which keeps the reply's text out of the log.
                Log.Error("The payment gateway's reply can't be read: " + e.GetType().Name);
                return None;
            }
        }
    }
}
