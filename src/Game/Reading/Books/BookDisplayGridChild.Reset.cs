using System.Globalization;
using Hushery.Engine;

// The reset panel, which starts the chapter or the whole book over.
public partial class BookDisplayGridChild
{
    private const int ChapterReset = 1, BookReset = 2;

    /// <summary>The reset asked for: 1 the chapter, 2 the book.</summary>
    public int OnclickType = ChapterReset;

    private bool _resetNeedKey;
    private Action<PointerEvent>? onResetBook;
    private Action<int, BookDisplayGridChild>? onResetChapter;

    /// <summary>Whether the reset panel is shown.</summary>
    public bool isShow => ReseGame.SceneObject.ActiveSelf;

    /// <summary>Opens the reset panel.</summary>
    public void ReturnButtonOnclicke()
    {
        ReseGame.SceneObject.ActiveSelf = true;
        _resetNeedKey = Chapter?.payamount > 0;
        NeedKey.ActiveSelf = _resetNeedKey;
        if (!_resetNeedKey)
            return;

        RefreshProps(record: true);
        Limit_time_Free();
        DayPass2(mBookId);
    }

    /// <summary>Opens the reset panel if the chapter can be played.</summary>
    public void OpenReseGame()
    {
        if (IsPlayable)
            ReturnButtonOnclicke();
    }

    public void ReseMaskClose() => ReseGame.SceneObject.ActiveSelf = false;

    /// <summary>Hands the reset that was asked for to the scripts.</summary>
    public void YesBuOnclick(PointerEvent? data = null)
    {
        PlayTone();
        if (OnclickType != ChapterReset)
        {
            ReturnButtonOnclicke();
            onResetBook?.Invoke(data!);
        }
        else if (mChapterIsOpen)
        {
            onResetChapter?.Invoke(ChapterId, this);
        }

        ReseMaskClose();
    }

    public void NoBuOnclicke(PointerEvent? data = null)
    {
        PlayTone();
        ReseGameBg.ActiveSelf = true;
    }

    private void ResetChapter(PointerEvent tap)
    {
        if (!_resetNeedKey)
            ClearPropChoice();
        AskForReset(ChapterReset, EventEnum.ResetChapter, tap);
    }

    private void ResetBook(PointerEvent tap) => AskForReset(BookReset, EventEnum.ResetBook, tap);

    private void AskForReset(int type, string analyticsEvent, PointerEvent tap)
    {
        OnclickType = type;
        GamePointManager.Instance.BuriedPoint(analyticsEvent, bookid: mBookId.ToString(CultureInfo.InvariantCulture));
        YesBuOnclick(tap);
    }
}
