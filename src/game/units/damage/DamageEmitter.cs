namespace Hexhold.Units;

/// <summary>An attacker's place in the <see cref="DamageModifier"/> table; -1 when it is not listed.</summary>
public readonly record struct DamageEmitter(int id, bool initialized = true)
{
    public static readonly DamageEmitter None = new(-1);

    public static DamageEmitter CreateFromToken(CombatUnitToken token) => new(DamageModifier.FindEmitterByToken(token));
}
