using System.Diagnostics.CodeAnalysis;

namespace Hexhold.Units;

/// <summary>Tests on a unit that may be missing, dead or reused.</summary>
public static class CombatUnitPresenterExtensions
{
    public static bool IsValidTarget([NotNullWhen(true)] this ICombatUnitPresenter? target, bool checkIsDead = true) =>
        target?.model is { } model && !(checkIsDead && model.isDead.Value);

    /// <summary>Whether the target still lives the life it had when <paramref name="initialLiveID"/> was noted.</summary>
    public static bool IsTargetAlive([NotNullWhen(true)] this ICombatUnitPresenter? target, uint initialLiveID) =>
        target.IsValidTarget() && target.liveID == initialLiveID;

    public static CombatUnitMask GetCombatUnitType(this ICombatUnitPresenter? unit) =>
        unit switch
        {
            BuildingPresenterProxy => CombatUnitMask.Building,
            SquadPresenter => CombatUnitMask.Squad,
            BossPresenter => CombatUnitMask.Boss,
            DragonPresenter => CombatUnitMask.Dragon,
            HeroPresenter => CombatUnitMask.Hero,
            NPCPresenter => CombatUnitMask.NPC,
            _ => 0,
        };

    /// <summary>The unit whose token lies nearest to a point: the first of equals, null for an empty list.</summary>
    public static T? NearestTo<T>(this List<T> units, Vector2 point)
        where T : class, ICombatUnitPresenter
    {
        T? nearest = null;
        var least = float.PositiveInfinity;
        foreach (var unit in units)
        {
            var distance = Vector2.DistanceSquared(point, unit.token.position);
            if (distance < least)
                (nearest, least) = (unit, distance);
        }
        return nearest;
    }
}
