namespace Hexhold.Units;

/// <summary>Applies one kind of buff to one kind of unit.</summary>
public interface IBuffAdapter
{
    BuffType buffType { get; }
    void AddBuff(Buff buff);
    void RemoveBuff(Buff buff);
}
