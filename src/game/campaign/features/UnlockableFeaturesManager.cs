/*
 * Holds a feature for each definition in the settings and answers queries by id, building, ability
 * or item. Init must run first: it checks the definitions, creates the features, which load their
 * own stored flags, and makes sure that the barracks are available. The lookups share Require,
 * which throws when nothing matches, so a gap in the settings shows up as an exception and not as
 * a locked feature.
 */
namespace Hexhold.Campaigns;

/// <summary>
/// Tells which buildings and abilities the campaign has unlocked. That binds campaign battles only: the realm's own
/// battles, the town and the shop never ask.
/// </summary>
public sealed class UnlockableFeaturesManager
{
    private readonly List<UnlockableFeature> _features = [];

    public void Init(UserDataService? userData) => Init(userData, UnlockableFeaturesSettings.Get());

    /// <summary>
    /// Nothing is a valid question with the answer null. Hence UnlockFeature and AcceptFeature do
    /// nothing for it, and IsFeatureUnlocked returns false.
    /// </summary>
    public UnlockableFeature? GetFeature(UnlockableFeatureIds id) =>
        id == UnlockableFeatureIds.Nothing ? null : Require(data => data.Id == id, "Unknown feature id: " + id);

    public UnlockableFeature GetFeatureByBuilding(BuildType type) =>
        Require(
            data => data.Category == UnlockableFeatureCategories.Building && data.BuildType == type,
            "Missing feature with building: " + type
        );

    public UnlockableFeature GetFeatureByAbility(AbilityType type) =>
        Require(
            data => data.Category == UnlockableFeatureCategories.Ability && data.AbilityType == type,
            "Missing feature with ability: " + type
        );

    /// <summary>
    /// A definition without an item has a null id here, which equals no number, so it is passed
    /// over.
    /// </summary>
    public UnlockableFeature GetFeatureByItemId(int id) =>
        Require(data => data.Item?.ID == id, "Missing feature having item.ID: " + id);

    public UnlockableFeatureCategories GetFeatureCategory(UnlockableFeatureIds id) =>
        GetFeature(id)?.Data.Category ?? UnlockableFeatureCategories.Nothing;

    public bool IsFeatureUnlocked(UnlockableFeatureIds id) => GetFeature(id) is { isUnlocked: true };

    public bool IsBuildingUnlocked(BuildType type) => GetFeatureByBuilding(type).isUnlocked;

    public bool IsAbilityUnlocked(AbilityType type) => GetFeatureByAbility(type).isUnlocked;

    public bool IsItemUnlocked(int itemId) => GetFeatureByItemId(itemId).isUnlocked;

    public void UnlockFeature(UnlockableFeatureIds id) => GetFeature(id)?.Unlock();

    public void AcceptFeature(UnlockableFeatureIds id) => GetFeature(id)?.Accept();

    /// <summary>
    /// Updates the existing objects instead of creating new ones, so references that others hold
    /// stay valid.
    /// </summary>
    public void OnServerProgressLoaded() => _features.ForEach(feature => feature.LoadStateFromUserData());

    internal void Init(UserDataService? userData, UnlockableFeaturesSettings settings)
    {
        _features.Clear();
        // OfType also drops null entries from the list.
        foreach (var data in settings.Features.OfType<UnlockableFeatureData>())
        {
            if (FaultOf(data) is { } fault)
                throw new GameDesignException($"{UnlockableFeatureData.ASSET_NAME} Id={data.Id}: {fault}");
            _features.Add(new UnlockableFeature(userData, data));
        }

        // The barracks are available from the beginning and need no popup, so they are accepted
        // too, after the unlocking that Accept requires. Settings without barracks make this
        // lookup throw.
        if (GetFeatureByBuilding(BuildType.Barracks) is { isUnlocked: false } barracks)
        {
            barracks.Unlock();
            barracks.Accept();
        }
    }

    /// <summary>
    /// Returns null for a usable definition. The order of the cases matters, as the duplicate check
    /// is reached only by one that has passed the others.
    /// </summary>
    private string? FaultOf(UnlockableFeatureData data)
    {
        var category = $"{nameof(UnlockableFeatureCategories)}.{data.Category}";
        return data switch
        {
            { Id: UnlockableFeatureIds.Nothing } => "missing FeatureId",
            { Category: UnlockableFeatureCategories.Building, BuildType: BuildType.None } => "missing BuildType for "
                + category,
            { Category: UnlockableFeatureCategories.Ability, AbilityType: AbilityType.None } =>
                "missing AbilityType for " + category,
            { Category: not (UnlockableFeatureCategories.Building or UnlockableFeatureCategories.Ability) } =>
                throw new NotImplementedException(category),
            _ => _features.Exists(feature => feature.Id == data.Id) ? "duplicate FeatureId" : null,
        };
    }

    private UnlockableFeature Require(Func<UnlockableFeatureData, bool> matches, string error) =>
        _features.Find(feature => matches(feature.Data)) ?? throw new GameDesignException(error);
}
