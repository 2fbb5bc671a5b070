/*
 * Runs one ability button from setup through aiming to use. Init binds it to a factory, whose
 * readiness and cooldown then drive the shadow and the countdown, while InitOff leaves it greyed
 * out. InitSelection takes an area from the pool and follows the pointer through Aim. EndAiming
 * closes each attempt, whether the ability is used, the drop is refused or input stops. A non-null
 * `_area` means that aiming is under way.
 */
namespace Hexhold.BattleInterface;

/// <summary>One ability button: drag it up onto the field to aim, and let go to use the ability there.</summary>
public partial class AbilityUIViewController : Component
{
    private const float POINTER_OFFSET_WORLD_Y = 0f;

    internal AbilityButtonView abilityButtonView = null!;
    internal ReactiveInput reactiveInput = null!;
    internal AbilityProgressShadow cooldownShadow = null!;

    /// <summary>Its parent is the count badge.</summary>
    internal Label abilitiesCountText = null!;

    internal CountdownLabel _secondsLeft = null!;

    protected BattleState battleState = null!;
    protected ArmyConfig armyConfig = null!;
    protected AbilityFactory abilityFactory = null!;

    /// <summary>
    /// These last until the next Init or the button's destruction, those in `_aiming` only for one
    /// drag.
    /// </summary>
    private readonly CompositeDisposable _bindings = [];
    private readonly CompositeDisposable _aiming = [];
    private PooledSceneObjectFactory<AbilitySelectionArea> selectionAreaFactory = null!;
    private TutorAbilityAgent? tutorAbilityAgent;
    private AbilityType _slotType;
    private AbilitySelectionArea? _area;
    /// <summary>
    /// Null until the first Aim of a drag, so that call always counts as a change and sets the
    /// area's visibility.
    /// </summary>
    private bool? _wasOverBorder;

    public AbilityType abilityType { get; private set; } = AbilityType.None;
    public ObservableValue<SafeInt32> abilityAmount { get; } = new(0);
    public bool isOff { get; private set; }

    /// <summary>It has a charge, and its cooldown is over.</summary>
    public bool IsReady => HasCharges && abilityFactory.canProduceOne.Value;

    /// <summary>
    /// IsReady asks this first, so a button that never got an ability, and has no charges, doesn't
    /// reach its missing factory.
    /// </summary>
    private bool HasCharges => abilityAmount.Value > 0;

    protected override void Update()
    {
        // A pause swallows the release, and the next click anywhere would use the ability.
        if (_area != null && !reactiveInput.isActiveInput)
            EndAiming(_area, isUsed: false);
    }

    protected override void OnDestroy()
    {
        _bindings.Dispose();
        _aiming.Dispose();
    }

    public virtual void Init(
        AbilityFactory factory,
        SceneObjectPool areaPool,
        Sprite? icon,
        Template? particleTemplate,
        BattleState state,
        ArmyConfig army
    )
    {
        (abilityFactory, battleState, armyConfig) = (factory, state, army);
        abilityType = factory.abilityType;
        selectionAreaFactory = new(areaPool);
        abilityButtonView.SetIcon(icon);
        abilityButtonView.SetFx(particleTemplate);
        // Set before the subscriptions below, whose handlers check the charges before they touch
        // the shadow.
        abilityAmount.Value = army.GetAbilityAmount(abilityType);
        cooldownShadow.SetOn();
        Switch(isOn: true);
        InitReactiveComponents();
    }

    public void InitOff()
    {
        cooldownShadow.SetOff();
        Switch(isOn: false);
        // The usual hint would send the player to town for charges that they may well have.
        if (
            CampaignBattleRunner.Current is not null
            && !CoreManager.Instance.UnlockableFeaturesManager.IsAbilityUnlocked(_slotType)
        )
            Object.Require<HintAgent>().key = "Battle.Hint.LockedInCampaign";
    }

    public bool IsClicked(Vector2 screenPosition) => !isOff && abilityButtonView.IsClicked(screenPosition);

    public void SetTutorAbilityAgent(TutorAbilityAgent? agent)
    {
        // The agent may arrive after the button became ready, and ShowReadiness would not report
        // that again until the next change, so it is told here.
        tutorAbilityAgent = agent;
        if (IsReady)
            agent?.OnAbilityIsReady(abilityType);
    }

    /// <summary>Starts aiming, which lasts until the pointer is released.</summary>
    public void InitSelection()
    {
        // The second test keeps a press during a drag from taking another area and leaving the
        // first without an owner.
        if (!IsReady || _area != null)
            return;
        tutorAbilityAgent.OrNull()?.OnAbilitySelected(abilityType);
        var area = _area = AbilitySelectionArea.Create(selectionAreaFactory);
        _wasOverBorder = null;
        // The handlers hold this drag's own area, and EndAiming removes them, so they cannot act
        // on a later one.
        _aiming.Add(reactiveInput.onUpWorldPosition.Subscribe(_ => EndAiming(area, IsDropValid(area))));
        _aiming.Add(reactiveInput.onHoldWorldPosition.Subscribe(point => Aim(area, point)));
        abilityButtonView.OnViewClicked();
    }

