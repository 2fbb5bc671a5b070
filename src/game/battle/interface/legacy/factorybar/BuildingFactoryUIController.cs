namespace Hexhold.BattleInterface;

/// <summary>A paged bar of buildings for a ruin: the long form of the construction menu.</summary>
public sealed class BuildingFactoryUIController : Component
{
    private const float ScrollTime = 0.5f;

    internal List<BuildType> _buildingToCreateTypes = [];
    internal RectObject _content = null!;
    internal Animator _animator = null!;
    internal float _minimalMargin = 10f;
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
                _visibleCount = Math.Max(
                    1,
                    (int)(_content.Size.X / (button.rectTransform.Size.X + _minimalMargin / 2f))
                );
                _slotWidth = _content.Size.X / _visibleCount;
            }
            button.Anchor(Align.Left).Pivoted(0.5f, 0.5f).At((i + 0.5f) * _slotWidth, 0f);
        }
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
        if (factory == _factory)
            Hide();
    }

    public void ScrollLeft() => ScrollTo(_page - 1);

    public void ScrollRight() => ScrollTo(_page + 1);

    public void Enable() => Object.Require<Canvas>().Enabled = true;

    public void Disable() => Object.Require<Canvas>().Enabled = false;

    private int CostOf(BuildType type) => _player.armyConfig.GetBuildingTTX(type).constructionCost;

    private void Construct(BuildType type)
    {
        if (_factory == null)
            return;
        _factory.ConstructBuilding(type, Player.None, false);
        Hide();
        _player.food.Value -= CostOf(type);
    }

    private void ScrollTo(int page)
    {
        _page = Math.Clamp(page, 0, Math.Max(0, _buildingToCreateTypes.Count - _visibleCount));
        _content.TweenAnchoredPosition(_content.AnchoredPosition with { X = -_slotWidth * _page }, ScrollTime);
    }
}
