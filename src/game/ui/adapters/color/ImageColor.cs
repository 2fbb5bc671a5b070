namespace Hexhold.UI;

/// <summary>The colour of an image.</summary>
public sealed class ImageColor : GraphicColorAdapter<Image>;
