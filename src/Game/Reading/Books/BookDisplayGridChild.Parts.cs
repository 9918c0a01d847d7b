/*
 * Holds the references through which the book panel reaches its labels, buttons and pictures.
 * Fields with a path are looked up when OnWake calls Children.Find, so they cannot be used before
 * that, and each path must match the names in the object tree. The prop button, its picture, its
 * line and the free mark exist twice, on the main panel and, with a 2 at the end of the name, in
 * the reset panel.
 */
using Hushery.Engine;

// What the template names, and what is found in it on waking.
public partial class BookDisplayGridChild
{
    private const string ResetButton = "ReseGame/Bg/BtnResetChapter", ResetPrice = ResetButton + "/NeedKey";

    [Setting(Required = true)]
    public Label BookTitle = null!, ChapterText = null!, ChapterDiscription = null!, BookTypeTxt = null!,
        CommentNum = null!, ReaderNumberText = null!, PlayKeyShowImageText = null!, mUpdateTimeTxt = null!;

    [Setting(Required = true)]
    public Button PlayButton = null!, BackButton = null!, btnComment = null!, returns = null!, ResetBookBtn = null!, ResetChapterBtn = null!;

    [Setting(Required = true)] public RectTransform ReseGame = null!, PlayButtonText = null!;
    [Setting(Required = true)] public SceneObject PlayKeyShowImage = null!, ReseGameBg = null!, PlayButtonEx = null!;
    [Setting(Required = true)] public Group mFaderGroup = null!;
    /// <summary>
    /// BookChapterBG may be absent: OnWake then skips its sizing, and UpdateSprite logs an error
    /// and returns.
    /// </summary>
    [Setting] public Image? BookChapterBG, mCloseIcon;
    [Setting] public SceneObject? BookFree;

    /// <summary>Has no behaviour.</summary>
    [Setting] public Toggle? StarToogleButton;

    [Child("Close")] public SceneObject CloseButton = null!;
    [Child("NewbiePerksBg")] public SceneObject NewbiePerksBg = null!;
    [Child("BookTag")] public SceneObject BookTag = null!;
    [Child("BookTag/BookTagText")] public Label BookTagText = null!;

    [Child("propObj/btnKeyProp")] public SceneObject btnKeyProp = null!;
    [Child("propObj/btnKeyProp/Image")] public Image propImage = null!;
    /// <summary>
    /// Shown while a coupon is chosen, but not for a key pass; its twin in the reset panel shows
    /// for either.
    /// </summary>
    [Child("propObj/btnKeyProp/line_delete")] public SceneObject objKeyPropDeleteLine = null!;

    /// <summary>Lies over the play button while a day pass runs.</summary>
    [Child("PlayButton2")] public Image PlayButton2 = null!;
    [Child("PlayButton2/TimeText")] public Label TimeText = null!;

    /// <summary>Lies over the play button while a key pass runs, or is chosen to pay.</summary>
    [Child("PlayButton3")] public Image PlayButton3 = null!;
    /// <summary>
    /// Carries the countdown of a running key pass. When a pass is only on offer beside a running
    /// day pass, Btn3Img shows instead.
    /// </summary>
    [Child("PlayButton3/TimeText")] public Label Btn3Text = null!;
    [Child("PlayButton3/Image")] public SceneObject Btn3Img = null!;
    [Child("PlayButton3/Introduce")] public SceneObject Introduce = null!;

    [Child("ReseGame/ReseMask")] public SceneObject ReseMask = null!;
    [Child(ResetButton + "/DayPassBg")] public SceneObject DayPassBg = null!;
    [Child(ResetPrice)] public SceneObject NeedKey = null!;
    [Child(ResetPrice + "/BookFree")] public SceneObject BookFree2 = null!;
    [Child(ResetPrice + "/btnKeyProp")] public SceneObject btnKeyProp2 = null!;
    [Child(ResetPrice + "/btnKeyProp/Image")] public Image propImage2 = null!;
    [Child(ResetPrice + "/btnKeyProp/line_delete")] public SceneObject objKeyPropDeleteLine2 = null!;
}
