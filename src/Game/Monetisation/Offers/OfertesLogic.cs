using System.Globalization;

/// <summary>The offers screen's calls to the game server. It asks for the gift pack and the ladder as soon as it is made.</summary>
public class OfertesLogic
{
    private const int GiftPayType = 1, OffersSource = 3, LadderVideo = 3;
    private const int BoughtText = 133;

    public OfertesLogic(OfertesCtrl owner)
    {
        OfertesCtrl = owner;
        LoadGift();
        GetADSInfo();
    }

    public OfertesCtrl OfertesCtrl { get; }

    /// <summary>The gift pack on offer; null until the server has told.</summary>
    public package? vpackage { get; private set; }

    /// <summary>No gift pack is on offer.</summary>
    public bool hadBuy { get; private set; }

    private bool IsOpen => OfertesCtrl.OfertesLogic == this;

    /// <summary>Asks for the ladder.</summary>
    public void GetADSInfo() => GameHttpNet.Instance.ActiveInfo(Replies.OnSuccess<ActiveInfo>(reply =>
    {
        if (!IsOpen || reply.data is not { } ladder)
            return;

        UserDataManager.Instance.lotteryDrawInfo = reply;
        OfertesCtrl.OfertesDB.Read(ladder.activeadcount);
        OfertesCtrl.OfertesView?.Show(ladder);
    }));

    internal void Buy()
    {
        if (hadBuy)
        {
            UITipsMgr.Toast(BoughtText);
        }
        else if (vpackage is { } gift)
        {
            SdkMgr.Instance.Pay(gift.id, gift.productName ?? "", OffersSource, gift.price, (isBought, _) =>
            {
                if (isBought && IsOpen)
                    LoadGift();
            });
        }
    }

    /// <summary>The totals are taken also when the screen has closed meanwhile.</summary>
    internal void Claim(int step) => GameHttpNet.Instance.GetAdsReward(LadderVideo, step, Replies.Any((head, text) =>
    {
        if (head.code == Replies.Success)
            AdReward.Take(text, LadderVideo);
        if (!IsOpen)
            return;

        if (head.code == Replies.Success)
        {
            OfertesCtrl.OfertesDB.HadReadADSNumber = step;
            OfertesCtrl.OfertesView?.ShowADSItemStep();
        }
        else
        {
            AdReward.TellRefusal(head.code);
        }
    }));

    private void LoadGift() => GameHttpNet.Instance.Getuserpackage(GiftPayType, 0, Replies.OnSuccess<Getuserpackage>(TakeGifts));

    private void TakeGifts(HttpInfoReturn<Getuserpackage> reply)
    {
        if (!IsOpen)
            return;

        UserDataManager.Instance.Getuserpackage = reply;
        foreach (var gift in reply.data?.package ?? [])
        {
            if (gift == null || Storefront.ReadPrice(gift.price, gift.productName) is not { } price)
                continue;

            (vpackage, hadBuy) = (gift, false);
            OfertesCtrl.ShowGift(gift, price, decimal.TryParse(gift.old_price, CultureInfo.InvariantCulture, out var before) ? before : 0);
            return;
        }

        (vpackage, hadBuy) = (null, true);
        OfertesCtrl.GifBg.ActiveSelf = false;
    }
}
