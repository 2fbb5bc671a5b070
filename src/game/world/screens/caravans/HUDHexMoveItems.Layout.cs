/*
 * Builds a root of zero size, so its position is a single point that can follow the pointer. The
 * goods hang 120 units off that point: a row for the cargo, and one default view.
 */
namespace Hexhold.WorldScreens;

public sealed partial class HUDHexMoveItems
{
    public static readonly Template<HUDHexMoveItems> Template = new(Build);

    private static HUDHexMoveItems Build()
    {
        var root = new RectObject(nameof(HUDHexMoveItems)).Sized(0, 0);
        var load = root.AddRect("Load").At(0, 120);
        load.LocalScale = new Vector3(0.85f);
        return root.Add(
            new HUDHexMoveItems
            {
                _rootItems = load.AddRow("Items", 10, 104),
                _itemDefault = load.Holding(UIHexMoveItem.Template.Build()),
            }
        );
    }
}
