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

    /// <summary>The buildings in a storage's reach that hold goods for a Store, or recruits for a Fort.</summary>
    public List<Hex> GetSuppliers(Hex collector, BuildType storeType)
    {
        bool callsRecruits = storeType == BuildType.Fort;
        bool Supplies(Hex source) =>
            source.buildMap is { storeAmount: > 0 }
            && (source.buildType == BuildType.RecruitingHouse ? callsRecruits : !callsRecruits && !source.IsDepot);

        int reach = (int)(collector.buildMap?.buildData.buildLevel.GetParamValue(ParamType.RadiusInfluence) ?? 0);
        return
        [
            .. Enumerable
                .Range(1, reach)
                .SelectMany(radius => Ring(collector.position, radius, callsRecruits ? Owners.Any : Owners.Human))
                .Where(Supplies),
        ];
    }

    private void HexCollectItems(object?[] args)
    {
        if (args[0] is Hex { IsDepot: true } depot)
            Collect(depot, BuildType.Store);
    }

    private void HexCollectUnits(object?[] args)
    {
        if (args[0] is Hex { buildType: BuildType.Fort or BuildType.Town } fort)
            Collect(fort, BuildType.Fort);
    }

    private void Collect(Hex collector, BuildType storeType)
    {
        if (mapIndex == MapLayers.World)
            foreach (var source in GetSuppliers(collector, storeType))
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
