namespace Hushery.LocalServices;

/// <summary>The publisher's payment hub: which products there are, and that nobody's spending is limited.</summary>
internal sealed class HubArea(ServiceContext services) : ServiceArea(services)
{
    public const string CardListPath = "/pay/hub/get_card_list";

    internal override void Register(Routes routes)
    {
        routes.Signed("GET", CardListPath, CardLists);
        routes.Signed("GET", "/pay/hub/get_user_limit", _ => Array.Empty<object>());
    }

    private static object Card(Product product) => new
    {
        id = product.Id,
        name = product.Name,
        point = product.Keys + product.Diamonds,
        // These two are crossed on the wire: "category" is the client's type, and "type" its category.
        category = product.IsSubscription ? 2 : 1,
        type = product.Kind switch { ProductKind.LinkedPass => 99, ProductKind.Repayment => 11, _ => 0 },
        related_sc_id = product.Subscription,
        price_usd = product.PriceText,
        price_cfg = new { USD = product.PriceText },
    };

    private ServiceReply CardLists(ServiceCall call)
    {
        var cards = Area<ProductCatalogue>().Products.Where(product => product.HasCard).ToLookup(product => product.IsSubscription, Card);
        var lists = new { card_list = cards[false].ToArray(), sub_card_list = cards[true].ToArray() };
        var tag = $"\"{Secrets.Hash(ServiceJson.Write(lists))[..32]}\"";
        return PublisherProtocol.Envelope(0, lists) with { Status = call.Header("If-None-Match") == tag ? 304 : 200, Headers = [("ETag", tag)] };
    }
}
