namespace Hexhold.BattleAI;

/// <summary>What the computer knows about one building in this tick.</summary>
public sealed class BuildingSelection(BuildingPresenterProxy building)
{
    /// <summary>Enemy squads heading here.</summary>
    public float enemyOffencerPower;

    /// <summary>The garrison, less what this tick has already promised elsewhere.</summary>
    public float buildingPower;

    /// <summary>The owner's squads heading here.</summary>
    public float defencePower;

    /// <summary>Squads that left for the homes of the attackers, and will meet them on the way.</summary>
    public float counterAttackPower;

    public float dangerousEnemiesPowerInReactionArea;

    /// <summary>How much the computer wants this building.</summary>
    public float aiRageCoefficient = 1f;

    public BuildingPresenterProxy building { get; } = building;
    public List<SquadPresenter> origins { get; } = new(20);
    public List<SquadPresenter> destinations { get; } = new(20);

    /// <summary>Positive while the building holds out, negative when it is losing.</summary>
    public float GetFreePower() => defencePower + buildingPower + counterAttackPower - enemyOffencerPower;

    public void Clear()
    {
        origins.Clear();
        destinations.Clear();
        enemyOffencerPower =
            buildingPower =
            defencePower =
            counterAttackPower =
            dangerousEnemiesPowerInReactionArea =
                0f;
    }

    public override string ToString() =>
        $"Free power: {GetFreePower()}, Enemy Offencer Power: {enemyOffencerPower}, Building Power: {buildingPower}, "
        + $"Defence Power: {defencePower}, Counter Attack Power{counterAttackPower}";
}
