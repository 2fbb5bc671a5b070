namespace Hexhold.Units;

/// <summary>A creature's death.</summary>
public sealed class NPCDeath : CharacterDeath<NPCPresenter>;
