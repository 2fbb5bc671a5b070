namespace Hexhold.Campaigns;

/// <summary>The rank that the hero has earned in a campaign.</summary>
public enum HeroRank
{
    Ordinary = 0,
    Sergant = 1,
    Corporal = 2,
}
