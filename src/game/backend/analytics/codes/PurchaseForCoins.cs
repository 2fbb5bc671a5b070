namespace Hexhold.Backend;

/// <summary>The kinds of thing bought for gold.</summary>
public enum PurchaseForCoins : byte
{
    Ability = 0,
    Avatar = 1,
    Frame = 2,
    Material = 3,
    BuildingUpgrade = 4,
}
