/*
 * Builds up an advanced realm without playing for it, brings a realm to rest, and turns it into
 * sorted lines of text that can be compared. Grow conquers, builds and endows, then saves and
 * reloads the world, because its buildings exist only as records until a load. Settle should come
 * before Describe when two descriptions are to match, since goods on the way and running timers
 * would otherwise still change the facts. The choices in Grow come from the dice handed in, so the
 * order of the rolls is part of the result.
 */
using static Hexhold.Journeys.MapSteps;
using static Hexhold.Workbench.Hands;

namespace Hexhold.Workbench;

/// <summary>The player's realm as a whole: growing one by shortcuts, and looking at everything it holds.</summary>
internal static class Realm
{
    /// <summary>
    /// World hexes come first, then town hexes. The query is lazy, so each enumeration asks for the
    /// hexes again.
    /// </summary>
    public static IEnumerable<Hex> Hexes =>
        WorldStatic.GetHexes(MapLayers.World).Concat(WorldStatic.GetHexes(MapLayers.Town));

    /// <summary>Enemy hexes that can be fought for.</summary>
    public static List<Hex> Frontier =>
        WorldStatic
            .GetHexes(MapLayers.World)
            .FindAll(hex =>
                !hex.IsBelongToHuman() && !hex.data.isImpassable && DataManager.battleTilemap.IsBattleTile(hex.position)
            );

    /// <summary>Makes a later stage of the game: conquered land, buildings of any level, heroes, goods and equipment.</summary>
    public static void Grow(Random dice, int conquests, int wealth)
    {
        // Frontier is read anew each round, because a conquest changes it. The second roll falls
        // in the last third of the list and the larger index wins: with 30 hexes it gives 20 to
        // 29, so the pick is never below 20. With fewer than three hexes, Next(0) gives 0 and the
        // last one is taken. A round spent on a guarded hex conquers nothing.
        for (var i = 0; i < conquests && Frontier is { Count: > 0 } frontier; i++)
            Annex(frontier[Math.Max(dice.Next(frontier.Count), frontier.Count - 1 - dice.Next(frontier.Count / 3))]);

        // Relies on the order of the BuildType values.
        var builds = DataManager.DataSettings.builds.FindAll(build =>
            build.type is > BuildType.Town and <= BuildType.Fort
        );
        // Takes about two in three of the player's hexes. The list is made first, so all these
        // rolls precede those in the loop body.
        foreach (var hex in Hexes.Where(hex => hex.IsBelongToHuman() && dice.Next(3) > 0).ToList())
        {
            // A hex that is built on keeps its type and can only rise: level 2 offers 3 and up. An
            // empty hex gets a random type and any level above 0. At the top level nothing is left
            // to choose, and the hex is skipped.
            var build = hex.buildMap?.buildData.buildBase ?? builds[dice.Next(builds.Count)];
            var levels = build.levels.FindAll(next => next.level > (hex.buildMap?.level ?? 0));
            if (levels.Count > 0 && hex.buildType is not (BuildType.Store or BuildType.Fort or BuildType.Castle))
                Erect(hex, build.type, levels[dice.Next(levels.Count)].level, dice);
        }

        Endow(dice, wealth);
        // Must come before the reload, which is what turns the records written by Erect into
        // buildings.
        WorldStatic.instance!.SaveAllHexesAndSquadsToStorage();
        Reload();
    }

    /// <summary>Gives up to an amount of every kind of goods, some equipment, and seasoned heroes with armies.</summary>
    private static void Endow(Random dice, int wealth)
    {
        // Active squads all take part, and each inactive one joins with an even chance.
        foreach (var squad in GameManager.User.heroSquads.Where(squad => squad.data.isActive || dice.Next(2) == 0))
        {
            squad.data.isActive = true;
            squad.hero.AddExp(dice.Next(wealth));
            foreach (var kind in DataManager.ArmyKinds)
                squad.GetUnit(kind).amount = squad.SquadSize * dice.Next(3);
        }
        // No builders half the time, otherwise 0 to 39.
        GameManager.User.builders += dice.Next(2) * dice.Next(40);
        // The upper bound of Next is exclusive, so a wealth of 50 gives 1 to 50 of each item here,
        // and 0 to 4999 money below. A wealth of 0 still gives one of each item.
        foreach (var stock in AbilityStock.All)
            GameManager.User.PutBagItem(DataManager.CreateItem(stock.BoughtItem, 1 + dice.Next(wealth)));
        GameManager.User.money += dice.Next(wealth * 100);
        GameManager.User.crystals += dice.Next(wealth);
        GameManager.User.PutBagItem(DataManager.CreateItem(ItemIds.BuildParts, 1 + dice.Next(wealth)));
        foreach (var item in DataManager.DataSettings.items)
        {
            if (
                item.info.group == ItemGroup.Materials
                || item.ID is ItemIds.Pikeman or ItemIds.Archer or ItemIds.Cavalry
            )
                GlobalStoreController.PutItem(item.ID, 1 + dice.Next(wealth));
            else if (item.info.group == ItemGroup.Equipment && dice.Next(4) == 0)
                WorldStatic.GetArsenalContainer().PutSingleItem(DataManager.CreateItem(item)).CreateRandomParams();
        }
    }

