/*
 * Keeps the queue of the current line filled from the server, and adds what the player writes.
 * ShowLine starts a fresh queue. RequestPageWhenDue, called from SetData and from the clock in
 * CustomUpdate, asks for one page at a time while few unseen comments wait. The callbacks compare
 * the queue they began with to the current one, and leave the form alone if the line has changed
 * since.
 */
using Hushery.Engine;

/// <summary>Fetching the line's comments, and sending the player's.</summary>
public partial class DanmakuForm
{
    private const float SecondsBetweenSends = 3, SecondsAfterFailure = 5;

    private DanmakuQueue mBarrageInfoList = new();
    /// <summary>
    /// Lets the first send pass, whatever the clock says.
    /// </summary>
    private float mLastSendMsgTime = float.NegativeInfinity;

    /// <summary>In real seconds; without end while a page is under way.</summary>
    private float nextRequest;

    private bool HasLine => cur_bookid > 0 && cur_dialogid > 0;

    /// <summary>
    /// The new queue also makes replies under way for the old line stale. OnClose passes zeros,
    /// which leaves no line to ask for.
    /// </summary>
    private void ShowLine(int book, int line)
    {
        (cur_bookid, cur_dialogid) = (book, line);
        (mBarrageInfoList, nextRequest) = (new(), 0);
        EmptyNote.ActiveSelf = false;
    }

    private void RequestPageWhenDue()
    {
        // Repeats don't count: a full page going round would keep the queue long for ever.
        if (!HasLine || Time.RealTime < nextRequest || mBarrageInfoList.NotYetShown >= onceShowNum)
            return;
        var last = UserDataManager.Instance.BookBarrageInfoList?.data;
        // With no page yet, the sum is null and page 1 is asked for. After page 2 of 3 comes 3,
        // and after 3 of 3 nothing.
        if (last == null || last.current_page < last.page_count)
            RequestPage(last?.current_page + 1 ?? 1);
    }

    private void RequestPage(int page)
    {
        var comments = mBarrageInfoList;
        nextRequest = float.PositiveInfinity;
        GameHttpNet.Instance.PeekBookBarrageInfoList(cur_bookid, cur_dialogid, page, text =>
        {
            if (!this.Exists() || comments != mBarrageInfoList)
                return;

            var reply = Replies.Read<BookBarrageInfoList>(text);
            // AddPage runs only for a successful reply, so a failed page isn't marked as received
            // and can be asked for again.
            if (reply is not { code: Replies.Success, data: { } data } || !comments.AddPage(page, data.data))
            {
                nextRequest = Time.RealTime + SecondsAfterFailure;
                return;
            }
            nextRequest = 0;
            // The stored reply is what the next page number is counted from.
            UserDataManager.Instance.BookBarrageInfoList = reply;
            EmptyNote.ActiveSelf = comments.IsBlank;
        });
    }

    private void Send()
    {
        var (text, comments) = (InputTxt.Text, mBarrageInfoList);
        if (Time.RealTime - mLastSendMsgTime < SecondsBetweenSends || string.IsNullOrWhiteSpace(text))
            return;

        (mLastSendMsgTime, InputTxt.Text) = (Time.RealTime, "");
        // Without a line nothing goes to the server, and the text counts as sent at once.
        if (!HasLine)
        {
            TakeSent(text, comments);
            return;
        }

        GamePointManager.Instance.BuriedPoint(EventEnum.AddBarrage, bookid: $"{cur_bookid}", dialogid: $"{cur_dialogid}");
        GameHttpNet.Instance.CreateBookBarrage(cur_bookid, cur_dialogid, text, Replies.Any((head, _) =>
        {
            if (head.code == Replies.Success)
            {
                TakeSent(text, comments);
                return;
            }

            UITipsMgr.Open()?.PopupTips(head.msg, false, 0);
            // The player may be writing the next one by now.
            if (this.Exists() && comments == mBarrageInfoList && InputTxt.Text.Length == 0)
                InputTxt.Text = text;
        }));
    }

    private void TakeSent(string text, DanmakuQueue comments)
    {
        // Listeners hear of the comment even if the form or the line is gone.
        EventDispatcher.Dispatch(EventEnum.CreateBookBarrageSuccess, null);
        if (!this.Exists() || comments != mBarrageInfoList)
            return;

        var player = UserDataManager.Instance.userInfo?.data?.userinfo ?? new();
        comments.Add(new()
        {
            nickname = player.nickname,
            avatar = player.avatar,
            avatar_frame = player.avatar_frame,
            barrage_frame = player.barrage_frame,
            content = text,
            create_time = GameDataMgr.Instance.GetLocalUtcTimestamp(),
        });
        EmptyNote.ActiveSelf = false;
    }

    private void ShowSendIcon(string text) =>
        EnterIcon.Sprite = ResourceManager.Instance.GetUISprite(text.Length == 0 ? "Common1/com_bnt_send" : "Common1/com_bnt_send1");
}
