namespace Hexhold.Bosses;

/// <summary>One kind of attack on a unit or on a position.</summary>
public interface IAttackStrategy<in T>
{
    void Attack(T target, int damage);
    void SetTimeScale(float scale);
}
