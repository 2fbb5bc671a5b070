namespace Hexhold.Shopping;

/// <summary>The markets as the backend describes them. None is open yet.</summary>
public sealed class MarketsGameData;
