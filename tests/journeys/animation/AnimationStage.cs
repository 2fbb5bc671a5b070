/*
 * Builds a small scene with a camera, a sound manager, an animation root and a stage component, so
 * that figures can be watched without a battle. Open registers and loads the scene and hands back
 * the stage. Add then puts a figure under it, and Walk enters that figure in _walkers. From there
 * Update moves the listed figures along their circles and drives the battle's shared updater
 * itself.
 */
namespace Hexhold.Journeys;

/// <summary>A battlefield without a battle: the real art and the animation engine, and figures that walk in circles.</summary>
internal sealed class AnimationStage : Component
{
    private const float WalkSpeed = 2;

    private readonly List<(AtlasAnimator Figure, Vector2 Centre, float Radius, float Start)> _walkers = [];

    public static AnimationStage Open(float halfHeight)
    {
        var stage = new SceneObject("Stage").Add<AnimationStage>();
        var camera = new SceneObject("Camera") { LocalPosition = new(0, 0, -50) }.Add(
            new Camera
            {
                Orthographic = true,
                OrthographicSize = halfHeight,
                Background = Color.Hex("#6fa84a"),
            }
        );
        Scenes.Register(
            "Animation",
            scene =>
            {
                scene.Add(new SceneObject("Sound").Add<SoundManager>().Object);
                scene.Add(AnimationRoot.Build());
                scene.Add(stage.Object);
                scene.Add(camera.Object);
            }
        );
        Scenes.Load("Animation");
        return stage;
    }

    public AtlasAnimator Add(
        Func<SceneObject, AtlasAnimator> build,
        Player side,
        Vector2 position,
        HeroTTX? stats = null
    )
    {
        var holder = new SceneObject("Unit");
        var figure = build(holder);
        Object.AddChild(holder);
        // Stats go in before Initialize runs, and a caller that passes them must build a figure
        // that has a characterAnimator.
        if (stats != null)
            figure.characterAnimator!.Setup(stats);
        figure.Initialize();
        figure.SetSide(side);
        figure.logicalPosition = position.ToVector3();
        figure.PlayIdle();
        return figure;
    }

    public AtlasAnimator Add(WarriorType type, Player side, Vector2 position) =>
        Add(holder => FigureTemplates.Warrior(holder, type), side, position);

    /// <summary>Sends a figure round a centre anticlockwise, from a bearing in degrees.</summary>
    public AtlasAnimator Walk(AtlasAnimator figure, Vector2 centre, float radius, float start)
    {
        _walkers.Add((figure, centre, radius, start));
        figure.PlayMove();
        figure.timeScale = WalkSpeed;
        return figure;
    }

    protected override void Update()
    {
        foreach (var (figure, centre, radius, start) in _walkers)
        {
            // Distance walked over radius is the angle in radians: at radius 4, 2 units a second
            // make 0.5 radians, about 29 degrees a second. A radius of zero would give no usable
            // bearing.
            var bearing = start + Time.Now * WalkSpeed / radius * Maths.Rad2Deg;
            figure.logicalPosition = (centre + Maths.Direction(bearing) * radius).ToVector3();
            // The way forward on an anticlockwise circle is 90 degrees ahead of the bearing.
            figure.lookDirection = Maths.Direction(bearing + 90);
        }
        // The animators are updated after the new positions and directions are set, so they work
        // with this frame's values.
        BattleManager.updater.InvokeUpdate(UpdateRank.AtlasAnimator, Time.Delta);
        BattleManager.updater.InvokeUpdate(UpdateRank.AASpawnedObject, Time.Delta);
    }
}
