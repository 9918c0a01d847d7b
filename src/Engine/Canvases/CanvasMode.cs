namespace Hushery.Engine;

public enum CanvasMode
{
    /// <summary>Over everything that cameras show.</summary>
    Overlay,

    /// <summary>In front of a camera, filling its view. Without a camera it acts as an overlay.</summary>
    Camera,

    /// <summary>Anywhere in the world, like any other object.</summary>
    World,
}
