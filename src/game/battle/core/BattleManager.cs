namespace Hexhold.BattleCore;

/// <summary>
/// The root of a battle scene. It starts the battle's services in a fixed order and drives every system of the
/// battle each frame. It must be created before everything else in the scene, which registers with its statics.
/// </summary>
public sealed partial class BattleManager : Component
{
    public const byte DAMAGE_MANAGER_CAPACITY = 64;
    public const string NO_CAMERA_MESSAGE =
        "There is no Main Camera object in the scene. Battle manager initializing interrupted";

    internal Levelparameters? _levelParams;
    internal BattleGraphicsRepository _battleGraphicsRepository = null!;
    internal BattleUIController uIController = null!;
    internal BattleSoundsRepository _battleSoundsRepository = null!;
    internal PlayerControllersRepository _playerControllersRepository = null!;
    internal ReactiveInput _reactiveInput = null!;
    internal BattleStatusController _battleStatusController = null!;
    internal BattlePauseController _battlePauseController = null!;
    internal PoolRepository _poolRepository = null!;
    internal BuildingTemplatesRepository _buildingTemplatesRepository = null!;
    internal NavMeshPathFinder _pathFinder = null!;
    internal SpriteObjectCloner _spriteObjectCloner = null!;
    internal FogOfWarRenderer _fogOfWarRenderer = null!;
    internal readonly List<Action> _executeAfterInit = [];

    private bool _isSoundsMuted;
    private bool _isMusicMuted;

    /// <summary>The running battle. Code that also runs outside battles must test it for null.</summary>
    public static BattleManager instance { get; private set; } = null!;

    public static UpdateManager updater { get; } = new();
    public static FogOfWarGrid fogOfWarGrid { get; } = new(EllipseArea.AspectRatio);
    public static CombatUnitRegistry units { get; } = new(fogOfWarGrid, EllipseArea.AspectRatio);
    public static NavMeshPathFinder pathfinder { get; private set; } = null!;

    /// <summary>Game time at the start of the battle frame.</summary>
    public static float timeNow { get; private set; }

    public CoreManager coreManager { get; private set; } = null!;
    public BattleStateAnalyzer battleStateAnalyzer { get; private set; } = null!;
    public BattleRepository battleRepository { get; private set; } = null!;
    public BattleState battleState { get; private set; } = null!;
    public Camera mainCamera { get; private set; } = null!;
    public DamageManager damageManager { get; private set; } = null!;
    public BattleEventsObserver battleEventsObserver { get; private set; } = null!;
    public PlayerActionsObserver playerActionsObserver { get; private set; } = null!;
    public UISelectionArrowController selectionArrowController { get; private set; } = null!;

    /// <summary>The buildings that the battle starts with. The battle state lists the ones standing now.</summary>
    public List<BuildingPresenterImplementation> buildings { get; private set; } = [];

    public bool isEnabledFogOfWar { get; private set; }
    public bool isInitialized { get; private set; }
    public Player humanPlayer => Player.Player1;
    public Levelparameters levelParameters => _levelParams ??= new Levelparameters();
    public BattleGraphicsRepository battleGraphicsRepository => _battleGraphicsRepository;
    public BattleUIController battleUIController => uIController;
    public PlayerControllersRepository playerControllersRepository => _playerControllersRepository;
    public BattleStatusController battleStatusController => _battleStatusController;
    public PoolRepository poolRepository => _poolRepository;
    public ReactiveInput reactiveInput => _reactiveInput;
    public SpriteObjectCloner spriteObjectCloner => _spriteObjectCloner;
    public FogOfWarRenderer fogOfWarRenderer => _fogOfWarRenderer;
    public BuildingTemplatesRepository buildingTemplatesRepository => _buildingTemplatesRepository;

    public BuildingPresenterImplementation CreateBuilding(
        Template<BuildingPresenterImplementation> template,
        Vector3 position,
        SceneObject? parent
    ) => template.Instantiate(position, parent);

    /// <summary>Puts another type on a site, marker and all. Only before the buildings are initialised.</summary>
    public BuildingPresenterImplementation RecreateBuilding(BuildingPresenterImplementation oldBuilding, BuildType type)
    {
        var template =
            buildingTemplatesRepository.GetTemplate(type)
            ?? throw new GameDesignException($"Missing template for building={type}");
        var building = CreateBuilding(template, oldBuilding.Position, oldBuilding.Object.Parent);
        building.settings.marker = oldBuilding.settings.marker;
        buildings.Remove(oldBuilding);
        buildings.Add(building);
        DestroyBuilding(oldBuilding);
        return building;
    }

    /// <summary>At once, so that the searches later in the start sequence no longer find it.</summary>
    public void DestroyBuilding(BuildingPresenterImplementation building) => building.Object.DestroyNow();

    public bool IsPlayerInFogOfWar(Player player) => isEnabledFogOfWar && player == humanPlayer;

    public void DisableAI(bool disable)
    {
        foreach (var controller in _playerControllersRepository.GetActiveControllers())
        {
            if (controller.selector is AIBuildingSelector ai)
                ai.disableAI = disable;
        }
    }

    public bool IsPointsLocked() => TutorGameAgent.IsPlayerPointsLockedForCurrentBattle();

    /// <summary>Keeps the scene quiet while it loads, without touching the player's stored choice.</summary>
    public void MuteSounds()
    {
        _isSoundsMuted = SoundManager.IsAllSoundsMuted(SoundGroups.SFX);
        _isMusicMuted = SoundManager.IsAllSoundsMuted(SoundGroups.MUSIC);
        SoundManager.MuteForNow(SoundGroups.MUSIC, true);
        SoundManager.MuteForNow(SoundGroups.SFX, true);
    }

    public void RestoreSounds()
    {
        SoundManager.StopAllSounds();
        SoundManager.MuteForNow(SoundGroups.MUSIC, _isMusicMuted);
        SoundManager.MuteForNow(SoundGroups.SFX, _isSoundsMuted);
    }

    protected override void OnCreate()
    {
        instance = this;
        pathfinder = _pathFinder;

        // The previous battle ended with time stopped.
        Time.Scale = 1f;
        MuteSounds();
    }

    protected override void OnDestroy()
    {
        // A start that failed half-way has left some of these unmade.
        _levelParams?.battleMissionModel?.battleRunner.OnTeardown();
        battleRepository?.Dispose();
        updater.Clear();
        fogOfWarGrid.Clear();
        units.Clear();
        pathfinder?.Clear();
        damageManager?.Clear();
        NavMeshPathCache.Clear();
        if (!isInitialized)
            RestoreSounds();
        instance = null!;
    }
}
