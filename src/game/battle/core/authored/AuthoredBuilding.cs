namespace Hexhold.BattleCore;

/// <summary>A building as a battle's scene starts with it.</summary>
public sealed class AuthoredBuilding
{
    public BuildType type = BuildType.Ruin;
    public Player owner = Player.Neutral;
    public Vector2 at;

    /// <summary>Becomes the level of all its owner's buildings of this type.</summary>
    public int? level;

    public Dictionary<WarriorType, int> garrison = [];

    /// <summary>Is pointed out when the battle starts, as the castle of a castle goal always is.</summary>
    public bool goal;

    /// <summary>The name by which lessons and dialogs find the site, whatever is built on it later.</summary>
    public string? marker;

    /// <summary>A field's fixed buildings, and a neutral ruin on each of its sites.</summary>
    public static IEnumerable<AuthoredBuilding> AllOf(BattleField field, bool withGuards = false) =>
        field
            .buildings.Select(building => new AuthoredBuilding
            {
                type = building.type,
                owner = building.owner,
                at = building.at,
                garrison = { [WarriorType.Swordsman] = withGuards ? building.guard : 0 },
            })
            .Concat(field.sites.Select(site => new AuthoredBuilding { at = site }));
}
