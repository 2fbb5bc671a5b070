/*
 * Plays the whole tutorial in the first launch and starts the game again in the second, which
 * relies on what the first one saved. During the first, the pupil calls Look at each cue that has
 * come to rest, to collect its name and check that the mask's holes can be seen. The end state is
 * checked only after the pupil is done.
 */
using static Hexhold.Journeys.MapSteps;
using static Hexhold.Journeys.TutorialSteps;

namespace Hexhold.Journeys;

/// <summary>A newcomer follows the hand from the introduction to the farewell, and then has the game to himself.</summary>
public sealed class TutorialJourney : Journey
{
    public override string Name => "tutorial";

    protected override Action[] Launches => [Learn, Restart];

    private static void Learn()
    {
        List<string> speeches = [];
        StartGame(withTutorial: true);
        new Pupil { OnCue = Look }.Learn();

        // The first set is the one that must contain the other, so all these names must have been
        // heard, while further ones are allowed.
        Assert.Subset(
            speeches.ToHashSet(),
            new HashSet<string>
            {
                "Capture",
                "Counters",
                "Charges",
                "Steer",
                "Victory",
                "Reserve",
                "Conquered",
                "Collect",
                "Farewell",
            }
        );
        AssertFreeToPlay();
        AssertLessonsLearnt();
        Assert.Equal(8, WorldStatic.LiberatedHexsCount);
        Assert.Equal(Pupil.ChosenName, StartSteps.Profile.Username.Value);

        void Look(TutorCue cue)
        {
            speeches.Add(cue.Name);
            var panel = ((RectObject)Find("Adviser")).ScreenRect;
            foreach (var hole in TutorMaskCutout.All.Where(hole => hole.Strength > 0 && cue.Hand is not null))
            {
                Assert.True(Screen.Rect.Contains(hole.ScreenRect.Center), $"'{cue.Name}' points off the screen.");
                // Both sides of the overlap must exceed zero, so a hole that only touches the
                // panel's edge passes.
                Assert.False(
                    panel.Intersection(hole.ScreenRect) is { Width: > 0, Height: > 0 },
                    $"'{cue.Name}' is covered."
                );
            }
        }
    }

    private static void Restart()
    {
        StartGame(withTutorial: true);
        AssertFreeToPlay();
        Assert.Equal(BuildType.Sawmill, HexAt(Forest).buildType);
    }
}
