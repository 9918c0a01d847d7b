namespace Hushery.Engine;

/// <summary>Where content stands in a rectangle: row by row from the upper left.</summary>
public enum TextAlignment
{
    UpperLeft, UpperCenter, UpperRight,
    MiddleLeft, MiddleCenter, MiddleRight,
    LowerLeft, LowerCenter, LowerRight,
}
