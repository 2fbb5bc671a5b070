/*
 * Builds the settings of rating fights: the list of maps they are fought on and one flat list of
 * league divisions, lowest first. ReadRating stores the new settings in _data and then fills both
 * lists by appending to them. The order of appending carries meaning, since a map's ID and a
 * division's rating threshold come from how many entries the list already holds. Guardians and
 * item stacks are looked up while reading, so the data they refer to must be loaded before.
 */
namespace Hexhold.App;

// The maps and leagues of rating fights.
internal sealed partial class DesignLoader
{
    private static List<RatingFightObject.BuildLevelPair> ReadBuildLevels(DataNode table) =>
        table.Members.ConvertAll(type => new RatingFightObject.BuildLevelPair(type.KeyAs<BuildType>(), type.Int));

    private static List<BuildType> ReadBuildTypes(DataNode list) =>
        list.Items.ConvertAll(type => type.Enum<BuildType>());

    private static RatingFightObject ReadRatingMap(DataNode map, int id, DataNode rules)
    {
        var battle = new AuthoredBattle { field = map["field"].Text };
        var mission = battle.CreateMission(RatingFightObject.SceneNameOf(battle.field));
        mission.missionBase!.ID = id;
        // The pair in the file is stored with its upper number raised by one: 3 and 5 become a
        // minimum of 3 and a maximum of 6.
        var dealt = map["dealt"].Cell;
        return new RatingFightObject
        {
            missionModel = mission,
            _minBuildingsForPlayer = dealt.X,
            _maxBuildingsForPlayer = dealt.Y + 1,
            startFood = rules["startFood"].Int,
            buildLevelsAI = ReadBuildLevels(rules["computerLevels"]),
            buildLevelsNeutral = ReadBuildLevels(rules["neutralLevels"]),
            changeLevelForBuildings = ReadBuildTypes(rules["followLeague"]),
        };
    }

    private void ReadRating(DataNode root)
    {
        var leagues = root["leagues"].Members;
        var settings = _data.ratingFightSettings = new RatingFightSettings
        {
            _totalHexesToUnlock = root["hexesToUnlock"].Int,
            _seasonRandomRewards = ReadStacks(root["seasonPool"]),
            _maxLeaguesCount = leagues.Count,
        };
        // The count is read before the map is added, so IDs run 1, 2, 3 in file order, and moving
        // a map in the file changes its ID.
        foreach (var map in root["maps"].Items)
            settings._fightSettings.Add(ReadRatingMap(map, settings._fightSettings.Count + 1, root["fight"]));
        // The file lists leagues from the lowest up, while league numbers run down to 1 at the
        // top. With three leagues the first gets number 3 and the last gets number 1.
        for (var i = 0; i < leagues.Count; i++)
            AddDivisions(settings._ratingLeagues, leagues[i], leagueNumber: leagues.Count - i);
    }

    private void AddDivisions(List<RatingLeague> entries, DataNode league, int leagueNumber)
    {
        const int divisions = RatingFightsLeaderboard.NUM_DIVISIONS_IN_LEAGUE;
        var color = DataBinder.ReadColor(league["color"]);
        // One object serves all divisions of the league, as do the heroes, season rewards and
        // never-built list below. A change made through one division shows in the others.
        var looks = new RatingLeagueBaseObject
        {
            leagueNameKey = "League." + league.Key,
            leagueIcon = Sprites.Get("icons/league_" + league.Key),
            leagueTextColor = color,
            divisionTextColor = DataBinder.ReadColor(league["divisionColor"]),
            fxLeagueIconShine = RatingKit.ShineOf(color),
        };
        var rank = ReadRank(league["hero"], every: 1);
        var heroes = _guardians.All(league["guardians"]).ConvertAll(guardian => Muster(guardian, rank));
        // Only the two ends of the list count; a single number serves as both and keeps the level
        // flat.
        var (lowest, highest) = (league["levels"].Items[0].Float, league["levels"].Items[^1].Float);
        var (entryRewards, divisionRewards) = (ReadStacks(league.Optional("entry")), ReadStacks(league["division"]));
        var (seasonRewards, neverBuilt) = (ReadStacks(league["season"]), ReadBuildTypes(league["neverBuilds"]));

        // Step 0 is the league's lowest division and has the highest division number. It alone
        // carries the entry rewards. The threshold uses the count before adding, so it starts at 0
        // and keeps climbing across leagues. Were there five divisions, levels from 2 to 4 would
        // give 2, 2.5, 3, 3.5 and 4.
        for (var step = 0; step < divisions; step++)
            entries.Add(
                new RatingLeague
                {
                    leagueBase = looks,
                    leagueNumber = leagueNumber,
                    divisionNumber = divisions - step,
                    ratingPointsForLeague = entries.Count * RatingFightsManager.SCORE_PER_DIVISION,
                    midLevelsBuilding = Maths.Lerp(lowest, highest, step / (divisions - 1f)),
                    exceptionNotToConstructOnLevelList = neverBuilt,
                    leagueRewards = step == 0 ? entryRewards : divisionRewards,
                    seasonRewards = seasonRewards,
                    heroPresets = heroes,
                }
            );
    }
}
