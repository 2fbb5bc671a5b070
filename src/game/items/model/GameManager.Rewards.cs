/*
 * Sends each reward to the store that fits its group: the town's stores, the arsenal or the user's
 * bag. Rewards that need the town wait in a queue while no world is alive, and PayWaitingRewards
 * passes them through RewardItem again in the order they came.
 */
namespace Hexhold.App;

// Where things go that the player is given or has bought.
public sealed partial class GameManager
{
    /// <summary>Goods, equipment and warriors that were given while there was no town to hold them.</summary>
    private readonly Queue<Item> _waitingRewards = [];

    private void RewardItem(Item? item)
    {
        if (Item.IsNullOrEmpty(item))
            return;
        switch (item.itemInfo.group)
        {
            // This case must stand before the ones below, which match the same groups. Abilities
            // and progress are missing from it because they go to the user's data.
            case ItemGroup.None or ItemGroup.Materials or ItemGroup.Equipment or ItemGroup.Units when !_world.IsAlive():
                Log.Warning($"[{nameof(GameManager)}] Item {item.baseID} x{item.amount} waits for the world to load");
                _waitingRewards.Enqueue(item);
                return;
            case ItemGroup.None or ItemGroup.Materials:
                WorldStatic.GetGlobalStoreContainer().PutItem(item);
                break;
            case ItemGroup.Equipment:
                WorldStatic.GetArsenalContainer().PutSingleItem(item);
                break;
            case ItemGroup.Units:
                GlobalStoreController.PutItem(item.baseID, item.amount);
                break;
            case ItemGroup.Abilities or ItemGroup.Progress:
                User.PutBagItem(item);
                User.SaveAllUserDataToStorage();
                (ItemIds.IsCurrency(item.baseID) ? ShopEvents.MoneyChanged : InventoryEvents.InventoryUpdate).Send();
                // Returns early because the user's data is already saved and the world has not
                // changed.
                return;
            default:
                return;
        }
        SaveWorld();
        GlobalStoreController.Announce();
    }

    private void PayWaitingRewards()
    {
        // The world is checked before each item is taken out, so the rest stay queued if it goes
        // away.
        while (_world.IsAlive() && _waitingRewards.TryDequeue(out var item))
            RewardItem(item);
    }
}
