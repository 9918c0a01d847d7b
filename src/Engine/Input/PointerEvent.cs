using System.Numerics;

namespace Hushery.Engine;

public enum PointerButton { Left, Right, Middle }

/// <summary>What one pointer does. The same record serves a pointer from press to release and beyond.</summary>
public sealed class PointerEvent
{
    public const int RightButtonId = -2, MiddleButtonId = -3;

    /// <summary>The touch's number; 0 for the primary mouse button, negative for the others.</summary>
    public int PointerId { get; set; }
    public PointerButton Button { get; set; }

    /// <summary>In screen pixels, origin bottom left.</summary>
    public Vector2 Position { get; set; }
    public Vector2 Delta { get; set; }
    public Vector2 PressPosition { get; set; }
    public Vector2 Scroll { get; set; }

    /// <summary>What lies under the pointer now, and what lay there when it was pressed.</summary>
    public RaycastHit Hit { get; set; }
    public RaycastHit PressHit { get; set; }

    /// <summary>The object that got the press.</summary>
    public SceneObject? Pressed { get; set; }

    /// <summary>The topmost object hit, whether or not it handles anything.</summary>
    public SceneObject? Entered { get; set; }

    /// <summary>The object that a drag goes to.</summary>
    public SceneObject? Dragged { get; set; }
    public bool IsDragging { get; set; }

    /// <summary>The press was taken away by a drag on another object: no click follows.</summary>
    public bool Taken { get; set; }

    public int ClickCount { get; set; }
    public float ClickTime { get; set; }

    public Camera? PressCamera => PressHit.Raycaster?.EventCamera;
    public Camera? EnterCamera => Hit.Raycaster?.EventCamera;

    internal SceneObject? ClickTarget { get; set; }
}
