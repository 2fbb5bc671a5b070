/*
 * Listens for unit deaths and, if the squad stood inside the collider, sends the soul to the
 * cemetery with AddSoul as its callback. AddSoul gathers souls in soulsCount, which the indicator
 * is given to show, and spends them on skeletons that rise at random graves.
 */
namespace Hexhold.Units;

/// <summary>A cemetery: draws in the souls of warriors of any side who fall nearby, and raises skeletons from them.</summary>
public sealed class SkeletonSpawnPoint : CreatureSpawnPoint
{
    internal SceneObjectPool _skeletonPool = null!;
    internal SkeletonSpawnSettings _spawnSettings = new();
    internal Template<SkeletonRevivalUI> _revivalUITemplate = null!;
    internal Collider2D _colliderTakingSouls = null!;
    internal SceneObject _soulTargetPoint = null!;
    internal SceneObject _spawnPointsRoot = null!;

    private Vector2[] _spawnPositions = [];

    public ObservableValue<float> soulsCount { get; } = new(0);

    protected override void Open(PlayerController owner)
    {
        ShowIndicator(_revivalUITemplate, BattleManager.instance!.battleUIController.rootSquadUI)
            .Init(_uiTransform.Position.XY, soulsCount, _spawnSettings);
        BattleEvents.OnUnitDead.Subscribe(CheckUnitDeath);
        // Positions are read once; at least one child is needed, since SpawnSkeleton picks from
        // this array.
        _spawnPositions = [.. _spawnPointsRoot.Children.Select(grave => grave.Position.XY)];
    }

    private void CheckUnitDeath(SquadPresenter squad, DeadSoul soul)
    {
        if (_colliderTakingSouls.OverlapPoint(squad.logicalPosition.XY))
            soul.MoveToCemetery(_soulTargetPoint.Position, AddSoul);
    }

    private void AddSoul()
    {
        var souls = soulsCount.Value + _spawnSettings.warriorToSoulCoefficient;
        // Can raise several skeletons at once and keeps the rest: 3.5 + 0.5 reaches 4, raises one
        // and leaves 0. maxSoulsCount must be above zero, or the loop would not end.
        for (; souls >= _spawnSettings.maxSoulsCount; souls -= _spawnSettings.maxSoulsCount)
            SpawnSkeleton();
        // Stored after the loop, so watchers see only the remainder.
        soulsCount.Value = souls;
    }

    private void SpawnSkeleton() =>
        Spawn(WarriorType.Skeleton, _skeletonPool, _spawnPositions[Rng.Range(0, _spawnPositions.Length)]);
}
