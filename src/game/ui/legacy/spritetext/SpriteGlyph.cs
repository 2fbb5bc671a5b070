namespace Hexhold.UI;

/// <summary>One character, ready to place: its sprite (none for a blank) and its advance in world units.</summary>
public sealed record SpriteGlyph(Sprite? sprite, float advance);
