namespace Hexhold.WorldScreens;

/// <summary>The products among which a hex's building can choose, side by side.</summary>
public sealed class UIPanelSelectProduce : Component
{
    internal List<UIPanelProduce> _panels = [];

    public void Init(Hex hex)
    {
        var products = hex.buildMap?.buildData.buildLevel.listProduceItems ?? [];
        for (var i = 0; i < _panels.Count; i++)
        {
            _panels[i].Object.SetActive(i < products.Count);
            if (i < products.Count)
                _panels[i].Init(new Item(products[i], 0));
        }
    }
}
