namespace Hexhold.BattleAI;

/// <summary>Estimates that the computer's decisions share.</summary>
public static class AIUtils
{
    /// <summary>The power that a garrison would lose to foreign towers along a road.</summary>
    public static float LooseByTowerPower(BuildingModel sender, PathInfo path)
    {
        var loss = 0f;
        foreach (var (building, length) in path.intersections)
        {
            if (building.buildingType != BuildType.Tower || building.controller.player == sender.owner.Value.player)
                continue;
            var tower = building.concreteModel.ttx;
            foreach (var squad in sender.squads)
                loss +=
                    tower.attackDamage
                    / tower.attackInterval
                    * (length / squad.moveSpeed + squad.attackCoolDown)
                    * squad.attackPerWarrior;
        }
        return loss;
    }
}
