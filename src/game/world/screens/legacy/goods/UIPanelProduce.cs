namespace Hexhold.WorldScreens;

/// <summary>A recipe's product with a card for each of its inputs.</summary>
public sealed class UIPanelProduce : Component
{
    internal UIProduceItem _product = null!;
    internal Template<UIResourceItem> _prefRes = null!;
    internal SceneObject _rootRes = null!;

    public void Init(Item product)
    {
        _product.Init(product);
        _prefRes.Refill(_rootRes, product.baseObj.recipe.inputItems, (card, input) => card.Init(input));
    }
}
