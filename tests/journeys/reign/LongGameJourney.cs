/*
 * Plays a long game as a chain of launches: one for the tutorial, fourteen sittings, then a
 * report. A Chronicle carries the progress between them; it is recalled at the start of a sitting
 * and stored again at its end. Within a sitting a new Ruler acts deed by deed, and after each deed
 * the milestones are tested. Once all are reached, the remaining sittings return at once and the
 * report prints the figures.
 */
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>
/// From the tutorial to the top of the task ladder, with the mouse and without gifts, in two sittings a day. It prints
/// the day on which each milestone was reached.
/// </summary>
public sealed class LongGameJourney : Journey
{
    private const int MostDays = 7;
    private const int SittingsADay = 2;

    private static readonly TimeSpan Sitting = TimeSpan.FromMinutes(30);

    /// <summary>
    /// Functions, because the answers change as the game goes on. The keys are also those of
    /// Chronicle.Days, which is how Unreached finds what is left.
    /// </summary>
    private static readonly Dictionary<string, Func<bool>> Milestones = new()
    {
        ["forty_hexes"] = () => WorldStatic.LiberatedHexsCount >= Ruler.WantedHexes,
        ["lair"] = () => Ruler.HoldsALair,
        ["second_hero"] = () => Ruler.HasASecondHero,
        ["second_tier"] = () => Ruler.WearsTheSecondTier,
        ["five_missions"] = () => Ruler.MissionsWon >= Ruler.WantedMissions,
        ["promotion"] = () => Ruler.WasPromoted,
        ["ladder"] = () => Ruler.HasClimbedTheLadder,
    };

    public override string Name => "long-game";

    protected override Action[] Launches => [Learn, .. Enumerable.Repeat(Sit, MostDays * SittingsADay), Report];

    private static void Learn()
    {
        Remember("chronicle", new Chronicle { Began = Clock.UtcNow });
        TutorialSteps.StartLessons();
        new Pupil().Learn();
    }

    private static void Sit()
    {
        var chronicle = Recall<Chronicle>("chronicle");
        if (!Unreached(chronicle).Any())
            return;

        // Multiplies before dividing, so half days survive: sitting 0 is due at once, 1 after 12
        // hours, 2 after 24. If that time has already passed, the clock stays as it is.
        var due = chronicle.Began + TimeSpan.FromDays(1) * chronicle.Sittings / SittingsADay;
        if (due > Clock.UtcNow)
            SkipTime(due - Clock.UtcNow);
        // A sitting that throws is not stored, so its diary has to be printed here before the
        // exception goes on.
        try
        {
            Play(chronicle);
        }
        catch
        {
            Console.WriteLine(chronicle.LastPages());
            throw;
        }
        // Sittings counts finished sittings and rises only here, so the first picture is 01 while
        // Play still saw 0, which made it day 1.
        Picture($"sitting-{++chronicle.Sittings:00}");
        Remember("chronicle", chronicle);
    }

    private static void Play(Chronicle chronicle)
    {
        // The time is tested between deeds, so the last deed and the preparations for leaving may
        // run past the limit; both count as played.
        var start = Clock.UtcNow;
        StartGame(withTutorial: true);
        WaitForMap();

        var ruler = new Ruler(chronicle);
        ruler.Arrive();
        while (Unreached(chronicle).Any() && Clock.UtcNow - start < Sitting && ruler.DoSomething())
            foreach (var (name, isReached) in Milestones)
                if (isReached())
                    chronicle.Days.TryAdd(name, chronicle.Sittings / SittingsADay + 1);
        ruler.PrepareToLeave();
        chronicle.Played += Clock.UtcNow - start;
    }

    private static void Report()
    {
        var chronicle = Recall<Chronicle>("chronicle");
        // Printed before the assertion, so that a failed run still shows which milestones it
        // reached.
        foreach (var (name, day) in chronicle.Days)
            Console.WriteLine($"long_game.day_of_{name} {day}");
        Assert.False(
            Unreached(chronicle).Any(),
            $"Not reached in {MostDays} days: {string.Join(", ", Unreached(chronicle))}. {chronicle.LastPages()}"
        );
        // The assertion above guarantees that Days is not empty, which Max needs.
        Console.WriteLine($"long_game.days {chronicle.Days.Values.Max()}");
        Console.WriteLine($"long_game.minutes_played {chronicle.Played.TotalMinutes:0}");
        Console.WriteLine($"long_game.battles {chronicle.Battles}");
        Console.WriteLine($"long_game.battles_lost {chronicle.Defeats.Values.Sum()}");
    }

    private static IEnumerable<string> Unreached(Chronicle chronicle) => Milestones.Keys.Except(chronicle.Days.Keys);
}
