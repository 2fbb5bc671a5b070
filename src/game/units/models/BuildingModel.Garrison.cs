/*
 * Manages the squads inside a building: letting them in, sending them out and thinning them.
 * _squads is the source, and two published counts follow it: AddSquad, RemoveSquad and Clear
 * update _squadsAmount, while CountWarriors recomputes warriorsAmount and has to be called after a
 * change in strength. That second count feeds UpdateIsDead, so a missed recount would leave isDead
 * stale. A squad that runs empty is taken off the list through its Emptied event.
 */
using System.Diagnostics.CodeAnalysis;

namespace Hexhold.Units;

public partial class BuildingModel
{
    private readonly List<SquadModel> _squads = [];
    private readonly ObservableValue<int> _squadsAmount = new(0);
    private readonly Action<SquadModel> _removeSquad;

    /// <summary>The garrison, newest squad last.</summary>
    public IReadOnlyList<SquadModel> squads => _squads;
    public ObservableValue<int> warriorsAmount { get; } = new(0);
    public Observable<int> squadsAmount => _squadsAmount;
    /// <summary>
    /// Zero is filtered out because _squads[^1] would throw on an empty list.
    /// </summary>
    public Observable<SquadModel> lastSquadStream => _squadsAmount.Where(count => count > 0).Select(_ => _squads[^1]);

    public SquadModel FindSquad(WarriorType warriorType) =>
        SquadOf(warriorType)
        ?? throw new SquadNotExistException(
            $"SquadParametersSettings of type {warriorType} doesn't exist in the building"
        );

    public int GetUnitsAmount(WarriorType type)
    {
        var amount = 0;
        foreach (var squad in _squads)
            amount += squad.warriorType == type ? squad.warriorsCount.Value : 0;
        return amount;
    }

    public float GetLastWarriorArmor01() => _squads.Count > 0 ? _squads[^1].lastWarriorArmor01 : 0;

    public void IncreaseSquadUnits(WarriorType squadType, int increaseAmount)
    {
        if (increaseAmount < 1)
            return;

        if (SquadOf(squadType) is { } squad)
            squad.IncreaseWarriorsAmount(increaseAmount);
        else
            AddSquad(CombatUnitModelFactory.MakeSquadModel(owner.Value, squadType, increaseAmount));
        CountWarriors();
    }

    /// <summary>Takes the warriors out one by one, newest squad first, each only when it is asked for.</summary>
    public IEnumerable<SquadModel> PopSquads()
    {
        for (var i = _squads.Count - 1; i >= 0; i--)
        {
            // Popping can empty and remove squads, and the caller may change the garrison between
            // two yields, so the index is checked again.
            if (i >= _squads.Count)
                continue;

            var squad = _squads[i];
            // One warrior per step: with an older squad of 2 and a newer one of 1, the newer
            // squad's warrior comes out first, then the older squad's two.
            for (var left = squad.warriorsCount.Value; left > 0; left -= SQUAD_SEND_LIMIT)
            {
                if (!TryPopSquad(squad, SQUAD_SEND_LIMIT, out var popped))
                    break;
                yield return popped;
            }
        }
    }

    public bool TryPopSquad(SquadModel squad, int popCount, [NotNullWhen(true)] out SquadModel? poppedSquad)
    {
        if (!squad.TryDetachSquad(popCount, out poppedSquad))
            return false;
        CountWarriors();
        return true;
    }

    /// <summary>Lets in the owner's squads always, and anybody's once the building is dead.</summary>
    public bool TryReceiveSquad(SquadModel squad)
    {
        if (squad.owner.Value != owner.Value && !CanCaptureBuilding())
            return false;

        squad.OnSquadAttachedToBuilding();
        if (SquadOf(squad.warriorType) is { } garrisoned)
            garrisoned.AttachSquad(squad);
        else
            AddSquad(squad);
        CountWarriors();
        return true;
    }

    /// <summary>
    /// More than a question: when it answers true it has already cleared the garrison, without
    /// recounting the warriors. TryReceiveSquad recounts once the newcomer is in, and the owner
    /// stays as it was.
    /// </summary>
    public bool CanCaptureBuilding()
    {
        if (!isDead.Value)
            return false;
        Clear();
        return true;
    }

    /// <summary>
    /// The target must be another building, since adding to the list being walked would throw.
    /// Squads of the same type are not merged here.
    /// </summary>
    public void MoveSquadsTo(BuildingModel building)
    {
        foreach (var squad in _squads)
            building.AddSquad(squad);
        Clear();
        CountWarriors();
        building.CountWarriors();
    }

    /// <summary>Sends one warrior away while the garrison is over capacity.</summary>
    public void UnitsReduce()
    {
        // The floor of 0 means that at least one warrior is counted past this point, even with a
        // negative capacity. With a capacity of 10, 12 warriors become 11.
        if (warriorsAmount.Value <= Math.Max(0, warriorsCapacity))
            return;
        _squads[^1].DecreaseWarriorsAmount(1);
        CountWarriors();
    }

    public void Clear()
    {
        // Unhooked so that a squad that has moved on and later empties no longer calls back here.
        foreach (var squad in _squads)
            squad.Emptied -= _removeSquad;
        _squads.Clear();
        _squadsAmount.Value = 0;
    }

    private SquadModel? SquadOf(WarriorType warriorType)
    {
        foreach (var squad in _squads)
        {
            if (squad.warriorType == warriorType)
                return squad;
        }
        return null;
    }

    private void AddSquad(SquadModel squad)
    {
        squad.Emptied += _removeSquad;
        // Added before the count is published, because lastSquadStream reads the last squad at
        // that moment.
        _squads.Add(squad);
        _squadsAmount.Value = _squads.Count;
    }

    private void RemoveSquad(SquadModel squad)
    {
        squad.Emptied -= _removeSquad;
        _squads.Remove(squad);
        _squadsAmount.Value = _squads.Count;
    }

    private void CountWarriors()
    {
        var amount = 0;
        foreach (var squad in _squads)
            amount += squad.warriorsCount.Value;
        warriorsAmount.Value = amount;
    }
}
