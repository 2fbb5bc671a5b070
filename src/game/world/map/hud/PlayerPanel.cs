/*
 * Builds the player's plate with name, avatar and land count, and rewrites the count when the
 * world is initialised or the language changes. Build in HUDCanvas makes two of them, which differ
 * in object name and title colour.
 */
namespace Hexhold.WorldMap;

/// <summary>The plate in the HUD's corner: the player's face and how much land they hold.</summary>
public sealed class PlayerPanel : Component
{
    private Label _lands = null!;

    public static SceneObject AddTo(RectObject screen, bool isVip)
    {
        var root = screen.AddRect(isVip ? "PlayerVip" : "Player").Sized(450, 140).Anchor(Align.TopLeft).At(16, -14);
        var plate = root.AddPanel("Plate", "ui/navy", 360, 104).Anchor(Align.Right).At(0, 6).WithHint("Map.Hint.Lands");
        var title = TextStyle.Light with { Color = isVip ? Theme.Gold : Theme.Cream };
        UIPlayerName.AddTo(plate, title, 274).At(26, 22);
        plate.AddIcon("LandsIcon", "icons/hexes", 38).At(-92, -17);
        var lands = plate.AddValue("Lands", "", TextStyle.LightSmall with { Size = 24 }, 186, Align.Left).At(26, -17);
        UIPlayerAvatar.AddCurrentPlayer(root, 140).Anchor(Align.Left);
        return root.Add(new PlayerPanel { _lands = lands }).Object;
    }

    protected override void OnStart()
    {
        WorldEvents.WorldInited.Subscribe(ShowLands);
        UIEvents.LanguageChanged.Subscribe(ShowLands);
        // Fills the label at once, since it is built empty and neither event need follow soon.
        ShowLands();
    }

    private void ShowLands() => _lands.Text = Texts.Format("Map.Lands", WorldStatic.LiberatedHexsCount);
}
