namespace Hushery.Engine;

public enum ScreenOrientation { Portrait, PortraitUpsideDown, LandscapeLeft, LandscapeRight, Automatic }

/// <summary>Wishes about screen and picture that this device only remembers.</summary>
public sealed class ScreenOptions
{
    /// <summary>Left to itself this screen stays upright, and says so.</summary>
    public ScreenOrientation Orientation
    {
        get;
        set => field = value == ScreenOrientation.Automatic ? ScreenOrientation.Portrait : value;
    } = ScreenOrientation.Portrait;

    public bool RotateToPortrait { get; set; } = true;
    public bool RotateToPortraitUpsideDown { get; set; }
    public bool RotateToLandscapeLeft { get; set; }
    public bool RotateToLandscapeRight { get; set; }
    public int QualityPreset { get; set; }
    public int BonesPerVertex { get; set; } = 2;
    public int AntiAliasing { get; set; }
    public bool VerticalSync { get; set; }
    public bool NeverSleep { get; set; }
}
