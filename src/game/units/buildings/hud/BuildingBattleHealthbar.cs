/*
 * Decides when a building's health bar is visible and how full it is. Init binds the model; the
 * owner of the bar must then call UpdateState regularly, which extends _hideTime on a change and
 * shows or hides the bar by it.
 */
namespace Hexhold.Units;

/// <summary>A building's health, shown for a few seconds after it changes or the building is clicked.</summary>
public sealed partial class BuildingBattleHealthbar : Component
{
    public const float HEALTH_CHANGE_THRESHOLD = 0.01f;

    internal float _showSeconds = 3;
    private BattleGraphicsRepository _battleGraphicsRepository = null!;
    private SpriteRenderer _filler = null!;
    private AbstractShaker _showHideShaker = null!;
    private AbstractShaker _damageShaker = null!;
    private BuildingModel _model = null!;
    private Vector2 _origFillerSize;
    private float _lastHealth01;
    private float _hideTime;

    public void Init(BuildingModel model)
    {
        _model = model;
        _filler.Sprite = _battleGraphicsRepository.buildingHUD.GetProgressbarFiller(model.owner.Value.player);
        // Taking the current health here keeps a change of owner from showing the bar by itself.
        _lastHealth01 = model.Health01;
    }

    /// <summary>
    /// A negative value selects the default time.
    /// </summary>
    public void ShowHealthbar(float seconds = -1) => _hideTime = Time.Now + (seconds < 0 ? _showSeconds : seconds);

    public void UpdateState(UpdateToken update)
    {
        var health = _model.Health01;
        // Compared with the last accepted health, so small losses add up: three of 0.004 make
        // 0.012 and show the bar.
        if (MathF.Abs(_lastHealth01 - health) >= HEALTH_CHANGE_THRESHOLD)
        {
            if (health < _lastHealth01)
                _damageShaker.ShakePositive();
            _lastHealth01 = health;
            ShowHealthbar();
        }

        if (_hideTime <= update.timeNow)
        {
            _showHideShaker.ShakeNegative();
            return;
        }
        _showHideShaker.ShakePositive();
        _filler.FillBar(health, _origFillerSize);
    }

    /// <summary>
    /// The full-health size, kept because FillBar scales from it.
    /// </summary>
    protected override void OnCreate() => _origFillerSize = _filler.Size;
}
