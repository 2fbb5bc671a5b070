namespace Hexhold.Units;

/// <summary>A target's place in the <see cref="DamageModifier"/> table; -1 when it is not listed.</summary>
public readonly record struct DamageReciever(int id, bool initialized = true)
{
    public static readonly DamageReciever None = new(-1);

    public static DamageReciever CreateFromToken(CombatUnitToken token) =>
        new(DamageModifier.FindRecieverByToken(token));
}
