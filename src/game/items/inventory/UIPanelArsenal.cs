namespace Hexhold.Items;

/// <summary>The arsenal's equipment of one kind, as tiles in whole rows.</summary>
public sealed class UIPanelArsenal : EquipmentFilterPanel
{
    private const int Columns = 5;
    private const int FewestTiles = 25;

    private SceneObject _rootItems = null!;

    public static UIPanelArsenal AddTo(RectObject parent, float width, float height)
    {
        var root = parent.AddRect("Panel").Sized(width, height);
        var panel = root.Add<UIPanelArsenal>();
        var tiles = panel
            .AddFilter(root, width, height)
            .AddScrollGrid("Tiles", Columns * 146 + 12, height - 184, new Vector2(134));
        panel._rootItems = tiles.Anchor(Align.Bottom).At(0, 14).Content;
        return panel;
    }

    public void Init(int indexGroup, int indexSubgroup)
    {
        SetGroup(indexGroup);
        SetSubgroup(indexSubgroup);
    }

    public bool CheckSubgroupType(Item item) => CheckSubgroupType(item.baseObj);

    public override void UpdateList()
    {
        var items = WorldStatic.GetArsenalStore().FindAll(CheckSubgroupType);
        var tileCount = Math.Max(FewestTiles, (items.Count + Columns - 1) / Columns * Columns);
        UIHeroInventoryBagItem.Template.Refill(
            _rootItems,
            Enumerable.Range(0, tileCount),
            (tile, i) =>
            {
                if (i < items.Count)
                    tile.SetUpItem(items[i], null, isShowEquipButton: false);
                else
                    tile.SetUpItemEmpty();
            }
        );
    }

    protected override void OnCreate() => HeroEvents.EquipUpdate.Subscribe(UpdateList);
}
