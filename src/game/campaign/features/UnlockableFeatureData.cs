namespace Hexhold.Campaigns;

/// <summary>The definition of a building or an ability that the campaign unlocks.</summary>
public sealed class UnlockableFeatureData
{
    public const string ASSET_NAME = nameof(UnlockableFeatureData);

    public UnlockableFeatureIds Id;
    public UnlockableFeatureCategories Category;
    public AbilityType AbilityType = AbilityType.None;
    public BuildType BuildType;
    public ItemBase? Item;
    public Sprite? Icon;
    public Template? PopupArtTemplate;
}
