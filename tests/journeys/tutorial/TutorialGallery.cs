namespace Hexhold.Journeys;

/// <summary>Every speech of the tutorial, in both languages.</summary>
public sealed class TutorialGallery : Gallery
{
    public override string Name => "lessons";

    protected override Action[] Launches => [Play];

    private static void Play()
    {
        List<string> seen = [];
        StartGame(withTutorial: true);
        new Pupil { OnCue = Photograph, Retreats = true }.Learn();

        void Photograph(TutorCue cue)
        {
            var name = $"{Tutor.activeStep?.StepId}-{cue.Name}";
            if (seen.Contains(name))
                return;
            seen.Add(name);
            foreach (var language in Texts.Languages.Reverse())
            {
                Texts.SetLanguage(language.Code);
                Shoot($"{seen.Count:00}-{name}", afterSeconds: 0);
            }
        }
    }
}
