namespace Hexhold.BattleCore;

/// <summary>The stats, equipment and pocket squads of a side's hero.</summary>
public sealed class HeroTTX : ConfigObject
{
    public int level;
    public int health = 300;
    public int attackDamage = 100;
    public float attackInterval = 1f;
    public float attackSplash = 1f;
    public HeroType heroType = HeroType.Necromancer;
    public float swordAttackRadius = 1f;
    public float splashMeleeRadius = 1f;
    public float bowAttackRadius = 2f;
    public float moveSpeed = 1.5f;

    /// <summary>Seconds the hero stays on the field.</summary>
    public float lifeTime = 1f;

    public float cooldown = 1f;
    public float bodyRadius = 0.5f;
    public float fowSightRadius = 1f;
    public float fowRevealRadius = 1f;
    public Template? headEquipTemplate;
    public Template? feetEquipTemplate;
    public Template? handsEquipTemplate;
    public Template? chestEquipTemplate;

    /// <summary>The base id of the worn chest item, or -1.</summary>
    public int chestItemBaseID;

    public Template? leftHandWeaponTemplate;
    public Template? rightHandWeaponTemplate;
    public int crit;
    public int leech;
    public int resurrectionSkeleton;
    public int resurrectionAttack;
    public float resurrectionAttackInterval;
    public float resurrectionTimeLife;

    /// <summary>Swordsmen, archers and cavalry, in this order.</summary>
    public PocketSquad[] PocketSquads = [];

    public StaminaSettings stamina = new(3, 5f);
    public float fireshotRadius = 1f;
    public float fireshotDamage = 1f;

    /// <summary>Seconds that an effect of the hero's attack lasts.</summary>
    public float timeAbility = 8f;

    /// <summary>The army's rating, set when the army is initialised.</summary>
    public int power { get; set; }

    public override void Init()
    {
        if (power < 1)
            throw new InvalidOperationException($"Power not assigned for {this}");
    }

    public override HeroTTX Clone()
    {
        var copy = (HeroTTX)MemberwiseClone();
        copy.PocketSquads = Array.ConvertAll(PocketSquads, squad => squad.Copy());
        copy.stamina = new StaminaSettings(stamina.maxStamina, stamina.staminaCooldown);
        copy.power = 0;
        return copy;
    }

    public override string ToString() => nameof(HeroTTX);

    /// <summary>Warriors that the hero brings along and drops beside a building of its side.</summary>
    public sealed class PocketSquad
    {
        public WarriorType WarriorType;
        public int WarriorCount;
        public int UseCount;
        public float Cooldown;

        public void Spend() => UseCount = Math.Max(0, UseCount - 1);

        internal PocketSquad Copy() => (PocketSquad)MemberwiseClone();
    }
}
