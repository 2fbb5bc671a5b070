/*
 * Explains with a title, a message and two pictures why one ability is unavailable. Build lays out
 * the window and loads both picture lists, leaving the texts and pictures that depend on the
 * ability unset. Init then fills them from the ability's name and number, so it must run on a
 * popup that Build has made.
 */
namespace Hexhold.Shopping;

/// <summary>Says why an ability cannot be used.</summary>
public sealed class PopupAbilityDisabled : PopupBase
{
    public static readonly Template<PopupAbilityDisabled> Template = new(Build);

    private Label _labelTitle = null!;
    private Label _labelMessage = null!;
    private Image _imageIcon = null!;
    private Image _imageArt = null!;
    /// <summary>
    /// Both lists are indexed by the number of the AbilityType, so their order must follow the
    /// enum. They hold four pictures each, and a number outside 0 to 3 throws in Init.
    /// </summary>
    private List<Sprite> _listIcons = [];
    private List<Sprite> _listAtrs = [];

    public void Init(AbilityType ability)
    {
        (_labelTitle.Key, _labelMessage.Key) = ($"Popup.BuyAbilities.{ability}", $"Popup.AbilityDisabled.{ability}");
        (_imageIcon.Sprite, _imageArt.Sprite) = (_listIcons[(int)ability], _listAtrs[(int)ability]);
    }

    public void Closssss() => Close();

    private static PopupAbilityDisabled Build()
    {
        // The callback receives the popup as its argument, because no variable holds it until this
        // call returns.
        var window = PopupWindow.Framed<PopupAbilityDisabled>("", 960, 480, self => self.Closssss());
        var (popup, _, body) = window;
        popup._labelTitle = window.Title;
        popup._listIcons = SpritesOf(
            "icons/ability_mercenaries",
            "icons/ability_arrows",
            "icons/ability_dragon",
            "icons/ability_hero"
        );
        popup._listAtrs = SpritesOf("icons/item_301", "icons/item_302", "icons/item_303", "icons/helmet");
        (var plate, _, popup._imageArt) = body.AddShowcase(280);
        plate.Anchor(Align.Left).At(10, 0).AddIcon("Lock", "icons/lock", 84).Anchor(Align.BottomRight).At(-10, 10);
        popup._imageIcon = body.AddIcon("Ability", null, 96).At(160, 96);
        // Set once here, as Init swaps only the sprite and the grey look stays.
        popup._imageIcon.Material = Material.Grey;
        popup._labelMessage = body.AddParagraph("Message", "", TextStyle.Body, 520, 180).At(160, -56);
        return popup;
    }

    private static List<Sprite> SpritesOf(params string[] names) => [.. names.Select(Sprites.Get)];
}
