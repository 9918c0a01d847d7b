using Framework;
using Hushery.Engine;
using UGUI;

/// <summary>
/// Covers the screen while the server or a payment is awaited. Requests get the mask at once, the spinner after a while,
/// and are given up in the end; a payment gets both at once and keeps them until its last step is done.
/// </summary>
[HotPatchable]
public class UINetLoadingMgr : CMonoSingleton<UINetLoadingMgr>
{
    private const float SecondsToSpinner = 1, SecondsToGiveUp = 5;

    private float mDelayShow, mDelayClose;
    private bool mIsShow;
    private bool mLock;

    /// <summary>Requests, and steps of a payment, that are under way.</summary>
    private int count, count2;

    public void Show()
    {
        if (count++ > 0)
            return;

        mIsShow = false;
        OpenShowMask();
    }

    public void Close()
    {
        if (--count > 0)
            return;

        count = 0;
        CloseShow();
    }

    public void Show2()
    {
        if (count2++ > 0)
            return;

        OpenShowMask();
        OpenShow();
    }

    public void Close2()
    {
        if (--count2 > 0)
            return;

        count2 = 0;
        CloseShow();
    }

    /// <summary>From now on nothing is shown or hidden.</summary>
    public void Lock() => mLock = true;

    public void UnLock() => mLock = false;

    public void OpenShowMask()
    {
        if (!mLock)
            Form()?.showMask();
    }

    public void OpenShow()
    {
        if (!mLock && Form() is { anima.SceneObject.ActiveSelf: false } form)
            form.show();
    }

    public void CloseShow()
    {
        if (mLock)
            return;

        // Without the mask a payment could be made twice.
        if (count2 == 0)
            CUIManager.Instance.GetForm<NetLoadingForm>(UIFormName.NetLoadingForm)?.hide();
        mIsShow = false;
        mDelayShow = mDelayClose = 0;
    }

    protected override void OnUpdate()
    {
        if (count <= 0)
            return;

        if (!mIsShow)
        {
            mDelayShow += Time.FrameTime;
            if (mDelayShow <= SecondsToSpinner)
                return;

            mDelayShow = 0;
            OpenShow();
            mIsShow = true;
            return;
        }

        mDelayClose += Time.FrameTime;
        if (mDelayClose <= SecondsToGiveUp)
            return;

        count = 0;
        mDelayClose = 0;
        CloseShow();
    }

    private static NetLoadingForm? Form() =>
        CUIManager.Instance.OpenForm(UIFormName.NetLoadingForm, false, true, false)?.SceneObject.Get<NetLoadingForm>();
}
