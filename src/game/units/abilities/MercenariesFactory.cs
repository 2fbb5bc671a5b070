/*
 * Creates mercenariesCount squads of one warrior each, all bound for the same point, and returns
 * them as a list. The squads share one drop delay, and the first drop to be reported removes the
 * aiming area.
 */
namespace Hexhold.Units;

/// <summary>Drops a band of hired warriors on a point.</summary>
public sealed class MercenariesFactory(
    AbilityType abilityType,
    PlayerController controller,
    IBattleEventListener battleEventListener,
    BattleState battleState,
    DamageManager damageManager,
    PoolRepository poolRepository,
    bool isAvailableAtStart = false,
    bool isBlockMercenaries = false
) : AbilityFactory(abilityType, controller, battleEventListener, isAvailableAtStart, isBlockMercenaries)
{
    public const float MERCENARIES_DEPLOY_DELAY_SEC = 1.5f;

    protected override object CreateAbilityHook(Vector2 worldPosition, Action? abilityAreaDestroyCallback)
    {
        var owner = controller.playerModel;
        var mercenaries = new List<SquadPresenter>();
        for (var i = 0; i < owner.armyConfig.abilitiesTTX.mercenariesCount; i++)
        {
            var model = CombatUnitModelFactory.MakeSquadModel(owner, WarriorType.Mercenaries, 1);
            var squad = SquadPresenter.Create(
                damageManager,
                model,
                poolRepository,
                controller,
                worldPosition,
                battleState
            );
            squad
                .DropAfter(MERCENARIES_DEPLOY_DELAY_SEC, worldPosition)
                .Subscribe(_ => RemoveArea())
                .AddTo(subscriptions);
            mercenaries.Add(squad);
        }
        // With a count of 0 no drop would ever report, so the area has to go here.
        if (mercenaries.Count == 0)
            RemoveArea();
        return mercenaries;

        // Clearing the captured callback makes this run once: with three squads the first drop
        // invokes it and the other two find null.
        void RemoveArea()
        {
            abilityAreaDestroyCallback?.Invoke();
            abilityAreaDestroyCallback = null;
        }
    }
}
