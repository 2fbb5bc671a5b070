/*
 * Brings a loaded battle scene to the point where frames may run. Init finds the scene's objects,
 * creates the services, then initialises controllers, buildings, fog, units, spawn points and
 * interface, each using what was made before it. It sets isInitialized near the end; if a step
 * throws, the flag stays false, Update does nothing and OnDestroy restores the sound settings.
 */
namespace Hexhold.BattleCore;

public sealed partial class BattleManager
{
    private const float VisibleAreaLifetime = 3f;
    private const float AfterInitDelay = 0.5f;

    /// <summary>Starts the battle. Each step relies on all the earlier ones.</summary>
    public void Init(Sprite? infoSprite, BattleMissionModel battleMissionModel)
    {
        var runner = battleMissionModel.battleRunner;
        InitVariables(infoSprite, battleMissionModel);
        CreateBattleServices();
        InitPlayerControllers();
        // Comes after the controllers exist, and before the spawn points and interface are set up,
        // so that those meet the final set of buildings.
        runner.InitBuildings();
        runner.SetBattleConditions();
        runner.SetSquadWaveSpawnPoints();
        InitFogOfWar();
        units.Init(humanPlayer, isEnabledFogOfWar);
        InitSpawnPoints();
        InitUIAndStatusControllers();
        _battlePauseController.UnPause();
        StartRoutine(ExecuteAfterInitAsync());
        // Ends the muting begun in OnCreate. OnDestroy does the same only while isInitialized is
        // false, so this must stay ahead of the flag.
        RestoreSounds();
        isInitialized = true;
        runner.OnBattleInitialized();
        if (runner is CampaignBattleRunner mission)
            GetInChildren<DialogController>()?.Init(mission.campaignIndex, mission.missionIndex);
    }

    private void InitVariables(Sprite? infoSprite, BattleMissionModel battleMissionModel)
    {
        levelParameters.sprite = infoSprite;
        levelParameters.battleMissionModel = battleMissionModel;
        // A battle without a mission has no fog.
        isEnabledFogOfWar = battleMissionModel.mission?.EnableFogOfWar ?? false;
        buildings = [.. Scenes.FindAll<BuildingPresenterImplementation>()];
        coreManager = CoreManager.Instance;
        mainCamera = Camera.Main ?? throw new InvalidOperationException(NO_CAMERA_MESSAGE);
    }

    private void CreateBattleServices()
    {
        playerActionsObserver = new PlayerActionsObserver();
        battleEventsObserver = new BattleEventsObserver(playerActionsObserver, _battleSoundsRepository);
        // IsPointsLocked is passed as a method, so the lock can be asked for later instead of
        // being fixed here.
        battleRepository = new BattleRepository(
            coreManager,
            levelParameters,
            _playerControllersRepository,
            IsPointsLocked
        );
        battleState = new BattleState();
        // Keeps the battle state given here, so that must be created first.
        battleStateAnalyzer = new BattleStateAnalyzer(battleState);
        damageManager = new DamageManager(DAMAGE_MANAGER_CAPACITY, DataManager.damageModifier);
    }

    private void InitPlayerControllers()
    {
        _playerControllersRepository.InitControllers(this, battleRepository, battleEventsObserver);
        selectionArrowController = Scenes.Find<UISelectionArrowController>()!;
    }

    private void InitFogOfWar()
    {
        // Renderer and grid refer to each other, and both must get the same lifetime.
        _fogOfWarRenderer.Init(isEnabledFogOfWar, fogOfWarGrid, VisibleAreaLifetime);
        fogOfWarGrid.Init(isEnabledFogOfWar, humanPlayer, _fogOfWarRenderer, VisibleAreaLifetime);
    }

    private void InitSpawnPoints()
    {
        // The list is a snapshot, so a point's Init may change the scene without disturbing the
        // loop.
        foreach (var point in Scenes.FindAll<SpawnPoint>().Distinct().ToList())
        {
            var controller = _playerControllersRepository.GetPlayerController(point.player);
            point.Init(controller, battleState, damageManager, _poolRepository, battleEventsObserver);
        }
    }

    private void InitUIAndStatusControllers()
    {
        var human = _playerControllersRepository.GetHumanController().playerModel;
        uIController.Init(human, battleRepository);
        // Set up before the pause controller, which receives it.
        _battleStatusController.Init(
            human,
            battleState,
            battleRepository,
            _playerControllersRepository,
            levelParameters
        );
        _battlePauseController.Init(_reactiveInput, levelParameters, _battleStatusController);
    }

    private IEnumerator ExecuteAfterInitAsync()
    {
        yield return Wait.Seconds(AfterInitDelay);
        // Callbacks must not add to the list, since changing it during the loop throws. One added
        // after this loop has run is not called.
        foreach (var callback in _executeAfterInit)
            callback();
    }
}
