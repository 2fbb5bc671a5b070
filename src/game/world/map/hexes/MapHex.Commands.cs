/*
 * Handles the events that move goods on one map layer. SubscribeCommands connects the handlers,
 * and since the events are shared between layers, each path checks that it concerns this one.
 * Collecting gathers sources through GetSuppliers and sends a caravan from each, squad loading
 * moves goods directly between hex and squad, and caravan orders go to SquadManager or a popup.
 */
namespace Hexhold.WorldMap;

// The commands that move goods: collecting, and loading squads and caravans.
public sealed partial class MapHex
{
    /// <summary>The hex at which <see cref="SquadEvents.CaravanToSelectHex"/> is aimed.</summary>
    internal Hex? _hexSelected => World.HexSelected.OrNull() is { } hex && hex.indexMap == mapIndex ? hex : null;

    private void SubscribeCommands()
    {
        HexEvents.HexCollectItems.Subscribe(HexCollectItems);
        HexEvents.HexCollectUnits.Subscribe(HexCollectUnits);
        SquadEvents.SquadInventoryConfirm.Subscribe(SquadInventoryConfirm);
        SquadEvents.CaravanToSelectHex.Subscribe(CaravanToSelectHex);
    }

    /// <summary>The buildings in a storage's reach that hold goods for a Store, or recruits for a Fort.</summary>
    public List<Hex> GetSuppliers(Hex collector, BuildType storeType)
    {
        var callsRecruits = storeType == BuildType.Fort;
        // A recruiting house answers only a call for recruits, and other buildings only a call for
        // goods. Depots never supply, as their goods already belong to the global store.
        bool Supplies(Hex source) =>
            source.buildMap is { storeAmount: > 0 }
            && (source.buildType == BuildType.RecruitingHouse ? callsRecruits : !callsRecruits && !source.IsDepot);

        // A reach of 2 scans rings 1 and 2, never the collector's own cell. Without a building the
        // reach is 0 and the result empty. Goods come only from the player's hexes, recruits from
        // those of any owner.
        var reach = (int)(collector.buildMap?.buildData.buildLevel.GetParamValue(ParamType.RadiusInfluence) ?? 0);
        return
        [
            .. Enumerable
                .Range(1, reach)
                .SelectMany(radius => Ring(collector.position, radius, callsRecruits ? Owners.Any : Owners.Human))
                .Where(Supplies),
        ];
    }

    private void HexCollectItems(Hex hex)
    {
        if (hex.IsDepot)
            Collect(hex, BuildType.Store);
    }

    private void HexCollectUnits(Hex hex)
    {
        // A Town passes this test and the one for goods, so it can collect both.
        if (hex.buildType is BuildType.Fort or BuildType.Town)
            Collect(hex, BuildType.Fort);
    }

    private void Collect(Hex collector, BuildType storeType)
    {
        if (mapIndex == MapLayers.World)
            foreach (var source in GetSuppliers(collector, storeType))
                SquadManager.CreateCaravanCollector(source, collector);
    }

    // Positive amounts go from the hex to the squad, negative ones the other way.
    private void SquadInventoryConfirm(Squad squad, List<Item> items)
    {
        // Ignores squads on another layer, or above a cell that has no hex.
        if (squad.data.indexMap != mapIndex || GetHex(GetPosition(squad.Position)) is not { } hex)
            return;
        foreach (var item in items)
        {
            if (item.amount > 0)
            {
                // Adds what the hex really handed over, not what was asked for, so no goods appear
                // from nothing.
                squad.AddItem(item.baseID, hex.TakeItem(item.baseID, item.amount)?.amount ?? 0);
                continue;
            }
            // An amount of -40 with 25 aboard unloads 25, and the same figure is used on both
            // sides, so the total is preserved.
            var unloaded = Math.Min(-item.amount, squad.GetItem(item.baseID).amount);
            squad.RemoveItem(item.baseID, unloaded);
            hex.PutItem(item.baseID, unloaded);
        }
        hex.UpdateStore();
        HexEvents.HexStoreChanged.Send(hex);
        SquadEvents.SquadInventoryChanged.Send();
    }

    private void CaravanToSelectHex(Hex source, int? baseID)
    {
        if (_hexSelected is not { } target)
            return;
        // Without a named item, the popup takes over with both ends of the route.
        if (baseID is not { } goods)
        {
            PopupManager.ShowPopup<PopupCaravanCreate>(true).Init(source, target);
            return;
        }
        // A project needing 100 with 60 in store orders 40. A target without a building or without
        // need for the item counts as 0, so nothing is sent.
        var missing = (target.buildMap?.GetItemProject(goods)?.amount ?? 0) - target.storeContainer.GetAmount(goods);
        if (missing > 0)
            SquadManager.CaravanCreate(source, target, goods, missing);
    }
}
