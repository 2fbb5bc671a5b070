namespace Hexhold.WorldMap;

/// <summary>The constants from which battles grow with distance from home and with the player's land.</summary>
public sealed class BattleGeneratorConst
{
    public const string NAME = "BattleGeneratorConst";

    /// <summary>The distance at which neutral forces fade to nothing.</summary>
    public int hex_range_max = 23;

    /// <summary>The computer's level per hex of the player.</summary>
    public float ai_lvl_step;

    /// <summary>The computer's ability budget per hex of the player.</summary>
    public float ai_ability_step;

    /// <summary>The computer's warriors per step of distance.</summary>
    public float ai_unit_step;

    /// <summary>The share of those warriors that each extra site costs the computer.</summary>
    public float ai_unit_coef;
    public int ai_unit_value;
    public int ai_ability_value;
    public int ai_hero_value;
    public int ai_lvl_value;
    public List<BuildingProbability> buildingProbabilities = [];

    /// <summary>How often the computer and the neutral side put up one kind of building.</summary>
    public sealed class BuildingProbability
    {
        public BuildType buildingType;

        /// <summary>The kind appears once the player holds this many hexes.</summary>
        public int requiredHexCount;
        public float weight;

        /// <summary>A percentage, worked out from the weights by every generation.</summary>
        public float probability;
    }
}
