namespace Hexhold.CampaignMapBaking;

/// <summary>The parts of the map that a bake can switch on and off.</summary>
[Flags]
public enum BakingGroups
{
    Background = 1,
    Zones = 2,
    Overlay = 4,
    NeverBake = 8,
}
