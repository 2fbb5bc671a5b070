namespace Hexhold.UI;

/// <summary>Draws nothing, yet catches the pointer.</summary>
public sealed class EmptyGraphics : Graphic
{
    public EmptyGraphics() => RaycastTarget = true;

    public override void Draw(DrawList list) { }
}
