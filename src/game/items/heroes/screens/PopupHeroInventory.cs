/*
 * Shows one hero at the front and up to two beside him, and lets the player swap them, view their
 * equipment or hire one. Init fills _indexHeroes with hero ids by place, SquadAt turns a place
 * back into a squad, and BringToFront swaps two places and redraws through DrawHero. DrawHeroState
 * redraws what equipment and ownership affect, and also runs on its own when EquipUpdate is sent.
 * OnCreate makes the subscriptions, and the end of closing saves the user's data.
 */
namespace Hexhold.Items;

/// <summary>The hero screen: one of the three heroes with level, figures and equipment.</summary>
public sealed partial class PopupHeroInventory : PopupBase
{
    /// <summary>
    /// Marks a place without a hero, as when the player has fewer than three squads; Switch refuses
    /// to bring such a place to the front.
    /// </summary>
    private const int NoHero = -1;
    private const int Shown = 0,
        Left = 1,
        Right = 2;
    private const float PurchaseEffectSeconds = 10;

    /// <summary>Hero ids by place. Kept after closing, so that item popups still know the last hero shown.</summary>
    private static int[]? _indexHeroes;

    private List<Squad> _squads = [];
    /// <summary>
    /// Ownership as last drawn. LateUpdate compares it with the squad's data to notice a purchase.
    /// </summary>
    private bool isActiveCurrentSquad;
    private Label _heroName = null!;
    private Label _heroStory = null!;
    private UIHeroInventoryEquip _panelEquippedItems = null!;
    private List<UIEquipType> _listSlotTypes = [];
    private UIListParams _listHeroParams = null!;
    private UIHeroInventoryLevelBar _heroLevelBar = null!;
    private SceneObject _heroPurchase = null!;
    private Label _heroPurchasePriceText = null!;
    private Button _heroPurchaseButton = null!;
    private Image _heroPurchaseButtonResourceIcon = null!;
    private UIHeroSelectionButton _currentHeroButton = null!;
    private UIHeroSelectionButton _leftHeroButton = null!;
    private UIHeroSelectionButton _rightHeroButton = null!;
    private RectObject _heroSpawnTR = null!;
    private SceneObject _purchasedHeroEffect = null!;

    /// <summary>The hero last shown here; failing that, the first that the player owns.</summary>
    public static Squad? GetCurrentSquad()
    {
        var squads = GameManager.User.heroSquads;
        // Before the first Init the array is null, the comparison fails for each squad and the
        // search falls through to the active one. The result is null if no squad is active either.
        return squads.Find(squad => squad.hero.ID == _indexHeroes?[Shown]) ?? squads.Find(squad => squad.data.isActive);
    }

    /// <summary>
    /// Needs a current hero, because Init reads the squad's hero id at once.
    /// </summary>
    public void Init() => Init(User.CurrentHero!);

    public void Init(Squad squad)
    {
        _squads = [.. GameManager.User.heroSquads];
        _indexHeroes = [NoHero, NoHero, NoHero];
        foreach (var (place, heroSquad) in _squads.Take(_indexHeroes.Length).Index())
            _indexHeroes[place] = heroSquad.hero.ID;
        // Ids 7, 8, 9 opened on 9 become 9, 8, 7. A hero outside the first three gives index -1,
        // which is raised to 0, so the order stays and the first hero is shown.
        BringToFront(Math.Max(Array.IndexOf(_indexHeroes, squad.hero.ID), Shown));
    }

    public void InventorySelectHeroLeft(Animator? animator) => Switch(Left, "left", animator);

    public void InventorySelectHeroRight(Animator? animator) => Switch(Right, "right", animator);

    public void OpenArsenal() => PopupManager.ShowPopup<PopupArsenal>().Init(1, EquipmentFilterPanel.EveryKind);

    public void StartEffect()
    {
        _purchasedHeroEffect.SetActive(true);
        // Bound to the popup, so the timer belongs to its lifetime.
        Tween.Delay(PurchaseEffectSeconds, TurnOffEffect).BindTo(this);
    }

    public void TurnOffEffect() => _purchasedHeroEffect.SetActive(false);

