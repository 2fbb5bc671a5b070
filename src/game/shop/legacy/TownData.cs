namespace Hexhold.Shopping;

/// <summary>The town of the earlier save scheme: its forge jobs, and the one way in which a player becomes a VIP.</summary>
public sealed class TownData
{
    public List<HexData> _hexs = [];
    public List<CraftObject?> crafts = [];

    private bool _isSubscribed;

    /// <summary>Takes over a saved town, and with it the player's VIP status: without a record that is lost.</summary>
    public void TrySetData(GameDataTown? data)
    {
        crafts = [.. (data?.forges ?? []).Select(record => new CraftObject { data = record })];
        GameManager.User.vip = data?.vip ?? false;
        Init();
    }

    public void Init()
    {
        crafts.ForEach(job => job?.Init());

        // Heard twice, the time that has passed would be taken off twice.
        if (_isSubscribed)
            return;
        _isSubscribed = true;
        AppEvents.CorrectTimers.Subscribe(CorrectTimers);
        ShopEvents.RestartAward.Subscribe(RestartAward);
    }

    /// <summary>The argument is the seconds that have passed.</summary>
    public void CorrectTimers(int seconds) => crafts.ForEach(job => job?.data.timeLeft -= seconds);

    public void RestartAward(BuildType type) => BuildingEvents.BuildingProduceChanged.Send();

    public CraftObject? GetActualCraft() => crafts.FirstOrDefault();

    public CraftObject GetActualCraftOrCreateNew()
    {
        if (GetActualCraft() is null)
            crafts = [new CraftObject()];
        return crafts[0]!;
    }

    public bool CraftIsComplete() => crafts.Count > 0 && (crafts[0] ??= new CraftObject()).data.isComplete;

    /// <summary>Completes the first job if this is the very item that it makes.</summary>
    public bool CheckCraftComplete(Item item)
    {
        var job = GetActualCraftOrCreateNew();
        if (job.item != item)
            return false;
        job.CraftComplete();
        return true;
    }

    public void VipBought()
    {
        GameManager.User.vip = true;
        ProfileEvents.VipBought.Send();
        AppEvents.UserDataSave.Send();
    }

    public HexData? GetHex(Vector2Int position) => _hexs.Find(hex => hex.position == position);
}
