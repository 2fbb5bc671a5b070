/*
 * Shows one forge hex and follows its state from frame to frame. Init picks one of three plates by
 * whether the hex is built or for sale; on a built one, LateUpdate derives the status from the
 * building and calls Show when it has changed. Show then switches between the invitation, the
 * progress panel and the finished item. Clicks are sent on as events and the building is not
 * changed here, so the result of a click becomes visible through the next status check.
 */
namespace Hexhold.Items;

/// <summary>One anvil: locked, for sale, free, at work, being improved, or holding a finished item.</summary>
public sealed class UIPanelCraftAnvil : Component
{
    public static readonly Vector2 Size = new(224, 300);
    public static readonly Template<UIPanelCraftAnvil> Template = new(Build);

    private SceneObject _stateLock = null!;
    private SceneObject _stateLockPlus = null!;
    private SceneObject _stateUnLock = null!;
    private SceneObject _invitation = null!;
    private UIPanelCraftAnvilProgress _panelProgress = null!;
    private UIPanelCraftAnvilComplete _panelComplete = null!;
    private Hex _hex = null!;
    /// <summary>
    /// The status last passed to Show. LateUpdate compares against it, and ClickAnvil uses it to
    /// decide whether a click means anything.
    /// </summary>
    private StatusAnvil _statusAnvil;

    public enum StatusAnvil
    {
        None = 0,
        Lock = 1,
        LockPlus = 2,
        Empty = 3,
        Produce = 4,
        Complete = 5,
        Upgrade = 6,
    }

    public BuildMap? buildMap => _hex.buildMap;

    /// <summary>
    /// Must run before the first LateUpdate, which reads the hex. A built anvil starts as Empty
    /// whatever it is doing; LateUpdate then corrects that.
    /// </summary>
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

    public void ClickPlus() => ForgeEvents.ForgeAnvilAdd.Send(_hex);

    public void ClickAnvil()
    {
        // The owned plate is clickable in all its states, but only a free anvil opens the recipes.
        if (_statusAnvil == StatusAnvil.Empty)
            ForgeEvents.CraftRecipesListShow.Send(_hex);
    }

    /// <summary>
    /// Needs an item in the store. The click comes from the icon of the finished item, which is
    /// shown when the store holds one.
    /// </summary>
    public void ClickItemInfo() =>
        PopupManager.ShowPopup<PopupItemInfo>().Init(buildMap!.store[0], showEquipButton: false, putInArsenal: true);

    protected override void LateUpdate()
    {
        if (buildMap is not { level: > 0 } forge)
            return;
        // The order of the cases matters. Produce wins even if the store holds something; next,
        // any stored item counts as finished, so an idle forge with one item shows Complete and
        // not Empty. Whatever is neither producing, holding an item nor idle is taken as an
        // upgrade.
        var status = forge.status switch
        {
            BuildStatus.Produce => StatusAnvil.Produce,
            _ when forge.store.Count > 0 => StatusAnvil.Complete,
            BuildStatus.Idle => StatusAnvil.Empty,
            _ => StatusAnvil.Upgrade,
        };
        // Show resets the panels and the progress bar, so it runs on a change and not in every
        // frame.
        if (status != _statusAnvil)
            Show(status);
        if (status is StatusAnvil.Produce or StatusAnvil.Upgrade)
            _panelProgress.UpdateData();
    }

    private static UIPanelCraftAnvil Build()
    {
        var root = new RectObject("Anvil").Sized(Size);
        var view = root.Add<UIPanelCraftAnvil>();
        // A presence below 1 fades the anvil picture and turns it grey, which marks the plates the
        // player does not own.
        RectObject State(string name, string plate, float presence)
        {
            var state = root.AddPanel(name, plate, Size.X, Size.Y);
            var anvil = state.AddIcon("Anvil", "ui/anvil", 180).At(0, -10);
            (anvil.Material, anvil.Alpha) = (presence < 1 ? Material.Grey : null, presence);
            return state;
        }

        // Anvils that are not for sale yet only stand in the shade of the room.
        var locked = State("Locked", "ui/clear", 0.22f);
        locked.AddIcon("Lock", "icons/lock", 40).At(0, -52).Alpha = 0.6f;
        var forSale = State("ForSale", "ui/navy", 0.4f);
        forSale.AddRoundButton("Plus", "icons/plus", view.ClickPlus, 100, UIColor.Green);
        forSale.AddParagraph("Caption", "Popup.Craft.AddAnvil", TextStyle.LightSmall, 190, 56).At(0, -108);
        var owned = State("Owned", "ui/card", 1);
        owned.Clickable(view.ClickAnvil);
        TutorMarkedUIObject.AddTo(owned);
        view._invitation = owned
            .AddParagraph("Invitation", "Popup.Craft.Choose", TextStyle.Body with { Color = Theme.GoodInk }, 204, 64)
            .At(0, -108)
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
        // Both panels go off first, and the chosen one comes back by itself: the finished item in
        // its Init, the progress in UpdateData once there is time left to show.
        _panelProgress.Object.SetActive(false);
        _panelComplete.Object.SetActive(false);
        if (status is StatusAnvil.Produce or StatusAnvil.Upgrade)
            _panelProgress.Init(buildMap!);
        else if (status == StatusAnvil.Complete)
            _panelComplete.Init(_hex);
    }
}
