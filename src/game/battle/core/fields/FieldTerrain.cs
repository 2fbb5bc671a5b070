namespace Hexhold.BattleCore;

/// <summary>The landscape of a battlefield, which decides how it is painted and which hexes fight on it.</summary>
public enum FieldTerrain
{
    Meadow,
    Forest,
    Mountain,
    Barren,
    Cemetery,
}
