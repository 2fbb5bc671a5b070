using static Hexhold.Journeys.ConquestSteps;
using static Hexhold.Journeys.MapSteps;
using static Hexhold.Workbench.Hands;

namespace Hexhold.Journeys;

// Collecting, refining and selling.
internal sealed partial class Ruler
{
    /// <summary>He refines goods until he has so many coins' worth of them, and sells only those of which he has more.</summary>
    private const int StockWorth = 400;

    private const int ReserveOfWarriors = 200;

    /// <summary>A workshop with inputs for so many cycles needs no caravan yet.</summary>
    private const int CyclesAhead = 10;

    /// <summary>He raises a building whose goods he has to wait for up to this level.</summary>
    private const int WorthwhileLevel = 2;

    private static readonly TimeSpan BetweenRounds = TimeSpan.FromMinutes(3);

    /// <summary>What he has just found that he cannot pay.</summary>
    private readonly HashSet<int> _lacking = [];

    private DateTime _lastRound;

    private static IEnumerable<Hex> Producers =>
        Land.Where(hex => hex is { IsUnfinished: false, buildMap.recipe: not null });

    private static int FreeRoom =>
        GlobalStoreController.GetGlobalStoreAmountMax(BuildType.Store) is var (stored, capacity)
            ? (int)capacity - stored
            : 0;

    private static int Holding(int itemID) => Purse.GetBagItem(itemID)?.amount ?? InStore(itemID);

    private static int ProductOf(Hex hex) => hex.buildMap!.Product!.ID;

    private static float WorthOf(int itemID) =>
        InStore(itemID) * DataManager.GetItemBaseObject(itemID)!.GetParamValue(ParamType.SaleCost, RarenessType.None);

    private static bool IsScarce(int itemID) =>
        ItemIds.IsUnit(itemID) ? WorldStatic.GetUnitsInForts().Sum() < ReserveOfWarriors : WorthOf(itemID) < StockWorth;

    /// <summary>Looks at every part of the price, so that he knows all that lacks.</summary>
    private bool CanPay(List<Item> price) => price.Count(cost => !CanPay(cost.baseID, cost.amount)) == 0;

    private bool CanPay(int itemID, int amount)
    {
        if (Holding(itemID) < amount)
            _lacking.Add(itemID);
        return Holding(itemID) >= amount;
    }

    private bool TryFetchWhatLacks()
    {
        if (_lacking.Contains(ItemIds.Money) && TrySell())
            return true;
        var suppliers = Producers.Where(hex => _lacking.Contains(ProductOf(hex))).ToList();
        if (suppliers.Count == 0)
            return false;
        if (Clock.UtcNow - _lastRound < BetweenRounds)
            return suppliers.Exists(hex => hex.buildMap!.level < WorthwhileLevel && TryUpgrade(hex.buildType));
        Note($"fetches {string.Join(", ", _lacking.Select(NameOf))}");
        Collect();
        Refine(_lacking.Contains);
        return true;
    }

    private void Collect()
    {
        _lastRound = Clock.UtcNow;
        while (FreeRoom <= 0 && TrySell()) { }

        // A Town in scaffolding sends out no collectors.
        var town = HexAt(MapLayers.Home);
        var reach = town.IsUnfinished ? 0 : town.buildMap!.buildData.GetParamValue(ParamType.RadiusInfluence);
        if (reach > 0)
        {
            LookAt(MapLayers.Home);
            var popup = OpenInfo<PopupHexTown>(MapLayers.Home);
            Click("PopupHexTown/Goods/Collect");
            Click("PopupHexTown/Recruits/Collect");
            Dismiss(popup);
        }
        foreach (var hex in Producers.Where(hex => DistanceFromHome(hex.position) > reach).ToList())
            if (hex.buildMap!.storeAmount > 0 && IsScarce(ProductOf(hex)))
                SendGoods(hex.position, MapLayers.Home);
        WaitUntil(() => !Caravans.Any(), "the caravans", 120);
    }

    private void Refine(Func<int, bool> isWanted)
    {
        // A workshop takes all that it can use, so the scarcest product comes first.
        var workshops = Producers.Where(hex => isWanted(ProductOf(hex))).OrderBy(hex => WorthOf(ProductOf(hex)));
        foreach (var hex in workshops.ToList())
        {
            bool CanTopUp(Item input) =>
                !hex.ReadyItem(input.baseID, CyclesAhead * input.amount) && InStore(input.baseID) >= input.amount;

            if (!hex.buildMap!.recipe!.inputItems.Exists(CanTopUp))
                continue;
            Note($"feeds the {hex.buildType}");
            SendGoods(MapLayers.Home, hex.position);
        }
    }

    /// <summary>Sells half of the goods that he has most to spare of.</summary>
    private bool TrySell()
    {
        var goods = WorldStatic.GetGlobalStore().MaxBy(item => WorthOf(item.baseID));
        if (goods is null || IsScarce(goods.baseID))
            return false;
        Note($"sells half of {goods.amount} {NameOf(goods.baseID)}");
        Click("HUD/Economy");
        var economy = WaitFor<PopupEconomy>();
        ScrollAndClick($"Item {goods.baseID}/Sell");
        Click("PopupBuySellItem/Confirm");
        Dismiss(economy);
        return true;
    }
}
