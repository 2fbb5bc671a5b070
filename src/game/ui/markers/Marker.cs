namespace Hexhold.UI;

/// <summary>A name under which a scene object can be found.</summary>
public sealed class Marker
{
    public string Name = "";
    public SceneObject? SceneObject;
    public RectObject? Rect;
    public Canvas? Canvas;
    public Image? Image;
    public SpriteRenderer? SpriteRenderer;
    public MarkedObject? MarkedObject;

    /// <summary>A marker that is only a name, without an object.</summary>
    public bool IsOrphan;

    public uint RegId { get; } = MarkerRegistry.CreateId();

    /// <summary>The name under which it is, or last was, registered.</summary>
    public string RegName { get; internal set; } = "";

    public override string ToString() => $"[obj:{SceneObject.OrNull()?.Name ?? "null"}, reg:{RegName}]";
}
