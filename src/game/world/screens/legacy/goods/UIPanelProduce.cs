/*
 * Shows a product above a row of its recipe's inputs, each drawn as a cost so that a shortage
 * stands out in red. Init replaces the row for the product it is given.
 */
namespace Hexhold.WorldScreens;

/// <summary>A recipe's product with a card for each of its inputs.</summary>
public sealed class UIPanelProduce : Component
{
    public static readonly Template<UIPanelProduce> Template = new(Build);

    private UIProduceItem _product = null!;
    private SceneObject _rootRes = null!;

    public void Init(Item product)
    {
        _product.Init(product);
        // The recipe hangs on the base object, so an item of amount 0 serves as well as a running
        // one.
        var inputs = product.baseObj.recipe.inputItems;
        UIResourceItem.Template.Refill(_rootRes, inputs, (card, input) => card.InitAsCost(input));
    }

    private static UIPanelProduce Build()
    {
        var root = new RectObject("Recipe").Sized(400, 290);
        root.AddImage("Card", "ui/card").Stretch();
        return root.Add(
            new UIPanelProduce
            {
                _product = root.Holding(UIProduceItem.Template.Build()).At(0, 74),
                _rootRes = root.AddRow("Inputs", 10, 130).At(0, -60),
            }
        );
    }
}
