namespace Hexhold.Units;

/// <summary>What landed, and on whom; no target when it died first.</summary>
public readonly record struct DamageInfo(int damageValue, ICombatUnitPresenter? target);
