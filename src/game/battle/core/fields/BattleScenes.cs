/*
 * Registers a recipe under each scene's name, which builds the whole battle when that scene is
 * loaded. Both kinds of scene start with AddStage, which makes and links the manager, camera,
 * ground, pools, controllers and interface, and then get buildings, wave points and lairs. A
 * field's own scene takes these from the field, while an authored battle supplies its buildings,
 * waves, goal and computer settings and takes the ground and lairs from its field. Authored
 * battles are also kept by scene name, so that FieldOf can lead from a scene back to its field.
 */
namespace Hexhold.BattleCore;

/// <summary>Assembles the scene of each battlefield.</summary>
public static class BattleScenes
{
    private const float CameraSize = 15f;
    private const float CameraDistance = 50f;
    /// <summary>
    /// Caps the pool of path agents that BuildManager hands to the path finder.
    /// </summary>
    private const int ParallelPathSearches = 16;

    /// <summary>
    /// FieldOf looks here before it tries the fields' own scene names, so an authored battle wins
    /// if both use one name.
    /// </summary>
    private static readonly Dictionary<string, AuthoredBattle> _authored = [];

    /// <summary>The authored battles, by the names of their scenes.</summary>
    public static IReadOnlyDictionary<string, AuthoredBattle> Authored => _authored;

    /// <summary>The field that a battle's scene is laid out on; null for any other scene.</summary>
    public static BattleField? FieldOf(string? sceneName) =>
        _authored.GetValueOrDefault(sceneName ?? "")?.Field
        ?? BattleField.All.FirstOrDefault(field => field.SceneName == sceneName);

    public static void Register()
    {
        foreach (var field in BattleField.All)
            Register(field);
    }

    /// <summary>The scene of a hex: the field as it is, for the hex's runner to fill.</summary>
    public static void Register(BattleField field) =>
        Scenes.Register(
            field.SceneName,
            scene =>
            {
                // The stage goes in first, so that the manager's root stands before the buildings,
                // waves and lairs in the scene.
                AddStage(scene, field);
                AddBuildings(scene, AuthoredBuilding.AllOf(field, withGuards: true));
                // Only place and target are known here. Warriors, sizes and timing stay unset,
                // unlike in AddAuthored.
                foreach (var wave in field.waves)
                    AddWavePoint(scene, wave.at, wave.target);
                AddLairs(scene, field);
            }
        );

    /// <param name="sceneName">The name to load it by.</param>
    /// <param name="battle">Is read anew at each load.</param>
    /// <param name="furnish">Adds a runner's own objects, before anything in the scene has come to life.</param>
    public static void Register(string sceneName, AuthoredBattle battle, Action<Scene, BattleManager>? furnish = null)
    {
        // The indexer replaces an earlier battle of the same name instead of throwing, so FieldOf
        // answers for the latest one.
        _authored[sceneName] = battle;
        Scenes.Register(
            sceneName,
            scene =>
            {
                // The battle's own content is complete before furnish runs, so a runner can rely
                // on the buildings, waves and lairs being there.
                var manager = AddAuthored(scene, battle);
                furnish?.Invoke(scene, manager);
            }
        );
    }

    private static BattleManager AddAuthored(Scene scene, AuthoredBattle battle)
    {
        var field = battle.Field;
        var manager = AddStage(scene, field);
        // AddStage has linked the controllers to the manager by now, which the lookup of Player2
        // below depends on.
        manager.levelParameters.initPoints = battle.initPoints;
        // The crowns, like the wave sizes below, are copied into a new collection, so that a
        // running battle cannot change the authored lists that the next load reads.
        manager.levelParameters.crownsPoints = [.. battle.crowns];
        battle.computer.ApplyTo(
            (AIBuildingSelector)manager.playerControllersRepository.GetPlayerController(Player.Player2).selector!
        );

        // The placed buildings are kept, because the goal is set up from them and so has to come
        // after them.
        var buildings = AddBuildings(scene, battle.AllBuildings());
        if (battle.goal != WinCondition.None)
            HexBattleGoals.AddTo(scene.Add("WinConditions"), battle.goal, battle.minutes, buildings);
        foreach (var wave in battle.waves)
        {
            // Each wave must have a target on this field: a null one throws here and the scene is
            // not built.
            var point = AddWavePoint(scene, wave.at, wave.TargetOn(field)!.Value);
            point.Set(Player.Player2, wave.warrior, wave.growth, wave.seconds);
            // The delay is not among the arguments of Set, so it goes to the point's cooldown
            // separately from the seconds.
            point.Require<FixedCooldown>()._startCooldown = wave.delay;
            (point._waveSize, point._isLimited) = ([.. wave.sizes], wave.limited);
        }
        AddLairs(scene, field);
        return manager;
    }

