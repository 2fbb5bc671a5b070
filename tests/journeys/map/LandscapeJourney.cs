/*
 * Counts the quads drawn in the scenery and cloud layers before and after changes to the world.
 * Explore first builds on one hex, then creates every missing hex of the map, and finally visits
 * the lairs for pictures.
 */
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>The drawn land follows the game: a building clears its hex, and discovery lifts the clouds.</summary>
public sealed class LandscapeJourney : Journey
{
    public override string Name => "landscape";

    protected override Action[] Launches => [Explore];

    private static void Explore()
    {
        StartOnMap();
        Picture("start");
        var (scenery, clouds) = (QuadsOf("Scenery"), QuadsOf("Clouds"));

        HexAt(Meadow).SetProject(BuildType.Village, 1);
        WaitFrames(2);
        Assert.Equal(scenery - 1, QuadsOf("Scenery"));

        var map = WorldStatic.GetHexMap(MapLayers.World)!;
        // Hexes up to 8 steps from the Town become the player's, and those from 9 on the enemy's.
        foreach (var cell in DataManager.worldTilemap.tilemap.Keys.Where(cell => map.GetHex(cell) is null))
            map.CreateHex(cell, HexTools.Distance(cell, MapLayers.Home) < 9 ? Owners.Human : Owners.Enemy);
        WaitFrames(2);
        Assert.True(QuadsOf("Scenery") > map.hexs.Count && QuadsOf("Clouds") < clouds);
        Assert.DoesNotContain(MissingContent.Entries, entry => entry.Contains("world/"));

        // Relies on the lair types standing at the end of HexType, from BossGiant on.
        foreach (var lair in map.hexs.Where(hex => hex.data.type >= HexType.BossGiant))
        {
            CameraEvents.CameraTarget.Send(lair.Object);
            // Gives the camera time to set off; otherwise WaitForCamera could take it for already
            // at rest.
            WaitSeconds(0.2f);
            WaitForCamera();
            Picture($"{lair.data.type}");
        }
    }

    private static int QuadsOf(string layer) =>
        Find($"Landscape/{layer}").GetAllInChildren<QuadRenderer>().Sum(chunk => chunk.Count);
}
