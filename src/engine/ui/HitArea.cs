namespace Hexhold.Engine;

/// <summary>An invisible rectangle that the pointer can hit.</summary>
public sealed class HitArea : Graphic
{
    public HitArea() => RaycastTarget = true;

    public override void Draw(DrawList list) { }
}