    /// <summary>The roots in the order they come to life: the manager, then the animation's settings, then their users.</summary>
    private static BattleManager AddStage(Scene scene, BattleField field)
    {
        // Camera and manager are built first, because the interface needs the camera, the
        // manager's input and its pause controller.
        var camera = BuildCamera();
        var manager = BuildManager();
        var controllers = BuildControllers();
        var pools = BattlePools.Build();
        var hud = BattleInterfaceLayout.Build(
            camera,
            manager._reactiveInput,
            manager._battlePauseController.PauseWithPopup
        );
        // The parts are linked before any root is added to the scene, so that none comes to life
        // with a link missing.
        manager._playerControllersRepository = controllers;
        manager._poolRepository = pools;
        manager.uIController = hud.Controller;
        // The pause controller is new at each load, so the static handler is attached just once to
        // each.
        manager._battlePauseController.Interrupting += SlowdownButton.Release;

        scene.Add(manager);
        scene.Add(AnimationRoot.Build());
        scene.Add(camera);
        scene.Add(BuildGround(field));
        scene.Add(pools);
        scene.Add(controllers);
        scene.Add(hud.Root);
        return manager;
    }

    /// <summary>
    /// Add returns the component, so the caller holds the Camera itself. It is centred on the
    /// origin, as the field is, and set back along z from the flat scene.
    /// </summary>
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

    /// <summary>
    /// Builds the manager with its services on child objects and fills its fields. What AddStage
    /// builds separately, such as pools, controllers and interface, is linked there.
    /// </summary>
    private static BattleManager BuildManager()
    {
        var root = new SceneObject(nameof(BattleManager));
        var manager = root.Add<BattleManager>();
        root.Add(new MarkedObject { UniqueName = nameof(BattleManager) });
        var services = root.AddChild("Services");
        // The pool has to exist before the path finder below, which takes its agents from it.
        var agents = root.AddChild("PathfinderAgents")
            .Add(
                new SceneObjectPool { _template = NavMeshPathfinderAgent.Template, maxInstances = ParallelPathSearches }
            );

        manager._battleGraphicsRepository = BattleGraphicsRepository.Default;
        manager._battleSoundsRepository = services.Add<BattleSoundsRepository>();
        manager._reactiveInput = services.Add<ReactiveInput>();
        manager._battlePauseController = services.Add<BattlePauseController>();
        // The status controller is given the pause controller when it is made, so it must follow
        // the line above.
        manager._battleStatusController = services.Add(
            new BattleStatusController { pauseController = manager._battlePauseController }
        );
        manager._buildingTemplatesRepository = services.Add(
            new BuildingTemplatesRepository { _buildings = BuildingTemplates.All }
        );
        manager._pathFinder = services.Add(new NavMeshPathFinder { _agentsPool = agents });
        manager._spriteObjectCloner = root.AddChild("SpriteClones").Add<SpriteObjectCloner>();
        manager._fogOfWarRenderer = root.AddChild("FogOfWar").Add<FogOfWarRenderer>();
        // This repository and the two children below live under the manager's root, but no field
        // of the manager is set to them here.
        services.Add<AIBuildingsSettingsRepository>();
        root.AddChild("ResourceEffects").Add<BattleResourceEffector>();
        root.AddChild(AIBuildInfo.Build().Object);
        return manager;
    }

