namespace Hexhold.Units;

/// <summary>The masks that let every unit through a search.</summary>
public static class Masks
{
    public const CombatUnitMask AllUnits = (CombatUnitMask)(-1);
    public const PlayerMask AllPlayers = (PlayerMask)(-1);
}
