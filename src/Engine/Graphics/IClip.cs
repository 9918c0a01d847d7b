namespace Hushery.Engine;

/// <summary>Cuts what is drawn below its object to the object's rectangle.</summary>
public interface IClip
{
    /// <summary>The rectangle in the object's local units.</summary>
    Rect ClipArea { get; }

    /// <summary>When set, the picture's outline cuts too, stretched over the rectangle.</summary>
    Sprite? Shape { get; }

    /// <summary>Whether the graphic on the object itself is drawn.</summary>
    bool ShowsGraphic { get; }
}