    private static PlayerControllersRepository BuildControllers()
    {
        var root = new SceneObject(PlayerControllersRepository.CONTROLLERS_PARENT);
        var repository = root.Add(
            new PlayerControllersRepository { predefinedColors = BattleGraphicsRepository.SideColors }
        );
        // Makes one controller for each controller type, so a new enum value also needs a template
        // in BattleTemplates.
        foreach (var type in Enum.GetValues<ControllerType>())
        {
            var controller = BattleTemplates.Controller(type).Build();
            controller.Object.SetParent(root);
            // The slot is the number of the side, not of the type: the AIController template, for
            // example, lands in the slot of Player2.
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
        // The field builds its mesh on first use and keeps it, so later loads of the same field
        // reuse it.
        ground.Add(new NavSurface(field.Mesh));
        // The sprite's name holds the bridge's place in the list, from 0. Reordering a field's
        // bridges therefore means renaming their parapet sprites.
        foreach (var (index, bridge) in field.bridges.Index())
            AddParapet(ground, $"battle/parapet_{field.Name}_{index}", bridge.Parapet);
        return ground;
    }

    /// <summary>The ground's picture holds it too, but here it also covers the feet of those who pass behind it.</summary>
    private static void AddParapet(SceneObject ground, string sprite, Vector2 position)
    {
        // The pivot is the parapet's foot, the point to sort by. On a deck 3 high the foot lies (3
        // - 0.6) / 2 = 1.2 below the centre, while units can go only 1.5 - 0.6 = 0.9 below it, so
        // they stay behind the parapet.
        var root = ground.AddPivot("Parapet", position.X, position.Y);
        var picture = root.AddPicture("Picture", sprite, SortingLayer.Default);
        root.Add(
            new YSorter
            {
                sortingMode = YSorter.SortingMode.Static,
                sortedSprites = [picture.Object.Add<SpriteSortingOrder>()],
            }
        );
    }

    private static List<BuildingPresenterImplementation> AddBuildings(Scene scene, IEnumerable<AuthoredBuilding> plans)
    {
        var root = scene.Add("Buildings");
        // The spread runs Place on all the plans at once, so the buildings exist on return and
        // stand in the order of the plans.
        return [.. plans.Select(Place)];

        BuildingPresenterImplementation Place(AuthoredBuilding plan)
        {
            var building = BuildingTemplates.For(plan.type).Build();
            // Owner, marker, garrison and goal are set before the building is put under the root,
            // which is already in the scene.
            building.settings.initPlayer = plan.owner;
            building.settings.marker = plan.marker;
            foreach (var (warrior, count) in plan.garrison)
                building.settings.SetAmount(warrior, count);
            if (plan.goal)
                building.SetGoal();
            building.Object.SetParent(root);
            building.Object.Position = plan.at.ToVector3();
            return building;
        }
    }

    /// <summary>
    /// The side is Player2 unless the caller sets another afterwards.
    /// </summary>
    private static SquadWaveSpawnPoint AddWavePoint(Scene scene, Vector2 at, Vector2 targetPosition)
    {
        var root = scene.Add(new SceneObject("WavePoint") { LocalPosition = at.ToVector3() });
        var target = root.AddChild("Target");
        // The target is a child of the wave point, so its world position is set. From a point at
        // (10, 0) a target at (2, 0) would have the local position (-8, 0).
        target.Position = targetPosition.ToVector3();
        return root.Add(new SquadWaveSpawnPoint { _player = Player.Player2, target = target });
    }

    private static void AddLairs(Scene scene, BattleField field)
    {
        foreach (var lair in field.lairs)
            scene.Add(BuildLair(lair));
    }

    /// <summary>
    /// A new FieldCreature needs an arm here, or loading a field with such a lair throws. Some
    /// builders return a component, whose object is taken, and others the object itself.
    /// </summary>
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
