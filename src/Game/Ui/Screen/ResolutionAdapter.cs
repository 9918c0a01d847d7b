using System.Numerics;
using Hushery.Engine;

/// <summary>What layout needs to know about the screen.</summary>
[ScriptVisible]
public static class ResolutionAdapter
{
    /// <summary>Asks for a fixed room at the top of the screen. Several screens look at it.</summary>
    public static bool androidisSafeArea;

    /// <summary>In pixels, as the platform reports it. The safe area leaves a notch out by itself.</summary>
    public static Vector2 androidNotchSize;

    static ResolutionAdapter() => ProcessState.Register(() => (androidisSafeArea, androidNotchSize) = (false, default));

    public static bool IsLandscape => Screen.Width > Screen.Height;

    public static bool HasUnSafeArea => IsLandscape ? GetSafeArea().X > 0 : GetSafeArea().Y > 0;

    public static Vector2 GetScreenSize() => new(Screen.Width, Screen.Height);

    public static Rect GetSafeArea() => Screen.SafeArea;

    /// <summary>Without effect: the notch is the system's business.</summary>
    public static void setAndroidNotchSize(float x, float y) { }

    /// <summary>In pixels; 0 while no keyboard covers the screen.</summary>
    public static float GetKeyboardHeight() => Device.Facts.KeyboardHeight;
}
