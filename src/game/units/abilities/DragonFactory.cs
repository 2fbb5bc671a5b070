/*
 * Builds a dragon model from the owner's player model and hands it to DragonPresenter.Create with
 * the point to patrol; the area callback runs when the dragon starts to leave, not when it
 * arrives.
 */
namespace Hexhold.Units;

/// <summary>Sends a dragon to circle over a point.</summary>
public sealed class DragonFactory(
    AbilityType abilityType,
    PlayerController controller,
    IBattleEventListener battleEventListener,
    PoolRepository poolRepository
) : AbilityFactory(abilityType, controller, battleEventListener)
{
    protected override object CreateAbilityHook(Vector2 worldPosition, Action? abilityAreaDestroyCallback) =>
        DragonPresenter.Create(
            CombatUnitModelFactory.MakeDragonModel(controller.playerModel),
            controller,
            worldPosition,
            poolRepository,
            abilityAreaDestroyCallback
        );
}
