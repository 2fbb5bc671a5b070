/*
 * Shows a hero's parameters and items in a framed window while the map camera moves to him and
 * zooms in. Build lays out the window and hands its pieces to the fields, and Init then fills them
 * for one hero. Init may be called again on the open popup to switch to another hero. The start of
 * closing undoes the zoom.
 */
namespace Hexhold.Items;

/// <summary>A hero's figures and slots, beside a close look at him on the map.</summary>
public sealed class PopupHeroInfo1 : PopupBase
{
    private const float Zoom = 20;
    private static readonly Vector3 LookOffset = new(0, 0, 4);

    public static readonly Template<PopupHeroInfo1> Template = new(Build);

    private Label _labelTitle = null!;
    private UIPanelHeroParams _panelHeroParams = null!;
    private UIPanelItems _panelItems = null!;
    private SceneObject _rootUnits = null!;
    private SceneObject _rootAbilities = null!;
    private Hero? _hero;

    public void Init(Hero hero)
    {
        CameraEvents.CameraTargetPoint.Send(hero.Position + LookOffset);

        // The camera remembers only one zoom to go back to.
        if (_hero is null)
        {
            // Zoom and undo are tied together here: the first Init sends one and subscribes the
            // other, and a later Init only moves the camera.
            CameraEvents.CameraZoom.Send(Zoom, false);
            OnCloseStart.Subscribe(_ => CameraEvents.CameraZoomUndo.Send());
        }
        // Set after the check above, which reads null as the sign of a first Init.
        _hero = hero;
        _labelTitle.Text = hero.heroBase.info.name;
        _panelHeroParams.Init(hero);
        _panelItems.Init(hero);
    }

    public void CloseClick() => Close();

    public void CellMapBuilt() => UpdateHero();

    public void UpdateHero()
    {
        Lib.RemoveObjects(_rootUnits);
        Lib.RemoveObjects(_rootAbilities);
    }

    protected override void OnCreate() => _attributes.SetNewBackground = _attributes.DisableCameras = false;

    private static PopupHeroInfo1 Build()
    {
        var window = PopupWindow.Framed<PopupHeroInfo1>("", 720, 900, popup => popup.CloseClick());
        var (popup, root, body) = window;
        root.At(-570, -22);
        var page = body.AddColumn("Page", 12, MapKit.PageWidth).Anchor(Align.Top);
        // The frame is built with an empty title, and Init puts the hero's name into this label.
        popup._labelTitle = window.Title;
        popup._panelItems = UIPanelItems.AddTo(page);
        popup._panelHeroParams = UIPanelHeroParams.AddTo(page);
        popup._rootUnits = page.AddRow("Units", 8, 0);
        popup._rootAbilities = page.AddRow("Abilities", 8, 0);
        return popup;
    }
}
