/*
 * Registers the town under its name and builds it in code. Build lays the ground, puts one
 * BuildTown on each plot, makes the camera rig and the UI canvas, and then fills a
 * TownSceneContext with references to them. It only wires the parts together: the input and the
 * camera are started by TownSceneContext.Init, which needs those references in place.
 */
namespace Hexhold.WorldMap;

/// <summary>The town, loaded over the world while the player visits it.</summary>
public static class TownScene
{
    public const string Name = "Town";

    /// <summary>Keeps the town's sprites and click shapes apart from the map's.</summary>
    public const int Layer = 10;

    /// <summary>
    /// The UI camera takes the next depth, 2, so that the town's UI lies over the town.
    /// </summary>
    private const int CameraDepth = 1;

    public static void Register() => Scenes.Register(Name, Build);

    private static void Build(Scene scene)
    {
        var root = scene.Add(new SceneObject(Name) { Layer = Layer });
        var ground = root.AddChild("Ground")
            .Add(
                new SpriteRenderer
                {
                    Sprite = Sprites.Get("town/ground"),
                    SortingLayer = SortingLayer.Ground,
                    IsBackdrop = true,
                }
            );
        // The plots table decides what the town holds, so a new entry there gives a new building
        // here without further change.
        foreach (var (type, plot) in TownPlots.Positions)
            root.AddChild($"{type}").At(plot).Add(new BuildTown { _buildType = type });

        var cameraman = AddCameraman(root, ground);
        var uiCamera = root.Holding(Camera.BuildForUi("Town UI Camera", CameraDepth + 1));
        var canvas = root.Holding(Canvas.Build("Town UI", uiCamera));
        canvas.Object.Tag = Tutor.CanvasRootTag;
        canvas.Object.Add<AlphaGroup>();
        canvas.Object.Add<CanvasGroupAlphaAdapter>();
        // The UI gets the world camera as well as its own, since the buildings it refers to are
        // seen through the former.
        canvas.Object.Add(new UICastleManager { camWorld = cameraman._camera });

        // The town comes last, so that everything it binds has been created.
        var town = root.AddChild("Director").Add<TownSceneContext>();
        town.townCamera = cameraman._camera;
        town.cameraman = cameraman;
        town.vignette = cameraman.Object.Add(new TownCameraVignette { _cameraman = cameraman });
        town.layerBuildings = Layer;
        town.uiCamera = uiCamera;
        // The catcher stretches over the whole canvas, so that presses anywhere on the screen can
        // reach the town's input.
        town.input = canvas.Rect.AddRect("Catcher").Stretch().Solid().Add<TownSceneInput>();
        town.rootUIFadeDecorator = canvas.Object.Add<FadeDecorator>();
        // The tutorial gives filters only to scenes that are loaded by themselves.
        town.input._tutorRaycastFilter = canvas.Object.Add<TutorRaycastFilter>();
        town.Object.Add(new TutorMarkedObject { UniqueName = nameof(TownSceneContext) });
        town.townCamera.Object.Add(new TutorMarkedObject { UniqueName = TutorScript.TownCameraMarker });
        town.town = town.Object.Add(new Town { _context = town });
    }

    /// <summary>
    /// The camera hangs under a pitch object, which hangs under the rig that carries the cameraman.
    /// The anchor is a child of the scene's root instead, so moving the rig does not carry it
    /// along. The culling mask is 1 &lt;&lt; 10, or 1024, which leaves the camera only the town's
    /// layer. Of the altitudes used elsewhere, the vignette's 40 and the first opening's 60 both
    /// lie within 36 to 70.
    /// </summary>
    private static TownSceneCameraman AddCameraman(SceneObject root, Renderer ground)
    {
        var rig = root.AddChild("Town Camera Rig");
        var pitch = rig.AddChild("Pitch");
        var camera = pitch
            .AddChild("Town Camera")
            .Add(
                new Camera
                {
                    FieldOfView = 32,
                    Depth = CameraDepth,
                    CullingMask = 1 << Layer,
                    Background = Theme.Navy,
                }
            );
        return rig.Add(
            new TownSceneCameraman
            {
                _camera = camera,
                _cameraAnchor = root.AddChild("Anchor"),

                _params = CampaignMapCameraParams.OverPainting(pitch, ground, minAltitude: 36, maxAltitude: 70),
            }
        );
    }
}
