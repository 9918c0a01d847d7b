using Hushery.Engine;

/// <summary>Fetching the line's comments, and sending the player's.</summary>
public partial class DanmakuForm
{
    private const int SecondsBetweenSends = 3;

    private DanmakuQueue mBarrageInfoList = new();
    private int mLastSendMsgTime;

    private bool HasLine => cur_bookid > 0 && cur_dialogid > 0;

    private void RequestPage(int page)
    {
        if (!HasLine)
            return;

        var line = (cur_bookid, cur_dialogid);
        GameHttpNet.Instance.GetBookBarrageInfoList(cur_bookid, cur_dialogid, page, Replies.OnSuccess<BookBarrageInfoList>(reply =>
        {
            if (!this.Exists() || line != (cur_bookid, cur_dialogid) || !mBarrageInfoList.AddPage(page, reply.data?.data))
                return;
            UserDataManager.Instance.BookBarrageInfoList = reply;
            EmptyNote.ActiveSelf = mBarrageInfoList.IsBlank;
        }));
    }

    private void RequestNextPageWhenDue()
    {
        // Repeats don't count: a full page going round would keep the queue long for ever.
        if (mBarrageInfoList.NotYetShown < onceShowNum && UserDataManager.Instance.BookBarrageInfoList?.data is { } last && last.current_page < last.page_count)
            RequestPage(last.current_page + 1);
    }

    private void Send()
    {
        var now = GameDataMgr.Instance.GetLocalUtcTimestamp();
        var text = InputTxt.Text;
        if (now - mLastSendMsgTime < SecondsBetweenSends || string.IsNullOrWhiteSpace(text))
            return;

        if (HasLine)
        {
            GamePointManager.Instance.BuriedPoint(EventEnum.AddBarrage, bookid: $"{cur_bookid}", dialogid: $"{cur_dialogid}");
            GameHttpNet.Instance.CreateBookBarrage(cur_bookid, cur_dialogid, text, null);
        }
        EventDispatcher.Dispatch(EventEnum.CreateBookBarrageSuccess, null);

        var player = UserDataManager.Instance.userInfo?.data?.userinfo ?? new();
        mBarrageInfoList.Add(new()
        {
            nickname = player.nickname,
            avatar = player.avatar,
            avatar_frame = player.avatar_frame,
            barrage_frame = player.barrage_frame,
            content = text,
            create_time = now,
        });
        EmptyNote.ActiveSelf = false;
        InputTxt.Text = "";
        mLastSendMsgTime = now;
    }

    private void ShowSendIcon(string text) =>
        EnterIcon.Sprite = ResourceManager.Instance.GetUISprite(text.Length == 0 ? "Common1/com_bnt_send" : "Common1/com_bnt_send1");
}
