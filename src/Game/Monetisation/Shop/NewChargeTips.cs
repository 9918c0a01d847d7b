/*
 * Runs a popup that recommends one pack and sells it. OnOpen finds the child objects, attaches the
 * taps and lets the card grow, so it has to come before Init, which draws on those objects. Init
 * sets the look for the currency and requests the packs; the reply goes through Choose, which
 * sorts and picks, to Show, which fills in the texts. Buy pays for the pack kept in mItemInfo.
 * Leave plays the closing animation and then closes the form, and OnClose makes replies still
 * under way stale.
 */
using System.Numerics;
using GameCore.UGUI;
using Hushery.Engine;
using UGUI;

/// <summary>The top-up: offers the one pack that covers what the player lacks. Scripts open it and then call <see cref="Init"/>.</summary>
[ScriptVisible]
public class NewChargeTips : BaseUIForm
{
    private const int NoPackText = 151, Doubled = 2;

    [Child("Canvas/UIMask")] public SceneObject Maske = null!;
    [Child("Canvas/BG")] public Image BG = null!;
    [Child("Canvas/BG/type")] public Image typeImage = null!;
    [Child("Canvas/BG/fx_glow_key")] public SceneObject fx_glow_key = null!;
    [Child("Canvas/BG/fx_glow_zuanshi")] public SceneObject fx_glow_zuanshi = null!;

    /// <summary>The badge of a pack that counts twice.</summary>
    [Child("Canvas/BG/2value")] public SceneObject valuegame = null!;

    // The line of a pack with a bonus: the total, and the count without it.
    [Child("Canvas/BG/DiscountedPrices")] public SceneObject OriginalParice = null!;
    [Child("Canvas/BG/DiscountedPrices")] public Label DiscountedPrices = null!;
    [Child("Canvas/BG/DiscountedPrices/Buytype")] public Image Buytype = null!;
    [Child("Canvas/BG/DiscountedPrices/Number")] public Label Number = null!;

    // The line of a pack without one.
    [Child("Canvas/BG/OriginalPrice")] public Image OriginalPrice = null!;
    [Child("Canvas/BG/OriginalPrice/OriginalPriceText")] public Label OriginalPriceText = null!;

    [Child("Canvas/BG/BuyButton")] public SceneObject BuyButton = null!;
    [Child("Canvas/BG/BuyButton/Price")] public Label Price = null!;
    [Child("Canvas/BG/NotNow")] public SceneObject NotNow = null!;

    private readonly Taps taps = new();

    // Counts the requests, and the closings: only the answer to the latest is shown.
    private int latest;

    /// <summary>The recommended packs, the smallest total first.</summary>
    public List<mallarrInfo> mallarrInfoList { get; private set; } = [];
    /// <summary>
    /// Null until a reply has brought a pack, and again after closing; Buy then shows a toast
    /// instead of paying.
    /// </summary>
    public mallarrInfo? mItemInfo { get; private set; }

    /// <summary>The chosen pack's index.</summary>
    public int Numbering { get; private set; }
    /// <summary>
    /// Set before the request goes out, because Choose compares the packs with it when the reply
    /// comes.
    /// </summary>
    public int NeedNumber { get; private set; }

    /// <summary>1 keys, otherwise diamonds.</summary>
    public int buyType { get; private set; }

    public override void OnOpen()
    {
        base.OnOpen();
        // Fills the fields marked as children; the lines below already use them.
        Children.Find(this);
        taps.Add(Maske, Leave);
        taps.Add(NotNow, Leave);
        taps.Add(BuyButton, Buy);
        BuyButton.Get<UITweenButton>()?.buttonSounds = Storefront.ClickTone;
        Storefront.RequireProducts();
        // The card starts at nothing and grows to full size in half a second, going slightly past
        // it on the way.
        BG.Transform.LocalScale = Vector3.Zero;
        BG.Transform.TweenScale(Vector3.One, 0.5f).SetEase(Ease.OutBack);
    }

