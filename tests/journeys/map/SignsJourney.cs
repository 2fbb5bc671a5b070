/*
 * Checks in a single launch that the alerts on the HUD's buttons and the sounds of a construction
 * follow the state of the realm, from one marked button at the start to the Town's mark after land
 * has been annexed.
 */
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>The map's marks and sounds follow a young realm's first steps.</summary>
public sealed class SignsJourney : Journey
{
    public override string Name => "signs";

    protected override Action[] Launches => [Play];

    private static void Play()
    {
        StartOnMap();
        Assert.Equal((true, false, false), (IsMarked("Build"), IsMarked("Town"), IsMarked("Forge")));

        PlaceProject(BuildType.Sawmill, Forest);
        DragGoods(MapLayers.Home, Forest);
        // Each clip is awaited only after the one before, so their order is checked too.
        foreach (var clip in (string[])["hooves", "construction", "construction_done"])
            WaitUntil(() => SoundManager.IsPlaying(AudioClips.Get(clip)), $"the sound {clip}");

        AnnexVisibleLand();
        WaitSeconds(1);
        Assert.True(IsMarked("Town"));
    }

    private static bool IsMarked(string button) => IsShown($"HUD/{button}/Alert");
}
