using static Hexhold.Journeys.ConquestSteps;
using static Hexhold.Journeys.MapSteps;
using static Hexhold.Workbench.Hands;

namespace Hexhold.Journeys;

// Collecting, refining and selling.
internal sealed partial class Ruler
{
    /// <summary>Of raw goods he keeps this many coins' worth or more, and he refines until he has as much.</summary>
    private const int StockWorth = 800;

    private static readonly TimeSpan BetweenRounds = TimeSpan.FromMinutes(3);

    /// <summary>What he has just found that he cannot pay.</summary>
    private readonly HashSet<int> _lacking = [];

    private DateTime? _lastRound;

    private static IEnumerable<Hex> Producers =>
        Land.Where(hex => hex is { IsUnfinished: false, buildMap.recipe: not null });

    private static int FreeRoom =>
        GlobalStoreController.GetGlobalStoreAmountMax(BuildType.Store) is var (stored, capacity)
            ? (int)capacity - stored
            : 0;

    /// <summary>Gives the workshops their work for the hours until he is back.</summary>
    public void PrepareToLeave()
    {
        Collect();
        Refine(IsScarce);
        Note($"leaves. {this}");
    }

    private static int Holding(int itemID) => Purse.GetBagItem(itemID)?.amount ?? InStore(itemID);

    private static int ProductOf(Hex hex) => hex.buildMap!.Product!.ID;

    private static float WorthOf(int itemID) =>
        InStore(itemID) * DataManager.GetItemBaseObject(itemID)!.GetParamValue(ParamType.SaleCost, RarenessType.None);

    private static bool IsScarce(int itemID) =>
        ItemIds.IsUnit(itemID) ? WorldStatic.GetUnitsInForts().Sum() < 200 : WorthOf(itemID) < StockWorth;

    private bool CanPay(List<Item> price) => price.Count(cost => !CanPay(cost.baseID, cost.amount)) == 0;

    private bool CanPay(int itemID, int amount)
    {
        if (Holding(itemID) < amount)
            _lacking.Add(itemID);
        return Holding(itemID) >= amount;
    }

    /// <summary>The first thing at a sitting.</summary>
    private bool TryMakeTheRounds()
    {
        if (_lastRound is not null)
            return false;
        Note($"is back. {this}");
        Collect();
        return true;
    }

    private bool TryFetchWhatLacks()
    {
        if (_lacking.Contains(ItemIds.Money) && TrySell())
            return true;
        if (Clock.UtcNow - _lastRound < BetweenRounds || !Producers.Any(hex => _lacking.Contains(ProductOf(hex))))
            return false;
        Note($"fetches {string.Join(", ", _lacking.Select(NameOf))}");
        Collect();
        Refine(_lacking.Contains);
        return true;
    }

    private void Collect()
    {
        _lastRound = Clock.UtcNow;
        while (FreeRoom <= 0 && TrySell()) { }

        LookAt(MapLayers.Home);
        var town = OpenInfo<PopupHexTown>(MapLayers.Home);
        Click("PopupHexTown/Goods/Collect");
        Click("PopupHexTown/Recruits/Collect");
        Dismiss(town);

        float reach = HexAt(MapLayers.Home).buildMap!.buildData.GetParamValue(ParamType.RadiusInfluence);
        foreach (var hex in Producers.Where(hex => DistanceFromHome(hex.position) > reach).ToList())
            if (hex.buildMap!.storeAmount > 0 && IsScarce(ProductOf(hex)))
                SendGoods(hex.position, MapLayers.Home);
        AwaitCaravans();
    }

    private static void Refine(Func<int, bool> isWanted)
    {
        foreach (var hex in Producers.Where(hex => isWanted(ProductOf(hex))).OrderBy(hex => WorthOf(ProductOf(hex))).ToList())
        {
            var short_ = hex.buildMap!.recipe!.inputItems.FindAll(input => !hex.ReadyItem(input.baseID, 10 * input.amount));
            if (!short_.Exists(input => InStore(input.baseID) >= input.amount))
                continue;
            Note($"feeds the {hex.buildType}");
            SendGoods(MapLayers.Home, hex.position);
        }
    }

    /// <summary>Sells half of the goods that he has most to spare of.</summary>
    private static bool TrySell()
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

    private static void AwaitCaravans() => WaitUntil(() => !Caravans.Any(), "the caravans", 120);
}
