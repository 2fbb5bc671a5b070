namespace Hexhold.DevTools;

/// <summary>The empty page for wiping the saves.</summary>
public sealed class CheatPanel_ClearPrefs : CheatPanel;
