namespace Hexhold.Engine;

/// <summary>Something that a canvas draws in its object's rectangle.</summary>
public abstract class Graphic : Visual
{
    /// <summary>Whether the pointer can hit it.</summary>
    public bool RaycastTarget { get; set; }

    /// <summary>Adds the quads; the list's transform is already the object's.</summary>
    public abstract void Draw(DrawList list);
}
