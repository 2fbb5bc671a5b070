namespace Hexhold.Campaigns;

/// <summary>The record through which the campaign map's manager, missions, input and camera find each other.</summary>
public sealed class CampaignMapContext
{
    public required Camera mapCamera;
    public required CampaignMapCameraman cameraman;
    public required CampaignMapManager mapManager;
    public required CampaignMapBaking.CampaignMapBaker mapBaker;

    /// <summary>Taps look for colliders on this layer only.</summary>
    public required int layerMapObjects;

    public required Camera uiCamera;
    public required CampaignMapInput input;

    /// <summary>Holds what hovers over the towers.</summary>
    public required SceneObject rootTowerOvers;

    /// <summary>No mission of this campaign holds a chest.</summary>
    public required Template<UIChestBonus> chestBonusTemplate;

    public required Template<UIUnlockableFeature> featureUnlockTemplate;
    public required AvatarTextureMaker textureMaker;

    public bool isUserInputEnabled
    {
        get => input.isUserInputEnabled;
        set => input.isUserInputEnabled = value;
    }

    public bool isInteractableHUD => input.isInteractableHUD;

    public void Init()
    {
        input.InitForCampaignMap(this);
        cameraman.InitForCampaignMap(this);
    }
}
