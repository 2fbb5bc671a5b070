namespace Hexhold.Bosses;

/// <summary>A character that can leave the field for its pool.</summary>
public interface IDespawnable
{
    void Despawn();
}
