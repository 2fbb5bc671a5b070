using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>The map's advice and the marks on its buttons follow what a young realm needs next.</summary>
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

        foreach (var unit in User.CurrentHero!.units)
            unit.amount = 0;
        ExpectAdvice("Army");
        Picture("no-squads");

        AnnexVisibleLand();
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
