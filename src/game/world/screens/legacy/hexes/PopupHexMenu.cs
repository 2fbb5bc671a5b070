/*
 * Keeps a group of buttons over a hex, with LateUpdate following it on screen. Init stores the
 * hex, names it and picks the info or the build button. Build and march close the menu and then
 * send the hex with their event, while info opens the hex's own popup; selecting a squad closes
 * the menu too.
 */
namespace Hexhold.WorldScreens;

/// <summary>A small menu that follows a hex on screen.</summary>
public sealed class PopupHexMenu : PopupBase
{
    public static readonly Template<PopupHexMenu> Template = new(Build);

    private Label _labelBuildType = null!;
    private SceneObject _buildTrue = null!;
    private SceneObject _buildFalse = null!;
    private Hex _hex = null!;

    /// <summary>
    /// The hex must stay visible under its menu, so no background is set and the cameras stay on.
    /// </summary>
    public PopupHexMenu() => _attributes.SetNewBackground = _attributes.DisableCameras = false;

    public void Init(Hex hex)
    {
        _hex = hex;
        var building = hex.data.buildData?.buildBase;
        // Both buttons sit at the same spot, so exactly one may be active: info with a building,
        // build without.
        _buildTrue.SetActive(building != null);
        _buildFalse.SetActive(building == null);
        _labelBuildType.Text = building?.name ?? hex.hexBase.name;
    }

    public void HexBuilding()
    {
        // Must come before ShowPopup: closing this menu also closes PopupHex, which would take the
        // new popup with it.
        Close();
        HexEvents.HexUnselect.Send();
        PopupManager.ShowPopup<PopupHex>().Init(_hex, false);
    }

    public void BuildAction() => CloseAndSend(BuildingEvents.TownBuildSelect);

    /// <summary>
    /// Bound to the close button and to Escape; it closes the menu and does no more.
    /// </summary>
    public void HeroInfo() => Close();

    public void HeroMove() => CloseAndSend(SquadEvents.SquadMoveStart);

    protected override void OnCreate()
    {
        OnCloseStart.Subscribe(_ => PopupManager.ClosePopups<PopupHex>());
        SquadEvents.SquadSelected.Subscribe(Close);
    }

    protected override void LateUpdate()
    {
        // With the hex gone or no main camera, the menu keeps its last position.
        if (_hex.IsAlive() && Camera.Main is { } camera)
            Object.Position = PopupManager.WorldToCanvasPosition(camera, _hex.Position).ToVector3();
    }

    private void CloseAndSend(GameEvent<Hex> order)
    {
        // Closes first, so listeners get the hex when the menu is already on its way out.
        Close();
        order.Send(_hex);
    }

    private static PopupHexMenu Build()
    {
        var root = new RectObject(nameof(PopupHexMenu)).Sized(0, 0);
        var menu = root.Add<PopupHexMenu>();
        menu._labelBuildType = root.AddValue("Name", "", TextStyle.Title, 640).At(0, 170);
        menu._buildTrue = root.AddRoundButton("Info", "icons/info", menu.HexBuilding, 112, UIColor.Blue, "Map.Info")
            .At(-170, -130)
            .Object;
        menu._buildFalse = root.AddRoundButton(
                "Build",
                "icons/hammer",
                menu.BuildAction,
                112,
                UIColor.Green,
                "Map.Build"
            )
            .At(-170, -130)
            .Object;
        root.AddRoundButton("Move", "icons/boot", menu.HeroMove, 112, UIColor.Orange, "Map.Menu.March").At(0, -160);
        root.AddRoundButton("Close", "icons/close", menu.HeroInfo, 112, UIColor.Red).At(170, -130).OnEscape();
        return menu;
    }
}
