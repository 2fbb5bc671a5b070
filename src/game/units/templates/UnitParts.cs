namespace Hexhold.Units;

/// <summary>The pieces that unit templates are put together from. Sizes are in world units.</summary>
internal static class UnitParts
{
    /// <summary>What fighters on the ground can reach: everything but the dragon.</summary>
    public const CombatUnitMask GroundUnits = CombatUnitMask.Building | Troops;

    public const CombatUnitMask Troops =
        CombatUnitMask.Squad | CombatUnitMask.Boss | CombatUnitMask.Hero | CombatUnitMask.NPC;

    // Overhead displays stack in these bands, so that each texture of all of them is drawn in one go.
    public const int PlateOrder = -40;
    public const int FillOrder = -39;
    public const int IconOrder = -30;
    public const int TextOrder = -20;

    private const float InterfacePixelsPerUnit = 36;

    public static SceneObject AddPivot(this SceneObject parent, string name, float x = 0, float y = 0)
    {
        var pivot = parent.AddChild(name);
        pivot.LocalPosition = new Vector3(x, y, 0);
        return pivot;
    }

    /// <summary>A sprite scaled to a width, or at its painted size without one.</summary>
    public static SpriteRenderer AddPicture(
        this SceneObject parent,
        string name,
        string sprite,
        SortingLayer layer,
        int order = 0,
        float? width = null
    )
    {
        var picture = parent
            .AddChild(name)
            .Add(
                new SpriteRenderer
                {
                    Sprite = Sprites.Get(sprite),
                    SortingLayer = layer,
                    SortingOrder = order,
                }
            );
        if (width is { } wanted)
            picture.Object.LocalScale = new Vector3(new Vector2(wanted / picture.Sprite!.WorldSize.X), 1);
        return picture;
    }

    /// <summary>One of the white ground ellipses, which are painted with a radius of one.</summary>
    public static SpriteRenderer AddGroundMark(
        this SceneObject parent,
        string name,
        string sprite,
        float radius,
        Color color
    )
    {
        var mark = parent.AddPicture(name, sprite, SortingLayer.Shadows, order: -1);
        mark.Object.LocalScale = new Vector3(radius, radius, 1);
        mark.Color = color;
        return mark;
    }

    /// <summary>A nine-sliced interface sprite of a size, with its borders as thick as they are on the interface.</summary>
    public static SpriteRenderer AddPlate(
        this SceneObject parent,
        string name,
        string sprite,
        int order,
        Vector2 size,
        float borderScale = 1
    )
    {
        var holder = parent.AddChild(name);
        var plate = holder.AddPicture("Picture", sprite, SortingLayer.UI, order);
        var scale = borderScale * plate.Sprite!.PixelsPerUnit / InterfacePixelsPerUnit;
        holder.LocalScale = new Vector3(scale, scale, 1);
        plate.DrawMode = SpriteDrawMode.Sliced;
        plate.Size = size / scale;
        return plate;
    }

    /// <summary>A bar on its track; returns the filler, whose size is in world units.</summary>
    public static SpriteRenderer AddWorldBar(this SceneObject parent, string fill, float width, float height)
    {
        const float Rim = 0.14f;
        parent.AddPlate(
            "Track",
            "ui/bar",
            PlateOrder,
            new Vector2(width + Rim, height + Rim),
            borderScale: height + Rim
        );
        var filler = parent.AddPicture("Filler", fill, SortingLayer.UI, FillOrder);
        filler.DrawMode = SpriteDrawMode.Sliced;
        filler.Size = new Vector2(width, height);
        return filler;
    }

    public static TextRenderer AddNumber(this SceneObject parent, string name, float size, float x = 0, float y = 0) =>
        parent
            .AddPivot(name, x, y)
            .Add(
                new TextRenderer
                {
                    FontSize = size,
                    Outline = size * 0.12f,
                    Color = Theme.Cream,
                    SortingLayer = SortingLayer.UI,
                    SortingOrder = TextOrder,
                }
            );

