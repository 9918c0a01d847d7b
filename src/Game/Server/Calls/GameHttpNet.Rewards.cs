/// <summary>The calls that collect rewards. The balances in their replies are totals.</summary>
public partial class GameHttpNet
{
    /// <summary>Collects the free key once its wait is over.</summary>
    public void GetFreeKey(EventHandler? callback) => PostForm("api_userFirstGift", callback);

    /// <summary>Starts the wait for the free key.</summary>
    public void FreeKeyApply(EventHandler? callback) => PostForm("api_userFirstGiftApply", callback);

    /// <summary>
    /// Has no fields, so GetText sends the bare call name without a "?".
    /// </summary>
    public void GetDayLogin(EventHandler? callback) => GetText("api_userdayloginprice", callback);

    public void Achieveallmsgprice(EventHandler? callback) => PostForm("api_achieveAllMsgPrice", callback);

    /// <summary>
    /// TextUnlessError looks at the reply and not at the status: the callback is skipped only when
    /// the text is exactly "error".
    /// </summary>
    public void AchieveguidePrice(EventHandler? callback) => Post("api_achieveguide_price", [], TextUnlessError(callback));

    // The wheel.

    public void GetUserTicket(EventHandler? callback) => PostForm("api_getuserticket", callback);

    public void GetTickOptions(EventHandler? callback) => GetText("api_getticketoption", callback);

    public void LuckyDraw(EventHandler? callback) => PostForm("api_luckydraw", callback);

    // Advertisements.

    public void GetAdsReward(int vType, EventHandler? callback, int bookId) =>
        PostForm("api_adReward", callback, ("adtype", vType), ("bookid", bookId));

    /// <summary>
    /// The order of the arguments picks the overload: with the callback last, the second number
    /// goes out as reward_type, while the other overload sends a bookid to the same call.
    /// </summary>
    public void GetAdsReward(int vType, int rewardType, EventHandler? callback) =>
        PostForm("api_adReward", callback, ("adtype", vType), ("reward_type", rewardType));

    /// <summary>
    /// For book 12 and chapter 3 the form holds bookid=12 and chapterid=3.
    /// </summary>
    public void GetChapterAdsReward(int bookid, int chapterid, EventHandler? callback) =>
        PostForm("api_chapterEndAdReward", callback, ("bookid", bookid), ("chapterid", chapterid));

    public void ActiveInfo(EventHandler? callback) => GetText("api_getActiveInfo", callback);

    // Daily tasks and their chests.

    public void Getusertask(EventHandler? callback) => Post("api_getusertask", [], TextOrError(callback));

    /// <summary>
    /// Through TextOrError the callback would get "error" for a status other than 200, where the
    /// calls made through PostForm would stay silent. Post itself calls back with 200 alone, so
    /// this matters once a script has replaced it.
    /// </summary>
    public void Achievetaskprice(int task_id, EventHandler? callback) =>
        Post("api_achievetaskprice", Form(("task_id", task_id)), TextOrError(callback));

    /// <summary>
    /// Takes the same task_id as Achievetaskprice; only the call name tells the server which of the
    /// two is meant.
    /// </summary>
    public void SetDoubleRewardDayTask(int task_id, EventHandler? callback) =>
        Post("api_taskadprice", Form(("task_id", task_id)), TextOrError(callback));

    public void Getboxlist(EventHandler? callback) => GetText("api_getboxlist", callback);

    public void Achieveboxprice(int box_id, EventHandler? callback) => Post("api_achieveboxprice", Form(("box_id", box_id)), TextOrError(callback));

    // Invitations.

    public void GetInviteRewardList(EventHandler? callback) => Post("api_getInviteList", [], TextOrError(callback));

    public void ReceiveInviteReward(int vInviteId, EventHandler? callback) =>
        Post("api_inviteReceive", Form(("invite_id", vInviteId)), TextOrError(callback));

    /// <summary>
    /// A null code is still sent, as an empty value, because Form turns null into empty text.
    /// </summary>
    public void InviteExchange(string? vCode, EventHandler? callback) => Post("api_inviteExchange", Form(("code", vCode)), TextOrError(callback));
}
