/*
 * Plays the first steps of a realm and checks that the advice plate keeps pace: build, supply,
 * conquer, raise an army, then nothing. Play runs as one chain in which every step works on the
 * map the last one left, so the order matters. ExpectAdvice waits for a subject's translated text,
 * while IsMarked reads a button's alert at that instant.
 */
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>The map's advice, marks and sounds follow a young realm's first steps.</summary>
public sealed class AdviceJourney : Journey
{
    public override string Name => "advice";

    protected override Action[] Launches => [Play];

    private static void Play()
    {
        StartOnMap();
        ExpectAdvice("Build");
        Assert.Equal((true, false, false), (IsMarked("Build"), IsMarked("Town"), IsMarked("Forge")));

        PlaceProject(BuildType.Sawmill, Forest);
        ExpectAdvice("Supply");
        DragGoods(MapLayers.Home, Forest);
        ExpectAdvice("Conquer");
        // The clips are awaited in the order of events, so each must be heard after the one before
        // it.
        foreach (var clip in (string[])["hooves", "construction", "construction_done"])
            WaitUntil(() => SoundManager.IsPlaying(AudioClips.Get(clip)), $"the sound {clip}");

        // A hero without soldiers cannot conquer, which turns the advice to the army.
        foreach (var unit in User.CurrentHero!.units)
            unit.amount = 0;
        ExpectAdvice("Army");
        Picture("no-squads");
        Click("HUD/HeroButton/Current");
        WaitUntil(() => !IsShown("HUD/Advice/Plate"), "the advice to make way for the hero's drawer");
        Click("HUD/HeroButton/Current");
        ExpectAdvice("Army");

        AnnexVisibleLand();
        // Gives the plate time to go before its absence is checked.
        WaitSeconds(1);
        Assert.False(IsShown("HUD/Advice/Plate"));
        Assert.True(IsMarked("Town"));
    }

    private static bool IsMarked(string button) => IsShown($"HUD/{button}/Alert");

    private static void ExpectAdvice(string subject) =>
        WaitUntil(
            () => IsShown("HUD/Advice/Plate") && TextOf("HUD/Advice/Plate") == Texts.Get("Map.Advice." + subject),
            $"the advice {subject}"
        );
}
