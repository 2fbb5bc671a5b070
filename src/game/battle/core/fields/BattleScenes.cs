namespace Hexhold.BattleCore;

/// <summary>Assembles the scene of each battlefield.</summary>
public static class BattleScenes
{
    private const float CameraSize = 15f;
    private const float CameraDistance = 50f;
    private const int ParallelPathSearches = 16;

    public static void Register()
    {
        foreach (var field in BattleField.All)
            Register(field);
    }

    public static void Register(BattleField field) =>
        Scenes.Register(field.SceneName, scene => Build(field).ForEach(root => scene.Add(root)));

    /// <summary>The roots in the order they come to life: the manager, then the animation's settings, then their users.</summary>
    private static List<SceneObject> Build(BattleField field)
    {
        var camera = BuildCamera();
        var manager = BuildManager();
        var controllers = BuildControllers();
        var pools = BattlePools.Build();
        var hud = BattleInterfaceLayout.Build(
            camera,
            manager._reactiveInput,
            manager._battlePauseController.PauseWithPopup
        );
        manager._playerControllersRepository = controllers;
        manager._poolRepository = pools;
        manager.uIController = hud.Controller;
        manager._battlePauseController.Interrupting += SlowdownButton.Release;

        return
        [
            manager.Object,
            AnimationRoot.Build(),
            camera.Object,
            BuildGround(field),
            pools.Object,
            controllers.Object,
            hud.Root,
            BuildBuildings(field),
            .. field.waves.Select(BuildWavePoint),
            .. field.lairs.Select(BuildLair),
        ];
    }

    private static Camera BuildCamera() =>
        new SceneObject("Main Camera")
        {
            Tag = Camera.MainTag,
            LocalPosition = new Vector3(0f, 0f, -CameraDistance),
        }.Add(
            new Camera
            {
                Orthographic = true,
                OrthographicSize = CameraSize,
                Background = Color.Black,
            }
        );

    private static BattleManager BuildManager()
    {
        var root = new SceneObject(nameof(BattleManager));
        var manager = root.Add<BattleManager>();
        var services = root.AddChild("Services");
        var agents = root.AddChild("PathfinderAgents")
            .Add(
                new SceneObjectPool { _template = NavMeshPathfinderAgent.Template, maxInstances = ParallelPathSearches }
            );

        manager._battleGraphicsRepository = BattleGraphicsRepository.Default;
        manager._battleSoundsRepository = services.Add<BattleSoundsRepository>();
        manager._reactiveInput = services.Add<ReactiveInput>();
        manager._battlePauseController = services.Add<BattlePauseController>();
        manager._battleStatusController = services.Add(
            new BattleStatusController { pauseController = manager._battlePauseController }
        );
        manager._buildingTemplatesRepository = services.Add(
            new BuildingTemplatesRepository { _buildings = BuildingTemplates.All }
        );
        manager._pathFinder = services.Add(new NavMeshPathFinder { _agentsPool = agents });
        manager._spriteObjectCloner = root.AddChild("SpriteClones").Add<SpriteObjectCloner>();
        manager._fogOfWarRenderer = root.AddChild("FogOfWar").Add<FogOfWarRenderer>();
        services.Add<AIBuildingsSettingsRepository>();
        root.AddChild("ResourceEffects").Add<BattleResourceEffector>();
        return manager;
    }

    private static PlayerControllersRepository BuildControllers()
    {
        var root = new SceneObject(PlayerControllersRepository.CONTROLLERS_PARENT);
        var repository = root.Add(
            new PlayerControllersRepository { predefinedColors = BattleGraphicsRepository.SideColors }
        );
        foreach (var type in Enum.GetValues<ControllerType>())
        {
            var controller = BattleTemplates.Controller(type).Build();
            controller.Object.SetParent(root);
            repository._playerControllers[(int)controller.player] = controller;
        }
        return repository;
    }

    private static SceneObject BuildGround(BattleField field)
    {
        var ground = new SceneObject("Ground");
        ground.Add(
            new SpriteRenderer
            {
                Sprite = Sprites.Get($"grounds/{field.Name}"),
                SortingLayer = SortingLayer.Background,
                IsBackdrop = true,
            }
        );
        ground.Add(new NavSurface(field.Mesh));
        return ground;
    }

    /// <summary>Every site starts as a neutral ruin; the battle's runner puts its own buildings there.</summary>
    private static SceneObject BuildBuildings(BattleField field)
    {
        var root = new SceneObject("Buildings");
        foreach (var building in field.buildings)
            Place(building.type, building.owner, building.at);
        foreach (var site in field.sites)
            Place(BuildType.Ruin, Player.Neutral, site);
        return root;

        void Place(BuildType type, Player owner, Vector2 at)
        {
            var building = BuildingTemplates.For(type).Build();
            building.settings.initPlayer = owner;
            building.Object.SetParent(root);
            building.Object.Position = at.ToVector3();
        }
    }

    private static SceneObject BuildWavePoint(BattleField.WavePoint wave)
    {
        var root = new SceneObject("WavePoint") { LocalPosition = wave.at.ToVector3() };
        var target = root.AddChild("Target");
        target.Position = wave.target.ToVector3();
        root.Add(new SquadWaveSpawnPoint { _player = Player.Player2, target = target });
        return root;
    }

    private static SceneObject BuildLair(BattleField.Lair lair) =>
        lair.creature switch
        {
            FieldCreature.Bear => NpcSpawnPoints.Bear(lair.owner, lair.at).Object,
            FieldCreature.Cemetery => NpcSpawnPoints.Cemetery(lair.owner, lair.at).Object,
            FieldCreature.Giant => BossSpawnPoints.Build(BossType.Giant, lair.at, lair.owner),
            FieldCreature.Mammoth => BossSpawnPoints.Build(BossType.Mammoth, lair.at, lair.owner),
            FieldCreature.Knight => BossSpawnPoints.Build(BossType.Knight, lair.at, lair.owner),
            FieldCreature.IceMage => BossSpawnPoints.Build(BossType.IceMage, lair.at, lair.owner),
            _ => throw new GameDesignException($"There is no lair for {lair.creature}"),
        };
}
