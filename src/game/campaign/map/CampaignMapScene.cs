/*
 * Builds the campaign map's scene in code, once Register has given Build to Scenes under the
 * scene's name. The ground, the roads and the towers come first, since the zone bake is made from
 * them; the interface and the camera follow, and the manager and its context tie them all
 * together. Missions and roads both come from DataManager.campaign, and find each other by mission
 * index.
 */
namespace Hexhold.Campaigns;

/// <summary>The painted map of the campaign, with a tower for each mission and the roads between them.</summary>
public static class CampaignMapScene
{
    public const string Name = "CampaignMap";
    public const int ObjectsLayer = 11;

    /// <summary>
    /// Portraits are made on this layer, and the map camera's mask leaves it out so that they do
    /// not appear on the map.
    /// </summary>
    private const int BadgeLayer = 12;
    private const int UiCameraDepth = 10;
    /// <summary>
    /// In degrees. At altitude 84 the camera sees 2 * 84 * tan(18.5°), about 56.2 units, which is
    /// the map's height in CampaignGeography. A change here calls for another HighestAltitude.
    /// </summary>
    private const float FieldOfView = 37;

    /// <summary>From here the whole map just fits.</summary>
    private const float HighestAltitude = 84;

    private const float RoadDotSpacing = 1.15f;

    /// <summary>Roads end this far from a tower's foot.</summary>
    private const float TowerClearance = 2.8f;

    private static readonly Vector2 DragonPerch = new(6, 3.5f);

    public static void Register() => Scenes.Register(Name, Build);

    private static void Build(Scene scene)
    {
        var root = scene.Add(Name);
        var ground = root.AddChild("Ground")
            .Add(
                new SpriteRenderer
                {
                    Sprite = Sprites.Get("pictures/campaign_map"),
                    SortingLayer = SortingLayer.Background,
                    IsBackdrop = true,
                }
            );
        var missions = DataManager.campaign.Missions;
        var roads = AddRoads(root, missions);
        var towers = root.AddChild(new SceneObject("Towers") { Layer = ObjectsLayer });
        var controllers = AddMissions(towers, missions);
        AddNextCampaign(towers);
        // Zones count from 0, so a highest zone of 2 makes 3. Max throws on an empty list, so the
        // campaign needs at least one mission.
        var bake = new ZoneBakeGraph(root, ground, missions.Max(mission => mission.Zone) + 1, [roads.Object, towers]);

        var uiCamera = root.Holding(Camera.BuildForUi("Campaign UI Camera", UiCameraDepth));
        var screen = root.Holding(Canvas.Build("Campaign UI", uiCamera)).Rect;
        // Covers the whole screen to receive drags and taps for the map. It is added before the
        // HUD, so that the HUD's buttons lie above it and get their presses first.
        var catcher = screen.AddRect("Catcher").Stretch().Solid();
        screen.Add(new DropManager { _layerDrops = DropOnMap.Layer });
        CampaignMapHud.AddTo(screen);

        var cameraman = AddCameraman(root, ground);
        var textureMaker = AvatarTextureMaker.AddTo(root, BadgeLayer);

        // The manager comes last, so that everything it binds has been created.
        var manager = root.AddChild("Director")
            .Add(
                new CampaignMapManager
                {
                    _missionTowerTemplate = MissionPresenter.Template,
                    _roadViewController = roads,
                    _missions = controllers,
                    _showMap = bake.ShowMap,
                }
            );
        // The context needs the manager and the manager needs the context, so this link is closed
        // last. The overlays lie inside the catcher and thus also below the HUD.
        manager._context = new CampaignMapContext
        {
            mapCamera = cameraman._camera,
            cameraman = cameraman,
            mapManager = manager,
            mapBaker = bake.Baker,
            layerMapObjects = ObjectsLayer,
            uiCamera = uiCamera,
            input = catcher.Add<CampaignMapInput>(),
            rootTowerOvers = catcher.AddRect("Overlays").Stretch(),
            chestBonusTemplate = UIChestBonus.Template,
            featureUnlockTemplate = UIUnlockableFeature.Template,
            textureMaker = textureMaker,
        };
    }

    private static MissionController[] AddMissions(SceneObject parent, List<CampaignMission> missions)
    {
        // All controllers are made before any is linked, because a mission may follow one that
        // stands later in the list. Indices must be unique, or ToDictionary throws, and an index
        // in After that no mission has fails in the lookup below.
        var byIndex = missions.ToDictionary(mission => mission.Index, mission => AddMission(parent, mission));
        foreach (var mission in missions)
            byIndex[mission.Index].ParentMissions = mission.After.ConvertAll(index => byIndex[index]);
        // Returns the controllers in the order of the campaign's list, which the manager falls
        // back on when it takes the first one.
        return [.. missions.Select(mission => byIndex[mission.Index])];
    }

