namespace Hexhold.Units;

/// <summary>A boss: a hero whose life clock never starts.</summary>
public sealed class BossModel(PlayerModel owner, HeroTTX heroTTX) : HeroModel(owner, heroTTX);
