/*
 * Notes the purse and the number of hexes of a plain game in the first launch, and compares them
 * in the second with a game whose lessons were skipped. The launches must run in this order.
 */
using static Hexhold.Journeys.MapSteps;
using static Hexhold.Journeys.TutorialSteps;

namespace Hexhold.Journeys;

/// <summary>Skipping at the first speech leaves the realm that a game without the tutorial starts with.</summary>
public sealed class TutorialSkipJourney : Journey
{
    public override string Name => "tutorial-skip";

    protected override Action[] Launches => [StartPlainly, Skip];

    private static void StartPlainly()
    {
        StartOnMap();
        Remember("purse", Purse);
        Remember("hexes", WorldStatic.GetHexes(MapLayers.World).Count);
    }

    private static void Skip()
    {
        // Removes the first launch's save; the remembered values outlive this.
        EmptyDataFolder();
        StartLessons();
        Click("Skip");
        AssertFreeToPlay();

        Assert.Equal(Recall<Dictionary<string, int>>("purse"), Purse);
        Assert.Equal(Recall<int>("hexes"), WorldStatic.GetHexes(MapLayers.World).Count);
        Assert.Null(HexAt(Forest).buildMap);
        Assert.False(TutorGameAgent.CanIgnoreUnitsSpentInBattle());
    }
}
