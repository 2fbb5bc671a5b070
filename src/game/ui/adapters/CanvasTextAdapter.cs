namespace Hexhold.UI;

/// <summary>The text of a label on a canvas.</summary>
public sealed class CanvasTextAdapter : UITextAdapter;
