namespace Hexhold.DevTools;

/// <summary>The empty page for rating fights.</summary>
public sealed class CheatPanel_RatingFights : CheatPanel;
