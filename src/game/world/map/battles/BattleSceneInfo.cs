namespace Hexhold.WorldMap;

/// <summary>What one battlefield offers to the battles fought on it.</summary>
public sealed class BattleSceneInfo
{
    /// <summary>Sites whose owner and building each battle chooses.</summary>
    public BattleBuildInfoContainer dynamicBuilds = new(canBeEmpty: false);

    /// <summary>Buildings that keep their type; each hex names their owners.</summary>
    public BattleBuildInfoContainer persistentBuilds = new(canBeEmpty: true);
    public SquadWaveTable squadWaveSpawnPoints = new(canBeEmpty: true);

    public void Clear()
    {
        dynamicBuilds = new(canBeEmpty: false);
        persistentBuilds = new(canBeEmpty: true);
        squadWaveSpawnPoints = new(canBeEmpty: true);
    }

    public bool HasErrors() => dynamicBuilds.HasErrors() || persistentBuilds.HasErrors();
}
