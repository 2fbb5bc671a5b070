namespace Hexhold.Units;

/// <summary>A unit that takes buffs.</summary>
public interface IBuffable
{
    CombatUnitPresenter unit { get; }
    void Add(Buff buff);
    void Remove(Buff buff);
    bool HasBuff(Buff buff);
    bool HasUserBuff();
}
