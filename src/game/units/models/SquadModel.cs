/*
 * Holds a squad as two totals, its shared armour and its warriors, from which the armour of the
 * last, possibly wounded warrior is worked out. Joining, leaving, defence buffs and hits compute
 * new totals and store them through SetStrength, which ends in SetDead. That keeps the
 * observables, the death flag and the owner's list of squads in step. Hits come through TakeHit in
 * the base class or through TakeHitInsideBuilding, and both end in _TakeHit.
 */
using System.Diagnostics.CodeAnalysis;

namespace Hexhold.Units;

/// <summary>Warriors of one kind who share their armour; only the last of them can be wounded.</summary>
public class SquadModel : CombatUnitModel
{
    public const float UNITS_COUNT_DAMAGE_MODIFIER = 1;
    private const float ShortestCoolDown = 0.001f;

    public static readonly WarriorType[] warriorsTypes = Enum.GetValues<WarriorType>();

    internal Pace attackPace;
    internal Pace movePace;

    public SquadModel(PlayerModel owner, UnitTTX unitTTX, int warriorsCount)
        : this(owner, unitTTX, warriorsCount, unitTTX.health * warriorsCount, unitTTX.health) { }

    public SquadModel(PlayerModel owner, UnitTTX unitTTX, int warriorsCount, int armor, int armorPerWarrior)
        : base(DamageSystem.WholeDamage, owner)
    {
        ttx = unitTTX;
        this.armorPerWarrior = armorPerWarrior;
        attackPerWarrior = unitTTX.attackDamage;
        armorPoints = new(armor);
        this.warriorsCount = new(warriorsCount);
        // Reads armorPerWarrior, which therefore has to be set above.
        lastWarriorArmor = new(GetLastWarriorArmor(armor, warriorsCount));
        isDead.Value = warriorsCount < 1;
        if (warriorType != WarriorType.Health && !isDead.Value)
            owner.squads.Add(this);
    }

    /// <summary>Raised once for every warrior that a hit kills.</summary>
    public event Action? onWarriorDead;

    /// <summary>Raised when the last warrior has fallen, left or joined another squad.</summary>
    public event Action<SquadModel>? Emptied;

    public ObservableValue<int> armorPoints { get; }
    public ObservableValue<int> warriorsCount { get; }
    public ObservableValue<int> lastWarriorArmor { get; }
    public UnitTTX ttx { get; }
    public int armorPerWarrior { get; set; }
    public int attackPerWarrior { get; set; }
    public bool canAttack => !attackPace.IsStopped;
    /// <summary>
    /// A stopped pace gives float.MaxValue, and strong haste cannot bring the wait below
    /// ShortestCoolDown.
    /// </summary>
    public float attackCoolDown => Math.Max(ShortestCoolDown, attackPace.Interval(ttx.attackInterval));
    public float moveSpeed => movePace.Speed(ttx.moveSpeed);
    public WarriorType warriorType => ttx.type;
    public float attackDistance => ttx.attackDistance;
    public float rotateSpeed => ttx.rotateSpeed;
    public float moveReduce => ttx.moveReduceModifier;
    public float bodyRadius => ttx.bodyRadius;
    public float fowSightRadius => ttx.fowSightRadius;
    public float fowRevealRadius => ttx.fowRevealRadius;
    public float lastWarriorArmor01 =>
        armorPerWarrior < 1 ? 0 : Maths.Clamp01((float)lastWarriorArmor.Value / armorPerWarrior);
    /// <summary>
    /// The first warrior counts in full and the modifier weighs the others; at 1, three warriors
    /// with 4 attack deal (2 * 1 + 1) * 4 = 12.
    /// </summary>
    public virtual int damage =>
        (int)(((warriorsCount.Value - 1) * UNITS_COUNT_DAMAGE_MODIFIER + 1) * attackPerWarrior);

    /// <summary>The armour left for the last warrior when all the others are whole.</summary>
    public int GetLastWarriorArmor(int armor, int warriors) =>
        armor == 0 || warriors < 1 ? 0 : Math.Max(0, armor + armorPerWarrior - warriors * armorPerWarrior);

    public void IncreaseWarriorsAmount(int n) =>
        SetStrength(armorPoints.Value + n * armorPerWarrior, warriorsCount.Value + n);

