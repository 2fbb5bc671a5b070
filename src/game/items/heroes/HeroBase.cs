namespace Hexhold.Items;

/// <summary>The definition of a hero, with the table of levels.</summary>
public sealed class HeroBase
{
    /// <summary>The name under which error messages mention it.</summary>
    public string name = "";
    public HeroInfo info = new();
    public HeroType heroType;

    /// <summary>The figure on the world map; it carries a <see cref="CharacterAnimatorWorld"/>.</summary>
    public Template? characterAnimator;
    public List<SlotType> slots = [];

    /// <summary>Only the move speed is read: the squad's pace on the world map.</summary>
    public List<ItemParam> listParams = [];
    public List<HeroLevel> levels = [];

    public int ID => info.ID;

    public HeroLevel? GetLevel(int level) => levels.Find(entry => entry.level == level);

    /// <summary>The entry of a level that must exist.</summary>
    public HeroLevel RequireLevel(int level) =>
        GetLevel(level) ?? throw new GameDesignException($"Hero {name} has no level {level}");

    public ItemParam? GetParam(ParamType paramType) => listParams.OfType(paramType);

    public float GetParamValue(ParamType paramType) => listParams.ValueOf(paramType);
}
