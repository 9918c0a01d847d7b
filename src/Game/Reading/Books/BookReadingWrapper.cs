using Framework;
using Hushery.Engine;

/// <summary>The compiled side of the scripts' reading manager, which owns the open book's pictures, skeletons and names.</summary>
[HotPatchable]
public class BookReadingWrapper : CSingleton<BookReadingWrapper>
{
    /// <summary>The reading form's text is animating.</summary>
    public bool IsTextTween;

    public string? m_resRootPath;

    private readonly KeptScriptFunction pictures =
        new("\r\nreturn function(name, isCommon)\r\n    return logic.bookReadingMgr.Res:GetSprite(name, isCommon)\r\nend");

    private readonly KeptScriptFunction skeletons =
        new("\r\nreturn function(key)\r\n    return logic.bookReadingMgr.Res:GetSkeDataAsset(key)\r\nend");

    // These read 0 until a script replaces their accessors.
    public int BookID { get; private set; }
    public int ChapterID { get; private set; }
    public int BeginDialogID { get; private set; }
    public int EndDialogID { get; private set; }

    public bool IsPlaying => MyBooksDisINSTANCE.Instance.GetIsPlaying();

    public IScriptFunction? getUITextureFunc
    {
        get => pictures.Function;
        set => pictures.Function = value;
    }

    public IScriptFunction? getSkeletonFunc
    {
        get => skeletons.Function;
        set => skeletons.Function = value;
    }

    public void EnableTouchEffect() => GlobalForm.Instance.EnableTouchEffect();

    public void DisableTouchEffect() => GlobalForm.Instance.DisableTouchEffect();

    public Sprite? GetUITexture(string strSpriteName, bool isCommon) => pictures.Call(strSpriteName, isCommon) as Sprite;

    public SkeletonData? GetSkeDataAsset(string skeDataPath) => skeletons.Call(skeDataPath) as SkeletonData;

    /// <summary>The name of a role of the open book, whatever book is named.</summary>
    public string? GetRoleName(int role_id, int curSelectBookID) => Scripts.Run($"return logic.bookReadingMgr:GetRoleName({role_id})")?.ToString();

    public void ClearBookResources() => Scripts.Run("logic.bookReadingMgr:ClearBookResources()");

    public void CloseForm() => Scripts.Run("logic.UIMgr:Close(logic.uiid.BookReading)");

    // These four are there to be replaced.
    public void ChangeBookDialogPath(int bookID, int chapterID) { }

    public void DoTurnDialog(int vDialogId, bool isBack) { }

    public void StartAutoTest() { }

    public void UpdatePayChapterRecordByReset(int vBookId, int vChapterId) { }

    protected override void Init()
    {
        base.Init();
        EventDispatcher.AddMessageListener(nameof(UIEventMethodName.BookReadingForm_IsTweening), BookReadingForm_IsTweening);
    }

    private void BookReadingForm_IsTweening(Notification? notification) => IsTextTween = notification?.Data is true;
}
