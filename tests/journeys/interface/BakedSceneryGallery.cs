/*
 * Registers a scene built in code, loads it and takes one picture in which two equal villages
 * stand side by side. AddVillage makes both, so any difference comes from the baking alone. The
 * baker draws the left one into a single sprite, and the check before the picture makes sure that
 * the village's own sprites are switched off.
 */
namespace Hexhold.Journeys;

/// <summary>The same village twice: on the left from a baked texture, on the right from its sprites. They must look alike.</summary>
public sealed class BakedSceneryGallery : Gallery
{
    private const float HalfHeight = 2.7f;
    /// <summary>
    /// Half the visible width in world units: on a screen of 1600 by 900, 2.7 * 1600 / 900 = 4.8.
    /// The product comes first and is a float, so the division does not cut the ratio to a whole
    /// number.
    /// </summary>
    private const float HalfWidth = HalfHeight * Screen.Width / Screen.Height;

    public override string Name => "baked-scenery";

    protected override Action[] Launches => [Show];

    private static void Show()
    {
        Scenes.Register(nameof(BakedSceneryGallery), Build);
        Scenes.Load(nameof(BakedSceneryGallery));
        WaitFrames(3);
        // The baked result hangs under Baker and not under Baked, so it does not count here. An
        // enabled sprite would be drawn over the bake and hide its faults.
        Assert.DoesNotContain(Scenes.Find("Baked")!.GetAllInChildren<SpriteRenderer>(), sprite => sprite.Enabled);
        Picture("baked-and-unbaked");
    }

    // The baker comes to life before the scenery, which it must find all the same.
    private static void Build(Scene scene)
    {
        var baker = scene.Add("Baker");
        scene
            .Add(new SceneObject("Camera") { Tag = Camera.MainTag, LocalPosition = new(0, 0, -50) })
            .Add(
                new Camera
                {
                    Orthographic = true,
                    OrthographicSize = HalfHeight,
                    Background = Color.Hex("#6fa84a"),
                }
            );
        // A quarter of the visible width to the right is the middle of the right half; the other
        // village mirrors it.
        AddVillage(scene.Add("Unbaked"), HalfWidth / 2);
        baker.Add(
            new LandscapeBaker
            {
                _runWhenEnabled = true,
                _landscapeRootObjects = [AddVillage(scene.Add("Baked"), -HalfWidth / 2)],
                _renderingCamera = baker.AddChild("Camera").Add<Camera>(),
                _renderingLayer = 9,
                _targetLandscapeSprite = baker
                    .AddChild("Bake")
                    .Add(new SpriteRenderer { Material = new(), SortingLayer = SortingLayer.Background }),
                _setDontClearForMainCamera = true,
            }
        );
    }

    private static SceneObject AddVillage(SceneObject root, float x)
    {
        root.LocalPosition = new(x, 0, 0);
        foreach (var (row, name) in ((string[])["scenery_forest_0", "scenery_forestredwood_1", "sawmill_3"]).Index())
        {
            var sprite = Sprites.Get("world/" + name);
            var holder = root.AddChild(name);
            // The three rows step to the right and down: (-0.5, 0.8), (0, -0.3) and (0.5, -1.4).
            holder.LocalPosition = new(0.5f * (row - 1), 0.8f - 1.1f * row, 0);
            // Brings each sprite to a width of 2.6 units, so one 5.2 wide is scaled by 0.5.
            holder.LocalScale = new(2.6f / sprite.WorldSize.X);
            // Lower rows get a higher order and so cover those behind them where they overlap.
            holder.Add(new SpriteRenderer { Sprite = sprite, SortingOrder = row });
        }
        return root;
    }
}
