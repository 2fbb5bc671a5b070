namespace Hexhold.Journeys;

/// <summary>Every speech of the tutorial, in both languages.</summary>
public sealed class TutorialGallery : Gallery
{
    public override string Name => "lessons";

    protected override Action[] Launches =>
        [.. Texts.Languages.Select(language => (Action)(() => Play(language.Code)))];

    /// <summary>From the start in each language, since a screen that is already built keeps some of its texts.</summary>
    private static void Play(string language)
    {
        List<string> seen = [];
        TutorialSteps.EmptyDataFolder();
        Application.SystemLanguage = language;
        StartGame(withTutorial: true);
        new Pupil { OnCue = Photograph, Retreats = true }.Learn();

        void Photograph(TutorCue cue)
        {
            var name = $"{Tutor.activeStep?.StepId}-{cue.Name}";
            if (seen.Contains(name))
                return;
            seen.Add(name);
            Shoot($"{seen.Count:00}-{name}", afterSeconds: 0);
        }
    }
}
