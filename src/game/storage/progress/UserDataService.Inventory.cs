/*
 * Holds five optional inventory records, finds them by SaveKeyType, and reads the JSON of their
 * counterparts among the backend's records.
 */
namespace Hexhold.Storage;

// The records of the earlier save scheme. The game leaves these slots empty: a dirty record would be written as "{}".
public sealed partial class UserDataService
{
    public InventoryProgressHandler? HeroProgress { get; internal set; }
    public InventoryProgressHandler? HeroEquipment { get; internal set; }
    public InventoryProgressHandler? HeroBag { get; internal set; }
    public InventoryProgressHandler? HeroAbilities { get; internal set; }
    public InventoryProgressHandler? Town { get; internal set; }

    /// <summary>
    /// A key without a slot gives null, just as an empty slot does.
    /// </summary>
    public InventoryProgressHandler? GetInventory(SaveKeyType key) =>
        key switch
        {
            SaveKeyType.HeroProgress => HeroProgress,
            SaveKeyType.HeroEquipment => HeroEquipment,
            SaveKeyType.HeroBag => HeroBag,
            SaveKeyType.HeroAbilities => HeroAbilities,
            SaveKeyType.Town => Town,
            _ => null,
        };

    /// <summary>
    /// The slot serves only to tell which record type to look for; its own content is not read. An
    /// empty slot gives null without a search.
    /// </summary>
    private static string? TextOnServer(InventoryProgressHandler? slot, List<ProgressHandler>? serverList) =>
        (slot?.FindSameTypeInList(serverList) as InventoryProgressHandler)?.JsonString;
}
