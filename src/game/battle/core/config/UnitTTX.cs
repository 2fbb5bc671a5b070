/*
 * Holds the combat numbers of one warrior type, with defaults that stand until a configuration
 * step overwrites them.
 */
namespace Hexhold.BattleCore;

/// <summary>The stats of one type of warrior in one army.</summary>
public sealed class UnitTTX : ConfigObject
{
    public WarriorType type;
    public int level;
    public int health = 2;
    public int attackDamage = 10;
    public float attackInterval = 1f;
    public float attackDistance = 1f;
    public float moveSpeed = 0.5f;
    public float moveReduceModifier = 1f;
    public float rotateSpeed = 400f;
    public float bodyRadius = 0.3f;
    public float fowSightRadius = 1f;
    public float fowRevealRadius = 0.5f;

    public static UnitTTX Create(WarriorType type) => new() { type = type };

    public override void Init() { }

    /// <summary>
    /// A memberwise copy is enough for the fields declared here, as they are numbers and an enum.
    /// </summary>
    public override UnitTTX Clone() => (UnitTTX)MemberwiseClone();

    public override string ToString() => $"{nameof(UnitTTX)}({type})";
}
