/*
 * Assembles the arrows and the dragon as scene objects in code. Each template holds a build method
 * that makes a root, hangs the parts on it and returns the component that the pool hands out.
 * BattlePools puts Arrows and Dragon into pools, while DragonFire goes into the dragon's figure.
 * Parts that work together share references, as the dragon's move agent and presenter do with one
 * animator.
 */
using static Hexhold.Units.UnitParts;

namespace Hexhold.Units;

/// <summary>The arrows and the dragon.</summary>
public static class AbilityTemplates
{
    /// <summary>
    /// Sets the radius of the arrows' damage area. Other classes can read it too, so a change may
    /// reach beyond BuildArrows.
    /// </summary>
    internal const float VolleyRadius = 3.2f;
    private const float FireSeconds = 1.6f;

    public static readonly Template<ArrowsLanuncherPresenter> Arrows = new(BuildArrows);
    public static readonly Template<DragonPresenter> Dragon = new(BuildDragon);
    /// <summary>
    /// Initialised after Dragon, whose build method reads it, so no dragon may be built before the
    /// static fields are set.
    /// </summary>
    private static readonly Template<AASpawnedObject> DragonFire = new(BuildDragonFire);

    private static ArrowsLanuncherPresenter BuildArrows()
    {
        var root = new SceneObject("Arrows");
        // The filter joins two masks, so the volley can hit a dragon as well as ground units.
        return root.Add(
            new ArrowsLanuncherPresenter
            {
                atlasAnimator = Shooters.ArrowsLauncher(root),
                damageArea = root.AddChild("DamageArea").Add(new EllipseArea { Radius = VolleyRadius }),
                targetFilter = root.AddEnemyFilter(GroundUnits | CombatUnitMask.Dragon),
                projectileSounds = Clips("arrow_hit"),
            }
        );
    }

    private static DragonPresenter BuildDragon()
    {
        var root = new SceneObject("Dragon");
        var animator = FigureTemplates.Dragon(root, DragonFire);
        // The speed of 7 and angular speed of 150 lie within the ranges given to the presenter
        // below, 5 to 7.5 and 130 to 180; keep them there when changing either.
        root.Add(
            new DragonMoveAgent
            {
                _atlasAnimator = animator,
                speed = 7,
                acceleration = 12,
                angularSpeed = 150,
                angularAcceleration = 500,
            }
        );
        var dragon = root.Add(
            new DragonPresenter
            {
                _atlasAnimator = animator,
                _dragonMoveInfo = new()
                {
                    patrolUpdateTimeSec = 2,
                    frontAreaRadius = 1,
                    minSpeed = 5,
                    maxSpeed = 7.5f,
                    minAngularSpeed = 130,
                    maxAngularSpeed = 180,
                    minDistanceToAttack = 4,
                },
                _dragonDamageInfo = new()
                {
                    damageAreaRadius = 2,
                    damageRepeatCount = 4,
                    damageInitialDelay = 0.1f,
                    damageRepeatDelay = 0.4f,
                },
                _squadUiController = SquadUIController.Template,
                _pivotUI = root.AddPivot("Label", y: 5.6f),
                _appearSounds = Clips("dragon_appear"),
                _screamSounds = Clips("dragon_scream"),
                _disappearSounds = Clips("dragon_leave"),
            }
        );
        root.AddDamageNumbers(height: 3.4f);
        root.AddFogHiding(dragon);
        return dragon;
    }

    private static AASpawnedObject BuildDragonFire()
    {
        var fire = EffectTemplates.Build(EffectKind.Breath, FireSeconds);
        // The search area sits on the flame's own object, so the area that is hit goes where the
        // flame goes.
        fire.Object.Add(new AoeImpactorRepeater { _targetIdentifier = fire.Object.AddSearchArea() });
        return fire;
    }
}
