/*
 * Plays three launches in order: Settle builds on the starting hexes, Expand collects goods and
 * upgrades the barracks and the Town, and Arm drafts recruits, forges a sword and wins the last
 * land. Settle stores its starting time under "began", which later launches recall, so it has to
 * run first. Building, sending and collecting go through small helpers that centre the map before
 * they click. ConquerUpTo drives the growth and is given a total of liberated hexes, not a number
 * to add.
 */
using static Hexhold.Journeys.ConquestSteps;
using static Hexhold.Journeys.HeroSteps;
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>A new game, played with the mouse and without gifts up to a realm of seventeen hexes, within an hour.</summary>
public sealed class FirstHourJourney : Journey
{
    private const int Planks = 211;
    /// <summary>
    /// Conquest goals count from here: 8 and 10 hexes in Settle, 13 in Expand and 17 in Arm.
    /// </summary>
    private const int FirstLand = 7;

    public override string Name => "first-hour";

    protected override Action[] Launches => [Settle, Expand, Arm];

    /// <summary>
    /// Fails to be meaningful before Settle has remembered "began"; the span runs across all three
    /// launches.
    /// </summary>
    private static TimeSpan Played => Clock.UtcNow - Recall<DateTime>("began");

    private static void Settle()
    {
        StartOnMap();
        Remember("began", Clock.UtcNow);
        Found(BuildType.Sawmill, Forest);
        Assert.InRange(Played.TotalMinutes, 0, 1);

        ConquerUpTo(FirstLand + 1);
        Assert.InRange(Played.TotalMinutes, 0, 5);

        Found(BuildType.MineStone, Hills);
        Found(BuildType.WindMill, WestMeadow);
        Found(BuildType.WoodProcessingWorkshop, Meadow);
        Send(Forest, Meadow);
        ConquerUpTo(FirstLand + 3);
        Picture("settled");
    }

    private static void Expand()
    {
        StartOnMap();
        Collect("Goods");
        Found(BuildType.RecruitingHouse, Barrens);
        Send(MapLayers.Home, Barrens);
        UpgradeBarracks();
        ConquerUpTo(FirstLand + 6);

        Collect("Goods");
        Assert.True(InStore(Planks) > 0);
        LookAt(MapLayers.Home);
        SelectHex(MapLayers.Home);
        Click("HUDHexInfo/Upgrade");
        Click("PopupBuildUpgrade/Upgrade");
        // The level alone is not enough, because it already reads 2 while the upgrade is only a
        // project; Idle tells that the work is done.
        WaitUntil(
            () => HexAt(MapLayers.Home).buildMap is { level: 2, status: BuildStatus.Idle },
            "the Town's second level",
            120
        );
        Picture("expanded");
    }

    private static void Arm()
    {
        StartOnMap();
        // Read before collecting, so pikemen already in the store do not count as new recruits.
        var garrison = InStore(ItemIds.Pikeman);
        Collect("Recruits");
        Assert.True(InStore(ItemIds.Pikeman) > garrison);
        RefillArmy();
        ForgeAndWearASword();

        ConquerUpTo(FirstLand + 10);
        Assert.True(CurrentHero.level > 1);
        Assert.InRange(Played.TotalMinutes, 0, 60);
        LookAt(MapLayers.Home);
        Picture("first-hour");
    }

    private static void Found(BuildType type, Vector2Int cell)
    {
        LookAt(cell);
        Build(type, cell);
    }

    private static void Send(Vector2Int from, Vector2Int to)
    {
        LookAt(from);

        // A store that is nearly empty shows its bubble only while its hex is selected.
        if (!IsShown($"HUDHexItems {from.X}_{from.Y}/Button"))
            SelectHex(from);
        DragGoods(from, to);
        // Waits for every caravan on the map, not just this one, so the goods have arrived when
        // the store is checked.
        WaitUntil(() => !Caravans.Any(), "the caravan");
        Assert.True(HexAt(to).storeAmount > 0);
    }

    private static void Collect(string panel)
    {
        LookAt(MapLayers.Home);
        var popup = OpenInfo<PopupHexTown>(MapLayers.Home);
        Click($"PopupHexTown/{panel}/Collect");
        WaitUntil(() => !Caravans.Any(), "the collectors");
        Dismiss(popup);
    }

    private static void UpgradeBarracks()
    {
        GoToTown();
        ClickTownBuilding(BuildType.Barracks);
        Click("PopupTownBuild/Upgrade");
        Click("PopupBuildUpgrade/Upgrade");
        WaitUntil(
            () => WorldStatic.GetTownBuild(BuildType.Barracks) is { level: 2, status: BuildStatus.Idle },
            "the barracks",
            60
        );
        GoToMap();
    }

    private static void RefillArmy()
    {
        var swordsmen = User.CurrentHero!.GetUnit(WarriorType.Swordsman);
        // The number is copied before the popup changes the unit. Each Plus must add a whole
        // squad: with a squad size of 5, 10 men become 20.
        var before = swordsmen.amount;
        var army = OpenArmy();
        Click("Swordsman/Plus");
        Click("Swordsman/Plus");
        Dismiss(army);
        Assert.Equal(before + 2 * User.CurrentHero.SquadSize, swordsmen.amount);
    }

    private static void ForgeAndWearASword()
    {
        var forge = OpenForge();
        Craft(IronSword, SwordsTab);
        WaitUntil(() => IsShown("Anvil1/Take"), "the sword", 60);
        Click("Anvil1/Take");
        Dismiss(forge);
        var screen = OpenHeroScreen();
        Equip(IronSword);
        Dismiss(screen);
        Assert.Equal(IronSword, CurrentHero.GetItemBySlot(SlotType.RightHand)?.baseID);
    }

    // A player who loses tries another hex.
    private static void ConquerUpTo(int hexes)
    {
        // Starts empty on each call, so a hex lost in an earlier call may be tried again.
        var lost = new HashSet<Vector2Int>();
        while (WorldStatic.LiberatedHexsCount < hexes)
        {
            // The nearest hex to the Town comes first; at equal distance the lower Y wins, then
            // the lower X, which keeps the order of battles the same in every run.
            var target = WorldStatic
                .GetHexes(MapLayers.World)
                .Where(hex => !hex.IsBelongToHuman() && !hex.data.isImpassable && !lost.Contains(hex.position))
                .Select(hex => hex.position)
                .MinBy(cell => (HexTools.Distance(MapLayers.Home, cell), cell.Y, cell.X));
            if (!Fight(target))
                lost.Add(target);
            // Three lost hexes are tolerated in one call, and the fourth ends the journey.
            Assert.True(lost.Count < 4, "The first battles are too hard.");
        }
    }
}
