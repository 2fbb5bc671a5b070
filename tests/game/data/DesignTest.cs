namespace Hexhold.Tests.Data;

/// <summary>A fresh engine with the game's own design data bound.</summary>
public abstract class DesignTest : EngineTest
{
    protected const int Wood = ItemIds.Wood;
    protected const int Stone = ItemIds.Stone;
    protected const int Planks = 211;
    protected const int IronSword = 11;
    protected const int SteelSword = 12;
    protected const int Warrior = 1;

    protected DesignTest()
    {
        DataManager.Init(DataSettingsObject.Load());
        DataManager.lastItemID = 0;
    }

    protected static Item Make(int baseID, int amount = 1, params ItemParam[] parameters)
    {
        var item = DataManager.CreateItem(baseID, amount)!;
        item.data.listParams.AddRange(parameters);
        return item;
    }
}