    /// <summary>Removes warriors, the wounded one first.</summary>
    public void DecreaseWarriorsAmount(int n)
    {
        // Each pass works out a new last warrior: with 10 armour each and 25 in all, taking two
        // from three removes 5, then 10, and leaves 10.
        for (var i = 0; i < n; i++)
            SetStrength(armorPoints.Value - lastWarriorArmor.Value, warriorsCount.Value - 1);
    }

    public bool TryDetachSquad(int count, [NotNullWhen(true)] out SquadModel? squad)
    {
        squad = null;
        if (count < 1 || count > warriorsCount.Value)
            return false;

        var armorBefore = armorPoints.Value;
        DecreaseWarriorsAmount(count);
        // The armour that was removed goes with the detached warriors, so the total is kept: of
        // 25, 15 goes and 10 stays.
        squad = new SquadModel(owner.Value, ttx, count, armorBefore - armorPoints.Value, armorPerWarrior);
        return true;
    }

    /// <summary>Takes in the warriors of another squad, which is dead from then on.</summary>
    public void AttachSquad(SquadModel squad)
    {
        if (squad.warriorType != warriorType)
            throw new SquadException("Can't merge squad with different unit types");

        // Done first, so that the other squad leaves its owner's list before this one grows. Its
        // counts keep their values and are read next.
        squad.SetDead(true);
        SetStrength(armorPoints.Value + squad.armorPoints.Value, warriorsCount.Value + squad.warriorsCount.Value);
    }

    public void OnSquadAttachedToBuilding() => onWarriorDead = null;

    public void IncreaseSquadDefence(int addedArmorPerWarrior)
    {
        // Has to change before SetStrength, which measures the last warrior with it. Adding 2 to
        // 10 for three warriors with 25 armour gives 31, and the last has 31 - 24 = 7: still 5
        // short, as before.
        armorPerWarrior += addedArmorPerWarrior;
        SetStrength(armorPoints.Value + addedArmorPerWarrior * warriorsCount.Value, warriorsCount.Value);
    }

    public void DecreaseSquadDefence(int removedArmorPerWarrior) => IncreaseSquadDefence(-removedArmorPerWarrior);

    /// <summary>
    /// Goes round TakeHit, so the damage is not modified and onDamageReceived is not raised.
    /// </summary>
    public int TakeHitInsideBuilding(int damage) => _TakeHit(damage);

    internal void SetStrength(int armor, int warriors) =>
        SetStrength(armor, warriors, GetLastWarriorArmor(armor, warriors));

    private void SetStrength(int armor, int warriors, int last)
    {
        armorPoints.Value = armor;
        warriorsCount.Value = warriors;

        // A building watches this one, and may refill its hit points from inside the notification.
        lastWarriorArmor.Value = last;
        // Reads the count again, because a refill from inside that notification may have changed
        // it.
        SetDead(warriorsCount.Value < 1);
    }

    protected override int _TakeHit(int dmg)
    {
        if (dmg <= 0)
            return 0;

        var (armor, last, warriors) = (armorPoints.Value, lastWarriorArmor.Value, warriorsCount.Value);
        var used = 0;
        // With 10 armour each and 25 in all, a hit of 12 takes the wounded warrior's 5, kills him,
        // and takes 7 from the next, who keeps 3. The loop works on copies that are stored once at
        // the end, so onWarriorDead handlers still see the old counts.
        while (used < dmg && warriors > 0)
        {
            var taken = Math.Min(last, dmg - used);
            armor -= taken;
            last -= taken;
            used += taken;
            if (last > 0)
                break;

            onWarriorDead?.Invoke();
            last = GetLastWarriorArmor(armor, --warriors);
        }
        SetStrength(armor, warriors, last);
        return used;
    }

    protected override int _TakeHit(CombatUnitModel offencer, int dmg, bool isMeleeHit) => _TakeHit(dmg);

    private void SetDead(bool dead)
    {
        if (isDead.Value == dead)
            return;

        // Off the list before isDead changes, so whoever watches isDead no longer finds the squad
        // there.
        if (dead)
            owner.Value.squads.Remove(this);
        isDead.Value = dead;
        if (dead)
            Emptied?.Invoke(this);
    }
}
