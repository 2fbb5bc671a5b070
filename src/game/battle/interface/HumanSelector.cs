/*
 * Sets up the human player's controls and fills the ability buttons from the army's list of active
 * abilities. OnInit finds the buttons, gives them their abilities and then subscribes to presses,
 * which RoutePress hands to the button under the pointer. The hero's button is held apart from the
 * ordinary ones, so lookups and free-slot searches by ButtonOf never return it.
 */
namespace Hexhold.BattleInterface;

/// <summary>
/// The human side's decision maker: builds the drag arrow and the ability buttons, and routes presses to them.
/// </summary>
public sealed class HumanSelector : BaseBuildingSelector
{
    internal bool _isBlockMercenaries;

    private AbilityUIViewController[] abilityUiViewControllers = [];
    private HeroAbilityUIController _heroAbilityUIController = null!;

    public UISelectionArrowController uiSelectionController { get; private set; } = null!;

    private ArmyConfig Army => controller.playerModel.armyConfig;

    protected override void OnInit()
    {
        uiSelectionController = SelectionArrowView.CanvasTemplate.Instantiate(Object.Parent);
        uiSelectionController.Init(controller, battleState, battleEventsObserver);

        // Must precede InitAbilities, which reads the buttons found here.
        FindButtons();
        InitAbilities();
        Scenes.Find<PocketSquadsController>()?.Init(Army.heroTTX, poolRepository);
        controller
            .battleManager.reactiveInput.onDownScreenPosition.Subscribe(point => RoutePress(point.XY))
            .AddTo(this);
    }

    public AbilityUIViewController? GetAbilityUIViewController(AbilityType type) =>
        type == AbilityType.Hero ? _heroAbilityUIController : ButtonOf(type);

    /// <summary>Puts an ability on its own button, else on a free one, else on the last.</summary>
    public void AddAbility(AbilityType type, int amount)
    {
        // A button that was never initialized still has the type None, and that is how a free one
        // is found. With none free, the last button loses its present ability.
        var button = ButtonOf(type) ?? ButtonOf(AbilityType.None) ?? abilityUiViewControllers[^1];
        InitButton(button, type);
        // Init has just loaded the army's own amount; the argument counts only when that is zero.
        if (button.abilityAmount.Value == 0)
            button.abilityAmount.Value = amount;
    }

    private AbilityUIViewController? ButtonOf(AbilityType type) =>
        Array.Find(abilityUiViewControllers, button => button.abilityType == type);

    private void FindButtons()
    {
        var buttons = Scenes.FindAll<AbilityUIViewController>();
        _heroAbilityUIController = buttons.OfType<HeroAbilityUIController>().First();
        // Sibling order decides which ability lands on which button, since InitAbilities pairs the
        // two lists by position.
        abilityUiViewControllers =
        [
            .. buttons
                .Where(button => button != _heroAbilityUIController)
                .OrderBy(button => button.Object.SiblingIndex),
        ];
    }

    private void InitAbilities()
    {
        // One more than the ordinary buttons, for the hero: with four buttons, five abilities are
        // taken, and removing Hero leaves four.
        var abilities = Army.GetListActiveAbilities().Take(abilityUiViewControllers.Length + 1).ToList();
        InitButton(_heroAbilityUIController, abilities.Remove(AbilityType.Hero) ? AbilityType.Hero : AbilityType.None);
        // Zip stops at the shorter list. If Hero was not among the five, the fifth ability gets no
        // button; if there are fewer abilities than buttons, the rest stay free for AddAbility.
        foreach (var (button, type) in abilityUiViewControllers.Zip(abilities))
            InitButton(button, type);
    }

    private void InitButton(AbilityUIViewController button, AbilityType type)
    {
        if (type == AbilityType.None)
        {
            button.InitOff();
            return;
        }
        // The factory is tied to this selector's lifetime, not to the button's.
        button.Init(
            abilityFactoryMaker.MakeFactory(type, _isBlockMercenaries).AddTo(this),
            poolRepository.GetSelectionAreaPool(type),
            graphicsRepository.GetAbilityButtonIcon(type),
            graphicsRepository.GetAbilityButtonFXTemplate(type),
            battleState,
            Army
        );
    }

    private void RoutePress(Vector2 screenPoint)
    {
        foreach (var button in abilityUiViewControllers.Append(_heroAbilityUIController))
        {
            if (button.IsClicked(screenPoint))
                button.InitSelection();
        }
    }
}
