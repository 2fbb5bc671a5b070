namespace Hexhold.Bosses;

/// <summary>The death of a boss.</summary>
public sealed class BossDeath : CharacterDeath<BossPresenter>;