    /// <summary>
    /// Spends a charge and uses the ability where the area lies; returns what it brought onto the field.
    /// </summary>
    public virtual object? SendAbility(AbilitySelectionArea area, Action? onComplete = null)
    {
        // The hero's count on the button is left alone, so it never runs out through use. The army
        // is told of the use for every type.
        if (abilityType != AbilityType.Hero)
            abilityAmount.Value = Math.Max(0, abilityAmount.Value - 1);
        armyConfig.SpendAbility(abilityType);
        // Takes the area's own position, not the pointer's, as the selector may have placed the
        // area elsewhere.
        var created = abilityFactory.CreateAbility(area.Position.XY, onComplete);
        area.OnAbilityUsed();
        BattleEvents.BattleAbilityUsed.Send(abilityType);
        return created;
    }

    protected virtual void InitReactiveComponents()
    {
        // Init can run again with another factory, and the old one must stop driving this button.
        // Clear keeps the collection usable, whereas after Dispose it would drop whatever is
        // added.
        _bindings.Clear();
        _bindings.Add(abilityFactory.canProduceOne.Subscribe(ShowReadiness));
        _bindings.Add(abilityFactory.cooldownProgress.Subscribe(ShowCooldown));
        _bindings.Add(
            abilityAmount.Subscribe(charges =>
            {
                abilitiesCountText.Text = ((int)charges).ToString();
                // With the last charge gone the shadow covers the button for good: ShowReadiness
                // and ShowCooldown return early without charges, so a running cooldown doesn't
                // sweep it off.
                if (!HasCharges)
                    cooldownShadow.SetOff();
            })
        );
    }

    protected void ShowCountBadge(bool isShown) => abilitiesCountText.Object.Parent?.SetActive(isShown);

    private void Switch(bool isOn)
    {
        isOff = !isOn;
        abilityButtonView.SetAbilityEnabled(isOn);
        ShowCountBadge(isOn);
    }

    private void ShowReadiness(bool canProduce)
    {
        if (!HasCharges)
            return;
        if (!canProduce)
        {
            cooldownShadow.FadeOut();
            return;
        }
        cooldownShadow.FadeIn();
        tutorAbilityAgent.OrNull()?.OnAbilityIsReady(abilityType);
    }

    private void ShowCooldown(float progress)
    {
        if (!HasCharges)
            return;
        // Progress runs from 0 to 1 and the shadow shows the rest: at 0.25 of an 8-second cooldown
        // the fill is 0.75 and the label gets 6 seconds.
        cooldownShadow.SetProgress(1f - progress);

        // The hero's cooldown rests at 0 while he is on the field.
        _secondsLeft.Show(progress > 0f ? (float)abilityFactory.cooldown.TotalSeconds * (1f - progress) : 0f);
    }

    private void Aim(AbilitySelectionArea area, Vector3 pointer)
    {
        // The button moves first, because the border test below reads its new position.
        abilityButtonView.SetPosition(pointer);
        area.SetPosition(pointer + Vector3.UnitY * POINTER_OFFSET_WORLD_Y);
        var isOverBorder = abilityButtonView.IsPositionOverBorder();
        // Fades start only when the border is crossed; otherwise every hold event would start one
        // anew.
        if (isOverBorder == _wasOverBorder)
            return;
        _wasOverBorder = isOverBorder;
        if (isOverBorder)
            area.FadeOut();
        else
            area.FadeIn();
    }

    /// <summary>
    /// Comparing with true also refuses a release that came before any hold event, such as a plain
    /// click. Without a tutor agent, any position past the border will do.
    /// </summary>
    private bool IsDropValid(AbilitySelectionArea area) =>
        _wasOverBorder == true && (tutorAbilityAgent.OrNull()?.IsPositionValid(area.Position.XY) ?? true);

    private void EndAiming(AbilitySelectionArea area, bool isUsed)
    {
        // The state is cleared before anything else runs, so neither Update nor another release
        // can end the same drag twice.
        _area = null;
        _aiming.Clear();
        // Must come before the area is faded and given back, since the ability lands where the
        // area lies.
        if (isUsed)
            SendAbility(area);
        area.fadeAndDestroyAction();
        tutorAbilityAgent.OrNull()?.OnAbilityReleased(abilityType, isUsed);
        abilityButtonView.ReturnToOriginPosition();
    }
}
