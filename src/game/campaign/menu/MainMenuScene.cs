/*
 * Builds the main menu's scene in code and wires it to a MainMenuController. Register files Build
 * under the scene's name; Build then sets up camera, canvas and backdrop, adds the controller, and
 * fills the two panels. The wiring runs both ways: buttons call the controller's methods, while
 * the builder writes the panels, icons and card selection into the controller's fields. The
 * controller must therefore exist before the panels are filled.
 */
namespace Hexhold.Campaigns;

/// <summary>The menu between the realm and a campaign's map: two panels side by side, each as wide as the screen.</summary>
public static class MainMenuScene
{
    public const string Name = "MainMenu";

    private const float ButtonWidth = 520;

    public static void Register() => Scenes.Register(Name, Build);

    private static void Build(Scene scene)
    {
        var root = scene.Add(Name);
        var camera = root.Holding(Camera.BuildForUi("Menu Camera", 0));
        camera.Background = Theme.Navy;
        var screen = root.Holding(Canvas.Build("Menu", camera)).Rect;
        screen.AddImage("Backdrop", "pictures/intro_1").Stretch().Tinted(Theme.Backdrop);

        var menu = screen.Add(new MainMenuController { _loginGooglePlay = Sprites.Get("icons/account") });
        menu._main = AddMain(AddPanel(screen, "Main", 0), menu);
        // Starts one screen width to the right, just past the visible area, while the main panel
        // at x = 0 fills the screen.
        menu._campaigns = AddCampaigns(AddPanel(screen, "Campaigns", Screen.Width), menu);
    }

    /// <summary>Its pivot is its left edge, so that it fills the screen at x = 0.</summary>
    private static RectObject AddPanel(RectObject screen, string name, float x) =>
        screen.AddRect(name).Sized(Screen.Size).Anchor(Align.BottomLeft).At(x, 0);

    private static RectObject AddMain(RectObject panel, MainMenuController menu)
    {
        panel.AddImage("Logo", "pictures/logo").At(0, 300);
        var buttons = panel.AddColumn("Buttons", 22, ButtonWidth).At(0, -90);
        buttons.AddButton("ShowCampaigns", "MainMenu.Campaigns", menu.ShowCampaigns, UIColor.Green, ButtonWidth);
        buttons.AddButton("ToRealm", "Campaign.ToRealm", SceneLoader.ReturnToRealm, UIColor.Blue, ButtonWidth);
        buttons.AddButton("Options", "Popup.Options.Title", menu.ShowOptions, UIColor.Blue, ButtonWidth);

        var logins = panel.AddRow("Logins", 90, 110).Anchor(Align.Bottom).At(0, 100);
        // The out argument writes the check mark straight into the controller's field. The
        // returned button is kept only for its icon, which the controller gets below as
        // _loginButtonImage; the other login needs no such reference.
        var native = AddLogin(logins, "Native", "icons/account", menu.LoginNative, out menu._iconConnectNative);
        AddLogin(logins, "Social", "icons/army", menu.LoginFacebook, out menu._iconConnectFB);
        menu._loginButtonImage = native.Icon;
        return panel;
    }

    /// <summary>
    /// The name does double duty, as the object's name and as the end of the label's text key:
    /// "Native" gives "Popup.Options.Native". Renaming a login therefore changes which text is
    /// looked up.
    /// </summary>
    private static KitButton AddLogin(RectObject row, string name, string icon, Action onClick, out SceneObject mark)
    {
        var button = row.AddRoundButton(name, icon, onClick, 110, key: $"Popup.Options.{name}");
        button.Label.Styled(TextStyle.Light with { Size = 24 }).Sized(190, 34);
        mark = button.Face.AddIcon("Connected", "icons/check", 48).At(42, 42).Object;
        return button;
    }

    private static RectObject AddCampaigns(RectObject panel, MainMenuController menu)
    {
        panel.AddRibbon("Ribbon", "MainMenu.Campaigns").Anchor(Align.Top).At(0, -24);
        menu._selection = CampaignSelectionController.AddTo(panel).At(0, 10);
        panel.AddButton("Back", "MainMenu.Menu", menu.ShowMain, UIColor.Blue).Anchor(Align.BottomLeft).At(110, 44);
        // Does the same as ToRealm on the main panel, but is the only button here that is given
        // OnEscape; Back merely returns to the main panel.
        panel
            .AddButton("Leave", "Campaign.ToRealm", SceneLoader.ReturnToRealm, UIColor.Blue)
            .Anchor(Align.BottomRight)
            .At(-110, 44)
            .OnEscape();
        return panel;
    }
}
