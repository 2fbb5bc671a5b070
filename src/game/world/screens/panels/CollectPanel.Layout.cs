/*
 * Sets a store gauge at the left and a collect button at the right of one inset panel, leaving the
 * caller to supply what a press does through onCollect.
 */
namespace Hexhold.WorldScreens;

public sealed partial class CollectPanel
{
    public static CollectPanel AddTo(RectObject parent, string name, Action onCollect)
    {
        var root = parent.AddPanel(name, "ui/inset", MapKit.PageWidth, 124);
        return root.Add(
            new CollectPanel
            {
                _gauge = StoreGauge.AddTo(root, 360).Anchor(Align.Left).At(20, 2),
                _buttonCollect = root.AddButton("Collect", "Map.Collect", onCollect, width: 190, height: 80)
                    .Anchor(Align.Right)
                    .At(-16, -2)
                    .View,
            }
        );
    }
}