    private static MissionController AddMission(SceneObject parent, CampaignMission mission)
    {
        var site = parent.AddChild($"Mission{mission.Index}").At(mission.Place);
        // Only the mission that unlocks the dragon gets one, perched at an offset from its tower.
        // For the others the field is null.
        var holdsDragon = mission.Feature == UnlockableFeatureIds.Ability_Dragon;
        return site.Add(
            new MissionController
            {
                MissionIndex = mission.Index,
                MissionVisibleId = mission.Number,
                ZoneId = mission.Zone,
                UnlockableFeatureId = mission.Feature,
                RequireAllParents = mission.NeedsAll,
                _missionInfoSprite = mission.Design.spriteMeister,
                _missionBattleSprite = mission.Design.spriteBattle,
                _cutSceneName = mission.CutSceneName,
                _bossType = (int?)mission.Boss,
                _dragon = holdsDragon ? DragonGetout.AddTo(site).At(DragonPerch) : null,
            }
        );
    }

    private static RoadViewController AddRoads(SceneObject root, List<CampaignMission> missions)
    {
        var roads = root.AddChild("Roads");
        roads.Add(new RoadSpriteRepository { openRoadSprite = Sprites.Get("campaign/road_open") });
        // Each pair of a mission and one it follows gives one road, so a mission with two
        // predecessors is reached by two.
        foreach (var to in missions)
        foreach (var from in missions.Where(mission => to.After.Contains(mission.Index)))
            AddRoad(roads, from, to);
        return roads.Add<RoadViewController>();
    }

    /// <summary>
    /// Walks the winding curve in 400 small steps and sets a dot wherever the last one is far
    /// enough behind and both towers are clear. For towers 20 units apart a step is about 0.05, far
    /// below the spacing of 1.15, so the dots come out nearly even. Towers closer than about 5.6,
    /// twice the clearance, get no dots.
    /// </summary>
    private static void AddRoad(SceneObject parent, CampaignMission from, CampaignMission to)
    {
        const int steps = 400;
        var road = parent.AddChild($"Road{from.Index}-{to.Index}");
        road.Add(new RoadView { outMissionIndex = from.Index, inMissionIndex = to.Index });
        // Starts at the tower's foot, but the clearance of 2.8 is wider than the spacing, so it
        // alone decides where the first dot goes.
        var last = from.Place;
        for (var step = 0; step < steps; step++)
        {
            var place = CampaignGeography.RoadPoint(from.Place, to.Place, (float)step / steps);
            var toTower = MathF.Min(Vector2.Distance(place, from.Place), Vector2.Distance(place, to.Place));
            if (toTower < TowerClearance || Vector2.Distance(place, last) < RoadDotSpacing)
                continue;
            road.AddChild("Dot")
                .At(last = place)
                .Add(new SpriteRenderer { Sprite = Sprites.Get("campaign/road"), SortingLayer = SortingLayer.Shadows });
        }
    }

    /// <summary>
    /// The click shape lies on a child, because the manager knows the next campaign by the name of
    /// the tapped object's parent.
    /// </summary>
    private static void AddNextCampaign(SceneObject parent)
    {
        var harbour = parent
            .AddChild(CampaignMapManager.NextCampaignName)
            .At(CampaignGeography.NextCampaign)
            .AddChild("Harbour");
        harbour.Add(new SpriteRenderer { Sprite = Sprites.Get("campaign/harbour") });
        harbour.Add(new CircleCollider2D { Radius = 6 });
    }

    /// <summary>
    /// The camera hangs under a pitch node within the rig, so that tilting is separate from moving
    /// the rig. The anchor lies under the root instead, where the rig's movement does not carry it
    /// along.
    /// </summary>
    private static CampaignMapCameraman AddCameraman(SceneObject root, Renderer ground)
    {
        var rig = root.AddChild("Campaign Camera Rig");
        var pitch = rig.AddChild("Pitch");
        // The mask has every bit set but that of the badge layer.
        var camera = new Camera
        {
            FieldOfView = FieldOfView,
            CullingMask = ~(1 << BadgeLayer),
            Background = Theme.Navy,
        };
        return rig.Add(
            new CampaignMapCameraman
            {
                _camera = pitch.AddChild("Campaign Camera").Add(camera),
                _cameraAnchor = root.AddChild("Anchor"),
                _params = CampaignMapCameraParams.OverPainting(pitch, ground, minAltitude: 44, HighestAltitude),
            }
        );
    }
}
