/*
 * Keeps the current squad and the open state of a drawer, and refreshes the portrait and hero
 * entries from the user's squads. OnCreate subscribes it to world, level, squad and hex events.
 * Opening and closing both go through OnClickHeroButton, which flips _isOpen and fires the
 * matching trigger, so a caller that only means to close must check the flag first, as ClickOnMap
 * does.
 */
namespace Hexhold.Items;

/// <summary>The current hero's portrait, which drops down the other heroes, the army and the equipment.</summary>
public sealed partial class UIHeroButtonController : Component
{
    private const string OPEN_TRIGGER = "OpenDropdowns";
    private const string CLOSE_TRIGGER = "CloseDropdowns";

    private readonly List<UIHeroButton> _heroButtons = [];

    private Animator _controller = null!;
    private bool _isOpen;
    private Squad? _currentHero;

    public UIHeroAvatar Portrait { get; private set; } = null!;

    public void Init()
    {
        UpdateHeroes();
        ShowCurrent(User.CurrentHero);
    }

    public void UpdateHeroes()
    {
        // Entries pair with squads by index; with two squads the third entry receives null and
        // shows its lock.
        for (var i = 0; i < _heroButtons.Count; i++)
            _heroButtons[i].Init(GameManager.User.heroSquads.ElementAtOrDefault(i));
    }

    public void SquadSelected(Squad squad)
    {
        ShowCurrent(squad);
        ClickOnMap();
    }

    public void OnClickPortrait()
    {
        // A double click would only flash the drawer.
        if (!Pointer.IsDoubleClick)
            OnClickHeroButton();
    }

    public void OnClickHeroButton()
    {
        _isOpen = !_isOpen;
        _controller.SetTrigger(_isOpen ? OPEN_TRIGGER : CLOSE_TRIGGER);
        // Refreshing on each toggle brings the entries up to date with squads that were gained or
        // activated without an event handled here.
        Init();
        if (_isOpen)
            UIEvents.PopupOpen.Send();
    }

    public void ClickOnMap()
    {
        if (_isOpen)
            OnClickHeroButton();
    }

    public void OnClickArmy()
    {
        // This entry sits inside the drawer, so the toggle closes it. It also reruns Init, which
        // sets _currentHero to User.CurrentHero before the popup reads it.
        OnClickHeroButton();
        PopupManager.ShowPopup<PopupHeroArmy>().Init(_currentHero!);
    }

    public void OnClickInventory()
    {
        OnClickHeroButton();
        PopupManager.ShowPopup<PopupHeroInventory>().Init();
    }

    protected override void OnCreate()
    {
        WorldEvents.WorldInited.Subscribe(Init);
        HeroEvents.HeroLevelChanged.Subscribe(Init);
        SquadEvents.SquadSelected.Subscribe(SquadSelected);
        HexEvents.HexSelected.Subscribe(ClickOnMap);
        HexEvents.HexUnselected.Subscribe(ClickOnMap);
    }

    private void ShowCurrent(Squad? squad)
    {
        _currentHero = squad;
        // When this check fails the portrait keeps the previous hero, although _currentHero
        // already holds the new value.
        if (squad.IsAlive())
            Portrait.Init(squad.hero);
    }
}
