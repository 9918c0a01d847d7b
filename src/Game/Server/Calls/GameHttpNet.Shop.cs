/// <summary>The calls about what the shop offers.</summary>
public partial class GameHttpNet
{
    public void GetShopList(EventHandler? callback) => GetText("api_getProductList", callback);

    /// <summary>The state of the shop's free reward.</summary>
    public void GetMallAwardStatus(EventHandler? callback) => GetText("api_getNewMallAwardStatus", callback);

    public void ReceiveMallAward(EventHandler? callback) => PostForm("api_receiveNewMallAward", callback);

    public void Getrecommandmall(int product_type, EventHandler? callback) =>
        GetText("api_getRecommendProductList", callback, ("product_type", product_type));

    /// <summary>The price plan is not sent.</summary>
    public void Getuserpackage(int paytype, int priceplan, EventHandler? callback) => GetText("api_getPackageList", callback, ("paytype", paytype));

    /// <summary>The products bought before. It runs behind the screens, for as long as it takes.</summary>
    public void Getuserpaymallid(EventHandler? callback) => Get("api_getOwnProductIDS", TextOrError(callback), timeoutMS: 10000, isShowLoadUI: false);

    /// <summary>Sends nothing and never answers; scripts put their own method in its place.</summary>
    public void Getbookgiftbag(EventHandler? callback) { }

    public void Buybookgiftbag(int giftid, EventHandler? callback) => PostForm("api_buybookgiftbag", callback, ("giftid", giftid));

    public void Getvipcard(EventHandler? callback) => Post("api_getvipcard", [], TextOrError(callback));

    public void Getvipcardreceive(EventHandler? callback) => Post("api_getvipcardreceive", [], TextOrError(callback));
}