    /// <summary>Makes the object swell or shrink for a moment when shaken one way or the other.</summary>
    public static ScaleShaker AddBounce(
        this SceneObject target,
        float swell,
        float shrink = 1,
        float seconds = 0.25f
    ) =>
        target.Add(
            new ScaleShaker
            {
                _positiveScale = new Vector3(swell, swell, 1),
                _negativeScale = new Vector3(shrink, shrink, 1),
                _multiplyOriginalScale = true,
                _forwardEase = new(seconds * 0.35f, Ease.OutQuad),
                _backwardEase = new(seconds * 0.65f, Ease.InOutQuad),
            }
        );

    /// <summary>Keeps an object bobbing up and down whenever it is active.</summary>
    public static void AddBobbing(this SceneObject target, float height, float seconds)
    {
        var rest = target.LocalPosition;
        target
            .Add(new Animator { DefaultState = "Bob" })
            .AddState(
                "Bob",
                () =>
                    Tween
                        .Value(0, height, seconds, lift => target.LocalPosition = rest + Vector3.UnitY * lift)
                        .SetEase(Ease.InOutSine)
                        .SetLoops(-1, LoopType.Yoyo)
            );
    }

    public static TargetFilter AddEnemyFilter(
        this SceneObject owner,
        CombatUnitMask kinds,
        TargetFilterOptions sides = TargetFilterOptions.Enemy
    ) => owner.Add(new TargetFilter { _useCombatUnits = kinds, _useTargets = sides });

    public static CombatUnitIdentifier AddSearchArea(this SceneObject owner, float radius = 1) =>
        owner.Add(new CombatUnitIdentifier { _fieldOfView = owner.Add(new EllipseArea { Radius = radius }) });

    /// <summary>Hides the object and all below it in the fog: with its unit, or by where it stands without one.</summary>
    public static FogOfWarAgent AddFogHiding(this SceneObject root, CombatUnitPresenter? unit = null) =>
        root.Add(
            new FogOfWarAgent
            {
                _sourcePositionObject = unit is null
                    ? FogOfWarAgent.SourcePositionObject.ThisSceneObject
                    : FogOfWarAgent.SourcePositionObject.CombatUnitPresenter,
                _combatUnitPresenter = unit,
                _objectHiders = [root.Add<ObjectHider_Renderers>()],
            }
        );

    public static void AddDamageNumbers(this SceneObject root, float height) =>
        root.Add(
            new DamageUIController
            {
                _pivot = root,
                _pivotOffset = new Vector2(0, height),
                _graphicsRepository = BattleGraphicsRepository.Default,
            }
        );

    /// <summary>What walks a single character, hero or creature, over the field.</summary>
    public static (NavMeshAgent2D Navigation, CharacterRotator Rotator, CharacterMoveAgent Agent) AddLegs(
        this SceneObject root,
        float radius,
        float stoppingDistance
    ) =>
        (
            root.Add(
                new NavMeshAgent2D
                {
                    radius = radius,
                    stoppingDistance = stoppingDistance,
                    acceleration = 20,
                    angularSpeed = 720,
                    priority = 20,
                    disablePathCaching = true,
                }
            ),
            root.Add(new CharacterRotator { _angularSpeed = 720 }),
            root.Add(new CharacterMoveAgent { _movementAnimationName = "MOVE", _animationSpeedModifier = 0.5f })
        );

    public static SceneObjectPool AddPool(
        this SceneObject parent,
        string name,
        Template template,
        int capacity,
        int warmUp = 0
    ) =>
        parent
            .AddChild(name)
            .Add(
                new SceneObjectPool
                {
                    _template = template,
                    maxInstances = capacity,
                    warmUpCount = warmUp,
                }
            );

    public static AudioClip[] Clips(params string[] names) => [.. names.Select(AudioClips.Get)];
}
