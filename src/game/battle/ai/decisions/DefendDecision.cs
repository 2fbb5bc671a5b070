/*
 * Runs in two steps over the computer's buildings. First, if allowed, threatened buildings may
 * send their men to the buildings that the attackers came from; then buildings with free power
 * help those that lack it. Both steps share the figures in the cache, so power spent on a
 * counterattack is no longer offered as help. The actions go to the registry, directly or through
 * the sending selector.
 */
namespace Hexhold.BattleAI;

/// <summary>Strikes back at the homes of attackers, and sends help to the buildings that are losing.</summary>
public sealed class DefendDecision(
    PlayerController controller,
    AIBattleActionsRegistry registry,
    AIBattleStateCache cache,
    SendingSelector sendingSelector,
    Func<bool> transitionPredicate
) : DecisionNode(transitionPredicate)
{
    /// <summary>
    /// Set from outside; while it is false, only help is sent.
    /// </summary>
    public bool canCounterAttack;

    private readonly List<BuildingPresenterProxy> buildingsToDefend = [];
    private readonly List<BuildingPresenterProxy> buildingsCanDefend = [];

    public override void Do()
    {
        Classify();
        if (canCounterAttack)
        {
            // Runs before the help is planned: a counterattack sets buildingPower to 0, and the
            // sending selector then finds nothing to take from that building.
            foreach (var building in cache.aiBuildings)
                CounterAttack(cache[building]);
        }

        foreach (
            var list in sendingSelector.GetSortedSendLists(buildingsCanDefend, buildingsToDefend, GetPowerToRestore)
        )
            sendingSelector.ExecuteSending(list, GetPowerToRestore, pocketSquads: null);
    }

    /// <summary>
    /// Turns a lack into a need: a free power of -30 asks for 30.
    /// </summary>
    public float GetPowerToRestore(BuildingPresenterProxy building) => -cache[building].GetFreePower();

    /// <summary>The further behind the computer is, the likelier it gambles.</summary>
    public bool HasCounterAttackPossibility() =>
        Rng.Range(0f, 1f) <= registry.battlePosition * registry._defencePossibilityModifier;

    private void Classify()
    {
        buildingsToDefend.Clear();
        buildingsCanDefend.Clear();
        foreach (var building in cache.aiBuildings)
        {
            // A building with exactly 0 neither gives nor asks. The two forbid flags are separate,
            // so a building may be barred from helping and still receive help.
            var freePower = cache[building].GetFreePower();
            if (freePower > 0f && !building.forbidToDefendAnotherBuildings)
                buildingsCanDefend.Add(building);
            else if (freePower < 0f && !building.forbidToDefendThisBuilding)
                buildingsToDefend.Add(building);
        }
    }

    private void CounterAttack(BuildingSelection selection)
    {
        // Answers only while the attackers outweigh what has already been sent against them.
        if (selection.enemyOffencerPower <= selection.counterAttackPower)
            return;

        foreach (var squad in selection.destinations)
        {
            if (registry.availablePower <= 0f)
                return;
            // Skips the computer's own squads and those without a home building to strike. The
            // chance comes last, so it is rolled once for each squad that qualifies.
            if (
                squad.controller == controller
                || squad.originBuildingProxy is not { } home
                || !HasCounterAttackPossibility()
            )
                continue;
            registry.TryPushAction(SelectionSolution.ToBuilding(selection.building, home, 1));
            // Moves the garrison's power from the building to the counterattack, so that later
            // checks see it as spent.
            selection.counterAttackPower += selection.buildingPower;
            selection.buildingPower = 0f;
        }
    }
}
