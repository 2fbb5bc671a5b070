/*
 * Builds each kind of battlefield building as a tree of scene objects, looked up by BuildType. A
 * builder starts with Site, which makes the root, the presenter, the colliders and the pivots, and
 * then gives the presenter its buildingBehaviour. Producing attaches a behaviour that makes units
 * or resources, Shooting attaches one that attacks, and the ruin and the house add a plain
 * BuildingBehaviour themselves. The castle goes through both helpers, so it has to put its first
 * behaviour back afterwards. Site must come first, because the later steps use the pivots and the
 * shaker that it leaves on the presenter.
 */
using static Hexhold.Units.UnitParts;

namespace Hexhold.Units;

/// <summary>The nine buildings of a battlefield.</summary>
public static class BuildingTemplates
{
    private const float HouseAuraRadius = 8;
    private const float HouseProductionBonus = 0.3f;
    private const float ThreatRadius = 6;

    /// <summary>
    /// The keys also decide which types have pictures: BuildingViews.For checks them and returns
    /// null for a type that has no entry here.
    /// </summary>
    public static readonly IReadOnlyDictionary<BuildType, Template<BuildingPresenterImplementation>> All =
        new Dictionary<BuildType, Template<BuildingPresenterImplementation>>
        {
            [BuildType.Barracks] = new(() => Producer(BuildType.Barracks, WarriorType.Swordsman)),
            [BuildType.Archery] = new(() => Producer(BuildType.Archery, WarriorType.Archer)),
            [BuildType.Stable] = new(() => Producer(BuildType.Stable, WarriorType.Cavalry)),
            [BuildType.Ruin] = new(Ruin),
            [BuildType.Tower] = new(Tower),
            [BuildType.Trebushet] = new(Trebuchet),
            [BuildType.House] = new(House),
            [BuildType.Mill] = new(Mill),
            [BuildType.Castle] = new(Castle),
        };

    /// <summary>
    /// Unlike BuildingViews.For, this throws KeyNotFoundException for a type without an entry.
    /// </summary>
    public static Template<BuildingPresenterImplementation> For(BuildType type) => All[type];

    private static BuildingPresenterImplementation Producer(BuildType type, WarriorType warrior) =>
        Producing(Site(type), new UnitsProducerBehaviour { warriorType = warrior });

    private static BuildingPresenterImplementation Castle()
    {
        var castle = Producer(BuildType.Castle, WarriorType.Swordsman);
        castle.Object.Add<CastleBuildPresenter>();

        // Its archers shoot from the walls while the barracks inside go on training.
        var training = castle.buildingBehaviour;
        var archers = new DefenceBuildingBehaviour();
        // Shooting overwrites castle.buildingBehaviour with the archers, so the training behaviour
        // has to be held in a local before this call.
        Shooting(castle, archers, Shooters.Tower(castle.Object), Troops | CombatUnitMask.Dragon);
        // Producer has just set the behaviour, so it cannot be null here. The archers hang on it
        // as its additional behaviour, and the next line makes it the presenter's main one again;
        // without that line the presenter would point at the archers alone.
        training!.additionalBehaviour = archers;
        castle.buildingBehaviour = training;
        return castle;
    }

    private static BuildingPresenterImplementation Mill() =>
        Producing(
            Site(BuildType.Mill),
            new ResourcesProducerBehaviour
            {
                producingResource = Resource.Food,
                resourceUIPosition = new Vector2(0, 2.6f),
                produceSounds = Clips("harvest"),
            }
        );

    /// <summary>
    /// A ruin neither produces nor shoots, but its presenter still gets a plain BuildingBehaviour,
    /// so buildingBehaviour is set for all nine types.
    /// </summary>
    private static BuildingPresenterImplementation Ruin()
    {
        var ruin = Site(BuildType.Ruin);
        ruin.buildingBehaviour = ruin.Object.Add<BuildingBehaviour>();
        BuildCue.AddTo(ruin);
        return ruin;
    }

    private static BuildingPresenterImplementation House()
    {
        var house = Site(BuildType.House);
        house.buildingBehaviour = house.Object.Add<BuildingBehaviour>();
        // The aura sits on a child of its own, so its search area and its filter for allied
        // buildings stay apart from the components on the house's root.
        var aura = house.Object.AddChild("Aura");
        aura.Add(
            new BuffableTargetIdentifier { _fieldOfView = aura.Add(new EllipseArea { Radius = HouseAuraRadius }) }
        );
        aura.Add(
            new TargetFilter { _useCombatUnits = CombatUnitMask.Building, _useTargets = TargetFilterOptions.Ally }
        );
        aura.Add(new AreaBuffEmitter { _buffType = BuffType.UnitsProduceTime, _buffModifier = HouseProductionBonus });
        // The ring is drawn at 8 + 1 = 9 while the aura itself searches a radius of 8, so a change
        // to the constant moves both together.
        AddRangeRing(house, HouseAuraRadius + 1, Theme.Good);
        return house;
    }

