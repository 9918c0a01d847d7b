using System.Collections;
using System.Numerics;
using Framework;
using Hushery.Engine;
using UGUI;

/// <summary>
/// Copies of an icon burst out in the middle of the screen and fly to the icon. Runs on the root component, so that it ends
/// whatever becomes of the form that started it.
/// </summary>
internal sealed class FlyIn
{
    private const float FlightSeconds = 1;
    private const int MostDegrees = 60;

    private readonly Image icon;
    private readonly float secondsBetween;
    private readonly bool activatesCopies;
    private readonly UITipsMgr? tips;

    /// <summary>Where the copies still to be made will start.</summary>
    private readonly Queue<Vector2> waiting;
    private readonly List<Flight> flying;
    private Vector2 targetPos;
    private float _generateTime;

    private record struct Flight(RectTransform Copy, Vector2 Start, float Seconds);

    private FlyIn(Image icon, int count, float startRadius, string tip, bool activatesCopies)
    {
        this.icon = icon;
        this.activatesCopies = activatesCopies;
        secondsBetween = 1f / count;
        waiting = new Queue<Vector2>(count);
        flying = new List<Flight>(count);
        tips = UITipsMgr.Open();
        if (tips == null)
            return;

        if (tip.Length > 0)
            tips.ShowUIPopTips(tip, Vector3.Zero);
        for (var i = 0; i < count; i++)
        {
            var point = Rng.InUnitCircle();
            waiting.Enqueue(new Vector2(point.X, Math.Max(point.Y, 0)) * startRadius);
        }
    }

    /// <param name="icon">What is copied, and where the copies fly.</param>
    /// <param name="count">How many.</param>
    /// <param name="startRadius">How far around the middle they start.</param>
    /// <param name="tip">A pop tip to go with it, or "".</param>
    /// <param name="activatesCopies">For icons that are hidden themselves.</param>
    /// <param name="arrived">Called once all are there, or the icon is gone.</param>
    public static void Play(Image icon, int count, float startRadius, string tip, bool activatesCopies, Action? arrived) =>
        GameFrameworkImpl.Instance.StartRoutine(new FlyIn(icon, count, startRadius, tip, activatesCopies).Run(arrived));

    private IEnumerator Run(Action? arrived)
    {
        while (true)
        {
            // Whoever has lost the icon gets no new copies; those in the air head for its last place.
            if (icon.Exists())
                targetPos = PlaceOfIcon();
            else
                waiting.Clear();
            if (waiting.Count == 0 && flying.Count == 0)
                break;

            MakeCopies();
            MoveCopies();
            yield return null;
        }

        arrived?.Invoke();
    }

    private Vector2 PlaceOfIcon()
    {
        if (tips is not { } form || !form.Exists())
            return targetPos;

        var camera = form.uiForm.GetCamera();
        return CUIUtility.World_To_UGUI_LocalPoint(camera, camera, icon.Transform.Position, (RectTransform)form.Transform);
    }

    // After a long frame only a part of the backlog is made at once; the rest follows.
    private void MakeCopies()
    {
        if (waiting.Count == 0)
            return;

        _generateTime += Time.FrameTime;
        for (var made = 0; MathF.Ceiling(_generateTime / secondsBetween) > made && waiting.TryDequeue(out var start); made++)
        {
            _generateTime -= secondsBetween;
            flying.Add(new Flight(MakeCopy(start), start, 0));
        }
    }

    private RectTransform MakeCopy(Vector2 start)
    {
        var copy = SceneObject.Copy(icon.SceneObject, tips!.layers[0]);
        var rect = (RectTransform)copy.Transform;
        rect.AnchorMin = rect.AnchorMax = rect.Pivot = new Vector2(0.5f);
        rect.AnchoredPosition = start;
        rect.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, Rng.Next(-MostDegrees, MostDegrees) * MathF.PI / 180);
        if (activatesCopies)
            copy.SetActiveEx(true);
        return rect;
    }

    private void MoveCopies()
    {
        for (var i = flying.Count - 1; i >= 0; i--)
        {
            var flight = flying[i] with { Seconds = flying[i].Seconds + Time.FrameTime };
            var part = flight.Seconds / FlightSeconds;
            if (part < 1 && flight.Copy.Exists())
            {
                flight.Copy.AnchoredPosition = flight.Start + (targetPos - flight.Start) * part;
                flying[i] = flight;
                continue;
            }

            flying.RemoveAt(i);
            if (flight.Copy.Exists())
                flight.Copy.SceneObject.Destroy();
        }
    }
}
