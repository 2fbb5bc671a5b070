namespace Hexhold.BattleAI;

/// <summary>The queue of the computer's sendings. It admits them while the side has power to commit.</summary>
public sealed class AIBattleActionsRegistry(Player aiPlayer, float defencePossibilityModifier)
{
    /// <summary>
    /// A minute's worth: older ones answer a situation that has passed. With half as many the first league is too hard.
    /// </summary>
    private const int MostOrders = 200;

    private readonly Queue<SelectionSolution> selectionSolutions = new(10);

    /// <summary>The human's strength divided by the computer's.</summary>
    public float battlePosition { get; set; }

    public float availablePower { get; internal set; }
    public float _defencePossibilityModifier { get; } = defencePossibilityModifier;
    public int solutionsCount => selectionSolutions.Count;

    public void GenerateAvailableActions(BattleStateAnalyzer.Info info) =>
        availablePower =
            info.GetEnemiesSquadOnFieldPowerFor(aiPlayer)
            - info.GetSquadOnFieldPowerFor(aiPlayer)
            + info.GetPowerFor(aiPlayer);

    /// <summary>Queues as many of the sendings as the power allows. False only when there was none left at all.</summary>
    public bool TryPushAction(SelectionSolution solution)
    {
        if (availablePower <= 0f)
            return false;

        float cost = solution.SelectedBuilding.concreteModel.AttackPower();
        for (var i = 0; i < solution.Count && availablePower >= cost && solutionsCount < MostOrders; i++)
        {
            availablePower -= cost;
            selectionSolutions.Enqueue(solution);
        }
        return true;
    }

    public void DoAction()
    {
        if (!selectionSolutions.TryDequeue(out var solution))
            return;
        if (solution.IsByPosition)
            solution.SelectedBuilding.TrySendSquadsTo(solution.PositionTarget, aiPlayer);
        else if (solution.ClickableTarget.IsAlive())
            solution.SelectedBuilding.TrySendSquadsTo(solution.ClickableTarget, aiPlayer);
    }
}
