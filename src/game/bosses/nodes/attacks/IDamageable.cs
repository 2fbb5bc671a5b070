namespace Hexhold.Bosses;

/// <summary>Tells a tree how hard its character hits.</summary>
public interface IDamageable
{
    int damage { get; }
}
