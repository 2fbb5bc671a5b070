namespace Hexhold.WorldMap;

// The commands that move goods: collecting, and loading squads and caravans.
public sealed partial class MapHex
{
    /// <summary>The hex at which <see cref="EventName.CaravanToSelectHex"/> is aimed.</summary>
    internal Hex? _hexSelected => World.HexSelected.OrNull() is { } hex && hex.indexMap == mapIndex ? hex : null;

    private void SubscribeCommands()
    {
        EventDispatcher.Subscribe(EventName.HexCollectItems, HexCollectItems);
        EventDispatcher.Subscribe(EventName.HexCollectUnits, HexCollectUnits);
        EventDispatcher.Subscribe(EventName.SquadInventoryConfirm, SquadInventoryConfirm);
        EventDispatcher.Subscribe(EventName.CaravanToSelectHex, CaravanToSelectHex);
    }

    private void HexCollectItems(object?[] args)
    {
        if (args[0] is Hex { IsDepot: true } depot)
            Collect(depot, Owners.Human, source => !source.IsDepot && source.buildType != BuildType.RecruitingHouse);
    }

    private void HexCollectUnits(object?[] args)
    {
        if (args[0] is Hex { buildType: BuildType.Fort or BuildType.Town } fort)
            Collect(fort, Owners.Any, source => source.buildType == BuildType.RecruitingHouse);
    }

    private void Collect(Hex collector, int sourceOwner, Predicate<Hex> supplies)
    {
        if (mapIndex != MapLayers.World || collector.buildMap is not { } building)
            return;
        int reach = (int)building.buildData.buildLevel.GetParamValue(ParamType.RadiusInfluence);
        for (int radius = 1; radius <= reach; radius++)
            foreach (var source in Ring(collector.position, radius, sourceOwner))
                if (source.buildMap is { storeAmount: > 0 } && supplies(source))
                    SquadManager.CreateCaravanCollector(source, collector);
    }

    // Positive amounts go from the hex to the squad, negative ones the other way.
    private void SquadInventoryConfirm(object?[] args)
    {
        var squad = (Squad)args[0]!;
        if (squad.data.indexMap != mapIndex || GetHex(GetPosition(squad.Position)) is not { } hex)
            return;
        foreach (var item in (List<Item>)args[1]!)
        {
            if (item.amount > 0)
            {
                squad.AddItem(item.baseID, hex.TakeItem(item.baseID, item.amount)?.amount ?? 0);
                continue;
            }
            int unloaded = Math.Min(-item.amount, squad.GetItem(item.baseID).amount);
            squad.RemoveItem(item.baseID, unloaded);
            hex.PutItem(item.baseID, unloaded);
        }
        hex.UpdateStore();
        EventDispatcher.SendEvent(EventName.HexStoreChanged, hex);
        EventDispatcher.SendEvent(EventName.SquadInventoryChanged);
    }

    private void CaravanToSelectHex(object?[] args)
    {
        if (_hexSelected is not { } target)
            return;
        var source = (Hex)args[0]!;
        if (args is not [_, int baseID, ..])
        {
            PopupManager.ShowPopup<PopupCaravanCreate>(true).Init(source, target);
            return;
        }
        int missing = (target.buildMap?.GetItemProject(baseID)?.amount ?? 0) - target.storeContainer.GetAmount(baseID);
        if (missing > 0)
            SquadManager.CaravanCreate(source, target, baseID, missing);
    }
}
