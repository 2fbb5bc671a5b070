/*
 * Tests authored battles for what would make them unwinnable, unplayable or inconsistent.
 * BreachesOf gathers the findings for one battle: general demands first, then those on its
 * buildings, waves and levels, and last the layout rules borrowed from BattleFieldsCheck. Demand
 * receives pairs of a condition that must hold and the words to report if it does not. BreachesOf
 * is public and static so that CampaignCheck can put the missions' battles through the same rules.
 */
namespace Hexhold.Workbench;

/// <summary>The rules of every authored battle that the game registers a scene for.</summary>
internal sealed class AuthoredBattlesCheck : DesignCheck
{
    private const int Crowns = 3;

    public static IEnumerable<string> BreachesOf(string name, AuthoredBattle battle)
    {
        var buildings = battle.AllBuildings();
        var hasCastle = buildings.Exists(building => building.type == BuildType.Castle);
        // Both ends of each wave must be fit for walking, like the buildings. A wave without a
        // target contributes its own start twice, which leaves that fault to CheckWave and keeps
        // null out of the list.
        var places = buildings
            .Select(building => building.at)
            .Concat(battle.waves.SelectMany(wave => new[] { wave.at, wave.TargetOn(battle.Field) ?? wave.at }));
        // Equal crown thresholds pass, as the list is only compared with its sorted self: 0, 50,
        // 50 is accepted and 0, 60, 50 is not. A missing pace passes too, and buildings without a
        // marker are dropped before the markers are counted.
        return Demand(
                name,
                (buildings.Exists(building => building.owner == Player.Player1), "the player has no building"),
                (battle.GoalType == MissionGoalType.Default || battle.minutes > 0, "its goal needs minutes"),
                (hasCastle || !HexBattleGoals.IsAboutCastles(battle.goal), "its goal needs a castle"),
                (
                    battle.crowns.Count == Crowns && battle.crowns.SequenceEqual(battle.crowns.Order()),
                    $"expected {Crowns} ascending crown thresholds"
                ),
                (
                    battle.computer.thinkSeconds is not { } pace || (pace.X > 0 && pace.X <= pace.Y),
                    "the computer's pace is no range of seconds"
                ),
                (
                    buildings
                        .Select(building => building.marker)
                        .OfType<string>()
                        .CountBy(marker => marker)
                        .All(use => use.Value == 1),
                    "two buildings share a marker"
                )
            )
            .Concat(battle.buildings.SelectMany(building => CheckBuilding(name, battle, building)))
            .Concat(battle.waves.SelectMany(wave => CheckWave(name, battle, wave)))
            .Concat(CheckLevels(name, battle))
            .Concat(
                BattleFieldsCheck
                    .CheckPlaces([.. buildings.Select(building => building.at)])
                    .Concat(BattleFieldsCheck.CheckWalks(battle.Field, places))
                    .Select(breach => $"{name}: {breach}")
            );
    }

    protected override IEnumerable<string> Breaches()
    {
        // Must come first, as the scenes are read from the registry in the next step.
        GameStart.RegisterScenes();
        return BattleScenes.Authored.SelectMany(scene => BreachesOf(scene.Key, scene.Value));
    }

    /// <summary>
    /// A level may be omitted. If it is given, it must equal the one that the battle sets for this
    /// owner and type, so it cannot make a single building stronger. An empty garrison passes, and
    /// so does a count of zero.
    /// </summary>
    private static IEnumerable<string> CheckBuilding(string name, AuthoredBattle battle, AuthoredBuilding building) =>
        Demand(
            $"{name}, the {building.type} at {building.at}",
            (BuildingTemplates.All.ContainsKey(building.type), "is no building of a battle"),
            (building.level is null || !building.type.IsLandmark(), "has no levels"),
            (building.owner is Player.Player1 or Player.Player2 or Player.Neutral, "its owner takes no part"),
            (
                building.level is not { } level || level == battle.LevelOf(building.owner, building.type),
                "its owner has this type at another level"
            ),
            (
                building.garrison.All(troop => DataManager.ArmyKinds.Contains(troop.Key) && troop.Value >= 0),
                "its garrison is not of swordsmen, archers and riders"
            )
        );

    /// <summary>
    /// Listed sizes take precedence: if there are some, each must be positive and growth is not
    /// looked at. Without them growth must be positive. Testing the count first also keeps Min from
    /// throwing on an empty list.
    /// </summary>
    private static IEnumerable<string> CheckWave(string name, AuthoredBattle battle, AuthoredWave wave) =>
        Demand(
            $"{name}, the waves at {wave.at}",
            (wave.TargetOn(battle.Field) != null, "have no target"),
            (wave.seconds > 0, "need seconds"),
            (wave.sizes.Count > 0 ? wave.sizes.Min() > 0 : wave.growth > 0, "bring nobody")
        );

    /// <summary>
    /// Goes through what the armies of the default configuration can construct, not through the
    /// buildings placed, so a missing level is found even for a type that the battle does not start
    /// with.
    /// </summary>
    private static IEnumerable<string> CheckLevels(string name, AuthoredBattle battle) =>
        from army in Data.defaultBattleConfig.armies
        from type in army.constructibleBuildTypes
        let level = battle.LevelOf(army.player, type)
        where DataManager.GetBuildingLevel(type, level) is null
        select $"{name}: {army.player}'s {type} has no level {level}";
}
