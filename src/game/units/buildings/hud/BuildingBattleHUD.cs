/*
 * Keeps a building's badge in step with its model. Instantiate makes the badge and, for most
 * kinds, a health bar; Init then binds the presenter and switches on the update token that
 * OnCreate subscribed. From there UpdateState runs on the battle updater, compares the model with
 * the values of the previous update and picks the matching shake or flash. It also drives the
 * health bar, which has no subscription of its own. OnDisable switches the token off, and Init is
 * what switches it on again.
 */
namespace Hexhold.Units;

/// <summary>The badge beside a building: its garrison on the owner's pennant, its level and its health bar.</summary>
public sealed partial class BuildingBattleHUD : Component
{
    /// <summary>
    /// Asks InitLevel to read the level from the model. It stays in place when there is no model,
    /// and the badge then shows a question mark.
    /// </summary>
    private const int LevelOfModel = -1;

    private BattleGraphicsRepository _battleGraphicsRepository = null!;
    private SceneObject _levelRoot = null!;
    private TextRenderer _levelNumber = null!;
    private SpriteRenderer _gradeIcon = null!;
    private TextRenderer _warriorsAmount = null!;
    private SpriteRenderer _pennantBack = null!;
    private SpriteRenderer _pennantFill = null!;
    private AbstractShaker _hudShaker = null!;
    private AbstractShaker _pennantShaker = null!;
    private AbstractShaker _maxAmountShaker = null!;
    private FlashingUI _flashingUI = null!;

    private IBuildingPresenter _presenter = null!;
    private BuildingModel _model = null!;
    private UpdateToken _update = null!;
    private BuildingBattleHealthbar? _healthbar;
    private int _previousWarriorsAmount;
    private float _previousLastWarriorArmor01;
    /// <summary>
    /// No garrison is negative, so the first count is written even when it is 0.
    /// </summary>
    private int _shownWarriorsAmount = -1;

    public static BuildingBattleHUD Instantiate(
        Template<BuildingBattleHUD> template,
        SceneObject hudParent,
        SceneObject healthbarParent,
        BuildType buildingType
    )
    {
        var hud = template.Instantiate(hudParent.Position, hudParent);
        // Ruins and empty sites get no bar, so _healthbar stays null for them and later calls test
        // for that.
        if (buildingType is not (BuildType.None or BuildType.Ruin))
            hud._healthbar = BuildingBattleHealthbar.Template.Instantiate(healthbarParent.Position, healthbarParent);
        return hud;
    }

    public void Init(IBuildingPresenter building)
    {
        _presenter = building;
        _model = building.concreteModel;
        // Starting from the current values keeps the first update from treating the existing
        // garrison as a gain or a loss.
        _previousWarriorsAmount = _model.warriorsAmount.Value;
        _previousLastWarriorArmor01 = _model.GetLastWarriorArmor01();
        _update.enabled = true;
        OnOwnerChanged(_model.owner.Value.player);
    }

    public void OnOwnerChanged(Player player)
    {
        InitLevel(_presenter, player, LevelOfModel);
        InitPennant(player);
        _healthbar?.Init(_model);
    }

    public void OnBuildingClicked()
    {
        _hudShaker.ShakePositive();
        _healthbar?.ShowHealthbar();
    }

    public void InitLevel(IBuildingPresenter presenter, Player player, int level)
    {
        if (level == LevelOfModel)
            level = presenter.concreteModel?.ttx.level ?? LevelOfModel;

        // Level 0 is a kind of building that the owner's town has not opened yet.
        var hasLevel =
            level != 0
            && player != Player.Neutral
            && presenter.buildingType != BuildType.None
            && !presenter.buildingType.IsLandmark();
        _levelRoot.SetActive(hasLevel);
        if (!hasLevel)
            return;

        // Level 0 has already returned above, so only an unknown, negative level gets the question
        // mark.
        _levelNumber.Text = level < 1 ? "?" : level.ToString();
        _gradeIcon.Sprite = _battleGraphicsRepository.buildingHUD.GetGradeIcon(level);
    }

    public void InitPennant(Player player)
    {
        // These colours replace the fill's alpha as well; the next UpdatePennantValues puts the
        // armour back into it.
        _pennantBack.Color = _battleGraphicsRepository.buildingHUD.GetPennantBackColor(player);
        _pennantFill.Color = _battleGraphicsRepository.buildingHUD.GetPennantFillColor(player);
    }

    public void UpdatePennantValues(int warriors, float lastWarriorArmor01)
    {
        // Set before the early return, because armour can change while the count stays the same.
        // The text is rewritten only for a new count.
        _pennantFill.Color = _pennantFill.Color.WithAlpha(lastWarriorArmor01);
        if (warriors == _shownWarriorsAmount)
            return;
        _shownWarriorsAmount = warriors;
        _warriorsAmount.Text = warriors.ToString();
    }

    protected override void OnCreate() => _update = BattleManager.updater.PassiveSubscribe(UpdateRank.UI, UpdateState);

    protected override void OnDisable() => _update.enabled = false;

    protected override void OnDestroy() => _update.Destroy();

    private void UpdateState(UpdateToken update)
    {
        var warriors = _model.warriorsAmount.Value;
        var armor = _model.GetLastWarriorArmor01();
        UpdatePennantValues(warriors, armor);
        _healthbar?.UpdateState(update);

        // Armour is comparable only while the count is unchanged. Five warriors going from 0.8 to
        // 0.5 flash and shake; a drop from five to four shakes without a flash.
        var isWounded = warriors == _previousWarriorsAmount && armor < _previousLastWarriorArmor01;
        if (isWounded)
            _flashingUI.Flash();
        if (warriors > _previousWarriorsAmount)
            _pennantShaker.ShakePositive();
        else if (warriors < _previousWarriorsAmount || isWounded)
            _pennantShaker.ShakeNegative();

        // Only Player1's buildings pulse when full. IsShaking is tested so that the pulse is
        // started and stopped once, not restarted on each update.
        var isFull = warriors >= _model.warriorsCapacity && _model.owner.Value.player == Player.Player1;
        if (isFull && !_maxAmountShaker.IsShaking())
            _maxAmountShaker.ShakePositive();
        else if (!isFull && _maxAmountShaker.IsShaking())
            _maxAmountShaker.Stop();

        // Stored last, since the comparisons above need the old values.
        _previousWarriorsAmount = warriors;
        _previousLastWarriorArmor01 = armor;
    }
}
