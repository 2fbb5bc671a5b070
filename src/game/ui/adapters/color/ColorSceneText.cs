namespace Hexhold.UI;

/// <summary>The colour of a text in the scene.</summary>
public sealed class ColorSceneText : RendererColorAdapter<TextRenderer>;
