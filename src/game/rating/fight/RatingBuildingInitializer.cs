/*
 * Prepares the map before a rating fight starts. InitBuildings narrows the templates, draws how
 * many buildings each side gets, and deals random spots to the sides, then gives warriors to what
 * was dealt and turns the leftover spots into neutral buildings. The list of active spots is
 * shared by these steps and shrinks as spots are dealt, so their order matters. The default
 * initializer runs last, on the settings written here.
 */
using Holdings = System.Collections.Generic.Dictionary<
    Hexhold.BattleCore.PlayerController,
    System.Collections.Generic.List<Hexhold.Units.BuildingPresenterImplementation>
>;

namespace Hexhold.Rating;

/// <summary>Deals a rating map out: equally many random buildings to each side, and the rest to nobody.</summary>
public sealed class RatingBuildingInitializer(RatingFightObject fight) : IBuildingInitializer
{
    private const int MostDraws = 1000;
    /// <summary>
    /// The garrison at an efficiency of 1; SetWarriorsToPayerBuildings scales it by what the other
    /// side holds.
    /// </summary>
    private const int WarriorsPerBuilding = 5;

    private readonly BattleManager battleManager = BattleManager.instance;

    private BuildingTemplatesRepository Templates => battleManager.buildingTemplatesRepository;

    /// <summary>
    /// A building that trains nobody gets a random kind of warrior, so it can be manned too.
    /// </summary>
    public static WarriorType GetWarriorTypeOfBuilindgs(BuildType type) =>
        type.Trains() ?? BuildingSettings.GetRandomProducingWarriorType();

    /// <summary>The warriors who beat these.</summary>
    public static WarriorType GetCounteringUnitWarriorType(WarriorType t) => t.CounteredBy() ?? WarriorType.Archer;

    /// <summary>The warriors whom these beat.</summary>
    public static WarriorType GetCounteredUnitWarriorType(WarriorType t) =>
        t switch
        {
            WarriorType.Archer => WarriorType.Swordsman,
            WarriorType.Cavalry => WarriorType.Archer,
            _ => WarriorType.Cavalry,
        };

    /// <summary>How many of a kind it takes to match one of what the other side holds.</summary>
    public static float GetMidEfficiencyForPlayerWarriors(List<BuildingSettings> opposing, WarriorType warriorType)
    {
        int Holding(WarriorType type) => opposing.Count(building => building.HasSquadWarriorType(type));

        // Empty buildings do not count, so the result is an average over those that hold warriors.
        var manned = opposing.Count(building => building.GetWarriorsAmount() > 0);
        // A building of the kind that beats these warriors weighs 2, one of their own kind 1, and
        // one they beat 0.5. Against four manned buildings, two of the first and one of each other
        // kind, that is 5.5 / 4 = 1.375, which makes 7 warriors out of 5.
        var weight =
            2 * Holding(GetCounteringUnitWarriorType(warriorType))
            + 0.5f * Holding(GetCounteredUnitWarriorType(warriorType))
            + Holding(warriorType);
        // With nobody to answer yet, the building gets the plain amount, and the division by zero
        // is avoided.
        return manned == 0 ? 1 : weight / manned;
    }

    public void InitBuildings()
    {
        var playerBuildings = new Holdings();
        foreach (var controller in battleManager.playerControllersRepository.GetActiveControllers())
            if (controller.player != Player.Neutral)
                playerBuildings[controller] = [];

        // Must come before the dealing, which picks its building types from the templates left
        // here.
        LimitTemplates();
        // FindAll makes a new list, so spots can be taken from it without touching the battle's
        // own. Mills and castles are left out and stay where the map has them.
        var active = battleManager.buildings.FindAll(building =>
            building.buildingType is not (BuildType.Mill or BuildType.Castle)
        );
        var count = GetRandomBuildingsCount(playerBuildings.Count, active.Count);
        SetNeutralPlayerControllerToActiveBuildings(active);
        SetRatingBuildingsToPlayers(playerBuildings, active, count);
        SetWarriorsToPayerBuildings(playerBuildings, count);
        SetRatingBuildingsWithoutStartPlayer(active);
        new DefaultBuildingInitializer().InitBuildings();
    }

    private static void SetNeutralPlayerControllerToActiveBuildings(List<BuildingPresenterImplementation> active) =>
        active.ForEach(building => building.settings.initPlayer = Player.Neutral);

