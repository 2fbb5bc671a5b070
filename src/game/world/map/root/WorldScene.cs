/*
 * Assembles the world scene in code: Register hands Build to Scenes, and Build adds the camera,
 * input, views, HUD and sounds before the world itself. AddWorld creates both hex layers and the
 * squad manager first, because World receives them as ready-made fields.
 */
namespace Hexhold.WorldMap;

/// <summary>The world map: its land, camera, markers and HUD around the <see cref="World"/>.</summary>
public static class WorldScene
{
    /// <summary>
    /// Serves both as the scene's registered name and as the name of the object that carries World.
    /// </summary>
    public const string Name = "World";

    private const float StartDistance = 100;
    /// <summary>
    /// Must match the height World works out for the town layer, or the camera would be sent to
    /// where the town is not.
    /// </summary>
    private const float TownLayerHeight = -200;

    public static void Register() => Scenes.Register(Name, Build);

    // The world announces itself as it is created, so whatever listens to it comes before it.
    private static void Build(Scene scene)
    {
        var camera = AddCamera(scene);
        var input = scene.Add(nameof(InputManager));
        input.Add(new InputManager { testClickPoint = input.AddChild("Click Point") });
        scene.Add(VisualTools.Build());
        scene.Add(BuildingConstruction.Build());
        if (Tutor.isTutorActive)
            scene.Add(TutorScript.BuildHexHighlight());
        // Needs the camera's object, so AddCamera has to run earlier.
        scene.Add(HUDCanvas.Build(camera.Object));
        scene.Add(LandscapeView.Build());
        scene.Add(nameof(SpeedUpInGame)).Add<SpeedUpInGame>();
        scene.Add(nameof(AwardEventManager)).Add<AwardEventManager>();
        AddSounds(scene.Add("Sounds"));
        AddWorld(scene);
    }

    private static Camera AddCamera(Scene scene)
    {
        var marker = scene.Add("Camera Target");
        var rig = scene.Add("Camera Rig");
        var pitch = rig.AddChild("Pitch");
        // The tilt sits on a parent of the lens, so turning it swings the lens around the rig. The
        // angle and the lens offset both come from StartDistance and so agree from the start.
        pitch.LocalRotation = Maths.Euler(CameraManager.PitchAt(-StartDistance), 0, 0);
        var lens = pitch.AddChild("Map Camera");
        lens.Tag = Camera.MainTag;
        lens.LocalPosition = new Vector3(0, 0, -StartDistance);
        rig.Add(new CameraManager { cameraTarget = marker });
        return lens.Add(
            new Camera
            {
                FieldOfView = 24,
                CullingMask = ~(1 << TownScene.Layer),
                Background = Color.Hex("#dfe5f5"),
            }
        );
    }

    private static void AddSounds(SceneObject root)
    {
        // Ties playback to the object being enabled, so disabling the sounds root stops both
        // loops.
        void Loop(string clip, SoundTypes type) =>
            root.Add(
                new Audio.SoundPlayer
                {
                    Sounds = [AudioClips.Get(clip)],
                    SoundType = type,
                    LoopSound = true,
                    MaxSoundTime = -1,
                    PlayWhenEnabled = true,
                    StopWhenDisabled = true,
                }
            );

        Loop("music_map", SoundTypes.Music);
        Loop("ambience_map", SoundTypes.Ambient);
        root.Add<MapSounds>();
    }

    private static void AddWorld(Scene scene)
    {
        var map = AddLayer(scene, "World Map", MapLayers.World);

        // The town has a scene of its own to be seen in; here its hexes only tick.
        var town = AddLayer(scene, "Town Map", MapLayers.Town);
        town.Object.Position = new Vector3(0, TownLayerHeight, 0);
        town.Object.Layer = Camera.HiddenLayer;

        var squads = scene.Add("Squads");
        var squadManager = squads.Add(new SquadManager { _prefSquad = new(MapLooks.BuildSquad), _rootSquads = squads });

        var world = scene.Add(Name);
        // Added ahead of World, whose OnCreate then finds it through GetOrAdd.
        world.Add<TimeMachine>();
        // The list order must follow MapLayers, world first and town second. The fields are filled
        // before Add receives the component.
        world.Add(new World { _hexMaps = [map, town], squadManager = squadManager });
    }

    /// <summary>
    /// The index must equal the layer's place in World's list, since hexes and events refer to
    /// layers by that number. Hexes go under a child of the layer's root, so moving the root, as is
    /// done for the town, moves them too.
    /// </summary>
    private static MapHex AddLayer(Scene scene, string name, int index)
    {
        var root = scene.Add(name);
        return root.Add(
            new MapHex
            {
                mapIndex = index,
                _hexTemplate = new(() => new SceneObject(nameof(Hex)).Add<Hex>()),
                _rootHexs = root.AddChild("Hexes"),
            }
        );
    }
}
