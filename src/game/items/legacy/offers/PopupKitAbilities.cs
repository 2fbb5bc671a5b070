/*
 * Presents a kit of abilities with pictures and a colour taken from its info. Init starts the
 * offer and ShowAbilities fills the row; they may come in either order, because each ends in
 * TintBack, which waits until both have supplied their part.
 */
namespace Hexhold.Items;

/// <summary>The offer of a kit of abilities, in the kit's own colours.</summary>
public sealed class PopupKitAbilities : PopupKit
{
    public static readonly Template<PopupKitAbilities> Template = new(Build);

    private Image _mainImage = null!;
    private Image _ribbon = null!;
    private Image _abilitiesBack = null!;
    private SceneObject _rootAbilities = null!;
    private List<KitAbilityView> _abilities = [];
    private AbilityKitInfo? _info;

    /// <summary>
    /// Without a main image the kit's own icon is used. Without a ribbon the present sprite stays,
    /// be it the window's or one from an earlier Init.
    /// </summary>
    public void Init(
        PremiumType shopItemType,
        ItemBase kit,
        float time,
        float bonusTime,
        AbilityKitInfo info,
        int sale,
        KitManager manager
    )
    {
        Begin(shopItemType, kit, time, bonusTime, sale, manager);
        (_mainImage.Sprite, _ribbon.Sprite) = (info.mainImage ?? kit.info.icon, info.ribbon ?? _ribbon.Sprite);
        _info = info;
        TintBack();
    }

    public void ShowAbilities(params IEnumerable<Item> abilities)
    {
        _abilities = Fill(_rootAbilities, abilities);
        TintBack();
    }

    private static PopupKitAbilities Build()
    {
        var window = BuildOffer<PopupKitAbilities>();
        var popup = window.Popup;
        var plate = window.Body.AddPanel("Kit", "ui/inset", 800, 440).Anchor(Align.TopLeft);
        popup._ribbon = window.Ribbon.Require<Image>();
        popup._mainImage = plate.AddIcon("Picture", null, 240).At(0, 86);
        popup._abilitiesBack = plate.AddImage("Back", "ui/rounded").Sized(740, 156).At(0, -120);
        // The row is a child of the back image, so it moves with that image.
        popup._rootAbilities = popup._abilitiesBack.Rect.AddRow("Entries", 20, 124);
        return popup;
    }

    /// <summary>
    /// The back keeps its built colour until there is an info and at least one ability. Showing an
    /// empty list later does not restore that colour.
    /// </summary>
    private void TintBack()
    {
        if (_info is not null && _abilities.Count > 0)
            _abilitiesBack.Color = _info.color;
    }
}
