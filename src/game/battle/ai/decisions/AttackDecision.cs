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

    /// <summary>A beaten enemy has one building left, or nobody in any.</summary>
    public bool IsEnemyAtItsEnd => IsEnemyBeaten && (cache.enemyHomesCount == 1 || registry.battlePosition == 0);

    private bool IsEnemyBeaten => registry.battlePosition < BeatenPosition;

    public override void Do()
    {
        if (Time.Now - _startTime < aiParameters.AttackStartSec)
            return;
        if (!IsEnemyAtItsEnd || !TryAttack(StrongestBuildings()))
            TryAttack(cache.aiBuildings);
        CheckForEnemyHeroes();
        if (cache.enemyHomesCount == 0)
            HuntStragglers();
    }

    /// <summary>Besiegers who outweigh a garrison are enough, but two men would batter the last walls for minutes.</summary>
    public float EnemyPowerToSendGetter(BuildingPresenterProxy building)
    {
        var power = cache[building].GetFreePower();
        return IsEnemyBeaten ? MathF.Max(0, power) : power;
    }

    /// <summary>
    /// An empty tower seems to need no more than one man. If only such are left, they would shoot the men of the nearest
    /// building one by one.
    /// </summary>
    private List<BuildingPresenterProxy> StrongestBuildings()
    {
        var warriors = cache.aiBuildings.Sum(building => building.warriorsAmount.Value);
        return cache
            .aiBuildings.Where(building => building.warriorsAmount.Value * cache.aiBuildings.Count >= warriors)
            .ToList();
    }

    /// <summary>Draws one target, each by its share of the chances.</summary>
    private bool TryAttack(IReadOnlyList<BuildingPresenterProxy> senders)
    {
        var lists = sendingSelector.GetSortedSendLists(senders, cache.enemyBuildings, EnemyPowerToSendGetter);
        var draw = Rng.Range(0f, 1f);
        var total = lists.Sum(list => list.averageSuccess);
        var reached = 0f;
        foreach (var list in lists)
        {
            reached += list.averageSuccess / total;
            if (draw <= reached)
            {
                sendingSelector.ExecuteSending(list, EnemyPowerToSendGetter, pocketSquadsManager);
                return true;
            }
        }
        return false;
    }

    /// <summary>Archers shoot at a garrison from out of its reach, and without buildings nothing draws an attack on them.</summary>
    private void HuntStragglers()
    {
        var stragglers = cache.FindEnemySquads();
        foreach (var squad in stragglers)
        {
            var nearest = cache
                .aiBuildings.Where(building => building.warriorsAmount.Value > stragglers.Count)
                .MinBy(building => Vector3.DistanceSquared(building.Position, squad.Position));
            if (nearest is not null)
                registry.TryPushAction(SelectionSolution.ToPoint(nearest, squad.token.position, 1));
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
