/*
 * Keeps the state of the book panel and turns it into what is visible. OnWake finds the controls
 * and attaches the taps, so it has to run before Init. Init stores the book, the chapter and the
 * callbacks, lets InitStatus work out price and props, and calls UpdateShow, which redraws passes,
 * play button, props and reader count from the stored fields. The choice of a prop lives in the
 * player's shared data, and a change there comes back as a message to OnPropChosen until OnDestroy
 * stops listening.
 */
using System.Globalization;
using System.Numerics;
using Hushery.Engine;

/// <summary>
/// The body of the book detail form: one book and one of its chapters. Scripts fill it and decide what its buttons lead to;
/// the panel decides which of them show.
/// </summary>
[ScriptVisible]
public partial class BookDisplayGridChild : Component
{
    private const int Width = 750;
    private const int ReadAgainText = 295, PlayText = 296, LockedText = 297, ComingSoonText = 298;
    private const string PlayablePicture = "BookDisplayForm/bg_jsnale_03", UnplayablePicture = "BookDisplayForm/bg_manek_03";

    public JDT_Book? mBookDetail;
    public int mBookId, ChapterId;
    public string BookName = "";

    /// <summary>The chapter is released; read to its end; locked.</summary>
    public bool mChapterIsOpen, mIsComplete, mIsLock;

    public bool BgHaveSet;

    /// <summary>
    /// With no activity found the script returns nil rather than false, so GetFreeKeyStatus tests
    /// for true.
    /// </summary>
    private readonly KeptScriptFunction getFreeKeyStatus = new(
        "\r\nreturn function(str)\r\n    local FreeKeyInfo=Cache.LimitTimeActivityCache:GetActivityInfo(EnumActivity.FreeKey);" +
        "\r\n    return (FreeKeyInfo and FreeKeyInfo.is_open==1)\r\nend");

    /// <summary>
    /// IsUnpaid as it stood when Init ran. UpdateShow does not renew it, while the price on the
    /// play button is worked out afresh.
    /// </summary>
    private bool _needKey;

    /// <summary>The holder of the chapter's picture. The panel releases it when it takes another, and when it goes.</summary>
    public EngineObjectRefCount? cacheImage
    {
        get;
        set
        {
            // Setting the same holder again must not release it, as the panel goes on using it.
            if (value == field)
                return;
            field?.Release();
            field = value;
        }
    }

    private static UserDataManager User => UserDataManager.Instance;

    private bool IsPlayable => mChapterIsOpen && !mIsComplete;

    private JDT_Chapter? Chapter => JsonDTManager.Instance.GetJDTChapterInfo(mBookId, ChapterId);

    /// <summary>
    /// With a price set and cost_max_chapter at 4, chapter 4 is paid and chapter 5 is not. Missing
    /// book details count as 0 chapters paid, and a chapter without data counts as free.
    /// </summary>
    private bool IsUnpaid => Chapter?.payamount > 0 && (User.bookDetailInfo?.data?.cost_max_chapter ?? 0) < ChapterId;

    /// <summary>Shows a chapter; may run again for another. The release state, the picture's name and sharing are not used.</summary>
    public void Init(
        JDT_Book vBookDetails, int vBookID, string bookTitle, int vChapterId, string chapterText, string chapterDiscription,
        bool chapterIsOpen, bool isComplete, bool isLock, int vReleaseState, int vCommentCount, string? bookChapterBGSpriteName,
        Action<PointerEvent>? shareButtonEvent, Action<int>? vStartReadingEvent, Action<PointerEvent>? commingSoonButtonEvent,
        Action<PointerEvent>? readCompleteEvent, Action<PointerEvent>? backButtonEvent, Action<int>? lockEvent,
        Action<PointerEvent>? resetBookEvent, Action<int, BookDisplayGridChild>? resetChapterEvent)
    {
        (mBookDetail, mBookId, ChapterId) = (vBookDetails, vBookID, vChapterId);
        (mChapterIsOpen, mIsComplete, mIsLock) = (chapterIsOpen, isComplete, isLock);
        BookTitle.Text = BookName = bookTitle;
        ChapterText.Text = chapterText;
        ChapterDiscription.Text = chapterDiscription;
        BookTypeTxt.Text = "Genre :  " + vBookDetails.booktypename;
        // Needs the book and chapter stored above, and must precede UpdateShow, which relies on
        // the props and passes found here.
        InitStatus();

        CommentNum.Text = Count(vCommentCount);
        SizeFitter.RefitUp(CommentNum.Transform);

        (onStartReading, onComingSoon, onReadComplete, onLocked) = (vStartReadingEvent, commingSoonButtonEvent, readCompleteEvent, lockEvent);
        (onBack, onResetBook, onResetChapter) = (backButtonEvent, resetBookEvent, resetChapterEvent);
        // UpdateShow makes the group invisible for a chapter read to its end; this brings it back
        // after the delay.
        CallLater(() => mFaderGroup.Alpha = 1, 0.8f);
        ReaderNumberText.Text = "";
        // The offer of a key pass belongs to the chapter shown before.
        PlayButton3.SceneObject.ActiveSelf = false;
        UpdateShow();
    }

