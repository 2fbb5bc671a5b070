/*
 * Builds one lookup from location to placement name, leaving out the locations for which
 * PlacementOf gives null, so a missing key means that the location has no video.
 */
namespace Hexhold.Backend;

/// <summary>The advertisement service's name for each location that has a video.</summary>
public static class AdPlacement
{
    public static IReadOnlyDictionary<AdLocation, string> Placements { get; } =
        Enum.GetValues<AdLocation>()
            .Where(location => PlacementOf(location) != null)
            .ToDictionary(location => location, location => PlacementOf(location)!);

    /// <summary>
    /// A location not named here falls through to GoldInShop, so a new member of AdLocation gets a
    /// video unless it is added to the null case.
    /// </summary>
    private static string? PlacementOf(AdLocation location) =>
        location switch
        {
            AdLocation.None or AdLocation.KingSupport or AdLocation.OnePointEnergy or AdLocation.YouPlayWell => null,
            AdLocation.Town_DragonStone_GiveDragon => "ReceivingDragon",
            AdLocation.Town_Tavern_GiveMercenaries => "ReceivingMercenarie",
            AdLocation.Town_Ballista_GiveShelling => "ReceivingShelling",
            AdLocation.MissionEnd_RevealCard => "X2GoldAfterBattle",
            _ => "GoldInShop",
        };
}
