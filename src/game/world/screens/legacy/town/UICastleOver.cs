namespace Hexhold.WorldScreens;

/// <summary>Over the castle: a mark while the player has items that he has not looked at.</summary>
public sealed class UICastleOver : TownOverlay
{
    public static readonly Template<UICastleOver> Template = new(Build);

    private SceneObject inventoryIconRoot = null!;

    public static bool GetUnlock(int currentMissions, int neededMissions) => currentMissions >= neededMissions;

    public void SetData(BuildTown buildTown) => this.buildTown = buildTown;

    /// <summary>The castle makes nothing, so there is nothing to collect or to show.</summary>
    public void CollectGold() { }

    /// <inheritdoc cref="CollectGold"/>
    public void ItemProduceUpdate() { }

    private protected override Vector2 PlaceOver(BuildTown building, RectObject parent) =>
        building.GetAnchoredPositionForHUD(parent);

    protected override void OnCreate() => InventoryEvents.StateNewItemChanged.Subscribe(StateNewItemChanged);

    private static UICastleOver Build()
    {
        var (overlay, content) = BuildOverlay<UICastleOver>();
        var mark = content.AddPanel("NewItems", "ui/round_navy", 96, 96).At(0, 84).Hidden();
        mark.AddIcon("Icon", "icons/helmet", 62);
        mark.AddImage("Alert", "ui/badge_alert")
            .Anchor(Align.TopRight)
            .At(8, 8)
            .Rect.AddValue("Mark", "!", TextStyle.Light, 30);
        overlay.inventoryIconRoot = mark;
        return overlay;
    }

    private void StateNewItemChanged(int amount) => inventoryIconRoot.SetActive(amount > 0);
}
