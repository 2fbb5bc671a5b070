namespace Hexhold.Shopping;

/// <summary>What completes an award event.</summary>
public enum AwardEventType
{
    HeroLevel = 0,
    BuildingLevel = 1,
    BuyVip = 2,
    AddFriends = 3,
    PlayInRating = 4,
    LeagueInRating = 5,
}
