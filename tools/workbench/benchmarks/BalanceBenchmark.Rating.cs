using Hexhold.Journeys;
using static Hexhold.Journeys.BattleSteps;

namespace Hexhold.Workbench;

// The two ends of the rating ladder.
internal sealed partial class BalanceBenchmark
{
    /// <summary>Random deals make single fights uneven, so it takes more of them.</summary>
    private const int RatingFights = 30;

    private static readonly Realm JustRated = new(Hexes: 12, TownLevel: 1, HeroLevel: 2, Tier: 0, Squads: 2);

    private Action[] RatingLaunches =>
        [
            () => MeasureRating("rating_first", JustRated, score: 200),
            () => MeasureRating("rating_top", Grown, score: 4700),
        ];

    private static void StartRatingFight(int number, Realm realm)
    {
        var settings = DataManager.ratingFightSettings;
        var fight = settings.GetFightObject(number % settings._fightSettings.Count)!;
        fight.rating = RatingSteps.Score;
        var enemy = PopupRatingMatchMaking.CreateRandomPlayerProfile();

        var config = RatingBattleConfigBuilder.BuildConfig(fight, settings, enemy);
        var hero = Muster(realm);
        ConfigBuilderUtility.FillHeroTTX(config.GetArmyConfig(Player.Player1), ref hero);
        config.Init();

        SceneLoader.LoadBattleScene(null, new(fight.missionModel, config, new RatingFightRunner(fight, enemy)));
        WaitFor<PopupRatingFightCountdown>();
        RatingSteps.WaitForCountdown();
    }

    /// <summary>Each fight is left before its result is sent, so that the player stays in the middle of the league.</summary>
    private void MeasureRating(string figure, Realm realm, int score)
    {
        ReachWorld();
        BuildTown(realm);
        RatingSteps.ClimbTo(score);

        var victories = 0;
        for (var i = 0; i < RatingFights; i++)
        {
            StartRatingFight(i, realm);
            ArmyBot.Play(PatienceSeconds);
            if (IsDecided && BuildingsOf(Player.Player1).Count > 0 && BuildingsOf(Player.Player2).Count == 0)
                victories++;
            ReachWorld();
        }
        Report($"{figure}_win_percent", 100.0 * victories / RatingFights);
    }
}
