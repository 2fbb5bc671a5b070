/*
 * Builds the hero's body and its three attacks as separate templates, so one HeroPresenter can
 * serve every hero type. The body carries movement, sight, health bar and behaviour tree, and its
 * HeroBuilder holds the tree key for the attack. Each attack starts from Figure, which draws the
 * character and adds the enemy filter, and then nests strategies: a time-scale strategy on the
 * outside wraps the one that deals the damage. The private templates are the objects that the
 * warrior's and the archer's blows spawn.
 */
using static Hexhold.Units.UnitParts;

namespace Hexhold.Units;

/// <summary>The hero, and the three attack objects that make it a warrior, an archer or a necromancer.</summary>
public static class HeroTemplates
{
    private const string AttackAnimation = "ATTACK";
    private const int MostUndead = 32;

    /// <summary>
    /// The builders read Whirl, Splinters and BurningGround, which are assigned further down.
    /// Static fields are set in text order, so a builder that ran during this initialiser would
    /// find them null.
    /// </summary>
    public static readonly Template<HeroPresenter> Hero = new(BuildHero);
    public static readonly Template<HeroAttack> WarriorAttack = new(BuildWarrior);
    public static readonly Template<HeroAttack> ArcherAttack = new(BuildArcher);
    public static readonly Template<HeroAttack> NecromancerAttack = new(BuildNecromancer);
    private static readonly Template<HeroAoeImpactor> Whirl = new(() => BuildSplash(EffectKind.Whirl));
    private static readonly Template<HeroAoeImpactor> Splinters = new(() => BuildSplash(EffectKind.Sparks));
    private static readonly Template<AASpawnedObject> BurningGround = new(BuildBurningGround);

    private static HeroPresenter BuildHero()
    {
        var root = new SceneObject("Hero");
        var (navigation, rotator, moveAgent) = root.AddLegs(radius: 0.5f, stoppingDistance: 0.4f);
        var body = root.Add<CircleCollider2D>();
        // The hero has two search areas. This one has the default radius of 1 and goes to the
        // HeroBuilder, while Sight, with a radius of 4, is shared by the presenter and the
        // character controller.
        var reach = root.AddChild("Reach").AddSearchArea();
        var healthBar = BossUIController.AddTo(root, height: 3.6f);
        healthBar.Object.LocalScale = new(1.25f);
        var tree = root.Add(new BehaviorTreeBridge { _treeAsset = CharacterTrees.Hero });
        // The nested Add calls run first, so the builder, the sight, the heal effect and the runes
        // are on the hero before its presenter is.
        var hero = root.Add(
            new HeroPresenter
            {
                _bossUiController = healthBar,
                _heroBuilder = root.Add(
                    new HeroBuilder
                    {
                        attackKey = CharacterTrees.AttackKey,
                        _rotator = rotator,
                        _moveAgent = moveAgent,
                        _navMesh = navigation,
                        _targetIndentifier = reach,
                    }
                ),
                _behaviorTreeBridge = tree,
                _bodyRadius = body,
                _targetIdentifier = root.AddChild("Sight").AddSearchArea(radius: 4),
                _progressBarSprite = healthBar.barScale,
                _progressHero = Sprites.Get("ui/fill_green"),
                _progressEnemy = Sprites.Get("ui/fill_red"),
                _healFX = EffectTemplates.Emitter(root, EffectKind.Heal),
                _areaRunes =
                [
                    AddRune(root, "OwnRune", "battle/fx_rune"),
                    AddRune(root, "EnemyRune", "battle/fx_target"),
                ],
            }
        );

        var controller = root.Add(
            new HeroCharacterController
            {
                _presenter = hero,
                _helper = root.Add<NavigationHelper>(),
                _targetIdentifier = hero._targetIdentifier,
            }
        );
        root.Add(
            new ClickableMoveAgent
            {
                _controller = controller,
                _sizeCollider = body,

                // It yields to the building that it stands by, and draws no squads that were meant for that building.
                _selectionPriority = -1,
                _canAlliesFollow = false,
            }
        );
        root.Add(
            new HeroDeath
            {
                character = controller,
                _heroDeathFXTime = 1,
                _deathAnimationName = UnitPresenter.DEATH_ANIMATION,
            }
        );
        root.Add<Buffable>();
        root.Add<HeroMoveSpeedAdapter>();
        root.Add<HeroAttackSpeedBuffAdapter>();
        root.Add<HeroFreezeBufAdapter>();
        root.AddDamageNumbers(height: 4.3f);
        root.AddFogHiding(hero);
        return hero;
    }

