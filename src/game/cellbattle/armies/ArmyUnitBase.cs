namespace Hexhold.CellBattle;

/// <summary>The definition of one kind of troop.</summary>
public sealed class ArmyUnitBase
{
    public ArmyUnitType type;
    public List<ArmyUnitLevel> levels = [];
    public Sprite? icon;

    /// <summary>The parameters that hold at every level.</summary>
    public List<ItemParam> listParams = [];

    public string name => Texts.Get($"CellBattle.{type}");
    public string desc => Texts.Get(DescriptionKey(type));

    public static string DescriptionKey(ArmyUnitType type) => $"CellBattle.{type}.Description";

    public ArmyUnitLevel? GetUnitLevel(int level) => levels.Find(entry => entry.level == level);
}
