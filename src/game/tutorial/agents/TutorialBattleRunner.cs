/*
 * Starts a battle from a ready config and reports its course to the tutorial as messages. Run
 * wraps config and runner in a mission model for SceneLoader; FinalizeBattle later leaves for town
 * or map, as chosen at the start.
 */
namespace Hexhold.Tutoring;

/// <summary>Runs a lesson's battle: no result screen, no reward, and no way out but its end.</summary>
public sealed class TutorialBattleRunner(bool switchToTownAfterBattle) : DefaultBattleRunner
{
    public const string NAME = nameof(TutorialBattleRunner);

    public override BattleType battleType => BattleType.Hex;

    public static void Run(BattleConfig battleConfig, string sceneName, bool switchToTownAfterBattle)
    {
        var mission = new MissionModelObject { missionBase = new MissionBaseObject { sceneName = sceneName } };
        var runner = new TutorialBattleRunner(switchToTownAfterBattle);
        // The battle gets a clone, so the caller's config object is not the one handed over.
        SceneLoader.LoadBattleScene(null, new BattleMissionModel(mission, battleConfig.Clone(), runner));
    }

    public override void OnBattleInitialized()
    {
        base.OnBattleInitialized();
        Tutor.SendCustomMessage("Tutorial.BattleStart");
    }

    public override void FinalizeBattle(bool isVictory)
    {
        // If this returns false, no message is sent and no scene is loaded.
        if (!TryEndBattle())
            return;
        Tutor.SendCustomMessage("Tutorial.BattleEnd");
        Tutor.SendCustomMessage(isVictory ? "Tutorial.BattleEnd.Win" : "Tutorial.BattleEnd.Lose");
        if (switchToTownAfterBattle)
            TutorSceneLoader.LoadTownScene();
        else
            TutorSceneLoader.LoadWorldScene(autoHideSplashScreen: true);
    }

    /// <summary>
    /// The beforeExit callback is not invoked, so callers cannot rely on it.
    /// </summary>
    public override void TryExitBattle(Action? beforeExit) => Log.Info($"{NAME}: Exit is not supported");

    public override void RestartBattle() => Log.Info($"{NAME}: Restart is not supported");
}
