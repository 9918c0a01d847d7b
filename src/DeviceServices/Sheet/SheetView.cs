using System.Numerics;
using Hushery.Engine;

namespace Hushery.DeviceServices;

/// <summary>The sheet on the screen. It moves by unscaled time: a sign-in may hold the game's clock.</summary>
internal sealed partial class SheetView : ModalInput
{
    private const float SlideSeconds = 0.2f, SpinnerDegreesPerSecond = 360;

    // The card's lower corners stay below the screen's edge.
    private const float HiddenHeight = 32;

    // Still set while an ended page slides away.
    private SheetHandle? handle;
    private float risen;

    [Setting(Required = true)] public Image Dim { get; set; } = null!;
    [Setting(Required = true)] public Group Card { get; set; } = null!;

    /// <summary>A page is open and has come to rest.</summary>
    public bool IsAtRest => risen == 1 && handle is { IsOpen: true };

    private RectTransform CardRect => (RectTransform)Card.Transform;

    public void Open()
    {
        SceneObject.ActiveSelf = true;
        if (handle == null)
            Begin(SystemSheet.Current!);
    }

    protected override void OnWake()
    {
        MainButton.Clicked.Add(() => handle?.Run(handle.Page.MainAction));
        CancelButton.Clicked.Add(() => handle?.Cancel());
    }

    protected override void OnUpdate()
    {
        if (handle == null)
            return;
        if (handle.Page.IsBusy)
            Turn(Time.UnscaledFrameTime * SpinnerDegreesPerSecond);
        if (IsAtRest)
            return;

        risen = Math.Clamp(risen + (handle.IsOpen ? 1 : -1) * Time.UnscaledFrameTime / SlideSeconds, 0, 1);
        Place();
        if (risen == 0 && !handle.IsOpen)
            GoOn();
    }

    protected override bool TakeKey(Key key)
    {
        if (key is not (Key.Escape or Key.Tab or Key.Enter))
            return false;
        // A held Escape must not cancel the pages that wait.
        if (handle is not { IsOpen: true } || !Keys.WentDown(key))
            return true;

        var (count, focused) = (handle.Page.Fields.Count, fields.FindIndex(field => field.IsFocused));
        if (key == Key.Escape)
            handle.Cancel();
        else if (key == Key.Enter && count > 0 && focused == count - 1)
            handle.Run(handle.Page.MainAction);
        else if (count > 0)
            fields[key == Key.Tab && Keys.IsHeld(Key.Shift) ? (Math.Max(focused, 0) + count - 1) % count : (focused + 1) % count].Focus();
        return true;
    }

    private void Begin(SheetHandle next)
    {
        handle = next;
        next.View = this;
        Draw();
        if (next.Page.Fields.Count > 0)
            fields[0].Focus();
        next.Page.Shown?.Invoke(next);
    }

    private void GoOn()
    {
        handle!.View = null;
        handle = null;
        Empty();
        if (SystemSheet.Current is { } next)
            Begin(next);
        else
            SceneObject.ActiveSelf = false;
    }

    private void Place()
    {
        var eased = 1 - MathF.Pow(1 - risen, 3);
        CardRect.AnchoredPosition = new(0, float.Lerp(-CardRect.Size.Y, -HiddenHeight, eased));
        Dim.Tint = Color.White.WithAlpha(risen);
        // So that each page counts as new, and takes no second half of a double tap.
        Card.Alpha = risen > 0 ? 1 : 0;
    }

    private void Turn(float degrees) =>
        Spinner.Transform.LocalRotation = Quaternion.Normalize(Spinner.Transform.LocalRotation * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -float.DegreesToRadians(degrees)));
}
