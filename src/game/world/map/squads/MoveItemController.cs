/*
 * Works out which part of an offer a target hex can take. GetListMoveItems picks the case by the
 * building's state: a project and a converting building are filled up to a fixed need per good by
 * Supply, while depots and forts share the free space of the global stores through Stock and Room.
 * It only plans: no stock is changed, and an unsuitable target gives an empty list.
 */
namespace Hexhold.WorldMap;

/// <summary>Plans a caravan's cargo, so that the target gets what it can use and no more.</summary>
public static class MoveItemController
{
    /// <summary>One row per good to carry, with how full that leaves the target.</summary>
    /// <param name="showAllItems">Also lists, with amount 0, what the target needs and the offer lacks.</param>
    public static List<ItemDataView> GetListMoveItems(List<ItemDataView> store, Hex hexIn, bool showAllItems)
    {
        if (
            store.Count == 0
            || !hexIn.IsBelongToHuman()
            || hexIn.data.isImpassable
            || hexIn.buildMap is not { } building
        )
            return [];
        // Comes before the depot case, so a depot still under construction asks for its building
        // costs and not for stock.
        if (building.status == BuildStatus.Project)
            return Supply(
                store,
                hexIn,
                building.GetProjectResources().Select(cost => (cost.baseID, cost.amount)),
                showAllItems
            );
        // A Store takes goods but no units; a Fort that is no depot takes units but no goods.
        if (hexIn.IsDepot || hexIn.buildType == BuildType.Fort)
            return Stock(store, takesGoods: hexIn.IsDepot, takesUnits: hexIn.buildType != BuildType.Store);
        if (building is { status: BuildStatus.Produce or BuildStatus.Overflow, isConversion: true, recipe: { } recipe })
            return Supply(
                store,
                hexIn,
                recipe.inputItems.Select(input => (input.baseID, building.GetMaxInputStore(input.baseID))),
                showAllItems
            );
        return [];
    }

    private static List<ItemDataView> Supply(
        List<ItemDataView> offer,
        Hex target,
        IEnumerable<(int baseID, int needed)> needs,
        bool showAllItems
    )
    {
        var rows = new List<ItemDataView>();
        foreach (var (baseID, needed) in needs)
        {
            // Only the first row of a good is used, so the offer should list each good once.
            if (offer.Find(row => row.baseID == baseID) is { } offered)
            {
                var present = target.storeContainer.GetAmount(baseID);
                // With 50 needed and 20 present, an offer of 100 gives 30 and a fill of 1, an
                // offer of 10 gives 10 and 0.6. A target that has enough still gets a row, with
                // amount 0.
                var amount = Math.Min(offered.amount, Math.Max(0, needed - present));
                rows.Add(new ItemDataView(baseID, amount, needed == 0 ? 1 : (float)(present + amount) / needed));
            }
            else if (showAllItems)
            {
                rows.Add(new ItemDataView(baseID, 0, 0));
            }
        }
        return rows;
    }

    /// <summary>
    /// Rows are planned in the order of the offer, and earlier ones use up the space. A kind that
    /// the target does not take has no Room, so its row is left out.
    /// </summary>
    private static List<ItemDataView> Stock(List<ItemDataView> offer, bool takesGoods, bool takesUnits)
    {
        var goods = takesGoods ? new Room(BuildType.Store) : null;
        var units = takesUnits ? new Room(BuildType.Fort) : null;
        return [.. offer.Select(Plan).OfType<ItemDataView>()];

        // Money goes to the purse, which is never full.
        ItemDataView? Plan(ItemDataView row) =>
            row.baseID == ItemIds.Money && takesGoods
                ? new ItemDataView(row.baseID, row.amount, 0)
                : (ItemIds.IsUnit(row.baseID) ? units : goods)?.Take(row);
    }

    /// <summary>The free space of a global store, which shrinks as rows are planned into it.</summary>
    private sealed class Room
    {
        private readonly int _stored;
        private readonly float _capacity;
        private float _free;

        public Room(BuildType buildType)
        {
            (_stored, _capacity) = GlobalStoreController.GetGlobalStoreAmountMax(buildType);
            // A store filled beyond its capacity counts as full, not as having negative space.
            _free = Math.Max(_capacity - _stored, 0);
        }

        public ItemDataView? Take(ItemDataView offered)
        {
            // Comparing with exactly 0 works because the row that fills the store subtracts _free
            // from itself. It also keeps a capacity of 0 away from the division below.
            if (_free == 0)
                return null;
            // With 30 free, offers of 20 and 25 are planned as 20 and 10, and a third row gets
            // nothing.
            var amount = Math.Min(_free, offered.amount);
            _free -= amount;
            return new ItemDataView(offered.baseID, amount, (amount + _stored) / _capacity);
        }
    }
}
