/*
 * Plans and carries out sendings for both attack and defence; the caller's function says how much
 * power each target needs. GetSortedSendLists asks the comparer for ranked senders and gathers
 * enough of them for each target, without changing the cache. ExecuteSending then works out each
 * sender's share, lowers its power in the cache and pushes the action, at once or after a pocket
 * squad has been dropped. A list must be executed before the next planning call, which refills the
 * same lists.
 */
namespace Hexhold.BattleAI;

/// <summary>Turns the power needed at buildings into ranked lists of senders, and a chosen list into sendings.</summary>
public sealed class SendingSelector(
    AIBattleStateCache cache,
    ScenePathsInfo scenePathsInfo,
    BuildingToSendComparer comparer,
    AIBattleActionsRegistry registry,
    AIParameters aiParameters
) : IComparer<SendList>
{
    private readonly List<SendList> _sortedSendLists = [];

    /// <summary>
    /// Holds one reusable list for each building known to the cache at construction; a target
    /// outside that set would throw when it is looked up.
    /// </summary>
    private readonly Dictionary<BuildingPresenterProxy, List<BuildingPresenterProxy>> _toBuildingToFromBuildings =
        cache.buildingsSelectionsInfos.Keys.ToDictionary(building => building, _ => new List<BuildingPresenterProxy>());

    /// <summary>0 when there is nothing to send, 1 when the garrison is enough, 2 to send again what gathers behind it.</summary>
    public static int GetSolutionsCountToSend(BuildingPresenterProxy fromBuilding, float powerToSend)
    {
        var squads = fromBuilding.concreteModel.squads;
        // A need of exactly 0 still passes and sends once if the garrison has any power.
        if (powerToSend < 0f || squads.Count == 0)
            return 0;
        var power = squads.Sum(squad =>
            squad.ttx.SquadAttackPower(CombatUnitsExtensions.GetPopWarriorsCount(squad.warriorsCount.Value))
        );
        // The power compared is that of the warriors who leave in one go. If it only equals the
        // need, a second sending is asked for.
        return power > powerToSend ? 1 : 2;
    }

    /// <summary>One list for each target whose need can be covered, best first. They are reused by the next call.</summary>
    public IReadOnlyList<SendList> GetSortedSendLists(
        IReadOnlyList<BuildingPresenterProxy> fromBuildings,
        IReadOnlyList<BuildingPresenterProxy> toBuildings,
        Func<BuildingPresenterProxy, float> toSendPowerGetter
    )
    {
        _sortedSendLists.Clear();
        foreach (var target in toBuildings)
        {
            if (PrepareSendList(fromBuildings, target, toSendPowerGetter(target)) is { } list)
                _sortedSendLists.Add(list);
        }
        _sortedSendLists.Sort(this);
        return _sortedSendLists;
    }

    public void ExecuteSending(
        SendList list,
        Func<BuildingPresenterProxy, float> toSendPowerGetter,
        PocketSquadsManager? pocketSquads
    )
    {
        var target = list.toBuilding;
        // Asked again, because sendings carried out since the planning may have changed the need.
        var need = toSendPowerGetter(target);
        foreach (var sender in list.fromBuildings)
        {
            var selection = cache[sender];
            var loss = GetTowerLoss(sender, target);
            // Adds what towers will take on the way, within what the sender can spare. With a need
            // of 30, a loss of 10, a building power of 60 and a free power of 50, the share is 40.
            var power = MathF.Min(need + loss, MathF.Min(loss + selection.buildingPower, selection.GetFreePower()));
            var count = GetSolutionsCountToSend(sender, power);
            // Lowered at once, so that a later list with the same sender counts on what is left.
            selection.buildingPower -= power;
            need -= power;

            // The delayed call holds the sender, target and count rather than the list, which may
            // have been refilled by then.
            if (pocketSquads?.CanAttackWithPocketSquads() == true)
                pocketSquads.GenerateSquadsForAttack(sender, () => SendSquads(sender, target, count));
            else
                SendSquads(sender, target, count);
        }
    }

    public void SendSquads(BuildingPresenterProxy fromBuilding, BuildingPresenterProxy target, int count) =>
        registry.TryPushAction(SelectionSolution.ToBuilding(fromBuilding, target, count));

    /// <summary>
    /// Highest first. The value includes the target's rage coefficient, so it ranks targets but is
    /// not a probability.
    /// </summary>
    public int Compare(SendList x, SendList y) => y.averageSuccess.CompareTo(x.averageSuccess);

    /// <summary>Takes senders in the order of their chances until together they exceed the need.</summary>
    private SendList? PrepareSendList(
        IReadOnlyList<BuildingPresenterProxy> fromBuildings,
        BuildingPresenterProxy target,
        float need
    )
    {
        // A negative need means the target needs nothing; one above the registry's available power
        // cannot be met.
        if (need < 0f || need > registry.availablePower)
            return null;

        var senders = _toBuildingToFromBuildings[target];
        senders.Clear();
        var (power, success) = (0f, 0f);
        foreach (var (sender, successRate) in comparer.MakeSortedBuildingsList(fromBuildings, target))
        {
            // The senders come best first, so all that follow are at or below this rate.
            if (successRate < aiParameters.MinSuccessRate)
                break;
            // Only what survives the towers counts. A sender whose whole power would be lost on
            // the road is passed over, and the next one is tried.
            var available =
                MathF.Min(cache[sender].buildingPower, cache[sender].GetFreePower()) - GetTowerLoss(sender, target);
            if (available <= 0f)
                continue;

            senders.Add(sender);
            power += available;
            success += successRate;
            // With a need of 50, senders of 30 and 25 at rates 0.8 and 0.6 reach 55 and score 0.7
            // times the coefficient. A total of exactly 50 would not be enough.
            if (power > need)
                return new SendList(target, senders, cache[target].aiRageCoefficient * success / senders.Count);
        }
        // The senders together fall short, so the target gets no list and no partial sending.
        return null;
    }

    private float GetTowerLoss(BuildingPresenterProxy sender, BuildingPresenterProxy target) =>
        AIUtils.LooseByTowerPower(sender.concreteModel, scenePathsInfo.GetPathInfo(sender, target));
}
