/*
 * Tries markers and camera helpers first on the map and then in the town, and compares their
 * positions, sprites and material values with what they were given. The ability's flight needs the
 * map's HUD and camera, so it runs before GoToTown; the other steps hang their objects on Town and
 * can only run after it. Most results come from components that work over several frames, which is
 * why a picture or a wait stands between the set-up and its assertions.
 */
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>The markers and camera helpers that neither the map nor the town holds.</summary>
public sealed class LegacyMarkersGallery() : LegacyGallery("markers")
{
    /// <summary>
    /// Needs the town scene to be loaded, so it may be read only after GoToTown.
    /// </summary>
    private static SceneObject Town => TownSceneContext.instance!.Object;

    protected override void Show()
    {
        StartOnMap();
        SquadRIP.Template.Instantiate(HexAt(Meadow).Position + Vector3.UnitY);
        FlyAnAbilityToTheAvatar();
        GoToTown();
        MarkTownBuildings();
        DriftClouds();
        MirrorTheTown();
        FeedATileMap();
    }

    private static void FlyAnAbilityToTheAvatar()
    {
        var hud = Scenes.Find<HUDCanvas>()!;
        var avatar = hud.GetInChildren<UIPlayerAvatar>()!;
        // The panel is told only of the forest, never of the avatar. The mark is set before the
        // panel exists, and the badge must still end its flight here.
        avatar.Object.Add<MarkedObject>().Init("HUD.Avatar");
        var feature = CoreManager.Instance.UnlockableFeaturesManager.GetFeatureByAbility(AbilityType.Dragon);
        feature.Unlock();
        var panel = UIAbilityUnlockOld.Template.Instantiate(hud.Object);
        panel.SetTarget(HexAt(Forest).Object, feature, isUnlock: true, MapCamera);
        var badge = (RectObject)Find("AbilityUnlock/Badge");
        Shoot("map", 2.5f);
        // After 2.5 s the badge must still hover over the forest with the feature not yet
        // accepted, so the acceptance cannot come before the flight.
        Assert.InRange(Vector2.Distance(badge.ScreenRect.Center, ScreenPointOf(Forest)), 0, 5);
        Assert.False(feature.isAccepted);

        // Catches the badge just short of its goal, because the panel hides itself on arrival and
        // could no longer be measured.
        WaitUntil(() => panel.AnimDistance > 0.98f, "the flight", 4);
        Shoot("ability-flown", 0.02f);
        Assert.InRange(Vector2.Distance(badge.ScreenRect.Center, avatar.Rect.ScreenRect.Center), 0, 30);
        WaitUntil(() => feature.isAccepted && !panel.Object.IsActive, "the ability to be accepted", 1);
    }

    /// <summary>
    /// Five levels make one grade. Level 2 gives two stars of grade 1, level 10 is 5 + 5 and gives
    /// five stars of grade 2, and level 11 opens grade 3 with one star.
    /// </summary>
    private static void MarkTownBuildings()
    {
        (BuildType Type, int Level, string Stars)[] rows =
        [
            (BuildType.Barracks, 2, "grade_1 2"),
            (BuildType.Archery, 10, "grade_2 5"),
            (BuildType.Stable, 11, "grade_3 1"),
        ];
        foreach (var (type, level, expected) in rows)
        {
            var stars = BuildStars.Template.Instantiate(Above(type), Town);
            stars.SetData(new BuildData(type, level));
            // Groups the stars by sprite and takes the first group. For the barracks this is
            // icons/grade_1 with a count of 2, which the next line joins to "icons/grade_1 2".
            var lit = stars.Object.GetAllInChildren<SpriteRenderer>().CountBy(star => star.Sprite!.Name).First();
            Assert.Equal($"icons/{expected}", $"{lit.Key} {lit.Value}");
        }

        TargetPoint.Template.Instantiate(Town);
        BattleEvents.BuildShowTarget.Send(Above(BuildType.Forge));
        Shoot("town", 0.1f);
        // The position is read from the arrow's parent, which stands at the marked point, and not
        // from the arrow itself.
        Assert.Equal(Above(BuildType.Forge), Find("TargetPoint/Arrow").Parent!.Position);
        BattleEvents.BuildUnSelect.Send(null);
        Assert.False(IsShown("TargetPoint/Arrow"));
    }

    private static void DriftClouds()
    {
        var clouds = FogAnimator.Template.Instantiate(Town);
        clouds._speed = 125;
        Shoot("clouds", 1);
        // A speed of 125 must shift the tiles by a quarter in the one second before the picture.
        Assert.Equal(0.25f, clouds.Object.Require<SpriteRenderer>().TileOffset.X, 0.03f);
        clouds.Object.Destroy();
    }

    private static void MirrorTheTown()
    {
        var mirror = SceneObject
            .Create("Mirror", Town)
            .At(-6, -3)
            .Add(new SpriteRenderer { SortingLayer = SortingLayer.Overlay });
        mirror.Object.LocalScale = new Vector3(3);
        var eye = SceneObject.Create("Eye", null);
        eye.Position = TownPlots.Positions[BuildType.Forge].ToVector3(-10);
        var camera = eye.Add(
            new Camera
            {
                Orthographic = true,
                CullingMask = 1 << TownScene.Layer,
                Background = Theme.Navy,
            }
        );
        eye.Add(new CameraScale { camera = camera, sizePhone = 4 });
        eye.Add(new CameraToSprite { _targetSpriteRenderer = mirror });
        Shoot("mirror");
        // CameraScale must have replaced the camera's own size with the 4 of sizePhone.
        Assert.Equal(4, camera.OrthographicSize);
        // The same texture object has to serve both, or the sprite would not show what the camera
        // draws.
        Assert.Same(camera.TargetTexture, mirror.Sprite!.Texture);
    }

    private static void FeedATileMap()
    {
        var (material, tiles) = (new Material(), new PixelTexture(10, 6));
        var sheet = SceneObject.Create("Tiles", Town);
        sheet.Add(new SpriteRenderer { Material = material });
        sheet.Add(
            new Tilemap2D
            {
                size = new(10, 6),
                tileSize = new(16, 8),
                tilesetTexture = new(64, 16),
                texture = tiles,
            }
        );
        // Gives the tile map time to hand its values to the material before they are read.
        WaitFrames(2);
        // The colour carries four numbers: the map's 10 by 6 tiles, then the tiles on the sheet,
        // 64 / 16 = 4 across and 16 / 8 = 2 down.
        Assert.Equal(new Color(10, 6, 4, 2), material.GetColor("_MapSize"));
        Assert.Same(tiles, material.GetTexture("_Tilemap"));
    }

    private static Vector3 Above(BuildType type) => TownPlots.Positions[type].ToVector3() + Vector3.UnitY * 5;
}
