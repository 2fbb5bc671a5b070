/*
 * Builds the scene objects for a squad and for its warriors. Each builder makes a root object,
 * adds the parts that others depend on, and passes them into the presenter it returns:
 * SquadPresenter for a squad, UnitPresenter for a warrior. Squad is one shared template, while For
 * makes a new template on each call, with the warrior type captured in its delegate.
 */
using static Hexhold.Units.UnitParts;

namespace Hexhold.Units;

/// <summary>The squad, and the figures that it marches as.</summary>
public static class WarriorTemplates
{
    public static readonly Template<SquadPresenter> Squad = new(BuildSquad);

    public static Template<UnitPresenter> For(WarriorType type) => new(() => BuildWarrior(type));

    // A squad is one warrior as a rule, so its colour spot tells its health and it carries no label.
    private static SquadPresenter BuildSquad()
    {
        var root = new SceneObject("Squad");
        // Kept in a variable because SquadMoveAgent below takes it as its navMesh.
        var navigation = root.Add(
            new NavMeshAgent2D
            {
                isSquad = true,
                speed = 0,
                stoppingDistance = 0.5f,
                acceleration = 24,
                angularSpeed = 720,
                autoBraking = false,
            }
        );
        // The initializer runs before the outer Add, so NavigationHelper and SquadMoveAgent are on
        // the root before the presenter is.
        var squad = root.Add(
            new SquadPresenter
            {
                _pivotUI = root,
                _navigationHelper = root.Add<NavigationHelper>(),
                _squadMoveAgent = root.Add(new SquadMoveAgent { navMesh = navigation }),
            }
        );
        root.Add<Buffable>();
        root.Add<SquadMoveSpeedBuffAdapter>();
        root.Add<SquadAttackSpeedBuffAdapter>();
        root.Add<SquadFreezeBuffAdapter>();
        root.AddFogHiding(squad);
        return squad;
    }

    private static UnitPresenter BuildWarrior(WarriorType type)
    {
        var root = new SceneObject(type.ToString());
        // The colour spot has the shadow painted in, which saves a quad for each of hundreds of warriors.
        var animator = FigureTemplates.Warrior(root, type, hasShadow: false);
        // Archers shoot and may also target dragons; every other type fights hand to hand and
        // filters for ground units alone.
        var isShooter = type == WarriorType.Archer;
        UnitAttackBehaviour attack = isShooter ? new ShooterUnitAttackBehaviour() : new MeleeUnitAttackBehaviour();
        attack.atlasAnimator = animator;
        root.Add<CharacterRotator>();
        var warrior = root.Add(
            new UnitPresenter
            {
                _atlasAnimator = animator,
                _unitAttackBehaviour = root.Add(attack),
                _targetFilter = root.AddEnemyFilter(isShooter ? GroundUnits | CombatUnitMask.Dragon : GroundUnits),
                _fallingAgent = root.Add(new AtlasAnimatorFallingAgent { _fallSound = AudioClips.Get("squad_land") }),
                _soundController = root.Add(
                    new UnitSoundsController
                    {
                        getOutOfBuilding = Clips("squad_leave"),
                        arriveToBuilding = Clips("squad_arrive"),
                    }
                ),
            }
        );

        var spot = root.AddGroundMark(
            "Spot",
            "battle/fx_spot",
            type == WarriorType.Cavalry ? 0.75f : 0.55f,
            Color.White.WithAlpha(0.75f)
        );
        // Added last, because the spot needs the finished presenter as its unit.
        spot.Object.Add(new UnitHealthColorSpot { _unit = warrior });
        return warrior;
    }
}
