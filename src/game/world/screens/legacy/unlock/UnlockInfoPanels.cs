namespace Hexhold.WorldScreens;

/// <summary>The arrangements of <see cref="PopupUnlockInfo"/>.</summary>
public enum UnlockInfoPanels
{
    AllOff,
    Mill,
    Forge,
    ProduceBuilding,
    AbilityBuilding,
    Award,
}
