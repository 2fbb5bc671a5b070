/*
 * Watches for enemy squads that leave for the computer's buildings and answers each burst with a
 * pocket squad, if one is left. The event handler only records attackers by target; Update, which
 * must be called regularly, decides when a burst is complete and lets Answer choose the squad.
 * Attacks take the other way in: the sending selector asks CanAttackWithPocketSquads and then
 * calls GenerateSquadsForAttack. Both ways end in Spawn, which starts the cooldown they share.
 */
namespace Hexhold.BattleAI;

/// <summary>Drops the computer's pocket squads: to counter a burst of attackers, or to open an attack of its own.</summary>
public sealed class PocketSquadsManager : IDisposable
{
    public const float DecisionMinTime = 0.25f;
    public const float DecisionMaxTime = 0.75f;
    public const int AttackWithPocketSquadProbability = 25;
    public const int DefendWithPocketSquadProbability = 50;
    public const int DefendWithRandomPocketSquadProbability = 20;

    /// <summary>Attackers nearer than this are met at the door.</summary>
    private const float CounterAttackMinDistance = 3f;

    /// <summary>
    /// Keyed by the building under attack. An entry gets its first attacker as soon as it is made,
    /// so its list is never empty when an answer is chosen.
    /// </summary>
    private readonly Dictionary<BuildingPresenterProxy, SendingData> _sendingData = [];
    private readonly PlayerController _playerController;
    private readonly AIBattleActionsRegistry _aiBattleRegistry;
    private readonly PocketSquadGenerating _pocketSquadGenerating;

    /// <summary>The time from which the next drop is allowed.</summary>
    private float _timer = float.MinValue;

    public PocketSquadsManager(PlayerController playerController, AIBattleActionsRegistry registry)
    {
        _playerController = playerController;
        _aiBattleRegistry = registry;
        _pocketSquadGenerating = new PocketSquadGenerating(playerController.battleManager, playerController);
        EventDispatcher.Subscribe(EventName.BattleBuildingCreatedSquad, OnBattleBuildingCreatedSquad);
    }

    /// <summary>
    /// Read anew on each use. No hero, or one of level 0, gives an empty array, which switches all
    /// drops off.
    /// </summary>
    private HeroTTX.PocketSquad[] pocketSquads =>
        _playerController.playerModel.armyConfig.heroTTX is { level: > 0 } hero ? hero.PocketSquads : [];

    /// <summary>
    /// Ends the constructor's subscription; without this call the handler would stay registered
    /// after the battle's use of it.
    /// </summary>
    public void Dispose() =>
        EventDispatcher.Unsubscribe(EventName.BattleBuildingCreatedSquad, OnBattleBuildingCreatedSquad);

    public void Update()
    {
        // The answer may have to wait for a cooldown, and must not fall beside a building that is lost by then.
        foreach (var building in _sendingData.Keys)
        {
            if (building.controller != _playerController)
                _sendingData.Remove(building);
        }
        // Entries stay in place through a cooldown and are considered once it is over.
        if (!CanUpdate())
            return;

        foreach (var (building, attack) in _sendingData)
        {
            if (!attack.NeedToMakeDecision())
                continue;
            Answer(building, attack);
            // Removed even when Answer drops nothing, so each burst gets one decision. Dictionary
            // permits Remove during enumeration, but adding an entry here would break the loop.
            _sendingData.Remove(building);
        }
    }

    /// <summary>
    /// The chance is rolled only when a drop is possible at all.
    /// </summary>
    public bool CanAttackWithPocketSquads() => CanUpdate() && Chance(AttackWithPocketSquadProbability);

    /// <summary>Drops a squad at the building, and calls back when it has had time to walk in.</summary>
    public void GenerateSquadsForAttack(BuildingPresenterProxy fromBuilding, Action callback)
    {
        Spawn(GetRandomPocketSquad(), fromBuilding);
        // Runs the callback 2 to 4 seconds later even if no squad was left to drop, so the attack
        // itself still goes ahead.
        _playerController.After(Rng.Range(2f, 4f), callback);
    }

    /// <summary>
    /// A chance of 25 draws from 0 to 3 and wins on 0. The division is whole, so use divisors of
    /// 100: 30 would act as one in three.
    /// </summary>
    private static bool Chance(int percent) => Rng.Range(0, 100 / percent) == 0;

