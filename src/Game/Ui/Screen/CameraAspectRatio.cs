/*
 * Adapts the camera on waking and at each call of MatchScreen. An orthographic size follows the
 * screen's shape both ways, while the field of view exceeds designFOV only on screens taller than
 * the design.
 */
using System.Numerics;
using Hushery.Engine;

/// <summary>Makes the camera on its object show the width that it was designed for, whatever the screen's shape.</summary>
[ScriptVisible]
public class CameraAspectRatio : Component
{
    [Setting] public Vector2 designScreen = new(750, 1334);
    [Setting] public float designFOV = 60;

    private float? designSize;

    public Camera? camera => field.Exists() ? field : field = SceneObject.Get<Camera>();

    public static Vector2 GetScreenSize() => new(Screen.Width, Screen.Height);

    public void MatchScreen()
    {
        if (camera == null)
            return;

        var screen = GetScreenSize();
        if (camera.Orthographic)
        {
            // Kept from the first call, or later ones would scale an already scaled size.
            designSize ??= camera.OrthographicSize;
            camera.OrthographicSize = screen.Y / screen.X * (designScreen.X / designScreen.Y) * designSize.Value;
            return;
        }

        var isTaller = screen.Y / screen.X > designScreen.Y / designScreen.X;
        // A screen of 1080 by 2340 gives 750 / 1080 * 2340 = 1625, which turns 60 degrees into
        // about 73.
        var height = isTaller ? designScreen.X / screen.X * screen.Y : designScreen.Y;
        camera.FieldOfView = MathF.Round(height) / designScreen.Y * designFOV;
    }

    protected override void OnWake() => MatchScreen();
}
