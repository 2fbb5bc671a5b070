/*
 * Lists the kinds of hex by which records, terrain definitions and tiles refer to each other, with
 * explicit values so that adding one shifts no other.
 */
namespace Hexhold.WorldMap;

/// <summary>The terrain or kind of a hex.</summary>
public enum HexType
{
    None = 0,
    TownBarracks = 1,
    TownArchery = 2,
    TownStable = 3,
    TownBuild = 90,
    TownProd = 91,
    Forest = 110,
    ForestRedWood = 111,
    Mountains = 120,
    MountainsMithril = 121,
    MountainsAlchemical = 122,
    /// <summary>
    /// Like Swamp and Water, rejected by HexData.IsImpassable and so left out of the walkable
    /// ground.
    /// </summary>
    MountainsImpassable = 129,
    Grassland = 130,
    GrasslandWeaving = 131,
    GrasslandMint = 132,
    Ground = 140,
    Swamp = 150,
    Water = 160,
    BossGiant = 501,
    BossMammoth = 502,
    BossCemetery = 503,
    BossBear = 504,
    BossKnight = 505,
    BossMagician = 506,
}
