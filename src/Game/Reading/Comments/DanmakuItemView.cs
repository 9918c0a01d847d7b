using System.Numerics;
using Hushery.Engine;

/// <summary>One live comment on the screen. Its form uses it for one comment after another.</summary>
[ScriptVisible]
public partial class DanmakuItemView : Component
{
    private const int FirstLineLength = 30;
    private const double FaceScale = 0.4;
    private const float WidestText = 630;

    [Setting] public Image? HeadIcon;

    /// <summary>Its first child, if any, is a decoration that scripts added.</summary>
    [Setting] public Image? HeadFrame;
    [Setting(Required = true)] public Label DanmakuTxt = null!;
    [Setting(Required = true)] public Group ItemCGroup = null!;
    public Image? Barrageframe;

    private BookBarrageItemInfo? mItemInfo;
    private Action<DanmakuItemView, bool>? mCallBack;
    private DanmakuMode mType = DanmakuMode.Across;
    private int mIndex = 1;
    private bool mIsStart;

    /// <param name="vTypeIndex">The lane.</param>
    /// <param name="vRect">The size of the item that was started in the lane before, and stands at the two coordinates.</param>
    /// <param name="vCallBack">Called once, with whether the item came to its end by itself.</param>
    public void Init(
        DanmakuMode vType, int vTypeIndex, float vLastItemX, float vLastItemY, BookBarrageItemInfo vItemInfo, Vector2 vRect,
        Action<DanmakuItemView, bool>? vCallBack)
    {
        (mType, mIndex, mItemInfo, mCallBack) = (vType, Math.Max(vTypeIndex, 1), vItemInfo, vCallBack);
        Stop();
        EventDispatcher.AddMessageListener(EventEnum.DanmakuChangeShowType, OnModeChanged);

        // Chinese and Japanese lines are wider than the screen, and only what goes across it shows all of them.
        (DanmakuTxt.Text, DanmakuTxt.MaxWidth) = (InTwoLines(vItemInfo.content ?? ""), mType == DanmakuMode.Across ? 0 : WidestText);
        Draw("ShowAvatar", vItemInfo.avatar, HeadIcon, FaceScale);
        Draw("ShowAvatarframe", vItemInfo.avatar_frame, HeadFrame, FaceScale);
        Draw("ShowBarrageframe", vItemInfo.barrage_frame, Barrageframe, 1);

        ItemCGroup.Alpha = 0;
        Transform.LocalScale = Vector3.One;
        switch (mType)
        {
            case DanmakuMode.Across: EnterBehind(vLastItemX + vRect.X / 2); break;
            case DanmakuMode.Rising: EnterAtTheRight(); break;
            case DanmakuMode.Scattered: EnterAwayFrom(vLastItemY); break;
        }
    }

    public void ResetItem()
    {
        Stop();
        ItemCGroup.TweenAlpha(0, 0.3f).OnComplete(() => Finish(false));
    }

    /// <summary>Ends what the item was doing, without a word to its form.</summary>
    public void Dispose()
    {
        EventDispatcher.RemoveMessageListener(EventEnum.DanmakuChangeShowType, OnModeChanged);
        Stop();
        mCallBack = null;
    }

    public float GetCurPosX() => Transform.LocalPosition.X;
    public float GetCurPosY() => Transform.LocalPosition.Y;
    public float GetItemWidth() => DanmakuTxt.PreferredWidth + 100;
    public float GetItemHeight() => DanmakuTxt.PreferredHeight + 50;
    public int GetItemIndex() => mIndex;
    public BookBarrageItemInfo? GetItemInfo() => mItemInfo;

    protected override void OnWake() => Barrageframe = DisplayUtil.GetChildComponent<Image>(SceneObject, nameof(Barrageframe));

    protected override void OnDestroy() => Dispose();

    private static string InTwoLines(string text) =>
        text.Length <= FirstLineLength ? text : text.Insert(char.IsLowSurrogate(text[FirstLineLength]) ? FirstLineLength - 1 : FirstLineLength, "\n");

    private static void Draw(string function, int id, Image? image, object scale)
    {
        if (image.Exists())
            Scripts.Tell(function, id, image, scale);
    }

    private void OnModeChanged(Notification? _)
    {
        if (mCallBack != null)
            ResetItem();
    }

    private void Stop()
    {
        mIsStart = false;
        Tweens.Kill(Transform);
        Tweens.Kill(ItemCGroup);
    }

    private void Finish(bool finished)
    {
        mIsStart = false;
        var callBack = mCallBack;
        mCallBack = null;
        callBack?.Invoke(this, finished);
    }
}
