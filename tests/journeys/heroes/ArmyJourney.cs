/*
 * Follows one save through four launches: the first refills the army and trains the hero, the next
 * two hire a second and a third hero, and the last checks that both hirings were kept. Each launch
 * relies on the amounts left by the one before, such as the 30 and 25 swordsmen or the 5 coins, so
 * their order is fixed. Training and the first hiring are also tried with too little to pay, which
 * must lead to the coins section and cost nothing.
 */
using static Hexhold.Journeys.HeroSteps;
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>An army is refilled, a hero trained and another hired.</summary>
public sealed class ArmyJourney : Journey
{
    private const int HigherSwordsman = ItemIds.Pikeman + 2;

    public override string Name => "army";

    protected override Action[] Launches => [RefillAndTrain, Hire, HireInTown, FindAllHired];

    private static int InFort => WorldStatic.GetUnitsInForts()[0];

    private static int InArmy => User.CurrentHero!.GetUnit(WarriorType.Swordsman).amount;

    private static void RefillAndTrain()
    {
        StartOnMap();
        // Of the fort's 35 swordsmen, only 4 are of the first level.
        GlobalStoreController.TakeItem(BuildType.Fort, ItemIds.Pikeman, 31);
        // The swap keeps the total at 35. Since the refill takes 10 and only 4 are of the first
        // level, at least 6 must come from the higher level.
        GlobalStoreController.PutItem(BuildType.Fort, HigherSwordsman, 31);
        var army = OpenArmy();
        Assert.Equal((20, 35), (InArmy, InFort));
        Click("Swordsman/Plus");
        Assert.Equal(("30", "3 / 3"), (TextOf("Swordsman/Amount"), TextOf("PopupHeroArmy/Squads")));
        Assert.Equal(3, FindAll("PlusBlocked").Count());
        // The popup already shows 30, but the army still has 20: Plus only plans the move. Closing
        // the popup carries it out, and the fort drops from 35 to 25.
        Assert.Equal(20, InArmy);
        Dismiss(army);
        Assert.Equal((30, 25), (InArmy, InFort));

        // Climbs to a level that needs at least 100 experience, as the next step would otherwise
        // add a negative amount. That step then leaves exactly 100 missing, which is what the
        // price of 4 pays for.
        while (CurrentHero.expNeededToLvlUp < 100)
            CurrentHero.AddExp(CurrentHero.expNeededToLvlUp);
        CurrentHero.AddExp(CurrentHero.expNeededToLvlUp - 100);
        var level = CurrentHero.level;
        // One crystal short of the price of 4, so Buy has to open the coins section instead of
        // training the hero.
        GameManager.User.crystals = 3;
        var screen = OpenHeroScreen();
        var health = TextOf("Params/Health/Value");
        Click("BuyExperience");
        Assert.Equal("4", TextOf("Purchase/Price"));
        Click("Purchase/Buy");
        LeaveTheCoinsSection();

        GameManager.User.crystals = 4;
        DoubleClick(PlaceOf("Purchase/Buy"));
        // A double click must not buy: the level and the 4 crystals are untouched. The single
        // click that follows spends them.
        Assert.Equal((level, 4), (CurrentHero.level, GameManager.User.crystals));
        Click("Purchase/Buy");
        Assert.Equal((level + 1, 0), (CurrentHero.level, GameManager.User.crystals));
        WaitUntil(() => TextOf("Bar/Caption") == $"0/{CurrentHero.expNeededToLvlUp}", "the bar of the new level");
        WaitUntil(() => !IsShown("PopupHeroInventoryPurchaseHeroExp"), "the training to end");
        Assert.NotEqual(health, TextOf("Params/Health/Value"));

        // With 7 more than the level needs, the missing amount would come to -7, and the popup
        // must offer 0 instead.
        CurrentHero.expValue = CurrentHero.expNeededToLvlUp + 7;
        Click("BuyExperience");
        Assert.Equal("0", TextOf("PopupHeroInventoryPurchaseHeroExp/Experience"));
        Click("PopupHeroInventoryPurchaseHeroExp/Cancel");
        Dismiss(screen);
        // The pennant outside the screen must show the new level as well. Inactive objects are
        // searched too, so it is found even when hidden.
        Assert.Equal(
            $"{level + 1}",
            User.CurrentHero!.GetInChildren<HeroPennant>(includeInactive: true)!
                .GetInChildren<TextRenderer>(includeInactive: true)!
                .Text
        );
    }

    private static void Hire()
    {
        StartOnMap();
        Assert.Equal((30, 25), (InArmy, InFort));
        var (first, second) = (GameManager.User.heroSquads[0], GameManager.User.heroSquads[1]);
        var price = second.hero.heroBase.info.buyPrice;
        // One coin too few, so the first attempt to hire has to end in the coins section.
        GameManager.User.money = price - 1;
        var screen = OpenHeroScreen();
        Click("Portraits/Left");
        // Looking at another portrait must not change who is the current hero.
        Assert.Same(first, User.CurrentHero);
        Click("Side/Hire");
        Click("PopupHeroInventoryPurchaseHero/Buy");
        LeaveTheCoinsSection();
        Dismiss(WaitFor<PopupHeroInventoryPurchaseHero>());
        Assert.Equal($"{second.hero.GetPower()}", TextOf("Heroes/Power"));

        GameManager.User.money = price + 5;
        Click("Side/Hire");
        Click("PopupHeroInventoryPurchaseHero/Buy");
        Find("Side/Level");
        // The purse held the price and 5 more, so exactly the price was taken.
        Assert.Equal((true, 5), (second.data.isActive, GameManager.User.money));
        Assert.Empty(second.hero.equipments);
        Assert.Contains(second.position, WorldStatic.GetHexNeighbors(MapLayers.Home).Keys);
        Click("Portraits/Left");
        Dismiss(screen);

        Assert.Equal("5", TextOf("HUD/Money"));
        // Hiring leaves the first hero in command. The second takes over only when chosen through
        // the hero buttons.
        Assert.Same(first, User.CurrentHero);
        Click("HeroButton/Current");
        Click("HeroButton/Hero1");
        Assert.Same(second, User.CurrentHero);
        WaitForCamera();
        Picture("hired");
    }

    private static void HireInTown()
    {
        StartOnMap();
        var third = GameManager.User.heroSquads[2];
        var offer = third.hero.heroBase.info;
        // Hands out exactly the price of the third hero, so that the 5 coins left from the last
        // launch remain for FindAllHired to count.
        ShopEvents.AddItem.Send(DataManager.CreateItem(offer.moneyBaseId, offer.buyPrice));
        // Moves the unhired squad far from where it should appear, so that FindAllHired can tell
        // that hiring brought it next to the home hex.
        third.Teleport(HexAt(EnemyForest));
        GoToTown();
        ClickTownBuilding(BuildType.Castle);
        DoubleClick(PlaceOf("Portraits/Right"));
        Click("Side/Hire");
        Click("PopupHeroInventoryPurchaseHero/Buy");
        Dismiss(WaitFor<PopupHeroInventory>());
        GoToMap();
    }

    private static void FindAllHired()
    {
        StartOnMap();
        Assert.Equal(5, GameManager.User.money);
        Assert.All(
            GameManager.User.heroSquads.Skip(1),
            squad =>
            {
                Assert.True(squad.data.isActive && squad.Object.IsActive);
                Assert.Empty(squad.hero.equipments);
                Assert.Contains(squad.position, WorldStatic.GetHexNeighbors(MapLayers.Home).Keys);
            }
        );
    }
}
