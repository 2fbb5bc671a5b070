/*
 * Shows two cards side by side, one per saved progress, each with a coin count and a button. Build
 * lays them out and fills the fields, Init supplies the figures and the callbacks, and a press on
 * either button goes through Choose. The window's close button is hidden and closing by tap is
 * off, so the cards' buttons are the ways out that it offers.
 */
namespace Hexhold.UI;

/// <summary>Lets the player choose between the progress on this device and the one kept by the backend.</summary>
public sealed class PopupProgress : PopupBase
{
    public static readonly Template<PopupProgress> Template = new(Build);

    private Label _currentCoins = null!;
    private UIViewerPlayer _serverPlayer = null!;
    private Label _serverCoins = null!;
    private SceneObject _shadow = null!;
    private Action? _onCurrentSelected;
    private Action? _onServerSelected;

    protected override void OnCreate()
    {
        // The splash screen's state is read once, here: while it is up, the popup is an overlay
        // with its own shadow, otherwise it asks for a new background instead. Build must have set
        // _shadow by now.
        var isLoading = CoreManager.Instance.SplashScreen.IsActive();
        _attributes.IsCloseByTap = false;
        _attributes.IsOverlay = isLoading;
        _attributes.SetNewBackground = !isLoading;
        _shadow.SetActive(isLoading);
    }

    public void Init(
        ProgressChoiceData current,
        ProgressChoiceData server,
        Action? onCurrentSelected,
        Action? onServerSelected
    )
    {
        _currentCoins.Text = current.Coins.ToString();
        _serverCoins.Text = server.Coins.ToString();
        _serverPlayer.SetModel(server.ProfileModel);
        _serverPlayer.uiPlayerLevel?.SetLevel(server.PlayerLevel);
        _serverPlayer.uiPlayerVIP?.SetVIP(server.VIP);
        (_onCurrentSelected, _onServerSelected) = (onCurrentSelected, onServerSelected);
    }

    public void OnCurrentChosen() => Choose(_onCurrentSelected);

    public void OnServerChosen() => Choose(_onServerSelected);

    private void Choose(Action? choice)
    {
        // Closes before the callback runs, so that whatever the callback opens comes after this
        // popup's closing. A null callback just closes.
        Close();
        choice?.Invoke();
    }

    private static PopupProgress Build()
    {
        var window = PopupWindow.Framed<PopupProgress>("Popup.Progress.Title", 1200f, 640f);
        var (popup, root, body) = window;
        window.CloseButton.Hidden();
        popup._shadow = root.AddImage("Shadow", "ui/white")
            .Tinted(Theme.Navy.WithAlpha(0.6f))
            .Stretch(-Screen.Width)
            .Object;
        // First among its siblings, the shadow is drawn behind the window.
        popup._shadow.SetAsFirstSibling();

        (RectObject Card, Label Coins) Choice(string name, float x, Action onChosen)
        {
            // The name also ends the title's text key, so "Current" reads
            // "Popup.Progress.Current". Cards 520 wide at -275 and 275 leave a gap of 30.
            var card = body.AddPanel(name, "ui/card", 520f, 480f).At(x, 0f);
            card.AddText("Title", "Popup.Progress." + name, TextStyle.Heading, 460f).Anchor(Align.Top).At(0f, -24f);
            card.AddButton("Choose", "Popup.Progress.Choose", onChosen).Anchor(Align.Bottom).At(0f, 24f);
            return (card, card.AddCounter("Coins", "icons/coin").At(0f, -70f).label);
        }

        var current = Choice("Current", -275f, popup.OnCurrentChosen);
        current.Card.AddIcon("Icon", "icons/town", 150f).At(0f, 60f);
        popup._currentCoins = current.Coins;
        (var serverCard, popup._serverCoins) = Choice("Server", 275f, popup.OnServerChosen);
        popup._serverPlayer = UIViewerPlayer.Template.Build().Anchor(Align.Center).At(0f, 60f);
        popup._serverPlayer.Object.SetParent(serverCard, false);
        return popup;
    }
}
