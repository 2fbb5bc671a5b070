namespace Hexhold.Art;

/// <summary>A source of sprites. The baker finds every class that implements this and draws its sprites in parallel.</summary>
public interface IPainter
{
    IEnumerable<SpriteArt> Sprites();
}
