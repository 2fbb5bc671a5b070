namespace Hexhold.Engine;

/// <summary>The state of the present press, which handlers may read and steer. One instance is reused.</summary>
public sealed class PointerEvent
{
    public int PointerId { get; init; }

    /// <summary>A screen point.</summary>
    public Vector2 Position { get; set; }

    public Vector2 Delta { get; set; }

    public Vector2 PressPosition { get; set; }

    /// <summary>Notches of the wheel.</summary>
    public float Scroll { get; set; }

    /// <summary>The frontmost element under the pointer.</summary>
    public SceneObject? Hit { get; set; }

    /// <summary>The element that took the press.</summary>
    public SceneObject? Pressed { get; set; }

    /// <summary>The element that gets the drag events.</summary>
    public SceneObject? Dragged { get; set; }

    public bool IsDragging { get; set; }

    /// <summary>Cleared by a handler that does not want the release to count as a click.</summary>
    public bool EligibleForClick { get; set; }

    /// <summary>Cleared by a handler that wants the drag to begin with the first movement.</summary>
    public bool UseDragThreshold { get; set; }
}
