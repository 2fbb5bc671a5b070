/*
 * Turns an ability type into a new factory and hands it the owner's controller plus just those
 * services its constructor takes. Nothing is cached, so asking twice for the same type gives two
 * separate factories. A type without a case of its own throws NotImplementedException instead of
 * giving null.
 */
namespace Hexhold.Units;

/// <summary>Makes the ability factories of one side.</summary>
public readonly struct AbilityFactoryMaker(
    PlayerController playerController,
    IBattleEventListener battleEventListener,
    BattleState battleState,
    DamageManager damageManager,
    PoolRepository poolRepository
)
{
    /// <summary>
    /// isBlockMercenary reaches only the mercenaries case; for the other types it is ignored
    /// without an error.
    /// </summary>
    public AbilityFactory MakeFactory(AbilityType abilityType, bool isBlockMercenary = false) =>
        abilityType switch
        {
            AbilityType.Mercenaries => new MercenariesFactory(
                abilityType,
                playerController,
                battleEventListener,
                battleState,
                damageManager,
                poolRepository,
                isBlockMercenaries: isBlockMercenary
            ),
            AbilityType.Arrows => new ArrowsFactory(abilityType, playerController, battleEventListener, poolRepository),
            AbilityType.Dragon => new DragonFactory(abilityType, playerController, battleEventListener, poolRepository),
            AbilityType.Hero => new HeroFactory(
                abilityType,
                playerController,
                battleEventListener,
                battleState,
                damageManager,
                poolRepository
            ),
            _ => throw new NotImplementedException($"No factory for {abilityType}"),
        };
}
