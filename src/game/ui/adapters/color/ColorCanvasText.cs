namespace Hexhold.UI;

/// <summary>The colour of a label.</summary>
public sealed class ColorCanvasText : GraphicColorAdapter<Label>;
