/*
 * Moves an item from its entrance to its end. Init calls one of the Enter methods, whose tweens
 * bring the item in and set mIsStart when they are done. From then on OnUpdate moves it or counts
 * its standing time, until Finish hands it back to the form. While mIsStart is false OnUpdate
 * keeps still, so it doesn't fight the tweens over the position.
 */
using System.Numerics;
using Hushery.Engine;

/// <summary>How a live comment enters, moves and leaves in each mode. Speeds are in units a <see cref="Drift">step</see>.</summary>
public partial class DanmakuItemView
{
    private const float HalfScreen = 375, LaneHeight = 85, SetUpSeconds = 0.1f, EnterSeconds = 0.5f, StandingSeconds = 3;
    private const float RisingSpeed = 0.8f, RisingFrom = -400, FadingFrom = -200, RisingTo = 150, FadingSpeed = 0.004f;

    private static readonly float[] laneSpeeds = [1.4f, 2.2f, 1.8f, 2.5f];

    private float mTargetX, mStandingTime;

    private Vector2 Place
    {
        get => new(GetCurPosX(), GetCurPosY());
        set => Transform.LocalPosition = new(value, 0);
    }

    /// <summary>How far from the middle the item can stand and still be whole on the screen.</summary>
    private float Room => HalfScreen - GetItemWidth() / 2;

    private SceneObject? Decoration => HeadFrame?.Transform is { ChildCount: > 0 } frame ? frame.GetChild(0).SceneObject : null;

    protected override void OnUpdate()
    {
        if (!mIsStart)
            return;

        switch (mType)
        {
            case DanmakuMode.Across: GoAcross(); break;
            case DanmakuMode.Rising: Rise(); break;
            // The guard itself counts the time, and only in this mode.
            case DanmakuMode.Scattered when (mStandingTime += Time.FrameTime) > StandingSeconds: Vanish(); break;
        }
    }

    private static Vector3 SmallScale() => new(Rng.Next(3, 7) / 10f);

    private void EnterBehind(float lastRightEdge)
    {
        // Lanes 1 to 4 lie at 0, -85, -170 and -255. The item ends when its right edge passes the
        // left of the screen: at X -475 if it is 200 wide.
        var (half, y) = (GetItemWidth() / 2, LaneHeight - LaneHeight * mIndex);
        mTargetX = -(half + HalfScreen);
        Place = new(800, y);
        ItemCGroup.TweenAlpha(0, SetUpSeconds).OnComplete(() =>
        {
            // Puts the left edge at the last item's right edge, or at the screen's if that is
            // further right. With 500 and a width of 200, the middle is at 600.
            Place = new(Math.Max(lastRightEdge, HalfScreen) + half, y);
            ItemCGroup.Alpha = 1;
            mIsStart = true;
        });
    }

    private void GoAcross()
    {
        Place -= new Vector2(laneSpeeds[Math.Min(mIndex, laneSpeeds.Length) - 1] * Drift.Steps, 0);
        if (Place.X < mTargetX)
            Finish(true);
    }

    private void EnterAtTheRight()
    {
        Place = new(600, RisingFrom);
        // Stops with the right edge 10 short of the screen's: 300 wide, the middle is at 215.
        ItemCGroup.TweenAlpha(1, SetUpSeconds).OnComplete(() =>
            Transform.TweenLocalPosition(new(Room - 10, RisingFrom, 0), EnterSeconds).OnComplete(() => mIsStart = true));
    }

    private void Rise()
    {
        Place += new Vector2(0, RisingSpeed * Drift.Steps);
        // Alpha falls by 0.005 a unit of height, so from 1 it passes 0.4 at about -80 and reaches
        // 0 at about 0, well before the end at 150.
        if (Place.Y > FadingFrom)
            ItemCGroup.Alpha = Math.Max(ItemCGroup.Alpha - FadingSpeed * Drift.Steps, 0);
        if (ItemCGroup.Alpha < 0.4f)
            Decoration?.Destroy();
        if (Place.Y > RisingTo)
            Finish(true);
    }

    private void EnterAwayFrom(float lastY)
    {
        mStandingTime = 0;
        Decoration.SetActiveEx(false);
        ItemCGroup.TweenAlpha(0, SetUpSeconds).OnComplete(() =>
        {
            float y = Rng.Next(-400, -50);
            // Too near the last height, the item goes 50 to 150 from it instead, up from low
            // places and down from high ones. After -320, a draw of -300 becomes -270, -220 or
            // -170.
            if (Math.Abs(Math.Abs(y) - Math.Abs(lastY)) < 70)
                y = lastY + 50 * lastY switch { < -300 => Rng.Next(1, 4), > -50 => -Rng.Next(1, 4), _ => Rng.Next(1, 3) };
            Place = new(Rng.Real(-Room, Room), y);
            Transform.LocalScale = SmallScale();
            ItemCGroup.TweenAlpha(1, EnterSeconds);
            Transform.TweenScale(Vector3.One, EnterSeconds).OnComplete(() =>
            {
                mIsStart = true;
                Decoration.SetActiveEx(true);
            });
        });
    }

    private void Vanish()
    {
        // Keeps the timer from calling this again during the tweens.
        mIsStart = false;
        Decoration.SetActiveEx(false);
        ItemCGroup.TweenAlpha(0, EnterSeconds);
        Transform.TweenScale(SmallScale(), EnterSeconds).OnComplete(() => Finish(true));
    }
}
