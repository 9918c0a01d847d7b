/*
 * Fetches the shop's data step by step and turns the stored packs into cells. LoadAwardStatus
 * leads to UpdateList, then LoadOwnedProducts, then BuildLists, each started from the reply to the
 * one before. The replies are kept in UserDataManager, so BuildLists needs no request of its own
 * and can be repeated. Its cells go into ChargeMoneyItemScripteList, through which Clear and the
 * form's OnClose dispose of them.
 */
using Hushery.Engine;

// The chain that fills the lists: award status, packs, owned products, cells. It ends where it finds the form closed.
public partial class ChargeMoneyForm
{
    private const int Notice = 277;
    private const string OpenFirstCharge = "local uiform = logic.UIMgr:Open(logic.uiid.UIFirstChargeForm);uiform:SetNotShowNext(true)";

    private static UserDataManager User => UserDataManager.Instance;

    /// <summary>Asks for the packs again and builds the lists anew.</summary>
    public void UpdateList() => GameHttpNet.Instance.GetShopList(Replies.Any((head, text) =>
    {
        if (!IsOpen)
            return;

        // A notice takes the place of new lists: its message is shown, the chain ends and the
        // present cells stay.
        if (head.code == Notice)
        {
            UIAlertMgr.Tell(head.msg ?? "");
        }
        else if (head.code == Replies.Success)
        {
            User.SetShopList(text);
            if (User.shopList != null)
                LoadOwnedProducts();
        }
    }));

    /// <summary>Makes the cells for the packs that are stored.</summary>
    public void BuildLists()
    {
        // Leaving here keeps scrollsAfterBuild set, so the scroll still happens after a build that
        // succeeds.
        if (!IsOpen || frameTrans == null || User.shopList?.data is not { } packs)
            return;

        Clear(DiamanList);
        if (User.switchStatus?.data?.ad_mall_status == 1)
            AddCell<ChargeMoneyFreeItemScripte>(UIFormName.ChargeMoneyFreeItem, DiamanList)?.SetGameInit(1);
        // Diamond packs count from 2 even when the free award, which has number 1, is switched
        // off.
        AddPacks(packs.diamond_list, UIFormName.ChargeMoneyDiamondItem, DiamanList, 2, Storefront.Diamonds);

        // Earlier key cells stay when no new ones come; the template's placeholders don't.
        if (packs.key_list is { Count: > 0 } || KeyList.GetBelow<ShopCell>() == null)
            Clear(KeyList);
        AddPacks(packs.key_list, UIFormName.ChargeMoneyKeyItem, KeyList, 1, Storefront.Keys);

        // The lists may have turned out longer than their placeholders.
        if (scrollsAfterBuild)
            ScrollToGoods();
        // One scroll for each SetFormStyle; a later UpdateList leaves the player where he is.
        scrollsAfterBuild = false;
    }

    private void LoadAwardStatus() => GameHttpNet.Instance.GetMallAwardStatus(Replies.OnSuccess<MallAwardStatus>(reply =>
    {
        User.mallAwardStatus = reply;
        if (IsOpen)
            UpdateList();
    }));

    private void LoadOwnedProducts()
    {
        var take = Replies.OnSuccess<Getuserpaymallid>(owned =>
        {
            User.Getuserpaymallid = owned;
            BuildLists();
            if (IsOpen && owned.data?.first_recharge_tips == 1)
                LuaManager.Instance?.Execute(OpenFirstCharge);
        });
        GameHttpNet.Instance.Getuserpaymallid(reply =>
        {
            // This text comes in place of a reply. The cells are still built, with the owned
            // products stored earlier, and only the first-charge window is left out.
            if (reply is "error")
                BuildLists();
            else
                take(reply);
        });
    }

    private void Clear(SceneObject list)
    {
        // Copied first, because destroying a child changes the collection being walked.
        foreach (var child in list.Transform.Children.ToArray())
        {
            // Remove succeeds only for cells made by AddCell, so placeholders are destroyed
            // without Disposal, and OnClose does not dispose of these cells again.
            if (child.SceneObject.Get<ShopCell>() is { } cell && ChargeMoneyItemScripteList!.Remove(cell))
                cell.Disposal();
            child.SceneObject.DestroyNow();
        }
    }

    private void AddPacks(List<ShopItemInfo>? packs, string template, SceneObject list, int firstIndex, int moneyType)
    {
        foreach (var (index, pack) in (packs ?? []).Index())
        {
            // A pack without a readable price gets no cell but uses up its number: if the second
            // of three diamond packs is skipped, the others get 2 and 4.
            if (pack != null && Storefront.ReadPrice(pack.price, pack.product_id) != null)
                AddCell<ChargeMoneyItemScripte>(template, list)?.SetGameInit(pack, firstIndex + index, moneyType);
        }
    }

    private T? AddCell<T>(string template, SceneObject list) where T : ShopCell
    {
        // Null when the template can't be loaded or has no T; callers then skip the cell's set-up.
        var cell = ResourceManager.Instance.Load(template, list.Transform, true)?.Get<T>();
        if (cell != null)
            ChargeMoneyItemScripteList!.Add(cell);
        return cell;
    }
}
