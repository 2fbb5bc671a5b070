namespace Hexhold.BattleCore;

/// <summary>A search found no way at all.</summary>
public sealed class NavigationException(string message) : Exception(message);
