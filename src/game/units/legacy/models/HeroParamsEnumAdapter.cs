/*
 * Maps a warrior or ability type to the item parameter that applies to it, or to ParamType.None
 * when none does. The warrior methods share ForWarrior and differ only in the parameter they hand
 * it.
 */
namespace Hexhold.Units;

/// <summary>Which item parameter improves which number of a warrior or an ability.</summary>
public static class HeroParamsEnumAdapter
{
    public static ParamType GetDamageForWarriorSkillEnumValue(WarriorType type) => ForWarrior(type, ParamType.Attack);

    public static ParamType GetArmorForWarriorSkillEnumValue(WarriorType type) => ForWarrior(type, ParamType.Health);

    public static ParamType GetAttackSpeedForWarriorSkillEnumValue(WarriorType type) =>
        ForWarrior(type, ParamType.AttackInterval);

    public static ParamType GetMoveSpeedForWarriorSkillEnumValue(WarriorType type) =>
        ForWarrior(type, ParamType.MoveSpeed);

    public static ParamType GetAbilityCooldownParamEnumValue(AbilityType type) =>
        type is AbilityType.Mercenaries or AbilityType.Arrows or AbilityType.Dragon
            ? ParamType.TimeRecovering
            : ParamType.None;

    /// <summary>
    /// Passes the parameter through for four army types: Archer with Attack gives Attack, while
    /// Skeleton with Attack gives None.
    /// </summary>
    private static ParamType ForWarrior(WarriorType type, ParamType parameter) =>
        type is WarriorType.Archer or WarriorType.Swordsman or WarriorType.Cavalry or WarriorType.Mercenaries
            ? parameter
            : ParamType.None;
}
