namespace Hexhold.UI;

/// <summary>The colour of a sprite.</summary>
public sealed class ColorSpriteAdapter : RendererColorAdapter<SpriteRenderer>;
