/*
 * Reports gold purchases, one method for each kind, with the gold passed last.
 */
namespace Hexhold.Backend;

/// <summary>Hears of purchases for gold.</summary>
public interface IBuyingEventHandler
{
    void BuyingAbilityEvent(AbilityType ability, int gold);
    void BuyingCampaignEvent(int campaign, int gold);
    void BuyingFullEnergyEvent(int lives, int gold);
}
