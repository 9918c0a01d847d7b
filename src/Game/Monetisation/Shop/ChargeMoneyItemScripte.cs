/*
 * Fills a cell from one pack and sells it through the store SDK. SetGameInit draws amount, price
 * and picture at once, but the badge depends on the list of bought product ids. If the user data
 * already holds that list, ShowBadge runs directly; otherwise the list is requested, and ShowBadge
 * runs when GetuserpaymallidStatChack is dispatched. The listener outlives a single call, so
 * Release has to take it off along with the tap.
 */
using System.Globalization;
using GameCore.UGUI;
using Hushery.Engine;

/// <summary>One pack of keys or diamonds: its amount, its store price, and a badge for what comes on top.</summary>
[ScriptVisible]
public class ChargeMoneyItemScripte : ShopCell
{
    [Setting(Required = true)] public Label NumberText = null!;
    [Setting(Required = true)] public Label PriceText = null!;
    [Setting(Required = true)] public UITweenButton BuyButton = null!;

    /// <summary>The badge.</summary>
    [Setting(Required = true)] public SceneObject x2value = null!;
    [Setting(Required = true)] public Label valueText = null!;

    /// <summary>The amount that the badge adds. It is no price.</summary>
    [Child("Badge/Bonus/Amount")] public Label priceText = null!;

    /// <summary>1 keys, 2 diamonds.</summary>
    public int MoneyType { get; private set; } = Storefront.Keys;
    /// <summary>
    /// Starts as an empty pack, so the properties that read from it work before SetGameInit.
    /// </summary>
    public ShopItemInfo mItemInfo { get; private set; } = new();
    public decimal Price { get; private set; }

    public int Number => mItemInfo.total_count;
    public int gameNumber => mItemInfo.icon_id;
    public string BonusNumber => mItemInfo.discount_desc ?? "";
    public string TopName => mItemInfo.product_name ?? "";
    public bool isBestDeal => false;

    public void SetGameInit(ShopItemInfo vItemInfo, int vIndex, int vMoneyType)
    {
        (mItemInfo, MoneyType) = (vItemInfo, vMoneyType);
        // A price that can't be read counts as 0: the cell then shows the free label, and a pack
        // not yet bought gets no badge.
        Price = Storefront.ReadPrice(vItemInfo.price, vItemInfo.product_id) ?? 0;
        SlideIn(vIndex);
        OnTap(BuyButton, Buy);
        // Taken off before it is added, so that filling the same cell again doesn't leave two
        // registrations.
        EventDispatcher.RemoveMessageListener(EventEnum.GetuserpaymallidStatChack, ShowBadge);
        EventDispatcher.AddMessageListener(EventEnum.GetuserpaymallidStatChack, ShowBadge);

        // Hidden first because ShowBadge may run much later, and returns without touching the
        // badge when the list or a usable id is missing.
        x2value.ActiveSelf = false;
        NumberText.Text = $"{Number}";
        PriceText.Text = Price > 0 ? Storefront.StorePrice(vItemInfo.product_id) : Storefront.Free;
        // The two names differ by an underscore: icon 3 gives bg_icon3_03 for diamonds and
        // bg_icon_3_03 for keys.
        ShowImage.Sprite = Storefront.Picture(MoneyType == Storefront.Diamonds ? $"bg_icon{gameNumber}_03" : $"bg_icon_{gameNumber}_03");
        // Switched off when no picture was found, so that the image component draws nothing.
        ShowImage.Enabled = ShowImage.Sprite != null;
        if (UserDataManager.Instance.Getuserpaymallid?.data != null)
            ShowBadge(null);
        else
            SdkMgr.Instance.GetOwnProductIDS();
    }

    /// <summary>Does nothing: cells have no effect.</summary>
    public void SpwanEffect(string Path) { }

    /// <summary>Claims the reward of a watched video. No control leads here.</summary>
    public void LookVideoComplete(bool value)
    {
        const int ShopVideo = 1, ShopView = 2;
        if (!value)
            return;

        GameHttpNet.Instance.GetAdsReward(ShopVideo, Replies.Any((head, text) =>
        {
            if (head.code != Replies.Success)
            {
                AdReward.TellRefusal(head.code);
                return;
            }

            AdReward.Take(text, ShopView);
            // The pattern lets only a count above zero through, so it can't become negative.
            if (UserDataManager.Instance.lotteryDrawInfo?.data is { shopadcount: > 0 } videos)
                videos.shopadcount--;
        }), bookId: 0);
    }

    // Settings ignore letter case, so only one of the two "price texts" can be one.
    protected override void OnWake() => Children.Find(this);

    protected override void Release()
    {
        base.Release();
        BuyButton.Clicked.Remove(Buy);
        EventDispatcher.RemoveMessageListener(EventEnum.GetuserpaymallidStatChack, ShowBadge);
    }

    private void Buy() => TrelvanSDKManager.Instance.PayItem(mItemInfo.product_id);

    private void ShowBadge(Notification? _)
    {
        if (MoneyType is not (Storefront.Keys or Storefront.Diamonds) || UserDataManager.Instance.Getuserpaymallid?.data is not { } owned)
            return;
        // The pack has its product id as text, while the bought ids are compared as integers.
        if (!int.TryParse(mItemInfo.product_id, CultureInfo.InvariantCulture, out var id))
        {
            Log.Warning($"The product id '{mItemInfo.product_id}' is no integer; the pack gets no badge.");
            return;
        }

        var isBought = owned.ids?.Contains(id) == true;
        Log.Error(isBought ? "GetuserpaymallidStatChack:11111111111" : "GetuserpaymallidStatChack:-11111111111");
        // A bought pack shows its badge only for a ratio above zero, a new one only if it costs
        // something. For 100 keys with ratio 20 and rebate_key 20, the badge reads +20% and 20
        // once bought, and ×2 and 100 before.
        x2value.ActiveSelf = isBought ? mItemInfo.ratio > 0 : Price > 0;
        if (!x2value.ActiveSelf)
            return;

        var rebate = MoneyType == Storefront.Diamonds ? mItemInfo.rebate_diamond : mItemInfo.rebate_key;
        (valueText.Text, priceText.Text) = isBought ? ($"+{mItemInfo.ratio}%", $"{rebate}") : ("×2", $"{Number}");
    }
}
