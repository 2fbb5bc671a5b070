namespace Hexhold.Items;

/// <summary>Flies the icons of won items to their counters. It is decoration: the callers hand the items out.</summary>
public sealed class DropManager : Component
{
    private const int MostFlights = 5;
    private const float SecondsBetweenFlights = 0.2f;

    /// <summary>The points that flights can use. No screen registers one, so nothing is seen to fly.</summary>
    private readonly List<DropPoint> listPoints = [];
    private readonly List<Drop> listDrops = [];
    private readonly List<Item> listDropItems = [];

    /// <summary>The layer of the drops that lie on the scene's map.</summary>
    internal int _layerDrops;

    public static DropManager? Instance { get; private set; }

    public static void RegisterPoint(DropPoint point) => Instance.OrNull()?.listPoints.Add(point);

    public static void UnregisterPoint(DropPoint point) => Instance.OrNull()?.listPoints.Remove(point);

    public static void AddDropItem(Item item) => Instance.OrNull()?.listDropItems.Add(item);

    /// <summary>The latest point of this kind that takes the item.</summary>
    public static SceneObject? GetPoint(DropPointType type, Item? item)
    {
        var points = Instance.OrNull()?.listPoints;
        points?.RemoveAll(point => !point.IsAlive());
        return points
            ?.FindLast(point =>
                point.dropPointType == type && (point.itemBaseID == 0 || point.itemBaseID == item?.baseID)
            )
            ?.point;
    }

    /// <summary>Flies an item to the place where its kind is kept, one icon for each <paramref name="group"/> of it.</summary>
    public static void Drop(Item item, DropPointType startType, float delay, int group)
    {
        var isMoney = item.baseID == ItemIds.Money;
        var endType = item.itemInfo.group switch
        {
            _ when isMoney => DropPointType.Money,
            ItemGroup.Equipment => DropPointType.CastleBag,
            ItemGroup.Materials => DropPointType.BuildMaterial,
            ItemGroup.Abilities => DropPointType.Ability,
            _ => DropPointType.None,
        };
        Drop(item, startType, endType, delay, isMoney && group == 0 ? item.amount / MostFlights : group);
    }

    public static void Drop(Item item, DropPointType startType, DropPointType endType, float delay, int amountInGroup)
    {
        if (Instance.OrNull() is not { } manager)
            return;
        var (start, end) = (GetPoint(startType, null), GetPoint(endType, item));
        if (endType == DropPointType.Money && start != null)
            end?.GetInParent<UIViewer>()?.SetReservePoints(item.amount, true);

        var info = item.itemInfo;
        var flights = amountInGroup < 1 ? 1 : Math.Min(item.amount / amountInGroup + 1, MostFlights);
        for (var i = 0; i < flights; i++)
            manager.StartRoutine(
                manager.RunDrop(info.icon, start, end, delay + SecondsBetweenFlights * i, info.soundGet, info.soundPut)
            );
    }

    /// <summary>Ends every flight at once and lets the counters catch up.</summary>
    public static void FinishingAllDrops()
    {
        if (Instance.OrNull() is not { } manager)
            return;
        manager.StopAllRoutines();
        foreach (var drop in manager.listDrops)
            drop.OrNull()?.Object.Destroy();
        manager.listDrops.Clear();
        foreach (var counter in Scenes.FindAll<UIViewer>())
            counter.RestoreReservePoints();
    }

    /// <summary>Takes the first drop on the map that a ray meets, and tells whether there was one.</summary>
    public bool TryCollectDropOnMap(Ray ray)
    {
        if (!Physics.Raycast(ray, out var hit, 1 << _layerDrops) || hit.Object.Get<DropOnMap>() is not { } drop)
            return false;
        drop.TakeDrop();
        return true;
    }

    public Drop CreateDrop()
    {
        listDrops.Add(Items.Drop.Template.Instantiate(Object));
        return listDrops[^1];
    }

    protected override void OnCreate() => Instance = this;

    private IEnumerator RunDrop(
        Sprite? icon,
        SceneObject? startPoint,
        SceneObject? endPoint,
        float delay,
        AudioClip? soundStart,
        AudioClip? soundEnd
    )
    {
        yield return Wait.Seconds(delay);
        CreateDrop().SetData(icon, startPoint, endPoint, soundStart, soundEnd);
    }
}
