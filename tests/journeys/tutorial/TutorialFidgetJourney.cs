using static Hexhold.Journeys.TutorialSteps;

namespace Hexhold.Journeys;

/// <summary>A pupil who clicks, drags, scrolls and presses Escape at random before each thing he is shown still gets through.</summary>
public sealed class TutorialFidgetJourney : Journey
{
    private const int FidgetsAtEachCue = 10;

    public override string Name => "tutorial-fidget";

    protected override Action[] Launches => [Play];

    private static void Play()
    {
        var random = new Random(1);
        HashSet<TutorCue> disturbed = [];
        StartLessons();
        new Pupil { OnCue = Fidget, Retreats = true }.Learn();
        AssertFreeToPlay();
        AssertLessonsLearnt();

        void Fidget(TutorCue cue)
        {
            // The first speech has the button that skips all the others.
            if (IsShown("Skip") || !disturbed.Add(cue))
                return;
            for (var i = 0; i < FidgetsAtEachCue && Tutor.isTutorActive; i++)
            {
                switch (random.Next(5))
                {
                    case 0:
                        PressKey(Key.Escape);
                        break;
                    case 1:
                        MoveTo(Somewhere(), frames: 1);
                        Wheel(random.Next(-9, 10));
                        break;
                    case 2:
                        Drag(Somewhere(), Somewhere(), frames: 3);
                        break;
                    default:
                        var spot = Somewhere();
                        for (var clicks = random.Next(1, 4); clicks > 0; clicks--)
                            ClickAt(spot);
                        break;
                }
            }
        }

        // In and around the holes, where harm could be done, as often as anywhere else.
        Vector2 Somewhere()
        {
            var holes = TutorMaskCutout.All;
            var area =
                holes.Count > 0 && random.Next(2) == 0
                    ? holes[random.Next(holes.Count)].ScreenRect.Grown(30)
                    : Screen.Rect;
            return area.PointAt(new Vector2(random.NextSingle(), random.NextSingle()));
        }
    }
}
