using static Hexhold.Journeys.TutorialSteps;

namespace Hexhold.Journeys;

/// <summary>The game is killed as each step begins, a frame after the deed that ended the last, and nothing counts twice.</summary>
public sealed class TutorialResumeJourney : Journey
{
    private const int MostKills = 26;

    /// <summary>The raid is played anew whichever step it was left in, so one of them stands for all.</summary>
    private const string RaidStep = "155";

    /// <summary>A kill ends the real battle, so it waits until a squad has been spent there.</summary>
    private const string SparedStep = "540";

    public override string Name => "tutorial-resume";

    protected override Action[] Launches =>
        [NoteThePurse, Begin, .. Enumerable.Repeat(PlayToNextKill, MostKills), CountThePurse];

    private static void NoteThePurse()
    {
        MapSteps.StartOnMap();
        Remember("purse", Purse);
    }

    private static void Begin()
    {
        EmptyDataFolder();
        Remember<List<string>>("killed", [SparedStep]);
        PlayToNextKill();
    }

    private static void PlayToNextKill()
    {
        if (Tutor.IsTutorialCompleted())
            return;

        var killed = Recall<List<string>>("killed");
        StartLessons();
        using var reaper = Streams.EveryUpdate.Subscribe(_ =>
        {
            if (StepId is not { } id || killed.Contains(id) || (id[0] == '1' && id != RaidStep))
                return;
            Remember<List<string>>("killed", [.. killed, id]);
            Crash();
        });
        new Pupil().Learn();
        Crash();
    }

    private static void CountThePurse()
    {
        Assert.Subset(
            Recall<List<string>>("killed").ToHashSet(),
            new HashSet<string> { RaidStep, "250", "320", "420", "530", "550", "620", "650" }
        );
        StartLessons();
        AssertFreeToPlay();
        AssertLessonsLearnt();

        var purse = Recall<Dictionary<string, int>>("purse");
        foreach (var (type, level) in (ReadOnlySpan<(BuildType, int)>)[(BuildType.Sawmill, 1), (BuildType.Barracks, 2)])
        {
            var price = DataManager.GetBuildingLevel(type, level)!;
            purse["money"] -= price.GetItemInConstruction(ItemIds.Money)!.amount;
            purse["parts"] -= price.GetItemInConstruction(ItemIds.BuildParts)?.amount ?? 0;
        }
        Assert.Equal(purse, Purse);
    }
}