    protected override void OnCreate()
    {
        _attributes.SetNewBackground = false;
        _attributes.IsCloseByTap = false;
        _attributes.DisableCameras = false;
        _panelEquippedItems.Init(_listSlotTypes);
        HeroEvents.InventorySelectHeroLeft.Subscribe(InventorySelectHeroLeft);
        HeroEvents.InventorySelectHeroRight.Subscribe(InventorySelectHeroRight);
        HeroEvents.EquipUpdate.Subscribe(DrawHeroState);
        HeroEvents.HeroLevelChanged.Subscribe(DrawParams);
        HeroEvents.InventoryHeroPurchased.Subscribe(StartEffect);
        OnCloseEnd.Subscribe(_ =>
        {
            GameManager.User.SaveUserHeroesToStorage();
            GameManager.User.SaveAllUserDataToStorage();
        });
    }

    protected override void OnEnable() => HeroEvents.HeroPowerUpdate.Send();

    protected override void LateUpdate()
    {
        // The purchase popup sets isActive from outside; this check then swaps the offer for the
        // level bar. DrawHero updates the saved flag, so the redraw happens once per change.
        if (SquadAt(Shown) is { } squad && squad.data.isActive != isActiveCurrentSquad)
            DrawHero();
    }

    /// <summary>
    /// Null for an empty place. Before Init _squads is empty, so the loop never reads the possibly
    /// null _indexHeroes.
    /// </summary>
    private Squad? SquadAt(int place)
    {
        foreach (var squad in _squads)
        {
            if (squad.hero.ID == _indexHeroes![place])
                return squad;
        }
        return null;
    }

    private void Switch(int place, string trigger, Animator? animator)
    {
        // The two heroes change places, so a double click would bring the first one back.
        if (_indexHeroes![place] == NoHero || Pointer.IsDoubleClick)
            return;
        // Swapping first means that the animation moves portraits that already show the new order.
        BringToFront(place);
        animator?.SetTrigger(trigger);
    }

    private void BringToFront(int place)
    {
        (_indexHeroes![Shown], _indexHeroes[place]) = (_indexHeroes[place], _indexHeroes[Shown]);
        DrawHero();
    }

    private void DrawHero()
    {
        var squad = SquadAt(Shown)!;
        (_heroName.Text, _heroStory.Text) = (squad.hero.heroBase.info.name, squad.hero.heroBase.info.history);
        _currentHeroButton.SetHero(squad);
        _leftHeroButton.SetHero(SquadAt(Left));
        _rightHeroButton.SetHero(SquadAt(Right));
        DrawHeroState();
        // Only an owned hero becomes the selected squad; looking at one on offer leaves the
        // selection alone.
        if (squad.data.isActive)
            SquadEvents.SquadSelect.Send(squad);
        // None goes first, so listeners leave the previous hero's slot before Head is chosen for
        // the new one.
        HeroEvents.EquipSlotSelect.Send(SlotType.None, null);
        HeroEvents.EquipSlotSelect.Send(SlotType.Head, null);
    }

    private void DrawHeroState()
    {
        // EquipUpdate can arrive while no hero is shown, so this leaves quietly instead of
        // failing.
        if (SquadAt(Shown) is not { } squad)
            return;
        _panelEquippedItems.SetHero(squad.hero);
        DrawParams();
        _heroLevelBar.Init(squad);

        isActiveCurrentSquad = squad.data.isActive;
        _heroLevelBar.Object.SetActive(isActiveCurrentSquad);
        _heroPurchase.SetActive(!isActiveCurrentSquad);
        if (!isActiveCurrentSquad)
            OfferForSale(squad);

        // AddTo only adds layers, so the old figure must go first or the two would stand on top of
        // each other.
        Lib.RemoveObjects(_heroSpawnTR);
        HeroFigureView.AddTo(_heroSpawnTR, squad.hero);
    }

    private void DrawParams() => _listHeroParams.Init(SquadAt(Shown)!.hero);

    private void OfferForSale(Squad squad)
    {
        var info = squad.hero.heroBase.info;
        _heroPurchaseButtonResourceIcon.Sprite = DataManager.GetItemBase(info.moneyBaseId)?.icon;
        _heroPurchasePriceText.Text = Numerals.Of(info.buyPrice);
        // The click captures this squad and price, so it must be bound again whenever another hero
        // on offer is shown.
        _heroPurchaseButton.Rebind(() =>
            PopupManager.ShowPopup<PopupHeroInventoryPurchaseHero>().Init(squad, info.buyPrice)
        );
    }
}
