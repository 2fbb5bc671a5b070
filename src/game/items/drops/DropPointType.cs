namespace Hexhold.Items;

/// <summary>The places from and to which won items fly.</summary>
public enum DropPointType
{
    None = 0,
    Money = 1,
    Chest = 2,
    CastleMoney = 3,
    CastleBag = 4,
    ButtonMap = 5,
    MineMoney = 6,
    BuildMaterial = 7,
    Build = 9,
    Port = 10,
    Market = 11,
    Forge = 12,
    Ability = 13,
    Kit = 14,
}
