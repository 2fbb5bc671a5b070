/*
 * Starts battle scenes in ways that bypass the world's hexes. The first launch loads every field
 * through the scene loader with a mission that has no hex. The second loads a battle scene with no
 * mission at all, watches which sounds are muted before and after the single-scene runner takes
 * over, and then crashes. The third relies on what the second saved, so the launches must keep
 * their order.
 */
using static Hexhold.Journeys.BattleSteps;

namespace Hexhold.Journeys;

/// <summary>Battles that no hex asked for: a scene that never starts, one run on its own, and one without a mission.</summary>
internal sealed class BattleStartJourney : Journey
{
    public override string Name => "battle-start";

    protected override Action[] Launches => [StartEveryField, CrashWhileLoading, ExpectTheChosenSound];

    private static (bool Music, bool Effects) Muted =>
        (SoundManager.IsAllSoundsMuted(SoundGroups.MUSIC), SoundManager.IsAllSoundsMuted(SoundGroups.SFX));

    private static void StartEveryField()
    {
        ReachWorld();
        Assert.False(SingleSceneRunner.TryRun("World"));
        foreach (var field in BattleField.All)
        {
            // The battle on the previous field may still be running and initialized, so it is
            // passed to the wait, which would otherwise accept it as the new one.
            var previous = Battle;
            var mission = new BattleMissionModel(
                null,
                ConfigBuilderUtility.CreateBattleConfigFromDefault(),
                new DefaultBattleRunner()
            );
            SceneLoader.LoadBattleScene(null, mission, null, field.SceneName);
            WaitForBattle(previous);
            WaitSeconds(1);
            Picture(field.Name);
            Assert.False(Battle.isEnabledFogOfWar);
            // Every plot of the field must have become exactly one building.
            Assert.Equal(field.Plots.Count(), Field.Buildings.Count);
        }
    }

    private static void CrashWhileLoading()
    {
        ReachWorld();
        // Music is the player's own choice here; effects stay on, which lets the checks below tell
        // a chosen mute from one that loading imposes.
        SoundManager.MuteAllSounds(SoundGroups.MUSIC, true);
        var scene = BattleField.All[0].SceneName;
        Scenes.Load(scene);
        Assert.Equal((true, true), Muted);
        Assert.True(SingleSceneRunner.TryRun(scene));
        // Running the scene gives back the effects but must leave the chosen mute of music alone.
        Assert.Equal((true, false), Muted);

        // This time nobody runs the scene, so the save and the crash both happen while loading
        // still mutes everything.
        Scenes.Load(scene);
        Prefs.Save();
        // What a frame saves counts once the frame is over.
        WaitFrames();
        Assert.Equal((true, true), Muted);
        Crash();
    }

    private static void ExpectTheChosenSound()
    {
        ReachWorld();
        // The mute imposed by loading must not have been saved as the player's choice: (true,
        // true) here would mean silent effects after a crash.
        Assert.Equal((true, false), Muted);
    }
}
