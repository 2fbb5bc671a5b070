using Hexhold.Journeys;
using static Hexhold.Journeys.TutorialSteps;

namespace Hexhold.Workbench;

/// <summary>The tutorial, chapter by chapter. Wherever it is cut short, it goes on to the same end.</summary>
internal sealed class TutorialSitting : Sitting
{
    public override IReadOnlyList<Deed> Deeds { get; } =
    [
        new("begin the tutorial", StartLessons),
        Chapter("beat off the raid", "210"),
        Chapter("plan the sawmill", "240"),
        Chapter("build it", "300"),
        Chapter("upgrade the barracks", "410"),
        Chapter("forge the sword", "430"),
        Chapter("equip the hero", "510"),
        Chapter("attack", "540"),
        Chapter("come back from the battle", "610"),
        Chapter("take a name", "650"),
        Chapter("finish the tutorial", null),
    ];

    public override void Return()
    {
        StartLessons();
        StartSteps.AcknowledgeSaves();
    }

    public override void CatchUp()
    {
        new Pupil { Retreats = true }.Learn();
        AssertFreeToPlay();
        AssertLessonsLearnt();
    }

    /// <summary>The wood depends on the time that has passed, and the swordsmen on how far the battle had come.</summary>
    public override string[] Describe() =>
        [
            .. Purse.Where(entry => entry.Key != "swordsmen").Select(entry => $"{entry.Key} x{entry.Value}"),
            .. Achievements.Describe(),
        ];

    private static Deed Chapter(string name, string? nextStep) =>
        new(name, () => new Pupil { Retreats = true }.Learn(() => nextStep is not null && StepId == nextStep))
        {
            IsOwed = true,
        };
}
