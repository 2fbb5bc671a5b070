namespace Hexhold.BattleAI;

/// <summary>The searches that the computer's ability selectors share.</summary>
public static class AbilityTargets
{
    /// <summary>How far from a building's centre an ability may land.</summary>
    public const float randomRadius = 3f;

    /// <summary>The squared distance within which squads count as a crowd.</summary>
    public const float radiusOfAttack = 25f;

    public const int minimalSquadsCount = 3;

    /// <summary>The first producer or defence whose garrison is weaker than the given power.</summary>
    public static BuildingPresenterProxy? FindBeatable(IEnumerable<BuildingPresenterProxy> buildings, float power) =>
        buildings.FirstOrDefault(building => IsMilitary(building) && building.concreteModel.AttackPower() < power);

    /// <summary>The producer or defence with the most warriors; the first building of any kind if none beats it.</summary>
    public static BuildingPresenterProxy? FindStrongest(IEnumerable<BuildingPresenterProxy> buildings)
    {
        BuildingPresenterProxy? best = null;
        foreach (var building in buildings)
        {
            if (best == null || (building.warriorsAmount.Value > best.warriorsAmount.Value && IsMilitary(building)))
                best = building;
        }
        return best;
    }

    /// <summary>The first squad with enough others around it, whose pairs are left in the list.</summary>
    public static SquadPresenter? FindCrowd(IEnumerable<SquadPresenter> squads, List<SquadSelection> pairs)
    {
        var all = squads.ToList();
        foreach (var squad in all)
        {
            pairs.Clear();
            foreach (var other in all)
            {
                var sqrDistance = Vector2.DistanceSquared(squad.Position.XY, other.Position.XY);
                if (other != squad && sqrDistance < radiusOfAttack)
                    pairs.Add(new SquadSelection(squad, other, sqrDistance));
                if (pairs.Count == minimalSquadsCount)
                    return squad;
            }
        }
        return null;
    }

    /// <summary>A random point within the radius of the unit, if there is a unit.</summary>
    public static bool TryAimAt(Component? unit, float radius, out Vector2 position)
    {
        position = unit == null ? Vector2.Zero : unit.Position.XY + Rng.InsideUnitCircle * radius;
        return unit != null;
    }

    private static bool IsMilitary(BuildingPresenterProxy building) =>
        building.IsUnitsProducer() || building.IsDefenceBuilding();
}
