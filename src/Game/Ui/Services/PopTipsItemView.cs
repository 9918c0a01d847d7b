using System.Numerics;
using Hushery.Engine;

/// <summary>A small text that appears at a point, grows and drifts away.</summary>
[ScriptVisible]
public class PopTipsItemView : Component
{
    private const float EndHeight = -100;

    [Setting(Required = true)] public Group CGroup = null!;
    [Setting(Required = true)] public Label TipsTxt = null!;

    private Action<PopTipsItemView>? mFinishCallBack;
    private Vector2 mStartPos;
    private RectTransform trans = null!;

    /// <param name="vMsg">The text.</param>
    /// <param name="vStartPos">From the middle of the parent.</param>
    /// <param name="vFinishCallBack">Called when the view is hidden and free again.</param>
    public void Init(string vMsg, Vector2 vStartPos, Action<PopTipsItemView>? vFinishCallBack)
    {
        TipsTxt.Text = vMsg;
        mStartPos = vStartPos;
        mFinishCallBack = vFinishCallBack;
        Tweens.Kill(CGroup);
        Tweens.Kill(trans);
        Show();
    }

    public void Show()
    {
        SceneObject.ActiveSelf = true;
        CGroup.Alpha = 0;
        CGroup.TweenAlpha(1, 0.5f);
        trans.AnchorMin = trans.AnchorMax = new Vector2(0.5f);
        trans.AnchoredPosition = mStartPos;
        trans.LocalScale = new Vector3(0.5f);
        trans.TweenScale(Vector3.One, 0.5f);
        Tweens.To(() => trans.LocalPosition.Y, y => trans.LocalPosition = trans.LocalPosition with { Y = y }, EndHeight, 3)
            .SetTarget(trans).OnComplete(Finish);
    }

    protected override void OnWake() => trans = (RectTransform)Transform;

    private void Finish()
    {
        SceneObject.ActiveSelf = false;
        mFinishCallBack?.Invoke(this);
    }
}
