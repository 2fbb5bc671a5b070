namespace Hexhold.Units;

/// <summary>The sign on the ground under a hero: a rune over its glow.</summary>
public sealed class HeroRune : Component
{
    public SpriteRenderer TopRuneSpriteRenderer = null!;
    public SpriteRenderer BottomRuneSpriteRenderer = null!;
}