    /// <summary>The sides take turns, so that each answers what the other has been given so far.</summary>
    private static void SetWarriorsToPayerBuildings(Holdings playerBuildings, int count)
    {
        // One building for each side per round. The opposing settings are read anew on every turn,
        // so amounts set a moment ago count.
        for (var i = 0; i < count; i++)
            foreach (var (side, own) in playerBuildings)
            {
                var opposing = playerBuildings
                    .Where(other => other.Key != side)
                    .SelectMany(other => other.Value.Select(building => building.settings));
                var type = GetWarriorTypeOfBuilindgs(own[i].buildingType);
                var efficiency = GetMidEfficiencyForPlayerWarriors([.. opposing], type);

                // The hundredth makes a half round up.
                own[i].settings.SetAmount(type, Maths.RoundToInt(efficiency * WarriorsPerBuilding + 0.01f));
            }
    }

    /// <summary>Landmarks are not dealt, and nobody has a trebuchet. The full list is shared by all battles.</summary>
    private void LimitTemplates()
    {
        Templates._buildings = BuildingTemplates
            .All.Where(entry => entry.Key is not (BuildType.Mill or BuildType.Castle or BuildType.Trebushet))
            .ToDictionary();
        foreach (var controller in battleManager.playerControllersRepository.GetActiveControllers())
            controller.playerModel.armyConfig.constructibleBuildTypes.Remove(BuildType.Trebushet);
    }

    /// <summary>
    /// Draws again while the sides would need more spots than there are: with 2 sides and 9 spots a
    /// 5 is refused (10 &gt; 9) and a 4 is taken. If no draw fits, each side gets a single
    /// building.
    /// </summary>
    private int GetRandomBuildingsCount(int sides, int spots)
    {
        for (var draw = 0; draw < MostDraws; draw++)
            if (fight.GetRandomBuildingsCount() is var count && count * sides <= spots)
                return count;
        return 1;
    }

    private void SetRatingBuildingsToPlayers(
        Holdings playerBuildings,
        List<BuildingPresenterImplementation> active,
        int count
    )
    {
        foreach (var (side, own) in playerBuildings)
        {
            // Only opponents are held back by their league's list; the local player may get
            // whatever he is able to build.
            var forbidden = side.isLocalHuman
                ? []
                : DataManager.GetLeagueFromPoints(fight.rating).exceptionNotToConstructOnLevelList;
            // A type needs a level above zero and a template that LimitTemplates has kept.
            var candidates = side.playerModel.armyConfig.constructibleBuildTypes.FindAll(type =>
                side.GetBuildingLevel(type) > 0 && Templates.GetTemplate(type) is not null && !forbidden.Contains(type)
            );
            for (var i = 0; i < count; i++)
            {
                var spot = active.GetRandomElement();
                // Taken out at once, so that no spot is dealt twice and what remains can go to the
                // neutral player.
                active.Remove(spot);
                // Each side's first building is a ruin, whatever the draw; the others are random.
                // The new building is kept, since the warriors are set on its settings later.
                own.Add(RecreateBuilding(spot, i == 0 ? BuildType.Ruin : candidates.GetRandomElement(), side));
            }
        }
    }

    /// <summary>
    /// Expects the list after the dealing, when it holds only the spots no side has received.
    /// </summary>
    private void SetRatingBuildingsWithoutStartPlayer(List<BuildingPresenterImplementation> active)
    {
        var neutral = battleManager.playerControllersRepository.GetPlayerController(Player.Neutral);
        List<BuildType> types = [.. Templates._buildings.Keys];
        foreach (var spot in active)
            RecreateBuilding(spot, types.GetRandomElement(), neutral);
    }

    /// <summary>
    /// Replaces the building on a spot and gives the new one its owner and the level that owner has
    /// for the type. Callers must go on with the returned building, not the old one.
    /// </summary>
    private BuildingPresenterImplementation RecreateBuilding(
        BuildingPresenterImplementation oldBuilding,
        BuildType type,
        PlayerController controller
    )
    {
        var building = battleManager.RecreateBuilding(oldBuilding, type);
        (building.settings.initPlayer, building.settings.initLevel) = (
            controller.player,
            controller.GetBuildingLevel(type)
        );
        return building;
    }
}