    /// <summary>Every place that holds a count, with its name.</summary>
    public static IEnumerable<(string Place, int Amount)> Stocks()
    {
        // Amounts of zero are passed on too; Describe drops them.
        foreach (var item in DataManager.DataSettings.items)
            if (GameManager.User.GetBagItem(item.ID) is { } held)
                yield return ($"bag: item {held.baseID}", held.amount);
        foreach (var hex in Hexes)
        {
            // Delivered goods and goods in the building's store get separate names, so moving an
            // item from one to the other shows as a difference.
            foreach (var item in hex.storeContainer.store)
                yield return ($"{NameOf(hex)}, delivered: item {item.baseID}", item.amount);
            foreach (var item in hex.buildMap?.store ?? [])
                yield return ($"{NameOf(hex)}, in store: item {item.baseID}", item.amount);
        }
        foreach (var squad in SquadManager.squads.Where(squad => squad.IsAlive()))
        {
            foreach (var item in squad.items)
                yield return ($"{NameOf(squad)}: item {item.baseID}", item.amount);
            foreach (var unit in squad.units)
                yield return ($"{NameOf(squad)}: unit {unit.data.baseID}", unit.amount);
        }
    }

    /// <summary>Everything that a player would miss, a fact to a line, in a fixed order.</summary>
    public static string[] Describe()
    {
        var user = GameManager.User;
        string[] facts =
        [
            .. Stocks().Where(stock => stock.Amount != 0).Select(stock => $"{stock.Place} x{stock.Amount}"),
            .. Hexes.Select(hex =>
                $"{NameOf(hex)} of player {hex.data.playerID}: {hex.buildType} {hex.buildMap?.level} {hex.buildStatus}{(hex.isWait ? ", paused" : "")}"
            ),
            .. SquadManager.squads.Select(squad =>
                $"{NameOf(squad)}: active {squad.data.isActive}, level {squad.hero.level}, experience {squad.hero.expValue}, wears {string.Join(' ', squad.hero.equipments.Select(item => item.baseID).Order())}"
            ),
            .. DataManager
                .DataSettings.builds.Where(build => user.BuildUnlockable(build.ID))
                .Select(build => $"{build.type} is unlocked"),
            .. Achievements.Describe(),
        ];
        // Ordinal order makes the result independent of the culture and of the order in which the
        // game lists its hexes and squads.
        return [.. facts.Order(StringComparer.Ordinal)];
    }

    /// <summary>The first few facts in which two descriptions differ.</summary>
    public static string Compare(string[] expected, string[] found) =>
        string.Join(
            '\n',
            [
                .. expected.Except(found).Take(8).Select(fact => $"  expected {fact}"),
                .. found.Except(expected).Take(8).Select(fact => $"  found    {fact}"),
            ]
        );

    /// <summary>Lets caravans arrive and every timer of less than a day run out, after which nothing changes by itself.</summary>
    public static void Settle()
    {
        // The check in the last round comes after 19 absences, or 38 hours. A timer just under a
        // day needs 12 of them, which leaves some room for timers that start others. One of 30
        // hours does not hold up the first check, but if other timers keep the loop going it drops
        // below a day and must run out as well.
        for (var round = 0; round < 20; round++)
        {
            WaitSeconds(0.2f);
            WaitUntil(() => !Caravans.Any(), "the caravans", 120);
            WaitSeconds(0.2f);
            if (!Hexes.Any(hex => hex.SecondsToNextEvent < TimeSpan.SecondsPerDay))
            {
                // Comes last, once the map is at rest, because it lets the tasks take note of what
                // has happened until then.
                Achievements.Settle();
                return;
            }
            Minimise(TimeSpan.FromHours(2));
            WaitForMap();
        }
        Assert.Fail("The realm does not come to rest.");
    }

    /// <summary>
    /// The map index is needed because world and town hexes are listed together and positions are
    /// given per map.
    /// </summary>
    private static string NameOf(Hex hex) => $"map {hex.indexMap} hex {hex.position}";

    private static string NameOf(Squad squad) => $"hero {squad.HeroBaseID} of player {squad.data.playerID}";

    private static void Annex(Hex hex)
    {
        // Sends the event of a won battle without fighting one, and leaves a hex with a guardian
        // hero alone.
        if (WorldStatic.instance!.enemyHeroManager.GetGuardianForHex(hex.position) is null)
            HexEvents.HexSetPlayerAfterBattle.Send(MapLayers.World, hex, Owners.Human);
    }

    // Only the record changes: the next load of the world brings the building to life.
    private static void Erect(Hex hex, BuildType type, int level, Random dice) =>
        hex.data.buildData = new BuildData(type, level)
        {
            status = hex.indexMap == MapLayers.World && dice.Next(6) == 0 ? BuildStatus.Project : BuildStatus.Building,
            timer = dice.Next(8) == 0 ? dice.Next(1_000_000) : 0,
            store = hex.data.buildData?.store ?? [],
        };

    public static void Reload()
    {
        // Held from before the load, so that the wait below watches the old world. Otherwise
        // WaitForMap could be satisfied by the map that is about to go.
        var world = WorldStatic.instance;
        SceneLoader.LoadWorldScene();
        WaitUntil(() => !world.IsAlive(), "the world to go");
        WaitForMap();
    }
}
