/*
 * Builds the client's product lists from the catalogue, shaped by what the player has already
 * bought or holds. Purchases and passes are read from the OrderBook at each call, so a delivery
 * shows in the next list. The one thing written here is first_purchase_hints, which remembers who
 * has been shown the first purchase tip. The same product goes out in three shapes, ShopItem,
 * TopUp and Offer, whose field names differ.
 */
namespace Hushery.LocalServices;

/// <summary>The game server's lists for the shop, the top-up and the offers.</summary>
internal sealed class ShopArea(ServiceContext services) : ServiceArea(services)
{
    private const int KeyType = 1, DiamondType = 2, GiftType = 3;

    internal override string Tables => "CREATE TABLE IF NOT EXISTS first_purchase_hints (player INTEGER PRIMARY KEY REFERENCES players);";

    private ProductCatalogue Catalogue => Area<ProductCatalogue>();

    private OrderBook Book => Area<OrderBook>();

    internal override void Register(Routes routes)
    {
        routes.Player("GET", "api_getProductList", (_, player) => new
        {
            diamond_list = Catalogue.OfKind(ProductKind.DiamondPack).Select(ShopItem).ToArray(),
            key_list = Catalogue.OfKind(ProductKind.KeyPack).Select(ShopItem).ToArray(),
            package_list = Gifts(player).Select(ShopItem).ToArray(),
        });
        routes.Player("GET", "api_getRecommendProductList", Recommended);
        routes.Player("GET", "api_getPackageList", (_, player) => new { package = Gifts(player).Select(Offer).ToArray() });
        routes.Player("GET", "api_getOwnProductIDS", (_, player) => Owned(player.Id));
    }

    /// <summary>
    /// Whatever is neither kind of pack falls to GiftType.
    /// </summary>
    private static int TypeOf(Product product) =>
        product.Kind switch { ProductKind.KeyPack => KeyType, ProductKind.DiamondPack => DiamondType, _ => GiftType };

    /// <summary>
    /// Keys and diamonds are added as plain units; a product with 5 keys and 20 diamonds counts 25.
    /// </summary>
    private static int Count(Amounts amounts) => amounts.Keys + amounts.Diamonds;

    /// <summary>
    /// Here total_count leaves the rebate out and gives it in fields of its own, whereas TopUp
    /// counts it in.
    /// </summary>
    private static object ShopItem(Product product) => new
    {
        id = product.ShopId,
        type = TypeOf(product),
        price = product.PriceText,
        key_count = product.Keys,
        diamond_count = product.Diamonds,
        total_count = Count(product.Amounts),
        product_id = product.Id,
        product_name = product.Name,
        discount_desc = "",
        icon_id = product.Icon,
        status = 1,
        af_code = product.AfCode,
        is_recommend = product.IsRecommended ? 1 : 0,
        ratio = product.Ratio,
        rebate_key = product.Rebate.Keys,
        rebate_diamond = product.Rebate.Diamonds,
    };

    /// <summary>
    /// A pack of 100 diamonds with a ratio of 10 has a count of 100, and a total_count of 200 on
    /// the first purchase and 110 after it.
    /// </summary>
    private static object TopUp(Product pack, bool isFirst) => new
    {
        id = pack.ShopId,
        type = TypeOf(pack),
        price = pack.PriceText,
        key_count = pack.Keys,
        diamond_count = pack.Diamonds,
        total_count = Count(pack.Gives(isFirst)),
        product_id = pack.Id,
        icon_id = $"{pack.Icon}",
        count = Count(pack.Amounts),
        is_double = isFirst ? 2 : 1,
    };

    private static object Offer(Product gift) => new
    {
        id = gift.ShopId,
        price = gift.PriceText,
        old_price = Product.Write(gift.OldPrice),
        bkey_qty = gift.Keys,
        diamond_qty = gift.Diamonds,
        productName = gift.Id,
        GamePriceName = gift.Name,
        IconID = gift.Icon,
    };

    /// <summary>
    /// Bought knows delivered orders only, so a gift stays listed until its order is delivered.
    /// </summary>
    private IEnumerable<Product> Gifts(Player player) => Catalogue.OfKind(ProductKind.Gift).ExceptBy(Book.Bought(player.Id), gift => gift.Id);

    private object Recommended(ServiceCall call, Player player)
    {
        var bought = Book.Bought(player.Id);
        // Any product_type other than KeyType gets the diamond packs.
        var packs = Catalogue.OfKind(call.Number("product_type") == KeyType ? ProductKind.KeyPack : ProductKind.DiamondPack);
        return new { data_list = packs.Select(pack => TopUp(pack, isFirst: !bought.Contains(pack.Id))).ToArray() };
    }

    private object Owned(int player)
    {
        var bought = Book.Bought(player);
        // A product without a pass stays owned once delivered, while a subscription is owned only
        // as long as its pass runs.
        var owned = Catalogue.Products.Where(product => product.Pass == null ? bought.Contains(product.Id) : Book.Holds(player, product.Id));
        // The insert changes a row only the first time, so the tip is given once per player. The
        // purchase check stands first so that a buyer leaves no row.
        var isHinted = bought.Count == 0 && Db.Execute("INSERT OR IGNORE INTO first_purchase_hints VALUES (@player)", new { player }) > 0;
        // Number is null for an id that isn't all digits, and OfType drops those, so such products
        // are missing from ids.
        return new { ids = owned.Select(product => product.Number).OfType<int>().ToArray(), first_recharge_tips = isHinted ? 1 : 0 };
    }
}
