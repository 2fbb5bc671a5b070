/*
 * Runs a scrolling strip of building buttons that construct on the ruin held in _factory. Init
 * must come before InitBuildingsButtons, which needs the graphics and the player and works out the
 * slot width that scrolling uses. ShowFor then sets the ruin and pops the plate open, a click on
 * an unlocked button reaches Construct, and Hide clears the ruin again. A null _factory therefore
 * means that the bar is closed.
 */
namespace Hexhold.BattleInterface;

/// <summary>A paged bar of buildings for a ruin: the long form of the construction menu.</summary>
public sealed class BuildingFactoryUIController : Component
{
    public static readonly Template<BuildingFactoryUIController> Template = new(Build);

    private const float ScrollTime = 0.5f;
    private const float PopTime = 0.2f;

    private List<BuildType> _buildingToCreateTypes = [];
    private RectObject _content = null!;
    private Animator _animator = null!;
    internal float _minimalMargin = 10f;
    /// <summary>
    /// Build registers this name with the animator and ShowFor and Hide set it, so both sides must
    /// see the same value.
    /// </summary>
    internal string _showAnimationName = "show";

    private BattleGraphicsRepository _graphics = null!;
    private PlayerModel _player = null!;

    /// <summary>The ruin that the bar is shown for.</summary>
    private BuildingFactory? _factory;
    private float _slotWidth;
    private int _visibleCount;
    private int _page;

    public void Init(BattleGraphicsRepository graphics, PlayerModel human)
    {
        (_graphics, _player) = (graphics, human);
        Object.SetActive(true);
    }

    public void InitBuildingsButtons()
    {
        foreach (var (i, type) in _buildingToCreateTypes.Index())
        {
            var button = InitButtonData(type);
            if (i == 0)
            {
                // Half a margin is reckoned per button: with 420 of width, buttons of 120 and a
                // margin of 10, 420 / 125 gives 3 whole slots of 140 each. At least one slot is
                // kept, so the division below cannot be by zero.
                _visibleCount = Math.Max(
                    1,
                    (int)(_content.Size.X / (button.rectTransform.Size.X + _minimalMargin / 2f))
                );
                _slotWidth = _content.Size.X / _visibleCount;
            }
            button.Anchor(Align.Left).Pivoted(0.5f, 0.5f).At((i + 0.5f) * _slotWidth, 0f);
        }
        // Widened only after the slots were measured, since the measure takes the content's width
        // for the visible width. Six slots of 140 make 840.
        _content.SizeDelta = _content.SizeDelta with { X = _slotWidth * _buildingToCreateTypes.Count };
    }

    public BuildingButton InitButtonData(BuildType type)
    {
        var button = BuildingButton.Create(BuildingButton.Template, type, _graphics.GetBuildingIcon(type), _content);
        if (_player.armyConfig.constructibleBuildTypes.Contains(type))
        {
            button.SetOn(CostOf(type), _player.food);
            button.onButtonClick.Subscribe(Construct).AddTo(this);
        }
        return button;
    }

    public void ShowFor(BuildingFactory factory)
    {
        _factory = factory;
        _animator.SetBool(_showAnimationName, true);
        ScrollTo(0);
    }

    public void Hide()
    {
        _factory = null;
        _animator.SetBool(_showAnimationName, false);
    }

    public void HideFor(BuildingFactory factory)
    {
        // News about another ruin must not close the bar that is open for this one.
        if (factory == _factory)
            Hide();
    }

    public void ScrollLeft() => ScrollTo(_page - 1);

    public void ScrollRight() => ScrollTo(_page + 1);

    public void Enable() => Object.SetActive(true);

    public void Disable() => Object.SetActive(false);

    private int CostOf(BuildType type) => _player.armyConfig.GetBuildingTTX(type).constructionCost;

    private void Construct(BuildType type)
    {
        // A click that arrives after the bar was closed has no ruin to build on and costs nothing.
        if (_factory == null)
            return;
        _factory.ConstructBuilding(type, Player.None, false);
        // Hide clears _factory, so it has to follow the construction.
        Hide();
        _player.food.Value -= CostOf(type);
    }

    private void ScrollTo(int page)
    {
        // A page is one slot, not a screenful: with six buildings and three visible, pages run
        // from 0 to 3, and page 3 shifts the content by -420. The inner Max keeps the upper bound
        // at 0 when all the buildings fit.
        _page = Math.Clamp(page, 0, Math.Max(0, _buildingToCreateTypes.Count - _visibleCount));
        _content.TweenAnchoredPosition(_content.AnchoredPosition with { X = -_slotWidth * _page }, ScrollTime);
    }

    private static BuildingFactoryUIController Build()
    {
        var root = new RectObject("BuildingBar").Sized(0, 0);
        var bar = root.Add<BuildingFactoryUIController>();
        bar._buildingToCreateTypes =
        [
            BuildType.Barracks,
            BuildType.Archery,
            BuildType.Stable,
            BuildType.Tower,
            BuildType.House,
            BuildType.Mill,
        ];
        var plate = root.AddPanel("Plate", "ui/navy", 640, 170).Solid();
        // Starts at nothing, so that the first opening grows from zero like the later ones.
        plate.LocalScale = Vector3.Zero;
        plate.AddRoundButton("Left", "icons/arrow_left", bar.ScrollLeft, 84).Anchor(Align.Left).At(16, 0);
        plate.AddRoundButton("Right", "icons/arrow_right", bar.ScrollRight, 84).Anchor(Align.Right).At(-16, 0);
        var viewport = plate.AddRect("Viewport").Sized(420, 160);
        viewport.Add<RectMask>();
        bar._content = viewport.AddRect("Content").Sized(420, 130).Anchor(Align.Left);
        bar._animator = root.Add<Animator>()
            .AddState("shown", () => plate.TweenScale(1f, PopTime).SetEase(Ease.OutBack))
            .AddState("hidden", () => plate.TweenScale(0f, PopTime))
            .OnBool(bar._showAnimationName, "shown", "hidden");
        return bar;
    }
}
