namespace Hexhold.Backend;

/// <summary>The stages of an advertisement's reward.</summary>
public enum AdRewardActionIds
{
    None = 0,
    RewardReady = 1,
    RewardShown = 2,
    RewardTaken = 3,
}
