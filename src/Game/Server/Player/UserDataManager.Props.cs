/// <summary>The player's props, and what is paid for already.</summary>
public partial class UserDataManager
{
    // The prop that pays for the next reset of a chapter.
    public bool is_use_prop;
    public PropInfoItem? propInfoItem;
    public int propType;
    public int SendSeq;

    // Kept by scripts.
    public PropInfo? userPropInfo_Outfit;
    public PropInfo? userPropInfo_Choice;
    public PropInfo? userPropInfo_Key;
    public PropInfo? userPropInfo_KeyPass;
    public bool is_use_keypass;

    /// <summary>Chooses the prop to pay with; without an item, none.</summary>
    public void SetLuckyPropItem(bool isUse, int type, PropInfoItem? item)
    {
        propInfoItem = item;
        is_use_prop = isUse && item != null;
        if (item != null)
        {
            propType = type;
            SendSeq = GameHttpNet.Instance.SendSeq + 1;
        }

        EventDispatcher.Dispatch(EventEnum.SetPropItem, propInfoItem, "");
    }

    /// <summary>Tells of new props in one number: the id before the point, the count in two digits after it.</summary>
    public void AddProp(int id, int count) => EventDispatcher.Dispatch(EventEnum.AddProp, id + Math.Min(count, 99) / 100f, "");

    public bool CheckBookHasBuy(int bookId) => UserData.bookList?.Contains(bookId) == true;

    public bool CheckDialogOptionHadCost(int bookId, int dialogId, int option) =>
        bookChapterOptionCostList?.data?.costarr.FindFirst(paid => paid.bookid == bookId && paid.dialogid == dialogId && paid.option == option) != null;

    public void AddDialogOptionHadCost(int bookId, int dialogId, int option)
    {
        if (CheckDialogOptionHadCost(bookId, dialogId, option))
            return;

        bookChapterOptionCostList ??= new();
        var paid = bookChapterOptionCostList.data ??= new();
        (paid.costarr ??= []).Add(new() { bookid = bookId, dialogid = dialogId, option = option });
    }

    // These do nothing by themselves; scripts put their own methods in their place.

    public bool CheckDialogOptionHadCostNew(int bookId, int dialogId, int option) => false;

    public bool CheckClothHadCost(int bookId, int clothId) => false;

    public void AddClothAfterPay(int bookId, int clothId) { }

    public void UpdateProp() { }

    public void RecordBookDetailInfo() { }
}
