/*
 * Builds the effects shown at a building: the construction site, short particle bursts and the
 * harvested amount that flies up. Burst makes the completed, destroyed and captured effects, which
 * differ in sound, tint and particle kinds. The construction site runs on one tween: its progress
 * from 0 to 1 goes to Show, which poses the parts, and Finish then raises the event and returns
 * the site to its pool. BattlePools turns these templates into pools.
 */
using static Hexhold.Units.UnitParts;

namespace Hexhold.Units;

/// <summary>What plays over a building as it is raised, taken, destroyed or harvested.</summary>
public static class BuildingEffects
{
    private const float ConstructionSeconds = 2.5f;
    private const int HammerBlows = 6;

    public static readonly Template<DestroyEvent> Construction = new(BuildConstruction);
    public static readonly Template<FlyAndFadeTextView> ProducedAmount = new(BuildProducedAmount);
    public static readonly Template<BurstEffect> Constructed = new(() =>
        Burst("Constructed", "construction_done", null, EffectKind.Dust, EffectKind.Sparks)
    );
    public static readonly Template<BurstEffect> Destruction = new(() =>
        Burst("Destruction", "demolish", null, EffectKind.Explosion, EffectKind.Dust, EffectKind.Smoke)
    );

    /// <summary>
    /// Makes a new template at each call, so the result is worth keeping; BattlePools calls it once
    /// for each side.
    /// </summary>
    public static Template<BurstEffect> Capture(Player newOwner) =>
        new(() =>
            Burst(
                "Capture",
                sound: null,
                BattleGraphicsRepository.Default.buildingHUD.GetPennantFillColor(newOwner),
                EffectKind.Shockwave,
                EffectKind.Sparks
            )
        );

    private static BurstEffect Burst(string name, string? sound, Color? tint, params EffectKind[] kinds)
    {
        var root = new SceneObject(name);
        foreach (var kind in kinds)
        {
            var emitter = EffectTemplates.Emitter(root, kind);
            emitter.Object.LocalScale = new Vector3(2.2f, 2.2f, 1);
            // Without a tint the emitter keeps its own colour.
            if (tint is { } color)
                emitter.StartColor = color;
        }
        root.AddFogHiding();
        return root.Add(new BurstEffect { _sound = sound is null ? null : AudioClips.Get(sound) });
    }

    private static DestroyEvent BuildConstruction()
    {
        var root = new SceneObject("Construction");
        var scaffolding = root.AddPicture("Scaffolding", "battle/scaffolding", SortingLayer.Default);
        root.Add(
            new YSorter { sortedSprites = [scaffolding.Object.Add(new SpriteSortingOrder { sortingPriority = 1 })] }
        );
        var hammer = root.AddPivot("Grip", 1.2f, 2).AddPicture("Hammer", "battle/hammer", SortingLayer.FX).Object;
        var progress = root.AddPivot("Progress", y: -1.6f).AddWorldBar("ui/fill_yellow", 2.6f, 0.3f);
        // Read before the first FillBar, since each later fill is worked out from the full size
        // and not from the bar as it then stands.
        var fullSize = progress.Size;
        root.AddFogHiding();

        var site = root.Add<DestroyEvent>();
        // The animation name must stay the same as that of the state added below.
        var finish = root.Add(new ObservableAnimationEvent { _animationName = "Build" });
        root.Add<Animator>()
            .AddState(
                "Build",
                () => Tween.Value(0, 1, ConstructionSeconds, Show).SetEase(Ease.Linear).OnComplete(Finish)
            );
        finish._onPlay = () => SoundManager.PlaySound(SoundTypes.DeploySFX, AudioClips.Get("construction"));
        // Sets the starting pose, so that the site is not seen with full scaffolding and a full
        // bar before the tween begins.
        Show(0);
        return site;

        void Show(float done)
        {
            // The scaffolding springs up in the first sixth of the work, about 0.42 of the 2.5
            // seconds, and then stays at full height.
            scaffolding.Object.LocalScale = new Vector3(1, Easing.Evaluate(Ease.OutBack, Math.Min(1, done * 6)), 1);
            // The absolute sine gives six equal strokes: the angle is 70 at the start, -20 at a
            // twelfth of the work and 70 again at a sixth.
            hammer.LocalAngle = Maths.Lerp(70, -20, MathF.Abs(MathF.Sin(done * HammerBlows * MathF.PI)));
            progress.FillBar(done, fullSize);
        }

        void Finish()
        {
            // Raised before the site goes back to the pool, so that listeners still find it in
            // place.
            finish.EventHandler();
            site.ReturnToPool();
        }
    }

    private static FlyAndFadeTextView BuildProducedAmount()
    {
        var root = new SceneObject("ProducedAmount");
        // Only this child is moved and shrunk; the root stays where it was put.
        var flying = root.AddChild("Flying");
        flying.AddPivot("Food", x: -0.75f).AddPicture("Icon", "icons/food", SortingLayer.UI, IconOrder, width: 0.95f);
        var text = flying.AddNumber("Amount", 0.75f, x: 0.35f);
        // The rise takes the default 1.1 seconds. The shrinking starts at 0.9 and lasts 0.2, so
        // both end together; change these numbers as a set.
        var flight = root.Add(
            new TweenWrapper
            {
                Independent = false,
                DefaultDuration = 1.1f,
                TweenList =
                [
                    new()
                    {
                        SceneObject = flying,
                        TweenEffect = TweenEffects.Transform_LocalMove,
                        Vector3 = Vector3.UnitY * 1.5f,
                        Ease = Ease.OutCubic,
                    },
                    new()
                    {
                        SceneObject = flying,
                        TweenEffect = TweenEffects.Transform_Scale,
                        Vector3 = Vector3.Zero,
                        Delay = 0.9f,
                        Duration = 0.2f,
                        Ease = Ease.InBack,
                    },
                ],
            }
        );
        return root.Add(new FlyAndFadeTextView { _animations = flight, _text = text });
    }
}
