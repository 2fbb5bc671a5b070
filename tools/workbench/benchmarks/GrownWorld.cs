using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Workbench;

/// <summary>A realm late in the game: 200 hexes, 100 producers of all kinds and levels, and 20 caravans on the road.</summary>
internal static class GrownWorld
{
    public const int OwnedHexes = 200;
    public const int ProducerCount = 100;
    public const int CaravanCount = 20;

    private const int HighestLevel = 5;
    private const int CyclesOfInputs = 30;

    public static List<Hex> Owned => WorldStatic.GetHexes(MapLayers.World).FindAll(hex => hex.IsBelongToHuman());

    public static List<Hex> Producers => Owned.FindAll(hex => hex.buildMap?.recipe is not null);

    /// <summary>Grows the realm of a new game outwards from home, with the buildings on the inner hexes.</summary>
    public static void Grow()
    {
        while (Owned.Count < OwnedHexes)
        {
            var next = WorldStatic
                .GetHexes(MapLayers.World)
                .Where(hex => !hex.IsBelongToHuman() && !hex.data.isImpassable)
                .MinBy(DistanceFromHome)!;
            HexEvents.HexSetPlayerAfterBattle.Send(MapLayers.World, next, Owners.Human);
        }

        var sites = Owned.Where(hex => hex.buildMap is null && ProducersFor(hex).Count > 0).OrderBy(DistanceFromHome);
        foreach (var (index, hex) in sites.Take(ProducerCount).Index())
        {
            var kinds = ProducersFor(hex);
            Raise(kinds[index % kinds.Count].type, hex.position, level: 1 + index % HighestLevel);
        }
    }

    /// <summary>Empties every producer's store and stocks its inputs, so that all have their longest work ahead.</summary>
    public static void Restock()
    {
        foreach (var hex in Producers)
        {
            hex.buildMap!.store.Clear();
            foreach (var input in hex.buildMap.recipe!.inputItems)
                hex.PutItem(input.baseID, input.amount * CyclesOfInputs);
            hex.UpdateStore();
            Hands.WaitFrames();
        }
    }

    /// <summary>Replaces the caravans that have arrived with new ones from the producers to the Town.</summary>
    public static void SendCaravans()
    {
        while (Caravans.Count() < CaravanCount)
        {
            var producers = Producers;
            var source = producers[Rng.Range(0, producers.Count)];
            var goods = source.buildMap!.recipe!.itemProduce.baseID;
            source.buildMap.storeContainer.PutItem(goods, 1);
            SquadManager.CaravanCreate(source, HexAt(MapLayers.Home), goods, 1);
        }
    }

    private static int DistanceFromHome(Hex hex) => HexTools.Distance(MapLayers.Home, hex.position);

    private static List<BuildBase> ProducersFor(Hex hex) =>
        hex.hexBase.builds.FindAll(kind => kind.WorkingStatus == BuildStatus.Produce);
}
