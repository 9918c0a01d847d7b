/*
 * Attaches the panel's taps and sends each to its handler. AttachTaps is called from OnWake, once
 * the controls have been found; the callbacks arrive later with Init, and one that is null is
 * skipped. Play chooses among four callbacks by the chapter's state, the prop and reset buttons
 * lead to the panel's own methods, and comments and perks are opened by scripts.
 */
using GameCore.UGUI;
using Hushery.Engine;
using UGUI;

// The buttons of the main panel.
public partial class BookDisplayGridChild
{
    private Action<int>? onStartReading, onLocked;
    private Action<PointerEvent>? onComingSoon, onReadComplete, onBack;

    private static void PlayTone() => AudioManager.Instance.PlayTones(AudioTones.dialog_choice_click);

    private static void CloseForm(PointerEvent _)
    {
        AudioManager.Instance.PlayTones(AudioTones.dialog_click);
        CUIManager.Instance.CloseForm(UIFormName.BookDisplayForm);
        Scripts.Run("GameController.MainFormControl:ResetMyBookList()");
        Scripts.Run("GameController.WindowConfig:ShowDayPass();");
    }

    private void AttachTaps()
    {
        OnTapWithOwnTone(Play, PlayButton.SceneObject, PlayButton2.SceneObject, PlayButton3.SceneObject);
        OnTapWithOwnTone(GoBack, BackButton.SceneObject);
        OnTapWithOwnTone(OpenComments, btnComment.SceneObject);
        OnTapWithOwnTone(CloseForm, CloseButton);
        OnTapWithOwnTone(ResetChapter, ResetChapterBtn.SceneObject);
        OnTapWithOwnTone(ResetBook, ResetBookBtn.SceneObject);
        OnTap(OpenNewbiePerks, NewbiePerksBg);
        OnTap(_ => ChooseNextProp(), btnKeyProp, btnKeyProp2);
        OnTap(_ => ReturnButtonOnclicke(), returns.SceneObject);
        OnTap(_ => ReseMaskClose(), ReseMask);

        static void OnTap(UIVoidPointerEvent action, params SceneObject[] controls)
        {
            foreach (var control in controls)
                UIEventListener.AddOnClickListener(control, action);
        }

        static void OnTapWithOwnTone(UIVoidPointerEvent action, params SceneObject[] controls)
        {
            OnTap(action, controls);
            // The handler plays a tone itself, so the button's own sound is replaced by nothing;
            // otherwise both would be heard.
            foreach (var control in controls)
                control.Get<UITweenButton>()?.buttonSounds = static _ => { };
        }
    }

    private void Play(PointerEvent tap)
    {
        PlayTone();
        // Done before the callbacks run, so that no prop is still chosen for a chapter that needs
        // no key.
        if (!_needKey)
            ClearPropChoice();

        // The order carries meaning: an open chapter that fails the first test has been read to
        // its end, and mIsLock counts only for one that is not open.
        if (IsPlayable)
            onStartReading?.Invoke(ChapterId);
        else if (mChapterIsOpen)
            onReadComplete?.Invoke(tap);
        else if (mIsLock)
            onLocked?.Invoke(ChapterId);
        else
            onComingSoon?.Invoke(tap);
    }

    private void GoBack(PointerEvent tap)
    {
        PlayTone();
        onBack?.Invoke(tap);
    }

    private void OpenComments(PointerEvent tap)
    {
        // The script only returns a function; nothing opens until Call runs it.
        var open = Scripts.Run($"\r\nreturn function()\r\n    logic.bookReadingMgr:SetSelectBookId({mBookId}) logic.UIMgr:Open(logic.uiid.Comment) end");
        (open as IScriptFunction)?.Call();
        // Also plays the tone, which is why none is played above.
        GoBack(tap);
    }

    private void OpenNewbiePerks(PointerEvent _)
    {
        Scripts.Tell("SetEnterBookId", mBookId);
        Scripts.Run("logic.UIMgr:Open(logic.uiid.UINewbiePerksForm);");
    }
}