    private bool CanUpdate() => Time.Now >= _timer && HasPocketSquads();

    private bool HasPocketSquads() => Array.Exists(pocketSquads, static squad => squad.UseCount > 0);

    private HeroTTX.PocketSquad? GetPocketSquad(WarriorType type) =>
        Array.Find(pocketSquads, squad => squad.WarriorType == type && squad.UseCount > 0);

    private HeroTTX.PocketSquad? GetRandomPocketSquad() =>
        Array.FindAll(pocketSquads, squad => squad.UseCount > 0) is { Length: > 0 } left
            ? left[Rng.Range(0, left.Length)]
            : null;

    private void OnBattleBuildingCreatedSquad(object[] args)
    {
        var squad = (SquadPresenter)args[0];
        // Squads that leave during a cooldown are not recorded. Own squads, and those bound for
        // somewhere other than the computer's buildings, are ignored.
        if (
            !CanUpdate()
            || squad.controller == _playerController
            || squad.destinationBuildingProxy is not { } building
            || building.controller != _playerController
        )
            return;

        if (!_sendingData.TryGetValue(building, out var attack))
            _sendingData[building] = attack = new SendingData();
        attack.Add(squad);
    }

    private void Answer(BuildingPresenterProxy building, SendingData attack)
    {
        // Without a counter to the main attacking type, or with none of that counter left, a
        // random squad is dropped one time in five.
        if (attack.PrevailingWarriorType().CounteredBy() is not { } counter || GetPocketSquad(counter) is not { } squad)
        {
            if (Chance(DefendWithRandomPocketSquadProbability))
                Spawn(GetRandomPocketSquad(), building);
            return;
        }

        var attacker = attack.Attackers[Rng.Range(0, attack.Attackers.Count)].Squad;
        // The sortie is an extra, sent half the time and only against a living attacker that is
        // still far enough away; the counter squad is dropped in either case.
        if (
            !attacker.IsDead()
            && Vector2.Distance(attacker.token.position, building.logicalPosition.XY) >= CounterAttackMinDistance
            && Chance(DefendWithPocketSquadProbability)
        )
        {
            // Read now, so the sortie heads for where the attacker stood at the time of the
            // answer, not where it is 3 to 5 seconds later.
            var place = attacker.token.position;
            _playerController.After(
                Rng.Range(3f, 5f),
                () => _aiBattleRegistry.TryPushAction(SelectionSolution.ToPoint(building, place, 1))
            );
        }
        Spawn(squad, building);
    }

    private void Spawn(HeroTTX.PocketSquad? squad, BuildingPresenterProxy building)
    {
        if (squad == null)
            return;
        _pocketSquadGenerating.Spawn(null, squad, building);
        // One timer serves every pocket squad, so the cooldown of the dropped one holds back the
        // others too.
        _timer = Time.Now + squad.Cooldown;
    }

    /// <summary>The enemy squads seen leaving for one building.</summary>
    private sealed class SendingData
    {
        private const int LongestBurst = 10;

        private float _lastAddingTime = float.MinValue;

        /// <summary>Their kinds are noted now: by the time of the answer a pooled squad may be another.</summary>
        public List<(LiveToken Squad, WarriorType Kind)> Attackers { get; } = new(32);

        public void Add(SquadPresenter squad)
        {
            Attackers.Add((new LiveToken(squad), squad.token.warriorType));
            _lastAddingTime = Time.Now;
        }

        /// <summary>Of equally many, the type that appeared later.</summary>
        public WarriorType PrevailingWarriorType() =>
            Attackers
                .CountBy(attacker => attacker.Kind)
                .Aggregate((best, next) => best.Value > next.Value ? best : next)
                .Key;

        /// <summary>
        /// The eleventh attacker forces a decision at once. Otherwise the burst must pause, and the
        /// limit is drawn again at each check: a pause under 0.25 seconds never suffices, one of
        /// 0.75 always does.
        /// </summary>
        public bool NeedToMakeDecision() =>
            Attackers.Count > LongestBurst || Time.Now - _lastAddingTime >= Rng.Range(DecisionMinTime, DecisionMaxTime);
    }
}
