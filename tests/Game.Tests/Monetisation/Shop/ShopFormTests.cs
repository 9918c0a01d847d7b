/*
 * Checks how the shop, its free cell and the top-up screen turn replies into cells, prices, badges
 * and countdowns. Most cases prepare replies, open a screen through ShopTest and compare the
 * visible text with what those replies should give. Others look at the cells' movement by stepping
 * time in small amounts. A reply prepared once serves the next request only, while a standing one
 * stays until it is replaced.
 */
using Hushery.Engine;
using Hushery.Game.Tests.Integration;
using Hushery.LocalServices;

namespace Hushery.Game.Tests.Monetisation.Shop;

public sealed class ShopFormTests : ShopTest
{
    private const string Status = "/api_getNewMallAwardStatus", List = "/api_getProductList", Owned = "/api_getOwnProductIDS";

    public ShopFormTests() => Start();

    [Fact]
    public void BadgesFollowWhatWasBoughtAndBadPacksAreLeftOut()
    {
        // These three were bought before. 1002 and 1102 therefore show their percentage and 1003,
        // with a ratio of 0, shows no badge, while 1001 still shows ×2.
        Client.Services.Prepare(Owned, Data(new { ids = new[] { 1002, 1003, 1102 } }));
        Client.Services.Prepare(List, Data(new
        {
            diamond_list = new[] { Item("1001"), null, Item("1002", ratio: 10), Item("1003"), Item("1004", price: "0"), Item("7", price: "cheap"), Item("gems") },
            key_list = new[] { Item("1102", ratio: 25) },
        }));
        OpenShop();

        // The null entry and the pack priced "cheap" are missing. Prices such as $4.99 are not the
        // 0.99 of the reply, so they come from elsewhere; "gems" has none and stays empty, and a
        // price of "0" reads Free.
        Assert.Equal(
            ["1001 $0.99 ×2 20", "1002 $4.99 +10% 11", "1003 $9.99 ", "1004 Free ", "gems  ", "1102 $2.99 +25% 4"],
            Packs.Select(cell => $"{cell.mItemInfo.product_id} {cell.PriceText.Text} {BadgeOf(cell)}"));
        Assert.Equal(["bg_icon1_03", "bg_icon_1_03"], Packs.Select(cell => cell.ShowImage.Sprite!.Name).Distinct());
        Assert.Contains("'cheap'", Client.Lines.ToString());
        Assert.Contains("'gems'", Client.Lines.ToString());

        static object? Item(string product_id, string price = "0.99", int ratio = 0) =>
            new { product_id, price, ratio, total_count = 20, icon_id = 1, rebate_diamond = 11, rebate_key = 4 };
    }

    [Fact]
    public void ARefusalEndsTheChainAndKeysStayUntilNewOnesCome()
    {
        OpenShop();
        var first = Packs.First();
        Reload(Owned, PreparedReply.Code(208));
        Reload(List, PreparedReply.BrokenText);
        // The same cell object must still be there: neither a refused request nor an unreadable
        // list may rebuild the cells.
        Assert.Same(first, Packs.First());

        // The reply has an empty diamond list and no key list at all. The first clears the diamond
        // packs and leaves the free cell, the second leaves the keys alone.
        Reload(List, Data(new { diamond_list = Array.Empty<object>() }));
        Assert.Equal(["1101", "1102", "1103"], Packs.Select(cell => cell.mItemInfo.product_id));
        Assert.Same(FreeCell.Transform, Assert.Single(Shop!.DiamanList.Transform.Children));

        void Reload(string path, PreparedReply reply)
        {
            Client.Services.Prepare(path, reply);
            Shop!.UpdateList();
            Client.LetAnswersCome();
        }
    }

    [Fact]
    public void ASafeAreaMovesTheListsDown()
    {
        (ResolutionAdapter.androidisSafeArea, UserDataManager.Instance.TopHight) = (true, 70);
        // The safe area is set before the shop opens, because the lists are placed on opening.
        OpenShop();
        Assert.Equal(-60, ((RectTransform)Shop!.ScrollView.Transform).OffsetMax.Y, 0.01);
    }

    [Fact]
    public void APackFarDownComesWithTheEighth()
    {
        OpenShop();
        var pack = (ChargeMoneyItemScripte)Packs.First();
        // Gives the first pack place 50. If the wait grew with each place without limit, it would
        // still be outside after the 2 seconds below.
        pack.SetGameInit(pack.mItemInfo, 50, pack.MoneyType);
        Client.Pass(2);
        Assert.InRange(pack.rectTransform.AnchoredPosition.X, 0, 400);
    }

    [Fact]
    public void WithoutTheFreeCellTheFirstPackKeepsItsTurnAndTheStoryWaits()
    {
        UserDataManager.Instance.switchStatus!.data!.ad_mall_status = 0;
        GameDataMgr.Instance.InAutoPlay = true;
        Tap("Bar/Diamonds");
        // Seven packs remain without the free cell. Opening the shop has also paused the story's
        // auto play, which was switched on above.
        Assert.Equal((7, false), (Shop!.ChargeMoneyItemScripteList!.Count, GameDataMgr.Instance.InAutoPlay));

        var card = Packs.First().rectTransform;
        Client.Step(0.19f);
        // The first pack still waits at 800 after 0.19 seconds, as it would with the free cell
        // moving in before it. By 0.45 seconds it is near 100.
        Assert.Equal(800, card.AnchoredPosition.X);
        Client.Step(0.26f);
        Assert.InRange(card.AnchoredPosition.X, 90, 110);

        Shop.DisplayImageParentScaleChange(true);
        // Closing the shop must give auto play back.
        Assert.True(GameDataMgr.Instance.InAutoPlay);
        Assert.Null(Shop);
        Assert.Null(Client.Lua("return logic.UIMgr:GetView2('UIMainTopForm')"));
        Client.LoggedNoError(UsualLines);
    }

