namespace Hexhold.Items;

/// <summary>A piece of equipment described by its looks per hero type and its figures per rareness.</summary>
public sealed class HeroEquipmentFragment
{
    public Sprite? icon;
    public HeroEquipmentType type;
    public SlotType slotType;
    public EquipTemplate[] templates = [];
    public Settings[] settings = [];

    public Settings GetSettings(RarenessType rarenessType) =>
        settings.First(entry => entry.rarenessType == rarenessType);

    public Template? GetTemplate(HeroType heroType) => templates.First(entry => entry.heroType == heroType).template;

    /// <summary>The figures of the piece at one rareness.</summary>
    public sealed class Settings
    {
        public RarenessType rarenessType;
        public int health;
        public int attackDamage;
        public float attackSpeed;
        public float attackRange;
        public float attackAoERange;
        public float moveSpeed;
        public float rotationSpeed;
        public float sightRange;
        public float heroLifetime;
        public float heroCooldown;
        public int crit;
        public int leech;
    }
}
