/*
 * Shows a producing building's store and up to two inputs of its recipe. Init draws them for a
 * hex, and the HexStoreChanged event later runs the same UpdateItemStore.
 */
namespace Hexhold.WorldScreens;

/// <summary>Over a producing building: its store, and the first two things that it makes its goods from.</summary>
public sealed class HUDHexProduce : HUDHex
{
    public static readonly Template<HUDHexProduce> Template = new(Build);

    private Image[] _itemRecipes = [];
    private UIHexItemStore _itemStore = null!;

    public override void Init(Hex hex)
    {
        _hex = hex;
        UpdateItemStore();
    }

    public void UpdateItemStore()
    {
        // The event may come before Init or after the hex is gone; a missing hex or building then
        // counts as not producing.
        var building = _hex.OrNull()?.buildMap;
        var produces = building?.status is BuildStatus.Produce or BuildStatus.Overflow;
        if (produces)
            _itemStore.Init(_hex!);
        else
            _itemStore.Object.SetActive(false);
        foreach (var (i, icon) in _itemRecipes.Index())
        {
            // A recipe with a single input gives null for index 1, which hides the second panel.
            var input = produces ? building!.recipe?.inputItems.ElementAtOrDefault(i) : null;
            // The parent is the round panel; hiding the icon alone would leave an empty disc.
            icon.Object.Parent!.SetActive(input is not null);
            icon.Sprite = input?.itemInfo.icon;
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        HexEvents.HexStoreChanged.Subscribe(UpdateItemStore);
    }

    private static HUDHexProduce Build()
    {
        var (hud, root) = BuildOverlay<HUDHexProduce>();
        hud._itemStore = UIHexItemStore.AddTo(root).At(0, 130);
        var inputs = root.AddRow("Inputs", 10, 84).At(0, -80);
        Image AddInput(string name) => inputs.AddPanel(name, "ui/round_navy", 84, 84).AddIcon("Icon", null, 58);
        hud._itemRecipes = [AddInput("Recipe1"), AddInput("Recipe2")];
        return hud;
    }
}
