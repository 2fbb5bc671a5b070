/*
 * Estimates the immediate danger to one building from the enemy units inside an ellipse around it.
 * Init must come first, since it creates the target identifier; OnOwnerChanged then sets which
 * players and unit kinds that identifier reports, and GetDangerousEnemiesPower adds up the damage
 * of those it holds.
 */
namespace Hexhold.BattleAI;

/// <summary>The area around a building in which the computer looks for threats to it.</summary>
public sealed class AIBuildingReactionArea : Component
{
    private const CombatUnitMask _enemyUnitMask = CombatUnitMask.Squad | CombatUnitMask.Dragon | CombatUnitMask.Hero;

    public EllipseArea _enemySearchArea = null!;

    private TargetIndentifier<ICombatUnitPresenter> _enemyUnitsIdentifier = null!;
    private BuildingPresenterProxy _buildingProxy = null!;
    private DamageManager _damageManager = null!;

    public void Init(BuildingPresenterProxy parentProxy, DamageManager damageManager)
    {
        _buildingProxy = parentProxy;
        _damageManager = damageManager;
        _enemyUnitsIdentifier = new TargetIndentifier<ICombatUnitPresenter>(_enemySearchArea.Radius).BindPositionTo(
            _enemySearchArea.Object
        );
    }

    /// <summary>
    /// The complement of the owner's mask selects the other players, so the filter goes stale
    /// unless this runs after each change of owner.
    /// </summary>
    public void OnOwnerChanged() =>
        _enemyUnitsIdentifier.SetTargetFilter(~_buildingProxy.token.playerMask_READONLY, _enemyUnitMask);

    /// <summary>The damage that the enemies nearby could deal to the building with one blow each.</summary>
    public int GetDangerousEnemiesPower()
    {
        var power = 0f;
        foreach (var enemy in _enemyUnitsIdentifier.targets)
        {
            // Validity is tested first because ThreatOf reads the unit's model.
            if (enemy.IsValidTarget(true) && ThreatOf(enemy) is > 0 and var damage)
                power += _damageManager.GetModifiedDamage(enemy.token, _buildingProxy.token, damage);
        }
        // The fraction is dropped once, from the total: 5.9 becomes 5.
        return (int)power;
    }

    /// <summary>
    /// A squad is a threat only when it is marching on this building, while heroes and dragons
    /// count wherever they are going. A kind added to _enemyUnitMask needs a case here, or the
    /// search throws.
    /// </summary>
    private int ThreatOf(ICombatUnitPresenter enemy) =>
        enemy switch
        {
            SquadPresenter squad => squad.destinationBuildingProxy == _buildingProxy ? squad.concreteModel!.damage : 0,
            HeroPresenter hero => hero.concreteModel!.damage,
            DragonPresenter dragon => dragon.concreteModel!.damage,
            _ => throw new NotImplementedException($"No threat is known for {enemy}"),
        };
}
