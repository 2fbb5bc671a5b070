/*
 * Runs one drag of goods from a source hex. Init stores the source and announces it as the first
 * target; each HexTargetChanged event then works out the cargo for the new target and redraws the
 * row. SelectTargetEnd creates the caravan from the last cargo, if there is any, and closes the
 * popup. _hexIn and _list carry the state from the last target change to the release.
 */
namespace Hexhold.WorldScreens;

/// <summary>Follows the pointer while goods are dragged, shows what would travel, and sends the caravan on release.</summary>
public sealed partial class HUDHexMoveItems : PopupBase
{
    private RectObject _rootItems = null!;
    private UIHexMoveItem _itemDefault = null!;
    private Hex _hexOut = null!;
    private BuildType _hexOutBuildType;
    private Hex? _hexIn;
    private List<ItemDataView> _list = [];

    public HUDHexMoveItems() => _attributes = PopupAttributes.Hud;

    protected internal override bool DampsMusic => false;

    public void Init(Hex hex, BuildType buildType)
    {
        _hexOut = hex;
        _hexOutBuildType = buildType;
        // Picks the icon for the time when nothing can travel. A hex that is neither fort nor
        // store shows its own product, or the item box if it has no building map or product.
        var shownID = buildType switch
        {
            BuildType.Fort => ItemIds.BoxUnits,
            BuildType.Store => ItemIds.BoxItems,
            _ => hex.buildMap?.Product?.ID ?? ItemIds.BoxItems,
        };
        _itemDefault.InitDefault(new ItemDataView(shownID, 0, 0));
        // Goes out last, since the handler works out the cargo from the two fields set above. The
        // source is its own first target, which gives an empty cargo and so the default view.
        HexEvents.HexTargetChanged.Send(hex);
    }

    /// <summary>Whether anything would travel to a hex. Where the goods lie, they may also stay.</summary>
    public bool IsWelcomeAt(Hex target) => target == _hexOut || CargoFor(target).Exists(goods => goods.amount > 0);

    public void HexTargetChanged(Hex hex)
    {
        _hexIn = hex;
        _list = CargoFor(_hexIn);
        _itemDefault.Object.SetActive(_list.Count == 0);
        UIHexMoveItem.Template.Refill(_rootItems, _list, (view, goods) => view.Init(goods));
        // Entries with amount 0 are drawn first and only then dropped: the player sees them in the
        // row, but the caravan gets none of them. Removing them before the refill would hide them.
        _list.RemoveAll(goods => goods.amount == 0);
    }

    public void EndMoveResource()
    {
        var sends = _list.Count > 0 && _hexIn != null;
        if (Tutor.isTutorActive)
        {
            // In the tutorial the target must also be an allowed one, and the tutor hears of
            // success and failure alike. The position is read only if sends is already true, which
            // rules out a null _hexIn.
            sends = sends && TutorGameAgent.IsAllowedTargetHex(_hexIn!.position);
            Tutor.SendCustomMessage(
                sends ? "Tutorial.HexItemStore.SelectTargetSuccess" : "Tutorial.HexItemStore.SelectTargetFail"
            );
        }
        if (sends)
            SquadManager.CaravanCreate(_hexOut, _hexIn!, _list);
        // Takes a new list instead of clearing the old one, which may just have been handed to
        // CaravanCreate. With it empty, a second end event would send nothing.
        _list = [];
        Close();
    }

    protected override void OnCreate()
    {
        HexEvents.HexTargetChanged.Subscribe(HexTargetChanged);
        WorldEvents.SelectTargetEnd.Subscribe(EndMoveResource);
    }

    protected override void LateUpdate()
    {
        // The source can be destroyed during the drag; the popup then closes without sending.
        if (Lifetime.IsDestroyed(_hexOut))
            Close();
        else
            Object.Position = PopupManager.MouseToCanvasPosition().ToVector3();
    }

    /// <summary>Storage hexes share their goods, so nothing travels between them unless one is being built.</summary>
    private static bool IsPointless(Hex source, Hex target)
    {
        var isProject = target.buildStatus == BuildStatus.Project;
        // A town can supply a store only while that store is a project at level 1: a project at
        // level 2 gives true here, and so an empty cargo. Pairs not listed are left to the
        // controller.
        return source == target
            || (source.buildType, target.buildType) switch
            {
                (BuildType.Town, BuildType.Store) => !isProject || target.buildMap!.level > 1,
                (BuildType.Town or BuildType.Store, BuildType.Fort) => !isProject,
                (BuildType.Store, BuildType.Town) => true,
                _ => false,
            };
    }

    /// <summary>
    /// The result can hold entries with amount 0, so a caller that asks whether anything travels
    /// must look at the amounts, not at the count.
    /// </summary>
    private List<ItemDataView> CargoFor(Hex target) =>
        IsPointless(_hexOut, target)
            ? []
            : MoveItemController.GetListMoveItems(OfferedGoods(), target, _hexOut.IsDepot);

    /// <summary>
    /// Forts and stores offer the shared global stock, and a store adds the global money at the
    /// end. Other hexes offer their own container, or nothing without a building map.
    /// </summary>
    private List<ItemDataView> OfferedGoods() =>
        _hexOutBuildType switch
        {
            BuildType.Fort => GlobalStoreController.GetGlobalStore(BuildType.Fort),
            BuildType.Store =>
            [
                .. GlobalStoreController.GetGlobalStore(BuildType.Store),
                new(WorldStatic.GetGlobalMoney(), 0),
            ],
            _ => _hexOut.buildMap?.storeContainer.GetItemDataView() ?? [],
        };
}
