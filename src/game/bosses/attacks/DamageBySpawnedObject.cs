namespace Hexhold.Bosses;

/// <summary>Spawns an effect on the target and leaves all harm to it.</summary>
public sealed class DamageBySpawnedObject : AttackToCombatUnitStrategy
{
    internal Template? _template;
    internal SpawnParams _spawnParams = SpawnParams.FromTemplate();
    internal Action? _onAttackTriggered;

    public override void Attack(ICombatUnitPresenter target, int damage)
    {
        AASpawnedObject.DoSpawn(null, _template, _spawnParams, spawnAtPosition: true, target.Object.Position);
        _onAttackTriggered?.Invoke();
    }
}
