namespace Hexhold.Bosses;

/// <summary>A place of the field that brings forth units for one side, set going when the battle starts.</summary>
public abstract class SpawnPoint : Component
{
    internal Player _player;

    public Player player => _player;

    public abstract void Init(
        PlayerController playerController,
        BattleState battleState,
        DamageManager damageManager,
        PoolRepository poolRepository,
        IBattleEventListener battleEventListener
    );
}
