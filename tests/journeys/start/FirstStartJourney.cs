/*
 * Follows a new player through two launches that share what the first one saves. FirstRun reads
 * the story up to the tutorial, checks the profile the player was given and stores name and id
 * with Remember. Restart starts again and compares against them with Recall, so it depends on
 * FirstRun having come before.
 */
using static Hexhold.Journeys.StartSteps;

namespace Hexhold.Journeys;

/// <summary>A new player sees the story and gets a name and a look, which a restart keeps.</summary>
public sealed class FirstStartJourney : Journey
{
    public override string Name => "first-start";

    protected override Action[] Launches => [FirstRun, Restart];

    private static void FirstRun()
    {
        StartGame(withTutorial: true);
        WaitFrames();
        Assert.True(SceneLoader.IsActiveSplachScreen());
        Picture("loading");

        WaitFor<Introduction>();
        // The click on the fifth page leaves the story, which is why the tutorial's cue is awaited
        // right after the loop.
        for (var page = 1; page <= 5; page++)
        {
            WaitSeconds(2.5f);
            Assert.Equal(Texts.Get($"Introduction.Page{page}"), TextOf("Story/Caption"));
            Picture($"introduction-{page}");
            Click("Story/Pages");
        }
        WaitFor<TutorCue>();
        WaitSeconds(1);
        Picture("raid");

        Assert.NotEqual(ProfileController.DefaultUsername, Profile.Username.Value);
        Assert.Equal((2000, 3000), (Profile.AvatarId.Value, Profile.FrameId.Value));
        Assert.False(TutorProgressStorage.IsTutorialCompleted());
        // The install hash must not show up in the log.
        Assert.DoesNotContain(Logged, line => line.Contains(Hasher.InstallHash.ToString()));
        Remember("player", new[] { Profile.Username.Value, PlayFabWrapper.PlayFabId });
    }

    private static void Restart()
    {
        List<string> scenes = [];
        // Listens before the start, since a story scene that came and went would be missed by
        // looking at the active scene later.
        Scenes.Loaded += (name, _) => scenes.Add(name);
        StartGame(withTutorial: true);
        WaitFor<TutorCue>();

        Assert.DoesNotContain(Introduction.SceneName, scenes);
        Assert.False(CoreManager.Instance.UserData.IsNew);
        Assert.Equal(Recall<string?[]>("player"), new[] { Profile.Username.Value, PlayFabWrapper.PlayFabId });
        Assert.Equal(Profile.Username.Value, PlayFabWrapper.DisplayName);
        Assert.Equal((2000, 3000), (Profile.AvatarId.Value, Profile.FrameId.Value));
    }
}
