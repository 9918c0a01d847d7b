using System.Numerics;
using Hushery.Engine;

/// <summary>A dial whose minute hand the reader winds through a number of turns. Angles are degrees against the clock.</summary>
[ScriptVisible]
public class Watch : BaseUIForm, IDrag
{
    // The axis and the upper end of the reach, on a screen of this width.
    private const float ScreenWidth = 720, Reach = 560;
    private static readonly Vector2 Axis = new(360, 237);

    private const float ShownY = 256, HiddenY = -450;
    private const float Turn = 360, HourAtStart = 295, MinutesForEachHour = 12, Slack = 40;

    [Setting(Required = true)] public Transform pointerM = null!;
    [Setting(Required = true)] public Transform pointerH = null!;

    /// <summary>The panel that slides in and out.</summary>
    [Setting(Required = true)] public RectTransform ClockGame = null!;

    /// <summary>Hears the share that has been wound, and 1 once the dial has left.</summary>
    public Action<float>? onClockChangeSceneAlpha;

    public int NumberOfTurns;

    /// <summary>For scripts.</summary>
    public float speed;

    private float minuteHand, hourHand, timesTurns, hadrunAngleM;
    private bool canDrugEvent;

    public void GetTurns(int numbers, Action<float>? onClockChangeSceneAlpha) =>
        (NumberOfTurns, this.onClockChangeSceneAlpha) = (numbers, onClockChangeSceneAlpha);

    public void OnDrag(PointerEvent eventData)
    {
        if (canDrugEvent && PointerOf(eventData).Y <= Reach)
            DrugEvent(eventData);
    }

    /// <summary>Turns the hands to the pointer, and reports how far that is.</summary>
    public void DrugEvent(PointerEvent eventData)
    {
        var way = PointerOf(eventData) - Axis;
        var fromTwelve = float.RadiansToDegrees(MathF.Atan2(MathF.Abs(way.X), way.Y));
        var isRight = way.X >= 0;
        var angleM = isRight ? Turn - fromTwelve : fromTwelve;

        if (hadrunAngleM > 0)
            TurnHandsTo(angleM, isRight);
        else if (isRight && timesTurns <= -1 && hadrunAngleM >= -Slack)
            timesTurns = 0;
        // Who takes hold of the hand a little before twelve has not wound it nearly once round.
        else if (!isRight && timesTurns == 0 && fromTwelve <= Slack)
            timesTurns = -1;

        hadrunAngleM = timesTurns * Turn + Turn - angleM;
        var progress = NumberOfTurns > 0 ? hadrunAngleM / (NumberOfTurns * Turn) : 1;
        if (canDrugEvent && progress >= 1)
            Finish();
        else
            onClockChangeSceneAlpha?.Invoke(progress);
    }

    protected override void OnEnable()
    {
        (timesTurns, hadrunAngleM, canDrugEvent) = (0, 0, false);
        ShowHands(0, HourAtStart);
        Slide(ShownY, 0.8f).SetEase(Ease.OutBack).OnComplete(() => canDrugEvent = true);
    }

    protected override void OnDisable() => Tweens.Kill(ClockGame);

    private static Vector2 PointerOf(PointerEvent e) => e.Position * ScreenWidth / Screen.Width;

    private void TurnHandsTo(float angle, bool isRight)
    {
        var step = angle - minuteHand;
        var crossedTwelve = MathF.Abs(step) >= Turn / 2;
        if (crossedTwelve && isRight)
        {
            step -= Turn;
            // The first step away from twelve looks like a crossing too.
            if (hadrunAngleM >= Turn / 2)
                timesTurns++;
        }
        else if (crossedTwelve)
        {
            step += Turn;
            timesTurns--;
        }

        ShowHands(angle, hourHand + step / MinutesForEachHour);
    }

    private void ShowHands(float minute, float hour)
    {
        (minuteHand, hourHand) = (minute, hour);
        pointerM.LocalAngles = new(0, 0, minute);
        pointerH.LocalAngles = new(0, 0, hour);
    }

    private void Finish()
    {
        canDrugEvent = false;
        Slide(ShownY, 1).OnComplete(() => Slide(HiddenY, 1).SetEase(Ease.OutBack).OnComplete(() =>
        {
            SceneObject.SetActiveEx(false);
            onClockChangeSceneAlpha?.Invoke(1);
        }));
    }

    private Tween Slide(float y, float seconds) => ClockGame.TweenAnchoredPosition(ClockGame.AnchoredPosition with { Y = y }, seconds);
}
