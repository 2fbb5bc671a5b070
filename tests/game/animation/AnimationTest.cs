/*
 * Sets up the scene in which animation tests run and builds the animators they use. The
 * constructor empties the static updater, then adds a sound manager and an animation root whose
 * nested component ticks that updater once per frame. Tests move time either with scene frames,
 * which reach animators through the updater, or by calling ForcedUpdate on one animator with exact
 * milliseconds. A bare animator still needs its states and Initialize, while the shooter and the
 * warrior come back already idling at the origin.
 */
namespace Hexhold.Tests.Animation;

/// <summary>A scene with the battle's animation settings and the two ranks of its frame that animate.</summary>
public abstract class AnimationTest : EngineTest
{
    protected AnimationTest()
    {
        // The updater is static, so subscribers left over from another test would otherwise be
        // ticked in this one too.
        BattleManager.updater.Clear();
        SceneObject.Create("Sound").Add<SoundManager>();
        new Template<SceneObject>(AnimationRoot.Build).Instantiate().Add<Frame>();
    }

    /// <summary>A live animator that is not initialised yet, and starts every state at its beginning.</summary>
    protected static AtlasAnimator NewAnimator() =>
        SceneObject
            .Create("Unit")
            .AddChild(new SceneObject("Figure").Add(new AtlasAnimator { RandomMOVEFrame = false }));

    /// <summary>An idling animator whose one-second attack spawns the template half-way through.</summary>
    protected static AtlasAnimator Shooter(Template template, Action<SpawnEvent>? adjust = null)
    {
        var animator = NewAnimator();
        animator.AddState("IDLE", 1);
        var attack = animator.AddState("ATTACK", 1, directions: 8).Emit(0.5f, template);
        // The spawn event is adjusted before Initialize, so the animator sets itself up with the
        // test's options already in place.
        adjust?.Invoke(attack.Require<AASpawner>().SpawnEvents[0]);
        Assert.True(animator.Initialize());
        animator.logicalPosition = Vector3.Zero;
        animator.PlayIdle();
        return animator;
    }

    protected static Template Effect(Action<AASpawnedObject>? adjust = null) =>
        new Template<AASpawnedObject>(() =>
        {
            var effect = new SceneObject("Effect").Add<AASpawnedObject>();
            adjust?.Invoke(effect);
            return effect;
        });

    protected static AtlasAnimator Warrior(WarriorType type = WarriorType.Swordsman)
    {
        var animator = new Template<SceneObject>(() =>
            FigureTemplates.Warrior(new SceneObject("Unit"), type).Object.Parent!
        )
            .Instantiate()
            .GetInChildren<AtlasAnimator>(includeInactive: true)!;
        // Without a random first frame, a test can expect a particular picture after a given time.
        animator.RandomMOVEFrame = false;
        animator.Initialize();
        animator.logicalPosition = Vector3.Zero;
        animator.PlayIdle();
        return animator;
    }

    protected static SpriteRenderer Picture(AtlasAnimator animator) => animator.playingState!.AASprites[0].MainRend;

    protected static void Near(Vector3 expected, Vector3 actual) =>
        Assert.True(Vector3.Distance(expected, actual) < 0.01f, $"Expected {expected}, but it is {actual}.");

    private sealed class Frame : Component
    {
        /// <summary>
        /// Animators go first, so spawned objects are updated after the animators they may follow
        /// have moved.
        /// </summary>
        protected override void Update()
        {
            BattleManager.updater.InvokeUpdate(UpdateRank.AtlasAnimator, Time.Delta);
            BattleManager.updater.InvokeUpdate(UpdateRank.AASpawnedObject, Time.Delta);
        }
    }
}
