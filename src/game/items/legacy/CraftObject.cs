namespace Hexhold.Items;

/// <summary>A forge job: one item of a chosen rareness, made over its craft time.</summary>
public sealed class CraftObject
{
    private const int DefaultCraftSeconds = 120;
    private const int MoneyPerMinute = 5;
    private const float SecondsAfterSpeedUp = 3;
    private const float FlightDelay = 0.5f;

    public ForgeObjectData data = new();
    public Item? item;

    public void SetData(ForgeObjectData record)
    {
        data = record;
        Init();
    }

    /// <summary>Rebuilds the job's item from its record.</summary>
    public void Init()
    {
        if (data.isProgress)
            StartTimer();
        if (data.isComplete)
            item = MakeItem();
    }

    public void Clear()
    {
        data = new ForgeObjectData();
        item = null;
    }

    /// <summary>Writes the time left into the record, ready for saving.</summary>
    public void DataUpdate()
    {
        if (data.isProgress)
            data.timeLeft = item?.GetParamValue(ParamType.Timer) ?? 0;
    }

    public void CraftBegin(Item? material)
    {
        data.isReady = false;
        data.isProgress = true;
        var seconds = (int)(
            DataManager.GetItemBaseObject(data.itemBaseID)?.GetParamValue(ParamType.TimeCraft, data.rare) ?? 0
        );
        data.timeLeft = data.timeTotal = seconds == 0 ? DefaultCraftSeconds : seconds;
        StartTimer();
        ForgeEvents.CraftBegin.Send(null);
        AppEvents.UserDataSave.Send();
    }

    public int GetMoneyForSpeedUp(float seconds) => Math.Max(0, ((int)seconds / 60 + 1) * MoneyPerMinute);

    /// <summary>Pays to finish at once, if the player can, and returns the seconds then left.</summary>
    public float CraftSpeedUp(float secondsLeft)
    {
        if (GameManager.User.TryPay(BaseItem.Money, GetMoneyForSpeedUp(secondsLeft)))
            return SecondsAfterSpeedUp;
        PopupManager.ShowPopup<PopupNotEnoughMoney>();
        return secondsLeft;
    }

    public void CraftComplete()
    {
        data.isProgress = false;
        data.isComplete = true;
        ForgeEvents.CraftChanged.Send();
        AppEvents.UserDataSave.Send();
    }

    public void CraftTakeResult()
    {
        if (MakeItem() is { } result)
        {
            ShopEvents.AddItem.Send(result);
            DropManager.Drop(result, DropPointType.Forge, FlightDelay, 0);
        }
        Clear();
        ForgeEvents.CraftItemTaked.Send();
        AppEvents.UserDataSave.Send();
    }

    /// <summary>Drops the progress and keeps the choice of item.</summary>
    public void CraftClear()
    {
        data.isReady = data.isProgress = data.isComplete = false;
        data.timeTotal = data.timeLeft = 0;
    }

    public bool IsValid() => !Item.IsNullOrEmpty(item);

    private Item? MakeItem()
    {
        var made = DataManager.CreateItem(data.itemBaseID);
        made?.data.SetRareness(data.rare);
        return made;
    }

    private void StartTimer()
    {
        item = MakeItem();
        if (item is null)
            return;
        item.data.AddParam(ParamType.Time, data.timeTotal);
        item.data.AddParam(ParamType.Timer, data.timeLeft);
        InventoryEvents.AddItemToTimer.Send(item);
    }
}
