/*
 * Gathers the battle interface's sprites, colours and icon templates in one shared object, built
 * when Default is first read. The constructor fills the dictionaries by building and ability type,
 * and the getters only read them, so asking for a type that was not registered throws
 * KeyNotFoundException. Arrays per side come from BySide and are indexed by the Player value.
 */
namespace Hexhold.BattleCore;

/// <summary>The icons and colours of the battle's interface.</summary>
public sealed partial class BattleGraphicsRepository
{
    /// <summary>
    /// Each type listed here needs a sprite for every side, and a type left out has neither overlay
    /// nor icon.
    /// </summary>
    private static readonly BuildType[] FieldBuildings =
    [
        BuildType.Tower,
        BuildType.Archery,
        BuildType.Barracks,
        BuildType.Mill,
        BuildType.Stable,
        BuildType.Castle,
        BuildType.House,
        BuildType.Trebushet,
        BuildType.Ruin,
    ];

    private static BattleGraphicsRepository? _default;

    private readonly Dictionary<BuildType, Template<Image>> uiBuildings = [];
    private readonly Dictionary<BuildType, Sprite[]> buildingsOverlays = [];
    private readonly Dictionary<AbilityType, Sprite> abilitiesButtonIcons = [];
    private readonly Dictionary<AbilityType, Template<ParticleSystem>> abilitiesButtonFxTemplates = [];

    private readonly Dictionary<Resource, Sprite> resourcesSprites = new()
    {
        [Resource.Food] = Sprites.Get("icons/food"),
        [Resource.Gold] = Sprites.Get("icons/coin"),
    };

    private BattleGraphicsRepository()
    {
        foreach (var type in FieldBuildings)
        {
            // The lower-case enum name is part of the sprite path, so Tower on the blue side loads
            // battle/tower_1_blue. Renaming an enum member changes the path.
            var name = type.ToString().ToLowerInvariant();
            var overlays = buildingsOverlays[type] = BySide(side => Sprites.Get($"battle/{name}_1_{side}"));
            // The icon uses Player1's overlay whichever side is playing. The overlays variable is
            // declared inside the loop, so each template captures the array of its own building.
            uiBuildings[type] = new(() => BuildIcon(overlays[(int)Player.Player1]));
        }

        // Only these four abilities are registered; another one needs a line here before its icon
        // or effect can be asked for.
        AddAbility(AbilityType.Mercenaries, "icons/ability_mercenaries", "#8fe04a");
        AddAbility(AbilityType.Arrows, "icons/ability_arrows", "#ffc93f");
        AddAbility(AbilityType.Dragon, "icons/ability_dragon", "#ff8a3d");
        AddAbility(AbilityType.Hero, "icons/ability_hero", "#8fd4ff");
    }

    /// <summary>
    /// The private constructor makes this the only way for other classes to get an instance.
    /// </summary>
    public static BattleGraphicsRepository Default => _default ??= new BattleGraphicsRepository();

    /// <summary>The colour of each side, by <see cref="Player"/> value.</summary>
    public static Color[] SideColors =>
        BySide(side =>
            Color.Hex(
                side switch
                {
                    "blue" => "#3f8cf2",
                    "red" => "#e5433a",
                    _ => "#a9a6b3",
                }
            )
        );

    public Color humanDamageColor { get; } = Color.Hex("#ff6a5c");
    public Color enemyDamageColor { get; } = Color.Hex("#ffd84a");
    public Color humanHealingColor { get; } = Color.Hex("#8fe04a");
    public Color enemyHealingColor { get; } = Color.Hex("#c79bff");
    /// <summary>
    /// Created before the constructor body runs, which works because it relies only on static
    /// helpers and not on the dictionaries filled there.
    /// </summary>
    public BuildingHUDGraphics buildingHUD { get; } = new();

    public Sprite GetBuildingOverlaySprite(BuildType buildType, Player player) =>
        buildingsOverlays[buildType][(int)player];

    public Sprite GetAbilityButtonIcon(AbilityType abilityType) => abilitiesButtonIcons[abilityType];

    public Template GetAbilityButtonFXTemplate(AbilityType abilityType) => abilitiesButtonFxTemplates[abilityType];

    public Template GetBuildingIcon(BuildType buildType) => uiBuildings[buildType];

    public Sprite GetResourceSprite(Resource resource) => resourcesSprites[resource];

    /// <summary>All computer sides wear red.</summary>
    private static T[] BySide<T>(Func<string, T> make) =>
        [make("blue"), make("red"), make("red"), make("red"), make("grey")];

    /// <summary>The icon dims while its building cannot be afforded.</summary>
    private static Image BuildIcon(Sprite sprite)
    {
        // Add returns the component, so icon is the Image, and icon.Object leads back to the
        // object that the next components join.
        var icon = new RectObject("Icon").Stretch().Add(new Image { Sprite = sprite, PreserveAspect = true });
        icon.Object.Add<ImageColor>();
        icon.Object.Add(new FadeDecorator { minAlpha = 0.35f });
        return icon;
    }

    /// <summary>
    /// Fills both dictionaries together, so an ability with a button icon also has an effect.
    /// Registering a type twice replaces the first entry.
    /// </summary>
    private void AddAbility(AbilityType type, string icon, string glow)
    {
        abilitiesButtonIcons[type] = Sprites.Get(icon);
        abilitiesButtonFxTemplates[type] = new(() =>
            new SceneObject("Sparks").Add(
                new ParticleSystem
                {
                    Frames = [Sprites.Get("battle/fx_spark")],
                    SortingLayer = SortingLayer.Overlay,
                    Unscaled = true,
                    Burst = 14,
                    Lifetime = 0.45f,
                    StartSpeed = 8f,
                    StartSize = 0.7f,
                    StartColor = Color.Hex(glow),
                    Spread = 360f,
                    Variation = 0.4f,
                    Drag = 3f,
                }
            )
        );
    }
}
