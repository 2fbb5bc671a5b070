namespace Hexhold.Backend;

/// <summary>Offers screens a reward for watching a video.</summary>
public sealed class AdController
{
    private readonly IAd _adsAdapter = new RewardedAdAdapter(GameStart.Services.Ads);

    public static AdLocation GetAdLocationForBuildSpeedUp(BuildType buildType)
    {
        var location = buildType switch
        {
            BuildType.Archery => AdLocation.Town_BuildSpeedUp_Archery,
            BuildType.Barracks => AdLocation.Town_BuildSpeedUp_Barracks,
            BuildType.Stable => AdLocation.Town_BuildSpeedUp_Stable,
            BuildType.Tower => AdLocation.Town_BuildSpeedUp_Tower,
            BuildType.Trebushet => AdLocation.Town_BuildSpeedUp_Trebushet,
            BuildType.House => AdLocation.Town_BuildSpeedUp_House,
            BuildType.Ballista => AdLocation.Town_BuildSpeedUp_Ballista,
            BuildType.Tavern => AdLocation.Town_BuildSpeedUp_Tavern,
            BuildType.DragonStone => AdLocation.Town_BuildSpeedUp_Dragon,
            BuildType.Forge => AdLocation.Town_BuildSpeedUp_Forge,
            // The world's buildings and their locations have the same numbers.
            >= BuildType.Town and <= BuildType.Fort => (AdLocation)buildType,
            _ => AdLocation.None,
        };
        if (location == AdLocation.None)
            Log.Error("No AdLocation associated with build type=" + buildType);
        return location;
    }

    /// <summary>Makes a button show the location's video; the action runs if it is watched to the end.</summary>
    public void BindButton(AdLocation location, ImprovedButton button, Action rewardAction) =>
        _adsAdapter.BindButton(location, button, rewardAction);

    public void UnbindButton(AdLocation location) => _adsAdapter.UnbindButton(location);
}
