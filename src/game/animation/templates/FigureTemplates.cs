using static Hexhold.Animation.AnimatorAuthoring;
using static Hexhold.Animation.Limits.Const;

namespace Hexhold.Animation;

/// <summary>
/// The animators of everything that walks or flies. Each is added to a parent, and is the caller's to initialise and
/// to give a side. An attack lasts one second at time scale 1.
/// </summary>
public static class FigureTemplates
{
    /// <summary>The state of a hero whose time on the field is up.</summary>
    public const string FadeOutState = "IDLE_fadeout";

    private const float AttackSeconds = 1;

    /// <summary>In scene units.</summary>
    private const float DragonHeight = 3;

    public static AtlasAnimator Warrior(SceneObject parent, WarriorType type, bool hasShadow = true)
    {
        // Squads walk at a time scale of about 2, creatures of about 1.
        var (kind, shadow, stride, blow, cry) = type switch
        {
            WarriorType.Swordsman => ("swordsman", 1f, 1.25f, "sword_hit", "warrior_fall"),
            WarriorType.Archer => ("archer", 1f, 1.25f, "bow_shot", "warrior_fall"),
            WarriorType.Cavalry => ("cavalry", 1.8f, 1.1f, "sword_hit", "warrior_fall"),
            WarriorType.Mercenaries => ("mercenary", 1f, 1.25f, "sword_hit", "warrior_fall"),
            WarriorType.Skeleton => ("skeleton", 1f, 0.7f, "sword_hit", "warrior_fall"),
            WarriorType.Undead => ("undead", 1f, 0.8f, "arrow_hit", "warrior_fall"),
            WarriorType.Bear => ("bear", 2f, 0.9f, "arrow_hit", "bear_roar"),
            _ => throw new ArgumentOutOfRangeException(nameof(type), type, "No figure is painted for this kind."),
        };
        var figure = new Figure(parent, kind, hasShadow ? shadow : 0).IdleAndMove(1, stride).Death(0.5f, 0.9f, cry);
        var attack = figure.State("ATTACK", FigureClip.Attack, AttackSeconds);
        attack.From(0.5f, 0.9f).Emit(BlowTime, type == WarriorType.Archer ? Projectiles.Arrow : null, blow);
        return figure.Animator;
    }

    public static AtlasAnimator Hero(SceneObject parent, HeroType type)
    {
        var (shot, sound) = type switch
        {
            HeroType.Archer => (Projectiles.HeroArrow, "bow_shot"),
            HeroType.Necromancer => (Projectiles.SkullBolt, "dark_magic"),
            _ => (null, "sword_clash"),
        };
        var figure = new Figure(parent, HeroModels.KindOf(type), shadowWidth: 1.6f);
        figure.State("IDLE", null, 1);
        figure.State("MOVE", null, 1);
        figure.State("ATTACK", null, AttackSeconds).From(0.8f, 1.3f).Emit(BlowTime, shot, sound);
        figure.State("DEAD", null, 1.4f).Emit(0, null, "warrior_fall", SoundTypes.DeathSFX);
        figure.Animator.AddState(FadeOutState, 1);

        var animator = figure.Animator;
        animator.UseShadowFading = true;
        animator.FadeStartAltitude = 30;
        animator.DeployFX = EffectTemplates.Landing;
        animator.DeathFX = EffectTemplates.Of(EffectKind.Magic);
        HeroModels.AddToBattleFigure(animator, type);
        return animator;
    }

    /// <param name="breath">Spawned on the ground ahead of the dragon, once in each attack.</param>
    public static AtlasAnimator Dragon(SceneObject parent, Template breath)
    {
        var figure = new Figure(parent, "dragon", shadowWidth: 4);
        SceneObject[] states =
        [
            figure.State("IDLE", FigureClip.Move, 0.9f),
            figure.State("MOVE", FigureClip.Move, 0.9f),
            figure
                .State("ATTACK", FigureClip.Attack, AttackSeconds)
                .From(DragonBreath.Reach, -DragonHeight)
                .Emit(DragonBreath.Touchdown, breath, "dragon_scream"),
        ];
        foreach (var state in states)
            state.Require<SpriteRenderer>().SortingLayer = SortingLayer.FX;

        var animator = figure.Animator;
        animator.Altitude = DragonHeight / AALogicalSpaceHollowmarch.CellSizeA;
        // Its shadow marks what it is about to burn, so that must not slide sideways with the height.
        foreach (var state in states)
            state.Require<AAShadow>().SpotTransformData.position.X = animator.Altitude * AltitudeToX;
        animator.Object.Add(new DragonBreath(animator, EffectTemplates.Emitter(animator.Object, EffectKind.Jet)));
        return animator;
    }
}
