/*
 * Shows a squad's hero and cargo on a plate that follows the squad across the map. Init fills it
 * for one squad, and the SquadInventoryChanged event refills the goods row later. LateUpdate
 * projects the squad's world position onto the canvas, or deselects and closes once the squad is
 * gone. Pressing the portrait sends the squad to the camera as its target.
 */
namespace Hexhold.WorldScreens;

/// <summary>Over a squad: its hero and the goods that it carries. Losing the selection closes it.</summary>
public sealed class HUDSquadInfo : PopupBase
{
    public static readonly Template<HUDSquadInfo> Template = new(Build);

    private Image _icon = null!;
    private Label _labelName = null!;
    private SceneObject _rootRes = null!;
    private Squad? _squad;

    protected internal override bool DampsMusic => false;

    public void Init(Squad squad)
    {
        _squad = squad;
        // An unknown hero leaves an empty name and no portrait.
        var hero = DataManager.GetHeroBase(squad.HeroBaseID)?.info;
        (_labelName.Text, _icon.Sprite) = (hero?.name ?? "", hero?.avatar);
        SquadInventoryChanged();
    }

    /// <summary>
    /// Goods with an amount of zero get no card. Without a squad the row is emptied, so an event
    /// that arrives before Init does no harm.
    /// </summary>
    public void SquadInventoryChanged() =>
        UIResourceItem.Template.Refill(
            _rootRes,
            _squad?.items.Where(item => item.amount != 0) ?? [],
            (card, item) => card.Init(item)
        );

    public void SelectSquad() => CameraEvents.CameraTarget.Send(_squad!.Object);

    protected override void OnCreate()
    {
        // LateUpdate places the plate through the main camera, so cameras must stay on while it is
        // open.
        _attributes.SetNewBackground = _attributes.DisableCameras = false;
        SquadEvents.SquadInventoryChanged.Subscribe(SquadInventoryChanged);
    }

    protected override void LateUpdate()
    {
        // The squad is checked before its position is read. If it lives but there is no main
        // camera, the plate stays where it was.
        if (!_squad.IsAlive())
        {
            SquadEvents.SquadUnselect.Send();
            Close();
        }
        else if (Camera.Main is { } camera)
            Position = PopupManager.WorldToCanvasPosition(camera, _squad.Position).ToVector3();
    }

    private static HUDSquadInfo Build()
    {
        var root = new RectObject(nameof(HUDSquadInfo)).Sized(0, 0);
        var hud = root.Add<HUDSquadInfo>();
        var plate = root.AddPanel("Plate", "ui/pill", 330, 60).At(24, 170);
        hud._labelName = plate.AddValue("Name", "", TextStyle.Light, 230).At(30, 2);
        var portrait = plate.AddPictureButton("Select", "ui/round_navy", hud.SelectSquad, 104, 104).At(-144, 0);
        hud._icon = portrait.Face.AddIcon("Portrait", null, 88);
        portrait.Face.AddImage("Rim", "ui/round_rim").Stretch();
        hud._rootRes = root.AddRow("Goods", 8, 110).At(0, -90);
        return hud;
    }
}
