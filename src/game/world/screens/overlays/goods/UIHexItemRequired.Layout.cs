namespace Hexhold.WorldScreens;

public sealed partial class UIHexItemRequired
{
    /// <summary>For fans whose markers stand 40 degrees apart.</summary>
    public static readonly Template<UIHexItemRequired> WideFanTemplate = new(() => Build(160));

    /// <summary>For fans whose markers stand 60 degrees apart.</summary>
    public static readonly Template<UIHexItemRequired> NarrowFanTemplate = new(() => Build(112));

    private static UIHexItemRequired Build(float radius)
    {
        var root = new RectObject("Required").Sized(0, 0);
        var disc = root.Holding(GoodsDisc.Build()).At(0, -radius);
        return root.Add(new UIHexItemRequired { _disc = disc, _rotatePoint = disc.Object });
    }
}