    private static BuildingPresenterImplementation Tower()
    {
        var tower = Site(BuildType.Tower);
        return Shooting(
            tower,
            new DefenceBuildingBehaviour(),
            Shooters.Tower(tower.Object),
            Troops | CombatUnitMask.Dragon
        );
    }

    private static BuildingPresenterImplementation Trebuchet()
    {
        var trebuchet = Site(BuildType.Trebushet);
        // Only the trebuchet's own parts are set here; Shooting fills in the fields that it shares
        // with the other defences. Require finds the ScaleShaker that Site put on the view root,
        // and a negative shake shrinks the view to 0.94 of its size.
        var behaviour = new TrebushetBehaviour
        {
            _line = AddAimingLine(trebuchet),
            _trebushetTarget = AddTargetMark(trebuchet.Object),
            _onAttackPerformed = trebuchet._buildingViewRoot.Require<ScaleShaker>().ShakeNegative,
        };
        // The mask holds buildings alone, so squads, heroes and creatures are left out, unlike the
        // tower's mask of troops and the dragon.
        return Shooting(trebuchet, behaviour, Shooters.Trebuchet(trebuchet.Object), CombatUnitMask.Building);
    }

    private static BuildingPresenterImplementation Producing(
        BuildingPresenterImplementation building,
        ProduceBuildingBehaviour behaviour
    )
    {
        var root = building.Object;
        building.buildingBehaviour = root.Add(behaviour);
        root.Add<BuildingUnitsProduceSpeedBuffAdapter>();

        // The icon hangs from the badge pivot that Site made, so it moves with the badge, which
        // sits lower on a ruin and further left on a castle.
        var icon = building._hudPivot!.AddPivot("HouseBuff", 0.95f, 0.7f);
        icon.AddPicture("Icon", "icons/arrow_upgrade", SortingLayer.UI, IconOrder, width: 0.85f);
        root.Add(new BuildingHouseBuffViewer { _houseBuffIcon = icon });
        return building;
    }

    /// <summary>
    /// Makes the given behaviour the presenter's main one, replacing any that is there. The shared
    /// fields are filled before the behaviour is added to the root, so they are in place when it
    /// becomes a component.
    /// </summary>
    private static BuildingPresenterImplementation Shooting(
        BuildingPresenterImplementation building,
        DefenceBuildingBehaviour behaviour,
        AtlasAnimator shot,
        CombatUnitMask targets
    )
    {
        var root = building.Object;
        behaviour.atlasAnimator = shot;
        behaviour.attackArea = root.AddChild("AttackArea").Add<EllipseArea>();
        // A radius of one leaves the ring at a local scale of one, a unit size for the
        // CustomTransformScaler to work from. The house, whose reach is fixed, passes its real
        // radius instead.
        behaviour.radiusScaler = AddRangeRing(building, 1, Theme.Cream).Add<CustomTransformScaler>();
        behaviour.targetFilter = root.AddEnemyFilter(targets);
        building.buildingBehaviour = root.Add(behaviour);
        root.Add<BuildingAttackSpeedBuffAdapter>();
        return building;
    }

