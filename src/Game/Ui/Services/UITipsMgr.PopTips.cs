using System.Numerics;
using Hushery.Engine;
using UGUI;

// Small texts that float up from a point, started one a second.
public partial class UITipsMgr
{
    private const float mInterval = 1;

    /// <summary>Views that are free again.</summary>
    private readonly Stack<PopTipsItemView> mItemViewList = [];
    private readonly Queue<string> mPopTipsList = [];
    private float mCurTime;

    /// <summary>Where the next one starts, in units of the form from its middle.</summary>
    private Vector2 mStartPos;
    private bool mInShowPopTips;

    public void ShowPopTips(string msg, Vector3 vScreenPos) =>
        ShowUIPopTips(msg, new Vector3(CUIUtility.Screen_To_UGUI_LocalPoint(uiForm.GetCamera(), vScreenPos, (RectTransform)Transform), 0));

    public void ShowUIPopTips(string msg, Vector3 uiLocalPos)
    {
        mStartPos = new Vector2(uiLocalPos.X, uiLocalPos.Y);
        if (mInShowPopTips)
        {
            mPopTipsList.Enqueue(msg);
            return;
        }

        mCurTime = 0;
        mInShowPopTips = true;
        DoShowPopTipsItem(msg);
    }

    protected override void OnUpdate()
    {
        mCurTime += Time.FrameTime;
        if (mCurTime <= mInterval)
            return;

        mCurTime = 0;
        if (mInShowPopTips)
            CheckLeftPopTips();
    }

    public void CheckLeftPopTips()
    {
        if (mPopTipsList.TryDequeue(out var msg))
            DoShowPopTipsItem(msg);
        else
            mInShowPopTips = false;
    }

    public void DoShowPopTipsItem(string msg)
    {
        // The layer lies near the top edge and has a height of its own.
        var layer = layers[1];
        var place = layer.ToLocal(Transform.ToWorld(new Vector3(mStartPos, 0)));
        GetItemView().Init(msg, new Vector2(place.X, place.Y) - layer.Rect.Center, ItemShowFinishHandler);
    }

    public PopTipsItemView GetItemView() =>
        mItemViewList.TryPop(out var view) ? view : AddItem(1).SceneObject.Get<PopTipsItemView>()!;

    public void ItemShowFinishHandler(PopTipsItemView view) => mItemViewList.Push(view);
}