    [Fact]
    public void TheCountdownRunsOutAndAsksAgain()
    {
        Client.Services.PrepareStanding(Status, Award(countdown: 2));
        Tap("Bar/Diamonds");
        // Set only after the shop has opened with 2 seconds left, so it answers the request made
        // when that time is up.
        Client.Services.PrepareStanding(Status, Award(countdown: 3725));
        List<string> shown = [];
        for (var second = 0; second < 5; second++)
        {
            Client.Pass(1);
            shown.Add(FreeCell.ButtonText.Text);
        }
        // At the second tick the new time appears: 3725 seconds are 1 hour, 2 minutes and 5
        // seconds.
        Assert.Equal(["00:00:01", "01:02:05", "01:02:04", "01:02:03", "01:02:02"], shown);
        Assert.False(FreeCell.CanReceive);

        // No frame counts while the window is minimised.
        Loop.SetMinimised(true);
        Client.Pass(62);
        Loop.SetMinimised(false);
        Client.Pass(1);
        // 62 minimised seconds and 1 visible one have gone since 01:02:02, and 3722 - 63 = 3659
        // seconds are 01:00:59. Time without frames therefore counts as well.
        Assert.Equal("01:00:59", FreeCell.ButtonText.Text);

        Client.Services.PrepareStanding(Status, Award(finish: 1));
        Shop!.SetFormStyle(2, 0);
        Client.LetAnswersCome();
        Assert.Equal((true, false, false), (FreeCell.FinishText.IsActive, FreeCell.CollectButton.IsActive, FreeCell.CanReceive));

        static PreparedReply Award(int finish = 0, int countdown = 0) => Data(new { finish, countdown, item_list = new[] { new { id = 2, num = 5 } } });
    }

    [Fact]
    public void TheTopUpOffersTheFirstPackThatIsMoreThanEnough()
    {
        // The packs are out of order on purpose of the check: the choice has to go by count and
        // not by place in the list.
        Client.Services.PrepareStanding("/api_getRecommendProductList", Data(new
        {
            data_list = new[] { Offer("1003", 100, 130, 1), Offer("1001", 10, 10, 0), Offer("1002", 50, 100, 2) },
        }));
        (int Currency, int Missing, string Shown)[] cases =
        [
            (1, 9, "bg_picture2 x10 $0.99"), (2, 10, "bg_picture1 ×2 x100 50 $4.99"), (2, 50, "bg_picture1 x130 100 $9.99"), (3, 500, "bg_picture1 x130 100 $9.99"),
        ];
        // With 10 missing, the pack of 10 is not enough, since the count must be higher, and the
        // pack of 50 is shown. With 500 missing no pack suffices and the largest is offered.
        foreach (var (currency, missing, shown) in cases)
        {
            OpenTopUp(currency, missing);
            var form = TopUp!;
            Label[] labels = [form.valuegame.GetBelow<Label>()!, form.DiscountedPrices, form.Number, form.OriginalPriceText, form.Price];
            Assert.Equal(shown, string.Join(' ', labels.Where(label => label.IsActive).Select(label => label.Text).Prepend(form.BG.Sprite!.Name)));
            Assert.Equal((currency == 1, currency != 1), (form.fx_glow_key.ActiveSelf, form.fx_glow_zuanshi.ActiveSelf));
            // A tap near the corner, outside the window's content, must close it, so that the next
            // case opens a fresh one.
            Client.Tap(new System.Numerics.Vector2(20, 20));
            Client.Pass(2);
            Assert.Null(TopUp);
        }

        Client.Services.PrepareStanding("/api_getRecommendProductList", Data(new { data_list = Array.Empty<object>() }));
        OpenTopUp(2, 1);
        // With an empty list there is no pack to buy, and the tap must bring a message instead of
        // an error.
        Tap(TopUp!.BuyButton);
        Client.Sees(TextOf(151));
        Client.LoggedNoError();

        static object Offer(string product_id, int count, int total_count, int is_double) => new { product_id, count, total_count, is_double };
    }

    [Fact]
    public void TheOlderCellMakesUpItsCountAndPrice()
    {
        var cell = ResourceManager.Instance.LoadResourcesUI(UIFormName.ChargeItemForm)!.Get<ChargeItemForm>()!;
        cell.InitInfo(1, 3);
        cell.GetNubers(2);
        Assert.Equal(("X 15", "$2.97", "key3", 700), (cell.NumText.Text, cell.PriceText.Text, cell.ItemIcon.Sprite!.Name, cell.ItemBg.Transform.LocalPosition.X));
        // The cell starts at 700 and is still moving after 0.5 seconds; after 0.7 it must rest at
        // exactly 0.
        Client.Run(0.5f);
        Assert.NotEqual(0, cell.ItemBg.Transform.LocalPosition.X);
        Client.Run(0.2f);
        Assert.Equal(0, cell.ItemBg.Transform.LocalPosition.X);
    }
}
