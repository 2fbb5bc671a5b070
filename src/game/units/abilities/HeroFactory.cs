/*
 * Creates the hero from the pools and holds the ability's cooldown for as long as that hero is on
 * the field. CreateAbilityHook picks an attack pool by hero type, passes both pooled factories to
 * HeroPresenter.Create and sets _isStopCooldown, which the hero's first despawn clears again. The
 * area callback is invoked at once, without waiting for the hero to leave.
 */
namespace Hexhold.Units;

/// <summary>Summons the side's hero; the cooldown runs only once the hero has left.</summary>
public sealed class HeroFactory(
    AbilityType abilityType,
    PlayerController controller,
    IBattleEventListener battleEventListener,
    BattleState battleState,
    DamageManager damageManager,
    PoolRepository poolRepository,
    bool isAvailableAtStart = false,
    bool isBlockAbility = false
) : AbilityFactory(abilityType, controller, battleEventListener, isAvailableAtStart, isBlockAbility)
{
    protected override object CreateAbilityHook(Vector2 worldPosition, Action? abilityAreaDestroyCallback)
    {
        var model = CombatUnitModelFactory.MakeHeroModel(controller.playerModel);
        var heroType = model.ttx.heroType;
        var heroFactory = new PooledSceneObjectFactory<HeroPresenter>(poolRepository.heroPool);
        var attackFactory = new PooledSceneObjectFactory<HeroAttack>(AttackPoolOf(heroType));
        var hero = HeroPresenter.Create(
            model,
            controller,
            damageManager,
            battleEventListener,
            battleState,
            worldPosition,
            heroFactory,
            attackFactory,
            heroType
        );

        _isStopCooldown = true;
        // Take(1) ties the release to this summoning, since a pooled hero can despawn again in a
        // later one.
        hero.onDespawn.Take(1).Subscribe(_ => _isStopCooldown = false).AddTo(subscriptions);
        abilityAreaDestroyCallback?.Invoke();
        return hero;
    }

    /// <summary>
    /// Called before HeroPresenter.Create, so an unlisted type throws before any hero is created.
    /// </summary>
    private SceneObjectPool AttackPoolOf(HeroType heroType) =>
        heroType switch
        {
            HeroType.Warrior => poolRepository.heroMeleeAttackPool,
            HeroType.Archer => poolRepository.heroRangedAttackPool,
            HeroType.Necromancer => poolRepository.mageRangedAttackPool,
            _ => throw new GameDesignException($"A hero of type {heroType} cannot fight"),
        };
}
