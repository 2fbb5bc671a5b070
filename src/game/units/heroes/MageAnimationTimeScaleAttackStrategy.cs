/*
 * Carries out the necromancer's attacks and keeps track of the undead they raise. Setup resets the
 * target, writes the undead's strength from the hero's numbers and starts watching for the hero's
 * death. Attack may then spawn undead into _undeads; an undead leaves that list when it despawns,
 * and KillUndeads empties it when the hero dies.
 */
namespace Hexhold.Units;

/// <summary>The necromancer's sweeping bolt, whose critical hits raise undead that last as long as their master.</summary>
public sealed class MageAnimationTimeScaleAttackStrategy
    : HeroAnimationTimeScaleAttackStrategy,
        IDependencyReceiver<CombatUnitIdentifier>
{
    private const float SectorAngle = 30;

    internal SceneObjectPool _undeadPool = null!;
    internal VariableDictionary _variables = null!;
    private readonly List<NPCPresenter> _undeads = new(32);
    private CombatUnitIdentifier _identifier = null!;

    /// <summary>Whom the necromancer attacked last; its undead go for the same.</summary>
    public ICombatUnitPresenter? CurrentTarget { get; private set; }

    public void Inject(CombatUnitIdentifier identifier) => _identifier = identifier;

    public override void Setup()
    {
        base.Setup();
        CurrentTarget = null;
        var stats = _heroModel.ttx;
        _variables.SetInt("Damage", stats.resurrectionAttack);
        var undead = _heroModel.owner.Value.armyConfig.GetUnitTTX(WarriorType.Undead);
        undead.attackDamage = stats.resurrectionAttack;
        // The life span serves as health, cut to a whole number: 7.9 becomes 7.
        undead.health = (int)stats.resurrectionTimeLife;

        // Not among the hero's subscriptions, which its death clears before this could hear of it.
        _heroModel.isDead.Where(dead => dead).Take(1).Subscribe(_ => KillUndeads());
    }

    public override void Attack(ICombatUnitPresenter target, int damage)
    {
        if (!CanAttack)
            return;

        CurrentTarget = target;
        var stats = _heroModel.ttx;
        // A failed roll raises none and a critical one raises resurrectionSkeleton undead; the
        // bolt is fired either way.
        var raised = RollCritChance() ? stats.resurrectionSkeleton : 0;
        for (var i = 0; i < raised; i++)
            SpawnUndead();
        // The time scale is the inverse of the cooldown: a cooldown of 0.5 gives 2, and a cooldown
        // of 2 gives 0.5.
        _decoratedAttack.SetTimeScale(1 / _heroModel.attackCooldown);
        _decoratedAttack.Attack(
            new DamageSectorInfo(target, _identifier, damage, SectorAngle, stats.bowAttackRadius, stats.attackSplash)
        );
    }

    private void SpawnUndead()
    {
        var battle = BattleManager.instance!;
        var undead = NPCPresenter.Create(
            WarriorType.Undead,
            1,
            attacker.controller,
            Position.XY + Rng.InsideUnitCircle,
            _undeadPool,
            battle.battleState,
            battle.damageManager,
            _variables
        );
        _undeads.Add(undead);
        undead.onDespawn.Take(1).Subscribe(_ => _undeads.Remove(undead));
    }

    private void KillUndeads()
    {
        // Walks over a copy, because a despawn during Suicide would remove from _undeads and break
        // the enumeration.
        foreach (var undead in _undeads.ToArray())
            undead.concreteModel.Suicide();
        _undeads.Clear();
    }
}
