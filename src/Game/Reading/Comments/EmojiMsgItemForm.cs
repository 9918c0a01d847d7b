/*
 * Flies one emoji across the screen with random height, speed and size. Init tweens it in from the
 * right edge, and OnUpdate then carries it left between random turning heights until it is past
 * the left edge and the callback runs.
 */
using System.Numerics;
using Hushery.Engine;

/// <summary>An emoji that flies in from the right and drifts to the left in a zigzag. Speeds are in units a <see cref="Drift">step</see>.</summary>
[ScriptVisible]
public class EmojiMsgItemForm : Component
{
    private const float Edge = 450;

    [Setting(Required = true)] public Image FaceItem = null!;

    private Action<EmojiMsgItemForm>? mCallBack;
    private Vector2 place;
    private float mSpeedX, mSpeedY, mTargetY;
    private bool mIsStart;

    /// <param name="vCallBack">Called once, when the emoji has left the screen.</param>
    public void Init(int vType, float vIndex, Action<EmojiMsgItemForm>? vCallBack)
    {
        (mCallBack, mIsStart) = (vCallBack, false);
        FaceItem.Sprite = Emoji.Picture(vType, vIndex);

        var y = Between(-150, 149);
        Aim(upwards: y < 0);
        (mSpeedX, mSpeedY) = (Tenths(9, 24), Tenths(3, 19));
        // This is where the tween ends, so OnUpdate goes on from there without a jump.
        place = new(Between(275, 299), y);

        var scale = Tenths(3, 8);
        Tweens.Kill(Transform);
        Transform.LocalPosition = new(Edge, y, 0);
        Transform.LocalScale = new(scale);
        Transform.TweenLocalPosition(new(place, 0), Tenths(6, 8));
        // Ends after 0.8 seconds, by when the slide of 0.6 to 0.8 is over too.
        Transform.TweenScale(new(scale + Tenths(1, 6)), 0.5f).SetDelay(0.3f).OnComplete(() => mIsStart = true);
    }

    public void Dispose() => FaceItem.Sprite = null;

    protected override void OnUpdate()
    {
        if (!mIsStart)
            return;

        // The sign of the target holds the direction, which works because Aim never gives 0.
        var isRising = mTargetY > 0;
        place += new Vector2(-mSpeedX, isRising ? mSpeedY : -mSpeedY) * Drift.Steps;
        if (isRising ? place.Y > mTargetY : place.Y < mTargetY)
            Aim(!isRising);
        Transform.LocalPosition = new(place, 0);

        if (place.X < -Edge)
        {
            mIsStart = false;
            mCallBack?.Invoke(this);
        }
    }

    /// <summary>
    /// The upper bound of Next is exclusive, hence the 1.
    /// </summary>
    private static int Between(int least, int most) => Rng.Next(least, most + 1);

    private static float Tenths(int least, int most) => Between(least, most) / 10f;

    private void Aim(bool upwards) => mTargetY = upwards ? Between(10, 149) : Between(-150, -11);
}
