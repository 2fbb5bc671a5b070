namespace Hexhold.DevTools;

/// <summary>The empty page for pausing and resuming the application.</summary>
public sealed class CheatPanel_AppActivity : CheatPanel;
