namespace Hexhold.Animation;

/// <summary>The names by which a hero's model is steered and dressed.</summary>
public static class ModelParameters
{
    public const string Move = "move";
    public const string MoveSpeed = "speed_move";
    public const string Attack = "attack";
    public const string Attack2 = "attack2";
    public const string AttackLong = "attack_long";
    public const string AttackSpeed = "attack_speed";
    public const string Die = "die";
    public const string Weapon = "weapon";
    public const string WeaponChange = "weapon_change";
    public const string PlanePosition = "_PlanePosition";

    public const string RightHandPivot = "weapons_point1";
    public const string LeftHandPivot = "weapons_point2";
    public const string HeadPivot = "head_point";
    public const string ChestPivot = "chest_point";
    public const string FeetPivot = "feet_point";
    public const string HandsPivot = "hands_point";
}