    /// <summary>
    /// Both marks start fully transparent, so a rune stays unseen until something gives it a
    /// colour. BuildHero lists the own rune first and the enemy rune second, and code that picks by
    /// index depends on that order.
    /// </summary>
    private static HeroRune AddRune(SceneObject hero, string name, string sprite)
    {
        var root = hero.AddChild(name);
        return root.Add(
            new HeroRune
            {
                BottomRuneSpriteRenderer = root.AddGroundMark("Glow", "battle/fx_disc", 1.5f, Color.Clear),
                TopRuneSpriteRenderer = root.AddGroundMark("Rune", sprite, 1.4f, Color.Clear),
            }
        );
    }

    private static HeroAttack BuildWarrior()
    {
        var attack = Figure(HeroType.Warrior, GroundUnits);
        var root = attack.Object;
        root.Add<Warrior>();
        // The nesting reads from the outside in: the time-scale strategy holds the swing, the
        // swing holds a delay of 0.4, and the delay holds the splash that spawns a Whirl. The
        // innermost part is created first because each wrapper needs it.
        var swing = root.Add(
            new HeroAttackDelayStrategy { _delay = 0.4f, _attackToPositionStrategy = AddSplash(attack, Whirl) }
        );
        attack._attackStrategy = root.Add(new HeroAnimationTimeScaleAttackStrategy { _decoratedAttack = swing });
        return attack;
    }

    private static HeroAttack BuildArcher()
    {
        // GroundUnits leaves out the dragon, so it is added here; the archer is the only one of
        // the three that can target it.
        var attack = Figure(HeroType.Archer, GroundUnits | CombatUnitMask.Dragon);
        var root = attack.Object;
        // The shot carries two spawned templates: its own burning ground, and the splinters
        // through the nested splash.
        var shot = root.Add(
            new DamageArcher
            {
                targetFilter = attack.targetFilter,
                _animationName = AttackAnimation,
                _template = BurningGround,
                _attackToPositionStrategy = AddSplash(attack, Splinters),
            }
        );
        attack._attackStrategy = root.Add(new ArcherAnimationTimeScaleAttackStrategy { _decoratedAttack = shot });
        return attack;
    }

    private static HeroAttack BuildNecromancer()
    {
        var attack = Figure(HeroType.Necromancer, GroundUnits);
        var root = attack.Object;
        root.Add<Necromancer>();
        var variables = root.Add<VariableDictionary>();
        // The undead pool and this dictionary go to the same strategy, so the attack's root can be
        // looked up as the summoner under SummonerKey.
        variables.Set(CharacterTrees.SummonerKey, root);
        attack._attackStrategy = root.Add(
            new MageAnimationTimeScaleAttackStrategy
            {
                _decoratedAttack = root.Add(new DamageBySector { _animationName = AttackAnimation }),
                _undeadPool = root.AddPool("Undead", NpcTemplates.Undead, MostUndead),
                _variables = variables,
            }
        );
        return attack;
    }

    /// <summary>
    /// The filter is added before the HeroAttack. The archer and AddSplash later take their filter
    /// from attack.targetFilter, so they share one set of targets with the attack.
    /// </summary>
    private static HeroAttack Figure(HeroType type, CombatUnitMask targets)
    {
        var root = new SceneObject(type.ToString());
        root.AddEnemyFilter(targets);
        return root.Add(new HeroAttack { _atlasAnimator = FigureTemplates.Hero(root, type) });
    }

    private static DamageBySpawnedObjectAOE AddSplash(HeroAttack attack, Template<HeroAoeImpactor> splash) =>
        attack.Object.Add(
            new DamageBySpawnedObjectAOE
            {
                targetFilter = attack.targetFilter,
                _template = splash,
                _isBoss = false,
            }
        );

    private static HeroAoeImpactor BuildSplash(EffectKind look)
    {
        var root = EffectTemplates.Build(look, 0.6f).Object;
        // The search area has a radius of 1 and sits on the effect's own object, next to the
        // scaler. GetOrAdd reuses a scaler that the effect already has, so there are never two.
        return root.Add(
            new HeroAoeImpactor
            {
                _targetIdentifier = root.AddSearchArea(),
                _scaler = root.GetOrAdd<CustomTransformScaler>(),
            }
        );
    }

    private static AASpawnedObject BuildBurningGround()
    {
        var fire = EffectTemplates.Build(EffectKind.Fire, 8);
        // The result is dropped on purpose, since the call only makes sure that the fire has a
        // scaler. Unlike a splash, the fire gets a repeater, and the effect itself is returned.
        fire.Object.GetOrAdd<CustomTransformScaler>();
        fire.Object.Add(new AoeImpactorRepeater { _targetIdentifier = fire.Object.AddSearchArea() });
        return fire;
    }
}
