/*
 * Fills three fixed panels from the products of the building's level and hides those left over.
 * The product now being made is passed as its running item, so its panel can show progress.
 */
namespace Hexhold.WorldScreens;

/// <summary>The products among which a hex's building can choose, side by side.</summary>
public sealed class UIPanelSelectProduce : Component
{
    public static readonly Template<UIPanelSelectProduce> Template = new(Build);

    private List<UIPanelProduce> _panels = [];

    public void Init(Hex hex)
    {
        // A hex without a building gives an empty list, which hides the panels.
        var products = hex.buildMap?.buildData.buildLevel.listProduceItems ?? [];
        var running = hex.buildMap?.recipe?.itemProduce;
        for (var i = 0; i < _panels.Count; i++)
        {
            _panels[i].Object.SetActive(i < products.Count);
            // A product that is not running gets an item of amount 0.
            if (i < products.Count)
                _panels[i].Init(running?.baseObj == products[i] ? running : new Item(products[i], 0));
        }
    }

    private static UIPanelSelectProduce Build()
    {
        var root = new RectObject("Products").Sized(1240, 290);
        UIPanelProduce AddPanel(Align side) => root.Holding(UIPanelProduce.Template.Build()).Anchor(side);
        return root.Add(
            new UIPanelSelectProduce { _panels = [AddPanel(Align.Left), AddPanel(Align.Center), AddPanel(Align.Right)] }
        );
    }
}
