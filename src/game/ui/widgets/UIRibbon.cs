namespace Hexhold.UI;

/// <summary>A title ribbon.</summary>
public sealed class UIRibbon : ColoredView;
