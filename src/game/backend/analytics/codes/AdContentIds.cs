namespace Hexhold.Backend;

/// <summary>What an advertisement showed.</summary>
public enum AdContentIds
{
    Nothing = 0,
    RewardedVideo = 1,
    DrovemereBanner = 2,
    LanternwayHollowmarchBanner = 3,
}
