/*
 * Spreads the inputs over two rows of UIResourceRecipe cards and keeps isReady and their colours
 * in step with the global store. Init builds the cards, then UpdateList checks them; the store and
 * money events run UpdateList again, and Updated tells whoever listens.
 */
namespace Hexhold.WorldScreens;

/// <summary>The inputs of a recipe or a building, in one or two rows, compared with the global store.</summary>
public sealed class UIResourcesList : Component
{
    private const int MostInOneRow = 3;
    private const int FirstOfTwoRows = 2;

    private List<RectObject> _listRoots = [];
    private List<UIResourceRecipe> _listRes = [];
    private bool _showNotReady;

    public bool isReady { get; private set; }

    /// <summary>Raised after every look at the store.</summary>
    public event Action? Updated;

    public void Init(List<Item> listItems, bool showNotReady)
    {
        _showNotReady = showNotReady;
        var inputs = listItems.FindAll(input => input.baseID != ItemIds.Time);
        // The count takes in a Time entry: three goods and Time make four, so two cards go on top
        // and one below.
        var inFirstRow = listItems.Count > MostInOneRow ? FirstOfTwoRows : MostInOneRow;
        _listRes = [.. FillRow(0, inputs.Take(inFirstRow)), .. FillRow(1, inputs.Skip(inFirstRow))];
        _listRoots[1].SetActive(inputs.Count > inFirstRow);
        UpdateList();
    }

    /// <summary>Reads the store's amounts afresh.</summary>
    public void UpdateList()
    {
        // Every card must look up its stock before isReady is worked out, since the colours depend
        // on the whole list.
        foreach (var card in _listRes)
            card.UpdateStock();
        // An empty list counts as ready.
        isReady = _listRes.TrueForAll(card => card.isReady);
        foreach (var card in _listRes)
        {
            if (!_showNotReady)
                card.SetColorDefault();
            else if (isReady)
                card.SetColorReady();
            else
                card.SetColorLocal();
        }
        // Comes last, so that handlers read the new isReady.
        Updated?.Invoke();
    }

    protected override void OnCreate()
    {
        HexEvents.HexStoreChanged.Subscribe(UpdateList);
        ShopEvents.MoneyChanged.Subscribe(UpdateList);
    }

    private List<UIResourceRecipe> FillRow(int row, IEnumerable<Item> inputs) =>
        UIResourceRecipe.Template.Refill(_listRoots[row], inputs, (card, input) => card.Init(input));

    public static UIResourcesList AddTo(RectObject parent)
    {
        var card = UIResourceRecipe.CardSize;
        var root = parent.AddColumn("Inputs", 2, card.X * MostInOneRow);
        return root.Add(
            new UIResourcesList { _listRoots = [root.AddRow("Top", 4, card.Y), root.AddRow("Bottom", 4, card.Y)] }
        );
    }
}