    /// <summary>All that every building has, whatever it does.</summary>
    private static BuildingPresenterImplementation Site(BuildType type)
    {
        // The other ground sizes follow from this one. With 1.4 the entry footprint is 2.1, the
        // obstacle 2.5 by 1.8 and the selection ring 3.0; with the castle's 2.2 they are 2.9, 3.3
        // by 2.6 and 3.8.
        var radius = type == BuildType.Castle ? 2.2f : 1.4f;
        var root = new SceneObject(type.ToString());
        var view = root.AddChild("ViewRoot");
        var bounce = view.AddBounce(swell: 1.07f, shrink: 0.94f);
        var reactionArea = root.AddChild("ReactionArea");
        // The initialiser runs before the outer Add, so the colliders, areas and pivots already
        // exist on the root and its children when the presenter joins them.
        var building = root.Add(
            new BuildingPresenterImplementation
            {
                _buildingType = type,
                _battleGraphicsRepository = BattleGraphicsRepository.Default,
                _buildingViewRoot = view,
                _aiReactionArea = reactionArea.Add(
                    new AIBuildingReactionArea
                    {
                        _enemySearchArea = reactionArea.Add(new EllipseArea { Radius = ThreatRadius }),
                    }
                ),
                _enterCollider = root.Add(new PolygonCollider2D { Points = Footprint(radius + 0.7f) }),
                _arrivalCollider = root.AddChild("Arrival").Add(new CircleCollider2D { Radius = radius }),
                _walls = root.AddPivot("Walls", y: 0.5f)
                    .Add(new NavMeshObstacle2D(new Vector2(radius + 1.1f, radius + 0.4f))),
                _enterPivot = root.AddPivot("Door", y: -0.6f),
                _hudPivot = root.AddPivot("Badge", -radius - 0.9f, type == BuildType.Ruin ? 1.5f : 2.5f),
                _healthbarPivot = root.AddPivot("Health", y: -radius - 0.2f),
                _buffFXPivot = root.AddPivot("Buffs"),
                selectionImage = root.AddGroundMark("Selection", "battle/fx_ring", radius + 1.6f, Color.White)
                    .Object.Add<BuildingSelectionImage>(),
                _goalIndicatorController = AddGoalIndicator(root, radius + 1.7f),
                _onBuildingClick = bounce.ShakePositive,
                _onBuildingViewChanged = bounce.ShakePositive,
                captureSounds = Clips("building_captured"),
                lossSounds = Clips("building_lost"),
                selectSounds = Clips("building_select"),
            }
        );

        root.Add(new YSorter { sortingMode = YSorter.SortingMode.Static });
        root.Add<Buffable>();
        root.Add<BuildingDefenceBuffAdapter>();
        // AddFogHiding starts the agent's list with a renderer hider; this appends a second hider,
        // which is tied to the building.
        root.AddFogHiding(building)._objectHiders.Add(root.Add(new ObjectHider_BuildingClone { _building = building }));
        root.AddDamageNumbers(height: 2);
        if (type is not (BuildType.Mill or BuildType.Castle))
            root.Add<BuildingFactory>();
        if (!type.IsLandmark())
            root.Add<DestroyBuildingOnPlayerChange>();
        return building;
    }

    /// <summary>
    /// Eight corners, one every 45 from 0 to 315, trace an ellipse whose height is its width
    /// divided by the aspect ratio, so the collider matches the flattened ground.
    /// </summary>
    private static Vector2[] Footprint(float radius) =>
        [
            .. Enumerable
                .Range(0, 8)
                .Select(corner => Maths.Direction(corner * 45) * new Vector2(radius, radius / EllipseArea.AspectRatio)),
        ];

    /// <summary>A ring that shows how far the building reaches while it is selected.</summary>
    private static SceneObject AddRangeRing(BuildingPresenterImplementation building, float radius, Color color)
    {
        var ring = building.Object.AddGroundMark("Range", "battle/fx_range", radius, color.WithAlpha(0.7f)).Object;
        ring.SetActive(false);
        // These are assignments, not additions, so a second ring on the same building would take
        // over both callbacks and leave the first one hidden for good. Each builder therefore
        // calls this at most once, counting the call inside Shooting.
        building._onBuildingFocus = () => ring.SetActive(true);
        building._onBuildingUnfocus = () => ring.SetActive(false);
        return ring;
    }

    private static GoalIndicatorController AddGoalIndicator(SceneObject building, float radius)
    {
        var root = building.AddChild("Goal");
        // The pivot bobs and the arrow below it is only flipped. AddBobbing takes the position at
        // the time of its call as the rest point, so the height must be set first; the pivot then
        // swings between 4 and 4.6.
        var bobbing = root.AddPivot("Pointer", y: 4);
        var arrow = bobbing.AddPicture("Arrow", "battle/fx_chevron", SortingLayer.FX, width: 1.8f);
        arrow.FlipY = true;
        bobbing.AddBobbing(height: 0.6f, seconds: 0.4f);
        root.SetActive(false);
        return root.Add(
            new GoalIndicatorController
            {
                _arrow = arrow,
                _frame = root.AddGroundMark("Frame", "battle/fx_dashes", radius, Color.White),
            }
        );
    }

    private static TrebushetLine AddAimingLine(BuildingPresenterImplementation trebuchet)
    {
        var root = trebuchet.Object.AddChild("AimingLine");
        var dots = root.AddPicture("Dots", "battle/fx_dot", SortingLayer.Shadows, order: -1);
        dots.DrawMode = SpriteDrawMode.Tiled;
        // A tiled sprite repeats over its size, so a width of zero shows no dots until the line is
        // given a length. The height stays that of one dot.
        dots.Size = dots.Sprite!.WorldSize.WithX(0);
        return root.Add(new TrebushetLine { _dottedLine = dots, _trebushet = trebuchet });
    }

    private static TrebushetTarget AddTargetMark(SceneObject trebuchet)
    {
        var root = trebuchet.AddChild("TargetMark");
        var mark = root.AddGroundMark("Mark", "battle/fx_target", 2.8f, Color.White);
        var fader = mark.Object.Add(
            new SpriteAlphaFader
            {
                renderers = [mark],
                _lifeTime = 0.5f,
                _fadeTime = 0.4f,
            }
        );
        return root.Add(new TrebushetTarget { _root = fader, castleScale = new Vector2(1.3f) });
    }
}
