namespace Hexhold.WorldScreens;

/// <summary>A marker of one kind of goods that a hex waits for.</summary>
public sealed partial class UIHexItemRequired : Component
{
    private GoodsDisc _disc = null!;
    private SceneObject _rotatePoint = null!;

    internal Label _labelAmount => _disc.Amount;

    /// <summary>Spreads markers over a fan that is centred on its root's axis.</summary>
    public static void Spread(List<UIHexItemRequired> markers, SceneObject root, float degreesApart)
    {
        root.LocalAngle = (1 - markers.Count) * degreesApart / 2;
        for (var i = 0; i < markers.Count; i++)
        {
            markers[i].Object.LocalAngle = i * degreesApart;
            markers[i].SetPointUp();
        }
    }

    public void Init(Item? itemStore, Item itemProject) => Init(itemStore, itemProject, int.MaxValue);

    /// <summary>Also shines once the store holds <paramref name="amountMax"/>.</summary>
    public void Init(Item? itemStore, Item itemProject, int amountMax)
    {
        var (have, need) = (itemStore?.amount ?? 0, itemProject.amount);
        var icon = itemProject.itemInfo.icon;
        if (have >= need)
            _disc.Show(icon, GoodsDisc.Look.Complete, "", 1, have >= amountMax);
        else
            _disc.Show(
                icon,
                have == 0 ? GoodsDisc.Look.Warning : GoodsDisc.Look.Normal,
                Numerals.Of(need - have),
                (float)have / need
            );
    }

    public void SetPointUp() => _rotatePoint.Rotation = Quaternion.Identity;

    protected override void Update() => SetPointUp();
}