    public void UpdateShow()
    {
        BookTag.ActiveSelf = false;
        DayPass2(mBookId);
        UpdateCountdown2();

        // A chapter that is complete but not open does not count as read here; its button says
        // locked or coming soon.
        var isRead = mChapterIsOpen && mIsComplete;
        mFaderGroup.Alpha = isRead ? 0 : 1;
        PlayButtonEx.ActiveSelf = IsPlayable;
        PlayButtonText.SceneObject.Get<Label>()!.Text =
            CTextManager.Instance.GetText(isRead ? ReadAgainText : IsPlayable ? PlayText : mIsLock ? LockedText : ComingSoonText);
        if (IsPlayable)
        {
            MyBooksDisINSTANCE.Instance.chapterIDSet(ChapterId);
            CheckChapterNeedPay();
        }
        else
        {
            ShowPlayButton(UnplayablePicture, hasPrice: !isRead && IsUnpaid);
        }

        if (!isRead)
            Scripts.Tell("ShowNewBg1", mBookId, BookTag);
        // Has to follow DayPass2, which finds out whether a pass is running, since a running pass
        // hides the prop buttons. The message that recording sends comes back with record false,
        // so it does not go round again.
        RefreshProps(record: true);
        UpdateReadNum();
    }

    /// <summary>Shows on the play button what a playable chapter costs.</summary>
    public void CheckChapterNeedPay()
    {
        if (!IsPlayable)
            return;

        ShowPlayButton(PlayablePicture, IsUnpaid);
        if (IsUnpaid)
            Limit_time_Free();
    }

    /// <summary>Lets the scripts mark the prices while keys are free.</summary>
    public void Limit_time_Free()
    {
        if (BookFree.Exists())
            Scripts.Tell("ShowFree", BookFree);
        if (BookFree2.Exists())
            Scripts.Tell("ShowFree", BookFree2);
    }

    /// <summary>Whether the free-key activity is open.</summary>
    public bool GetFreeKeyStatus() => getFreeKeyStatus.Call("") is true;

    public void UpdateReadNum()
    {
        var detail = User.bookDetailInfo?.data;
        // Without a publish text the label keeps what it has.
        if (!string.IsNullOrEmpty(detail?.publish))
            mUpdateTimeTxt.Text = detail.publish;
        ReaderNumberText.Text = Count(detail?.read_count ?? 0);
    }

    public void NewbiePerks() => NewbiePerksBg.ActiveSelf = User.switchStatus?.data?.novice_discount_privilege?.privilege_switch == 1;

    public void UpdateSprite(Sprite? sprite)
    {
        if (!BookChapterBG.Exists())
        {
            Log.Error("BookChapterBG is null");
            return;
        }

        BgHaveSet = true;
        // Made transparent before the swap, so that the new picture fades in instead of appearing
        // at full strength.
        BookChapterBG.Color = BookChapterBG.Color.WithAlpha(0);
        BookChapterBG.Sprite = sprite;
        BookChapterBG.TweenAlpha(1, 0.2f).SetEase(Ease.Flash);
    }

    protected override void OnWake()
    {
        Children.Find(this);
        HidePropButtons();
        objKeyPropDeleteLine.ActiveSelf = false;
        objKeyPropDeleteLine2.ActiveSelf = false;
        AttachTaps();
        EventDispatcher.AddMessageListener(EventEnum.SetPropItem, OnPropChosen);

        // Keeps the width at 750 and follows the screen's shape: 1080 by 2160 gives a height of
        // 1500.
        var height = Width * Screen.Height / Screen.Width;
        ((RectTransform)Transform).SizeDelta = new(Width, height);
        // Fills the height and keeps a shape of 1024 to 1365: a height of 1500 gives a width of
        // about 1125, which overhangs the panel's 750 instead of squeezing the picture.
        if (BookChapterBG.Exists())
            ((RectTransform)BookChapterBG.Transform).SizeDelta = new(height * 1024f / 1365, height);
        NewbiePerks();
    }

    // The taps go with the objects that take them.
    protected override void OnDestroy()
    {
        cacheImage = null;
        // The dispatcher does not belong to the panel and would go on calling it after its end.
        EventDispatcher.RemoveMessageListener(EventEnum.SetPropItem, OnPropChosen);
    }

    private static Sprite? Picture(string name) => ResourceManager.Instance.GetUISprite(name);

    /// <summary>
    /// 999 stays as it is, 12,340 becomes 12.3k and 2,500,000 becomes 2.5m, with a point in every
    /// culture.
    /// </summary>
    private static string Count(int count) => count switch
    {
        >= 1_000_000 => string.Create(CultureInfo.InvariantCulture, $"{count / 1e6:0.0}m"),
        >= 1000 => string.Create(CultureInfo.InvariantCulture, $"{count / 1e3:0.0}k"),
        _ => count.ToString(CultureInfo.InvariantCulture),
    };

    private void InitStatus()
    {
        // A chapter neither read nor locked starts with a prop in use, whatever was chosen for the
        // one before; RefreshProps takes this back when the player has none.
        if (!mIsComplete && !mIsLock)
            User.is_use_prop = true;
        _haveKeyCoupon = FirstOf(User.userPropInfo_Key)?.prop_num > 0;
        _haveKeyPass = FirstOf(User.userPropInfo_KeyPass)?.prop_num > 0;
        if (Chapter != null)
            _needKey = IsUnpaid;
        LookUpPass(mBookId);
        _usePropType = FirstOffer;
    }

    private void ShowPlayButton(string picture, bool hasPrice)
    {
        PlayButton.SceneObject.Get<Image>()!.Sprite = Picture(picture);
        PlayKeyShowImageText.Text = (Chapter?.payamount ?? 0).ToString(CultureInfo.InvariantCulture);
        PlayKeyShowImage.ActiveSelf = hasPrice;
        // Moves the text to the left when a price has to fit beside it.
        PlayButtonText.AnchoredPosition = new Vector2(hasPrice ? -32 : 2, 3);
    }
}
