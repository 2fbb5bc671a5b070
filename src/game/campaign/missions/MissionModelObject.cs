/*
 * Keeps a mission's runtime state: its definition, its last battle result, whether it has been
 * won, and the bag of items it still holds. Init starts it afresh, after which
 * CampaignTable.Restore marks the won missions and empties their bags, so Init has to come first.
 */
namespace Hexhold.Campaigns;

/// <summary>The state of a mission while the game runs: its last result and its bag of one-time drops.</summary>
public sealed class MissionModelObject
{
    public MissionBaseObject? missionBase;
    public bool EnableFogOfWar;
    public BattleResult? battleResult;

    /// <summary>Won at least once since <see cref="Init"/>.</summary>
    public bool isWin;

    public List<Item> listDisposableItems = [];

    public void Init()
    {
        isWin = false;
        // Without a definition or without such drops the bag is left as it is, not emptied. Drops
        // for which no item can be created are left out.
        if (missionBase?.dropDisposableItems is { Count: > 0 } drops)
            listDisposableItems = [.. drops.Select(item => DataManager.CreateItem(item)).OfType<Item>()];
    }

    public void SetDisposableItems(List<ItemData> states) =>
        listDisposableItems = [.. states.Select(state => DataManager.CreateItem(state)).OfType<Item>()];

    public void AddItem(Item item)
    {
        // A stackable item joins the entry with the same baseID: 3 in the bag plus 2 make one
        // entry of 5. Otherwise the given instance itself goes into the bag, so later changes to
        // it show there too.
        if (item.itemInfo.pile > 1 && GetItem(item.baseID) is { } pile)
            pile.amount += item.amount;
        else
            listDisposableItems.Add(item);
    }

    public Item? GetItem(int baseItem) => listDisposableItems.Find(item => item.baseID == baseItem);

    /// <summary>
    /// Takes out the whole entry, whatever its amount, and returns null if there is none.
    /// </summary>
    public Item? RemoveItem(int baseItem)
    {
        var item = GetItem(baseItem);
        if (item != null)
            listDisposableItems.Remove(item);
        return item;
    }

    public int GetItemValue(int baseItem) => GetItem(baseItem)?.amount ?? 0;

    public void SetBattleResult(BattleResult result)
    {
        battleResult = result;
        // Once true, it stays true: a later defeat replaces battleResult but does not undo the
        // win.
        isWin |= result.isBattleWin;
    }
}
