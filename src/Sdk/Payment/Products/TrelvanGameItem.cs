using System.Globalization;
using Hushery.Engine;
using Newtonsoft.Json.Linq;
using Trelvan.SDK.Foundation;

namespace Trelvan.SDK.Modules.Payment;

/// <summary>One product of the payment service. Its id is also the store's.</summary>
[ScriptVisible]
public sealed class TrelvanGameItem
{
    /// <summary>Values of <see cref="GetTypeValue"/>.</summary>
    public const int ConsumableType = 1, SubscriptionType = 2;

    /// <summary>Values of <see cref="GetCategory"/>: offered by the support desk; sold in place of a subscription.</summary>
    public const int RepaymentCategory = 11, LinkedCategory = 99;

    private string id = "";
    private string? associatedSubscriptionItemId, title;
    private int point, type, category, flag;
    private double creditRate;
    private TrelvanGameItemPurchase purchase = new();

    internal List<TrelvanGameItemPromotion>? Promotions { get; private init; }

    /// <summary>Raises when the card is incomplete.</summary>
    public static TrelvanGameItem CreateFromJsonNew(JObject card) => new()
    {
        id = card.Require("id"),
        title = card.Require("name"),
        point = (int)card["point"]!,
        Promotions = card.IsNull("present_list") ? null : TrelvanGameItemPromotion.CreateGameItemPromotion((JArray)card["present_list"]!),
        // These two are crossed on the wire.
        type = (int)card["category"]!,
        category = (int)card["type"]!,
        flag = (int)(card["flag"] ?? 0),
        associatedSubscriptionItemId = (string?)card["related_sc_id"],
        creditRate = (int)(card["credit_rate"] ?? 0),
        purchase = TrelvanGameItemPurchase.CreateFromJsonNew(card),
    };

    public string GetId() => id;

    public void SetId(string value) => id = value;

    public string? GetAssociatedSubscriptionItemId() => associatedSubscriptionItemId;

    public string? GetTitle() => title;

    public int GetTypeValue() => type;

    public int GetCategory() => category;

    public TrelvanGameItemPurchase GetPurchase() => purchase;

    public override string ToString() => string.Create(CultureInfo.InvariantCulture,
        $"id:{id},associatedSubscriptionItemId:{associatedSubscriptionItemId},title:{title},point:{point},"
        + $"freePoint:{Promotions?.Sum(x => x.FreePoints) ?? 0},type:{type},category:{category},flag:{flag},creditRate:{creditRate},purchase:{purchase},");
}
