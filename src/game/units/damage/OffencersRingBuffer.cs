namespace Hexhold.Units;

/// <summary>A building's memory of the last few enemies that hurt it, for the hero who comes to its aid.</summary>
public sealed class OffencersRingBuffer(Player owner)
{
    public const int MAX_OFFENCERS = 4;

    private readonly TimedRingBuffer<LiveToken> _offencers = new(MAX_OFFENCERS, false);
    private Player _owner = owner;

    /// <summary>Follows a capture: those who took the building are no longer its offenders.</summary>
    public void SetOwner(Player newOwner)
    {
        if (newOwner == _owner)
            return;
        _owner = newOwner;
        _offencers.Clear();
    }

    public void Add(CombatUnitModel offencerModel, int damage)
    {
        if (
            damage >= 1
            && offencerModel.combatUnitToken is { player_READONLY: not Player.None } token
            && token.player_READONLY != _owner
        )
            _offencers.Add(new LiveToken(token), BattleManager.timeNow);
    }

    public bool HasOffencers(float duration) => _offencers.HasItemsLaterThan(BattleManager.timeNow - duration);

    public void GetAliveOffencers(float duration, List<ICombatUnitPresenter> outList)
    {
        outList.Clear();
        foreach (var offencer in _offencers.FindItemsLaterThan(BattleManager.timeNow - duration))
        {
            if (!offencer.IsDead() && !outList.Contains(offencer.token.presenter))
                outList.Add(offencer.token.presenter);
        }
    }
}
