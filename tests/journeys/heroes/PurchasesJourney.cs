/*
 * One launch sets the player's purse and then makes each kind of purchase: it reads the price from
 * the screen, clicks, and compares the player's data with what that price implies. The builder and
 * the wood are dealt with from the map, the anvil and the charges in town, so GoToTown stands
 * between them. BuyAnAnvil sets the money anew and leaves 40,000, from which BuyCharges pays.
 */
using System.Globalization;
using static Hexhold.Journeys.HeroSteps;
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>Builders, goods, anvils and abilities change hands at the prices shown.</summary>
public sealed class PurchasesJourney : Journey
{
    public override string Name => "purchases";

    protected override Action[] Launches => [Buy];

    private static User Player => GameManager.User;

    /// <summary>
    /// Group separators are allowed, as in "50,000" under an English culture, but no sign or
    /// blanks, so a label with anything else in it throws.
    /// </summary>
    private static int NumberOn(string path) => int.Parse(TextOf(path), NumberStyles.AllowThousands);

    private static void Buy()
    {
        StartOnMap();
        (Player.money, Player.crystals) = (50_000, 500);
        HireABuilder();
        Trade("Sell", sign: -1);
        Trade("Buy", sign: 1);
        GoToTown();
        BuyAnAnvil();
        BuyCharges();
    }

    private static void HireABuilder()
    {
        var (builders, crystals) = (Player.builders, Player.crystals);
        Click("Counters/Hire");
        var price = NumberOn("PopupBuyBuilders/Price");
        Click("PopupBuyBuilders/Hire");
        Assert.Equal((builders + 1, crystals - price), (Player.builders, Player.crystals));
    }

    /// <summary>
    /// The sign gives the direction of the goods, and money moves the other way: selling 40 wood
    /// for 80 with sign -1 means wood - 40 and money + 80.
    /// </summary>
    private static void Trade(string button, int sign)
    {
        Click("HUD/Economy");
        var economy = WaitFor<PopupEconomy>();
        var (wood, money) = (InStore(ItemIds.Wood), Player.money);
        Click($"Item {ItemIds.Wood}/{button}");
        WaitSeconds(0.3f);
        var offered = NumberOn("PopupBuySellItem/Cost");
        var each = float.Parse(TextOf("UnitPrice/Value"), CultureInfo.InvariantCulture);
        Assert.Equal(money, NumberOn("Purse/Value"));
        Click("PopupBuySellItem/Less");
        // One press takes off ten pieces: at 0.5 each, a cost of 100 must drop to 95.
        Assert.Equal(offered - 10 * each, NumberOn("PopupBuySellItem/Cost"));
        // The label reads as the chosen amount, a slash and more; only the part before the slash
        // is parsed.
        var (amount, price) = (
            int.Parse(TextOf("PopupBuySellItem/Chosen").Split('/')[0]),
            NumberOn("PopupBuySellItem/Cost")
        );
        Click("PopupBuySellItem/Confirm");
        Assert.True(amount > 0 && amount % 10 == 0 && price > 0);
        Assert.Equal((wood + sign * amount, money - sign * price), (InStore(ItemIds.Wood), Player.money));
        Dismiss(economy);
    }

    private static void BuyAnAnvil()
    {
        var forge = OpenForge();
        Click("Anvil2/Plus");
        var price = NumberOn("ForMoney/Price");
        // One coin short, so the click must lead to the shop and not to an anvil.
        Player.money = price - 1;
        Click("ForMoney");
        LeaveTheCoinsSection();

        Player.money = price + 40_000;
        Assert.Equal(UIColor.Green, Find("ForMoney").Require<UIButton>().color);
        Click("ForMoney");
        Find("Anvil2/Invitation");
        Find("Anvil3/ForSale");
        // Exactly the price is gone, which also shows that the failed attempt took nothing.
        Assert.Equal(40_000, Player.money);
        Dismiss(forge);
    }

    private static void BuyCharges()
    {
        var (charges, money) = (Player.GetAbilityAmount(ItemIds.Mercenaries), Player.money);
        var tavern = WorldStatic.GetTownHex(BuildType.Tavern)!;
        tavern.SetProject(BuildType.Tavern, 1);
        WaitUntil(() => tavern.buildStatus is BuildStatus.Idle or BuildStatus.Produce, "the tavern", 120);
        ClickTownBuilding(BuildType.Tavern);
        Click("Ability/Buy");
        Click("PopupBuyAbility/Minus");
        // A held button goes on counting. How far it gets in 1.2 seconds depends on timing, hence
        // the range below; the amount and price are read only after the release.
        Press(PlaceOf("PopupBuyAbility/Plus"));
        WaitSeconds(1.2f);
        Release();
        var (amount, price) = (NumberOn("PopupBuyAbility/Amount"), NumberOn("PopupBuyAbility/Price"));
        Assert.InRange(amount, 4, 8);
        Click("PopupBuyAbility/Buy");
        Assert.Equal((charges + amount, money - price), (Player.GetAbilityAmount(ItemIds.Mercenaries), Player.money));
        Assert.Equal(charges + amount, NumberOn("Ability/Owned"));

        Click("Ability/Video");
        // The video adds one charge to those bought, and the label may take a while to follow.
        WaitUntil(() => NumberOn("Ability/Owned") == charges + amount + 1, "the video's charge to show");
    }
}
