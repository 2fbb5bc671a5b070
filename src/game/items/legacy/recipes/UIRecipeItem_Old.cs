/*
 * Shows one recipe with its material and shares a single selection with the other entries through
 * ForgeEvents.CraftItemSet. A click runs Select, which sends the event; the entries hear it in
 * CraftItemSet, and a selected one whose item differs steps back. The material must be in place
 * before SetData, which draws it. The animator turns the selected flag into one of two card
 * sprites.
 */
namespace Hexhold.Items;

/// <summary>A recipe in a list of which at most one is selected; grey while the forge is too small for it.</summary>
public sealed class UIRecipeItem_Old : Component
{
    private const string SelectedFlag = "selected";
    private static readonly Color LockedInk = new(0.6f, 0.6f, 0.6f);

    public static readonly Template<UIRecipeItem_Old> Template = new(Build);

    /// <summary>
    /// While null, Select stops before it sends anything. A later change reaches the cell only with
    /// the next SetData.
    /// </summary>
    internal Item? _itemMaterial;

    private Image _icon = null!;
    private Image _imageBG = null!;
    private Image _cellBG = null!;
    private Label _textName = null!;
    private Label _textLock = null!;
    private UIInventoryCell _cellMaterial = null!;
    private Animator _anim = null!;
    private ItemBase? _itemBase;
    /// <summary>
    /// Does not block selection: it travels with the event, so that receivers learn whether the
    /// recipe is open.
    /// </summary>
    private bool _unlock;
    /// <summary>
    /// Kept beside the animator's flag, so that OnEnable can set the flag again when the entry is
    /// shown.
    /// </summary>
    private bool _selected;

    public void SetData(ItemBase itemBase, int forgeLevel, bool unlock)
    {
        (_itemBase, _unlock, _icon.Sprite, _textName.Text) = (itemBase, unlock, itemBase.info.icon, itemBase.info.name);
        _cellMaterial.SetData(_itemMaterial, null);
        _textLock.Text = unlock ? "" : $"{Texts.Get("Popup.CraftRecipeItem.ForgeLevel")} {forgeLevel}";
        _textName.Color = unlock ? Theme.Ink : LockedInk;
        // Null takes the grey off again, so the same entry can be refilled once its recipe is
        // unlocked.
        _icon.Material =
            _imageBG.Material =
            _cellBG.Material =
            _cellMaterial.icon.Material =
                unlock ? null : Material.Grey;
    }

    public void Select()
    {
        Log.Info($"Select {_itemBase?.info.name}");
        if (_itemMaterial is null)
            return;
        // This entry subscribes to the event as well, but its own handler leaves it alone because
        // the item sent is its own.
        ForgeEvents.CraftItemSet.Send(_itemBase, _unlock);
        Tutor.SendCustomMessage("Tutorial.Craft.RecipeSelected");
        _anim.SetBool(SelectedFlag, _selected = true);
    }

    public void CraftItemSet(ItemBase? item, bool isUnlocked)
    {
        Log.Info($"CraftItemSet {_itemBase?.info.name}");
        // With A selected, an event for B clears A, while an unselected C returns here.
        if (!_selected || item == _itemBase)
            return;
        Log.Info($"CraftItemSet {_itemBase?.info.name} _selected = false");
        _anim.SetBool(SelectedFlag, _selected = false);
    }

    public void RecipeInfo()
    {
        if (_itemBase is not null)
            PopupManager.ShowPopup<PopupInfoRecipe>().Init(_itemBase);
    }

    protected override void OnCreate() => ForgeEvents.CraftItemSet.Subscribe(CraftItemSet);

    protected override void OnEnable() => _anim.SetBool(SelectedFlag, _selected);

    private static UIRecipeItem_Old Build()
    {
        var root = new RectObject("Recipe").Sized(590, 140).Solid();
        // Created before the button and the click area, since both need its methods as callbacks.
        var entry = root.Add(
            new UIRecipeItem_Old
            {
                _imageBG = root.AddImage("Card", "ui/card").Stretch(),
                _cellBG = root.AddImage("Cell", "ui/cell_0").Sized(108, 108).At(-224, 2),
                _icon = root.AddIcon("Icon", null, 86).At(-224, 4),
                _textName = root.AddParagraph("Name", "", TextStyle.Body with { Size = 26 }, 250, 68, Align.Left)
                    .At(-32, 18),
                _textLock = root.AddValue("Lock", "", TextStyle.Small with { Color = Theme.BadInk }, 250, Align.Left)
                    .At(-32, -34),
                _cellMaterial = root.Holding(UIInventoryCell.Template.Build()).At(152, 2),
            }
        );
        root.AddRoundButton("Info", "icons/info", entry.RecipeInfo, 64, UIColor.Blue).At(248, 2);
        root.Clickable(entry.Select);
        entry._anim = root.Add<Animator>()
            .AddState("Selected", () => entry.Wear("ui/card_selected"))
            .AddState("Plain", () => entry.Wear("ui/card"))
            .OnBool(SelectedFlag, "Selected", "Plain");
        return entry;
    }

    /// <summary>
    /// Returns null because the sprite changes at once and leaves nothing to animate.
    /// </summary>
    private Tween? Wear(string card)
    {
        _imageBG.Sprite = Sprites.Get(card);
        return null;
    }
}