    public override void OnClose()
    {
        base.OnClose();
        taps.Clear();
        // Ends a tween that is still running on the card when the form is closed.
        Tweens.Kill(BG.Transform);
        mItemInfo = null;
        latest++;
    }

    /// <param name="needNum">How many are missing.</param>
    /// <param name="vPrice">Not used.</param>
    /// <param name="vNeedHideMainTop">Not used: the top bar stays.</param>
    public void Init(int type, int needNum, float vPrice, bool vNeedHideMainTop)
    {
        (buyType, NeedNumber, Numbering) = (type, needNum, 0);
        var isKeys = type == Storefront.Keys;
        Buytype.Sprite = OriginalPrice.Sprite = Storefront.Picture(isKeys ? "icon_keyType" : "icon_dimonType");
        (fx_glow_key.ActiveSelf, fx_glow_zuanshi.ActiveSelf) = (isKeys, !isKeys);
        BG.Sprite = Storefront.Picture(isKeys ? "bg_picture2" : "bg_picture1");
        BG.SetNativeSize();

        // The reply keeps this number. If Init runs twice on a new form, the first reply holds 1
        // while latest is 2, so it is stored in the user data but not shown.
        var request = ++latest;
        GameHttpNet.Instance.Getrecommandmall(type, Replies.OnSuccess<Getrecommandmall>(reply =>
        {
            UserDataManager.Instance.recommandmallInfo = reply;
            if (request == latest && this.Exists())
                Choose(reply.data?.data_list ?? []);
        }));
    }

    /// <summary>Does nothing.</summary>
    public void CatTopMainChange() { }

    private void Choose(List<mallarrInfo> packs)
    {
        // Null entries are dropped. Numbering refers to this sorted list, not to the order in
        // which the server sent the packs.
        mallarrInfoList = [.. packs.OfType<mallarrInfo>().OrderBy(pack => pack.total_count)];
        if (mallarrInfoList.Count == 0)
            return;

        // Sorting goes by the total, but the choice goes by the count without bonus, which has to
        // exceed the need. For a need of 50 and counts of 30, 50 and 100 in this order, index 2 is
        // taken; for a need of 200 no pack is enough, so the last one is.
        Numbering = mallarrInfoList.FindIndex(pack => pack.count > NeedNumber) is >= 0 and var enough ? enough : mallarrInfoList.Count - 1;
        Show(mItemInfo = mallarrInfoList[Numbering]);
    }

    private void Show(mallarrInfo pack)
    {
        // Exactly one of the two lines is visible. A total of 120 with a count of 100 shows x120
        // beside 100; if both are 100, the plain line shows x100.
        var hasBonus = pack.total_count != pack.count;
        valuegame.ActiveSelf = pack.is_double == Doubled;
        (DiscountedPrices.SceneObject.ActiveSelf, OriginalPrice.SceneObject.ActiveSelf) = (hasBonus, !hasBonus);
        (DiscountedPrices.Text, Number.Text, OriginalPriceText.Text) = ($"x{pack.total_count}", $"{pack.count}", $"x{pack.count}");
        // Stays empty while the SDK has no product list.
        Price.Text = Storefront.StorePrice(pack.product_id);
    }

    private void Buy()
    {
        // Paying needs the shop list to be loaded as well as a chosen pack.
        if (UserDataManager.Instance.shopList?.data != null && mItemInfo != null)
            TrelvanSDKManager.Instance.PayItem(mItemInfo.product_id);
        else
            UITipsMgr.Toast(NoPackText);
    }

    private void Leave()
    {
        // Cleared first, so that taps during the animation can neither buy nor start the closing
        // again.
        taps.Clear();
        // An opening tween still running would work against the closing one on the same scale.
        Tweens.Kill(BG.Transform);
        // The card swells to 1.2 in a tenth of a second and then shrinks away in 0.4, so the form
        // closes half a second after the tap.
        BG.Transform.TweenScale(new(1.2f, 1.2f, 1), 0.1f).OnComplete(() =>
            BG.Transform.TweenScale(Vector3.Zero, 0.4f).OnComplete(() => CUIManager.Instance.CloseForm(UIFormName.NewChargeTips)));
    }
}
