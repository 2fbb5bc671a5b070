namespace Hexhold.BattleInterface;

/// <summary>The root of the battle's HUD: binds the human side's numbers to their counters and indicators.</summary>
public sealed class BattleUIController : Component
{
    internal PointsController pointsController = null!;
    internal UnitsRatioUIController unitsRatioUiController = null!;
    internal NumberTextTweener foodCount = null!;
    internal NumberTextTweener goldCount = null!;

    /// <summary>Holds the gold and the points, which count for nothing outside a campaign.</summary>
    internal SceneObject campaignCounters = null!;
    internal UIBuildInfo buildInfo = null!;
    internal StaminaIndicatorController _staminaController = null!;
    internal StaminaIndicatorController? _staminaEnemyController;
    internal BattleBriefing _briefing = null!;
    internal Button _killHeroButton = null!;

    /// <summary>The parent of the squads' flags.</summary>
    public RectObject rootSquadUI { get; internal set; } = null!;

    private static HeroPresenter? HumanHero =>
        BattleManager.instance?.battleState?.Heroes.Find(static hero => hero.controller.player == Player.Player1);

    protected override void Update() => _killHeroButton.Object.SetActive(HumanHero is { model.isDead.Value: false });

    public void Init(PlayerModel playerModel, BattleRepository battleRepository)
    {
        pointsController.Init(playerModel, battleRepository);
        unitsRatioUiController.Init(playerModel, battleRepository);
        playerModel.food.Subscribe(foodCount.TweenTo).AddTo(this);
        playerModel.gold.Subscribe(goldCount.TweenTo).AddTo(this);
        campaignCounters.SetActive(
            battleRepository.levelParameters.battleMissionModel.battleType == BattleType.Campaign
        );
        _staminaController.Init(playerModel);
        if (battleRepository.playerModels.TryGetValue(Player.Player2, out var enemy))
            _staminaEnemyController?.Init(enemy);
        buildInfo.Init(playerModel);
        _briefing.Init();
    }

    /// <summary>Takes the hero off the field early, so that the cooldown can start.</summary>
    public void OnKillHeroClick() => HumanHero?.model?.Suicide();
}
