namespace Hexhold.BattleAI;

/// <summary>Attacks one building that it can outnumber, and any enemy hero who comes near.</summary>
public sealed class AttackDecision(
    AIParameters aiParameters,
    AIBattleActionsRegistry registry,
    AIBattleStateCache cache,
    SendingSelector sendingSelector,
    PocketSquadsManager? pocketSquadsManager,
    Func<bool> transitionPredicate
) : DecisionNode(transitionPredicate)
{
    /// <summary>Below this share of the computer's strength the player is beaten, and only has to be finished off.</summary>
    private const float BeatenPosition = 0.1f;

    private readonly float _startTime = Time.Now;

    public override void Do()
    {
        if (Time.Now - _startTime < aiParameters.AttackStartSec)
            return;
        CheckForBestSendList(
            sendingSelector.GetSortedSendLists(cache.aiBuildings, cache.enemyBuildings, EnemyPowerToSendGetter)
        );
        CheckForEnemyHeroes();
    }

    /// <summary>Besiegers who outweigh a garrison are enough, but two men would batter the last walls for minutes.</summary>
    public float EnemyPowerToSendGetter(BuildingPresenterProxy building)
    {
        var power = cache[building].GetFreePower();
        return registry.battlePosition < BeatenPosition ? MathF.Max(0, power) : power;
    }

    /// <summary>Draws one list, each by its share of the chances.</summary>
    private void CheckForBestSendList(IReadOnlyList<SendList> lists)
    {
        var draw = Rng.Range(0f, 1f);
        var total = lists.Sum(list => list.averageSuccess);
        var reached = 0f;
        foreach (var list in lists)
        {
            reached += list.averageSuccess / total;
            if (draw <= reached)
            {
                sendingSelector.ExecuteSending(list, EnemyPowerToSendGetter, pocketSquadsManager);
                return;
            }
        }
    }

    private void CheckForEnemyHeroes()
    {
        foreach (var hero in cache.enemyHeroes)
        foreach (var building in cache.aiBuildings)
        {
            var power = MathF.Min(hero.AttackPower(), cache[building].GetFreePower());
            if (
                Vector3.Distance(building.Position, hero.Position) > aiParameters.EnemyHeroTriggerRadius
                || power > registry.availablePower
            )
                continue;
            var count = SendingSelector.GetSolutionsCountToSend(building, power);
            registry.TryPushAction(SelectionSolution.ToPoint(building, hero.logicalPosition.XY, count));
        }
    }
}
