namespace Hexhold.Items;

/// <summary>One anvil: locked, for sale, free, at work, or holding a finished item.</summary>
public sealed class UIPanelCraftAnvil : Component
{
    public static readonly Vector2 Size = new(328, 322);
    public static readonly Template<UIPanelCraftAnvil> Template = new(Build);

    private SceneObject _stateLock = null!;
    private SceneObject _stateLockPlus = null!;
    private SceneObject _stateUnLock = null!;
    private SceneObject _invitation = null!;
    private UIPanelCraftAnvilProgress _panelProgress = null!;
    private UIPanelCraftAnvilComplete _panelComplete = null!;
    private Hex _hex = null!;
    private StatusAnvil _statusAnvil;

    public enum StatusAnvil
    {
        None = 0,
        Lock = 1,
        LockPlus = 2,
        Empty = 3,
        Produce = 4,
        Complete = 5,
    }

    public BuildMap? buildMap => _hex.buildMap;

    public void Init(Hex hex, bool setPlus)
    {
        _hex = hex;
        var isBuilt = buildMap is { level: > 0 };
        _stateUnLock.SetActive(isBuilt);
        _stateLock.SetActive(!isBuilt && !setPlus);
        _stateLockPlus.SetActive(!isBuilt && setPlus);
        Show(
            isBuilt ? StatusAnvil.Empty
            : setPlus ? StatusAnvil.LockPlus
            : StatusAnvil.Lock
        );
        TutorMarkedUIObject.Mark(
            this,
            isBuilt ? "PopupCraft.EmptyAnvil" : null,
            "UIPanelCraftAnvil: TutorMarkedUIObject not found in children"
        );
    }

    public void ClickPlus() => EventDispatcher.SendEvent(EventName.ForgeAnvilAdd, _hex);

    public void ClickAnvil()
    {
        if (_statusAnvil == StatusAnvil.Empty)
            EventDispatcher.SendEvent(EventName.CraftRecipesListShow, _hex);
    }

    public void ClickItemInfo() =>
        PopupManager.ShowPopup<PopupItemInfo>().Init(buildMap!.store[0], showEquipButton: false, putInArsenal: true);

    protected override void LateUpdate()
    {
        if (buildMap is not { level: > 0 } forge)
            return;
        var status = _hex.buildStatus switch
        {
            BuildStatus.Idle => forge.store.Count == 0 ? StatusAnvil.Empty : StatusAnvil.Complete,
            BuildStatus.Produce => StatusAnvil.Produce,
            _ => _statusAnvil,
        };
        if (status != _statusAnvil)
            Show(status);
        if (status == StatusAnvil.Produce)
            _panelProgress.UpdateData();
    }

    private static UIPanelCraftAnvil Build()
    {
        var root = new RectObject("Anvil").Sized(Size);
        var view = root.Add<UIPanelCraftAnvil>();
        RectObject State(string name, string plate, bool isOwned)
        {
            var state = root.AddPanel(name, plate, Size.X, Size.Y);
            var anvil = state.AddImage("Anvil", "ui/anvil").At(0, -14);
            (anvil.Material, anvil.Alpha) = isOwned ? (null, 1) : (Material.Grey, 0.35f);
            return state;
        }

        var locked = State("Locked", "ui/inset", isOwned: false);
        locked.AddIcon("Lock", "icons/lock", 84);
        var forSale = State("ForSale", "ui/inset", isOwned: false);
        forSale.AddRoundButton("Plus", "icons/plus", view.ClickPlus, 110, UIColor.Green);
        forSale.AddText("Caption", "Popup.Craft.AddAnvil", TextStyle.Body, 280).At(0, -116);
        var owned = State("Owned", "ui/card", isOwned: true);
        owned.Clickable(view.ClickAnvil);
        view._invitation = owned
            .AddText("Invitation", "Popup.Craft.Choose", TextStyle.Body with { Color = Theme.GoodInk }, 280)
            .At(0, -116)
            .Object;
        view._panelProgress = UIPanelCraftAnvilProgress.AddTo(owned);
        view._panelComplete = UIPanelCraftAnvilComplete.AddTo(owned, view.ClickItemInfo);
        (view._stateLock, view._stateLockPlus, view._stateUnLock) = (locked, forSale, owned);
        return view;
    }

    private void Show(StatusAnvil status)
    {
        _statusAnvil = status;
        _invitation.SetActive(status == StatusAnvil.Empty);
        _panelProgress.Object.SetActive(false);
        _panelComplete.Object.SetActive(false);
        if (status == StatusAnvil.Produce)
            _panelProgress.Init(buildMap!.recipe);
        else if (status == StatusAnvil.Complete)
            _panelComplete.Init(_hex);
    }
}
