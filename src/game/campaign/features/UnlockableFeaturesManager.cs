namespace Hexhold.Campaigns;

/// <summary>Tells which buildings and abilities the campaign has unlocked. What it does not list is open.</summary>
public sealed class UnlockableFeaturesManager(List<UnlockableFeatureState> features)
{
    public bool IsBuildingUnlocked(BuildType type) =>
        IsUnlocked(
            type switch
            {
                BuildType.Barracks => UnlockableFeatureIds.Building_Barrack,
                BuildType.Archery => UnlockableFeatureIds.Building_Archery,
                BuildType.Stable => UnlockableFeatureIds.Building_Stable,
                BuildType.House => UnlockableFeatureIds.Building_House,
                BuildType.Mill => UnlockableFeatureIds.Building_Mill,
                BuildType.Tower => UnlockableFeatureIds.Building_Tower,
                BuildType.Trebushet => UnlockableFeatureIds.Building_Trebushet,
                _ => UnlockableFeatureIds.Nothing,
            }
        );

    public bool IsAbilityUnlocked(AbilityType type) =>
        IsUnlocked((UnlockableFeatureIds)((int)UnlockableFeatureIds.Ability_Mercenaries + (int)type));

    private bool IsUnlocked(UnlockableFeatureIds id) => features.Find(feature => feature.Id == id)?.IsUnlocked ?? true;
}
