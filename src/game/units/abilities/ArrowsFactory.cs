/*
 * Builds a launcher model from the owner's player model and starts a pooled launcher for it,
 * passing the area callback on for after the last volley.
 */
namespace Hexhold.Units;

/// <summary>Rains volleys of arrows on a point.</summary>
public sealed class ArrowsFactory(
    AbilityType abilityType,
    PlayerController controller,
    IBattleEventListener battleEventListener,
    PoolRepository poolRepository
) : AbilityFactory(abilityType, controller, battleEventListener)
{
    /// <summary>
    /// The launcher itself stands at the origin; worldPosition is only where its volleys land.
    /// </summary>
    protected override object CreateAbilityHook(Vector2 worldPosition, Action? abilityAreaDestroyCallback) =>
        ArrowsLanuncherPresenter.Create(
            poolRepository.arrowsAbilityPool,
            controller,
            CombatUnitModelFactory.MakeArrowsLauncherModel(controller.playerModel),
            Vector3.Zero,
            worldPosition.ToVector3(),
            abilityAreaDestroyCallback
        );
}
