/*
 * Combines a building's fixed numbers, its garrison and its hit points into one target. A hit goes
 * through one of the _TakeHit methods, after which CountWarriors publishes the new strength;
 * UpdateIsDead listens to that count and to the hit points and sets isDead. The hit points are
 * themselves a squad model, so garrison and walls take damage through the same call. attackPace
 * and producePace alter the base intervals at the moment they are read.
 */
namespace Hexhold.Units;

/// <summary>A building's battle state: its garrison takes hits first, its hit points last.</summary>
public partial class BuildingModel : CombatUnitModel
{
    public const int SQUAD_SEND_LIMIT = 1;

    public static readonly BuildType[] buildingTypes =
    [
        .. Enum.GetValues<BuildType>().Where(type => type != BuildType.None).OrderBy(type => (uint)type),
    ];

    internal Pace attackPace;
    internal Pace producePace;
    protected readonly CompositeDisposable compositeDisposable = new(4);
    private float? _ownProduceInterval;

    public BuildingModel(PlayerModel owner, BuildingTTX buildingTTX)
        : base(DamageSystem.DamagePerUnit, owner)
    {
        ttx = buildingTTX;
        _removeSquad = RemoveSquad;
        offencersRingBuffer = new OffencersRingBuffer(owner.player);
        currentLevel = new(buildingTTX.level);
        health = new SquadModel(owner, UnitTTX.Create(WarriorType.Health), 1) { armorPerWarrior = buildingTTX.health };
        // Filled before the subscriptions below, so that UpdateIsDead works from the starting hit
        // points.
        SetHealth();

        this.owner.Subscribe(newOwner => offencersRingBuffer.SetOwner(newOwner.player)).AddTo(compositeDisposable);
        warriorsAmount.Subscribe(UpdateIsDead).AddTo(compositeDisposable);
        health.lastWarriorArmor.Subscribe(UpdateIsDead).AddTo(compositeDisposable);
    }

    /// <summary>The hit points, held as the armour of one stand-in warrior.</summary>
    public SquadModel health { get; }

    /// <summary>The share of each attacker's hit that the building ignores.</summary>
    public ClampedFloat defence { get; } = new(0, 0, 1);
    public OffencersRingBuffer offencersRingBuffer { get; }
    public ObservableValue<int> currentLevel { get; }
    public BuildingTTX ttx { get; }
    public BuildType buildingType => ttx.type;
    public bool canAttack => !attackPace.IsStopped;
    public float attackCooldown => attackPace.Interval(ttx.attackInterval);

    /// <summary>Reads the interval with its buffs; sets this building's base interval.</summary>
    public float produceTime
    {
        // A value that was set can read back changed, since producePace is applied on top of it.
        get => producePace.Interval(_ownProduceInterval ?? ttx.produceInterval);
        set => _ownProduceInterval = value;
    }

    public int damage => ttx.attackDamage;
    public float attackDistance => ttx.attackDistance;
    public int warriorsCapacity => ttx.unitsCapacity;
    public int produceAmount => ttx.produceAmount;
    public float reduceSpeed => ttx.unitsReduceInterval;
    public int capturePoints => ttx.capturePoints;
    public int lossPoints => ttx.lossPoints;
    public float bodyRadius => ttx.bodyRadius;
    public float fowSightRadius => ttx.fowSightRadius;
    public float fowRevealRadius => ttx.fowRevealRadius;
    public int MaxHealth => ttx.health;
    /// <summary>
    /// 50 of 200 gives 0.25; a maximum below 1 gives 0 instead of a division by zero.
    /// </summary>
    public float Health01 => MaxHealth < 1 ? 0 : Maths.Clamp01((float)GetHealth() / MaxHealth);

    public virtual int GetHealth() => health.lastWarriorArmor.Value;

    public virtual void SetHealth(int value) => SetHitPoints(value);

    /// <summary>Restores full hit points for the current owner.</summary>
    public void SetHealth()
    {
        health.owner.Value = owner.Value;
        SetHitPoints(buildingType == BuildType.None ? 0 : MaxHealth);
    }

    public override void Dispose()
    {
        base.Dispose();
        compositeDisposable.Dispose();
    }

    /// <summary>
    /// Only the newest squad, or the hit points when there is none, takes the hit. With a defence
    /// of 0.25 a hit of 40 lands as 30, and if all 30 are absorbed the result is scaled back to 40,
    /// the attacker's measure. A share of 0 returns 0, which avoids the division.
    /// </summary>
    protected override int _TakeHit(CombatUnitModel offencer, int dmg, bool isMeleeHit)
    {
        var share = 1 - defence.clamped;
        var defender = _squads.Count > 0 ? _squads[^1] : null;
        var absorbed = (defender ?? health).TakeHitInsideBuilding((int)(dmg * share));
        // The defender was picked before the hit, so it strikes back even if that hit emptied it.
        if (defender is not null && isMeleeHit)
            offencer.TakeHit(this, defender.attackPerWarrior, isMeleeHit: true);

        CountWarriors();
        offencersRingBuffer.Add(offencer, absorbed);
        return share > 0 ? (int)(absorbed / share) : 0;
    }

    protected override int _TakeHit(int dmg)
    {
        var absorbed = 0;
        // Unlike an attacker's hit, this one ignores defence and spills over: of 50 damage, with
        // 20 and 10 absorbed by two squads, 20 is left for the hit points.
        for (var i = _squads.Count - 1; i >= 0 && absorbed < dmg; i--)
            absorbed += _squads[i].TakeHitInsideBuilding(dmg - absorbed);

        health.TakeHitInsideBuilding(dmg - absorbed);
        CountWarriors();
        return absorbed;
    }

    /// <summary>
    /// Above zero there is one warrior to carry the armour, otherwise none: 80 passes 80 and 1,
    /// while -5 passes 0 and 0.
    /// </summary>
    private void SetHitPoints(int value) => health.SetStrength(Math.Max(0, value), value > 0 ? 1 : 0);

    /// <summary>
    /// Reads both values afresh, whichever stream fired. No warriors but 10 hit points counts as
    /// alive, and a dead building revives when either value rises to 1.
    /// </summary>
    private void UpdateIsDead(int _) => isDead.Value = warriorsAmount.Value < 1 && health.lastWarriorArmor.Value < 1;
}
