using Hushery.Engine;

/// <summary>Hears a store plugin that reports products and purchases as texts. This part knows the products.</summary>
[HotPatchable]
public partial class PurchaseManager : Component
{
    /// <summary>Where the store sends its messages.</summary>
    public const string ObjectName = "PurchaseManager";

    private static PurchaseManager? instance;

    /// <summary>The ids that the store is asked for, each followed by a comma.</summary>
    public string RequestProductListStr = "";
    public bool HasProductList;
    public List<PlatformProductItem> PlatformProductList = [];
    public Dictionary<string, PlatformProductItem> PlatformProductDic = [];

    /// <summary>For scripts.</summary>
    public bool HasToReqProductListInLoading;

    static PurchaseManager() => ProcessState.Register(() => instance = null);

    public static PurchaseManager Instance => instance.Exists() ? instance : instance = new SceneObject(ObjectName).AddComponent<PurchaseManager>();

    private static IEnumerable<ShopItemInfo> ShopItems => UserDataManager.Instance.shopList?.data is { } shop
        ? new[] { shop.key_list, shop.diamond_list, shop.package_list }.SelectMany(items => items ?? []).OfType<ShopItemInfo>()
        : [];

    public void ToRequestProductList()
    {
        if (NeedRequestProductListStr() is { Length: > 0 } ids)
            SdkMgr.Instance.google.QuerySkuDetails(ids);
    }

    /// <summary>Made once, from the first shop list that is known.</summary>
    public string NeedRequestProductListStr() =>
        string.IsNullOrEmpty(RequestProductListStr) ? RequestProductListStr = string.Concat(ShopItems.Select(item => item.product_id + ",")) : RequestProductListStr;

    /// <summary>The shop's price; empty where its list lacks the product.</summary>
    public string CheckPriceByProduct(string? productId) => ShopItem(productId)?.price ?? "";

    /// <summary>The shop's id; 0 where its list lacks the product.</summary>
    public int GetStoreCommodityByProductId(string? productId) => ShopItem(productId)?.id ?? 0;

    public PlatformProductItem? GetProductInfo(string productId) => PlatformProductDic.GetValueOrDefault(productId);

    /// <param name="text">Products with "#" between; each is id, currency, price and unit price with "^" between.</param>
    public void ReturnProductList(string text)
    {
        (PlatformProductList, PlatformProductDic) = ([], []);
        foreach (var part in text.Split('#'))
        {
            if (part.Split('^') is not [var id, var currency, var price, var unitPrice, ..])
                continue;

            var product = new PlatformProductItem { productID = id, currency = currency, price = price, unitPrice = unitPrice };
            PlatformProductList.Add(product);
            PlatformProductDic.TryAdd(id, product);
            Log.Info($"The store sells {id} for {price} {currency}.");
        }
        HasProductList = PlatformProductList.Count > 0;
    }

    public void GetProductListFail(string text) => Log.Info("GetProductListFail:" + text);

    public void PurchseLog(string text) => Log.Info(text);

    protected override void OnWake() => SceneObject.Keep();

    private static ShopItemInfo? ShopItem(string? productId) => ShopItems.FirstOrDefault(item => item.product_id == productId);
}
