/*
 * Keeps a chest and its gold counter above a tower by projecting the tower's top onto the screen
 * each frame. It is hidden from its creation until Init supplies the camera and the tower.
 */
namespace Hexhold.Campaigns;

/// <summary>A chest of gold that hovers over a mission's tower. No mission of the game has one.</summary>
public sealed class UIChestBonus : Component
{
    public static readonly Template<UIChestBonus> Template = new(Build);

    private Camera _camWorld = null!;
    private SceneObject? target;

    public UIComponent textGolds { get; private init; } = null!;
    public bool isCollectBonus { get; private set; }

    public void Init(MissionController mission, Camera camWorld, bool isCollectBonus)
    {
        (_camWorld, this.isCollectBonus) = (camWorld, isCollectBonus);
        target = mission.GetMissionPresenter().towerTopPivot;
        Object.SetActive(true);
    }

    protected override void OnCreate() => Object.SetActive(false);

    protected override void LateUpdate()
    {
        // Once the tower is gone the chest stays where it last stood.
        if (target.IsAlive() && Object.Parent is RectObject parent)
            Rect.AnchoredPosition = parent.ScreenToLocal(_camWorld.WorldToScreenPoint(target.Position).XY);
    }

    private static UIChestBonus Build()
    {
        // The root has no size, so the icons' offsets of 40 and 100 count from the projected point
        // itself.
        var root = new RectObject("ChestBonus").Sized(0, 0);
        root.AddIcon("Chest", "icons/crate", 72).At(0, 40);
        return root.Add(new UIChestBonus { textGolds = root.AddCounter("Gold", "icons/coin", 150).At(0, 100) });
    }
}
