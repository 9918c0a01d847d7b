using System.Numerics;

namespace Hushery.Engine;

public enum ScaleMode
{
    ConstantPixelSize,
    ScaleWithScreen,
}

public enum MatchMode
{
    /// <summary>Between the screen's width and height, by a weight.</summary>
    WidthOrHeight,

    /// <summary>The canvas is never smaller than the reference.</summary>
    Expand,

    /// <summary>The canvas is never larger than the reference.</summary>
    Shrink,
}

/// <summary>Chooses how many screen pixels make a unit of the canvas on its object.</summary>
[RequiresRect]
public sealed class CanvasScaler : Component
{
    private ScaleMode mode = ScaleMode.ScaleWithScreen;
    private Vector2 reference = new(Screen.DefaultWidth, Screen.DefaultHeight);
    private MatchMode match;
    private float matchWeight, factor = 1;

    [Setting]
    public ScaleMode Mode
    {
        get => mode;
        set => Change(ref mode, value);
    }

    /// <summary>The screen size for which the canvas was designed.</summary>
    [Setting]
    public Vector2 Reference
    {
        get => reference;
        set => Change(ref reference, value);
    }

    [Setting]
    public MatchMode Match
    {
        get => match;
        set => Change(ref match, value);
    }

    /// <summary>0 matches the width, 1 the height.</summary>
    [Setting]
    public float MatchWeight
    {
        get => matchWeight;
        set => Change(ref matchWeight, value);
    }

    /// <summary>Screen pixels for each unit at constant pixel size.</summary>
    [Setting]
    public float Factor
    {
        get => factor;
        set => Change(ref factor, value);
    }

    /// <summary>Screen pixels for each unit of the canvas.</summary>
    public float ScaleFactor => mode == ScaleMode.ConstantPixelSize ? factor : FactorFor(reference);

    /// <summary>Screen pixels for each unit of something designed for that screen size and matched like the canvas.</summary>
    public float FactorFor(Vector2 design)
    {
        float x = Screen.Width / design.X, y = Screen.Height / design.Y;
        return match switch
        {
            MatchMode.Expand => Math.Min(x, y),
            MatchMode.Shrink => Math.Max(x, y),
            _ => x + (y - x) * Math.Clamp(matchWeight, 0, 1),
        };
    }

    protected override void OnEnable() => Apply();

    // Below another canvas it had nothing to say.
    protected override void OnParentChanged()
    {
        if (IsActive)
            Apply();
    }

    private void Change<T>(ref T field, T value) where T : struct
    {
        if (EqualityComparer<T>.Default.Equals(value, field))
            return;
        field = value;
        if (IsActive)
            Apply();
    }

    // A disabled scaler leaves the canvas with its last factor.
    private void Apply()
    {
        if (SceneObject.Get<Canvas>() is { IsRoot: true } canvas)
            canvas.ScaleFactor = ScaleFactor;
    }
}
