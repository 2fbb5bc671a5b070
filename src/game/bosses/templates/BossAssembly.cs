/*
 * Puts together the scene object of one boss in three steps. The constructor adds the shared
 * parts: figure, presenter, target queues, highlighters, attack boards, cooldowns and rage. Attack
 * and Register then enter each strategy under the name by which the boss's tree asks for it.
 * Standing or Walking comes last: both end in Finish, which hands the gathered parts to a builder,
 * and until then the presenter has none.
 */
namespace Hexhold.Bosses;

/// <summary>A boss under construction: the parts that all of them have, to which a template adds attacks and a builder.</summary>
internal sealed class BossAssembly
{
    /// <summary>
    /// Seconds for the rage tint. Calm is what ends it, not the clock.
    /// </summary>
    private const float UntilFurtherNotice = 9999;
    private const float HealthBarScale = 1.6f;

    private static readonly Color Danger = Color.Hex("#ff3a24");

    /// <summary>
    /// Names and icons in the order of the Attack calls, kept for the cooldown display that Finish
    /// sets up.
    /// </summary>
    private readonly List<(string Name, string Icon)> _attacks = [];
    private readonly BossRage _rage;
    private readonly CooldownsBlackboard _cooldowns;
    private readonly float _height;

    /// <summary>
    /// The steps follow their dependencies: the figure comes before the presenter that takes its
    /// animator, Victims before Units, and Units before Spots. ShowRageAndDeath uses the figure and
    /// _rage at once, so it must stay behind both. A type with no entry in BossDesign.All throws at
    /// the lookup.
    /// </summary>
    public BossAssembly(BossType type, string kind, float height, BehaviorTree tree, CombatUnitMask prey)
    {
        _height = height;
        Design = BossDesign.All[type];
        Root = new SceneObject("Boss " + type);
        var radius = Design.stats.bodyRadius;
        Root.Add(new CircleCollider2D { Radius = radius });
        Figure = new Figure(Root, kind, shadowWidth: radius * 2.8f)
            .IdleAndMove(idleSeconds: 1.6f, strideSeconds: 0.8f)
            .Death(fallSeconds: 0.9f, lieSeconds: 2, "boss_roar");
        Presenter = Root.Add(
            new BossPresenter
            {
                _bossType = type,
                atlasAnimator = Figure.Animator,
                behaviorTreeBridge = Root.Add(new BehaviorTreeBridge { _treeAsset = tree }),
                bossUIController = BossUIController.AddTo(Root, height + 0.3f),
            }
        );
        Presenter.bossUIController.Object.LocalScale = new(HealthBarScale);
        // Its own side's warriors have better things to do than to stand by it.
        Root.Add(new ClickableBoss { _canAlliesFollow = false });
        Root.AddDamageNumbers(height * 0.3f);

        Victims = Root.AddEnemyFilter(prey, TargetFilterOptions.EnemyExceptNeutral);
        UnitMarks = Root.Add<CombatUnitHighlighter>();
        SpotMarks = Root.Add<PositionHighlighter>();
        Units = new BossCombatUnitTargetProcessor { _optionalCombatUnitHighlighter = UnitMarks }.Watching(
            Presenter,
            Root.AddSearchArea(Design.parameters["SIGHT"]),
            Victims
        );
        Spots = Root.Add(
            new BossTargetPositionProcessor { _targetProcessor = Units, _optionalPositionHighlighter = SpotMarks }
        );
        UnitAttacks = Root.Add<AttackToCombatUnitsBlackboard>();
        SpotAttacks = Root.Add<AttackToPositionsBlackboard>();
        _cooldowns = Root.Add<CooldownsBlackboard>();
        Root.Add<CooldownParametersInjector>();
        _rage = Root.Add<BossRage>();
        ShowRageAndDeath(radius);
    }

    public BossDesign Design { get; }
    public SceneObject Root { get; }
    public Figure Figure { get; }
    public BossPresenter Presenter { get; }
    public TargetFilter Victims { get; }
    public CombatUnitHighlighter UnitMarks { get; }
    public PositionHighlighter SpotMarks { get; }
    public BossCombatUnitTargetProcessor Units { get; }
    public BossTargetPositionProcessor Spots { get; }
    public AttackToCombatUnitsBlackboard UnitAttacks { get; }
    public AttackToPositionsBlackboard SpotAttacks { get; }

    /// <summary>Adds an attack with its cooldown, indicator and mark, and returns the object of its animation.</summary>
    public SceneObject Attack(
        string name,
        string icon,
        AttackToCombatUnitStrategy strategy,
        FixedCooldown? cooldown = null
    )
    {
        _attacks.Add((name, icon));
        _cooldowns[name] = Root.Add(cooldown ?? new CooldownWithRage());
        Register(name, strategy);
        // The mark is sized by the attack's radius parameter, so even an attack on a single unit
        // needs one: "SMASH" reads "SMASH_RADIUS", and a missing key throws here.
        var mark = AbilitySelectionArea.TemplateFor(Design.RadiusOf(name), Danger);
        // Both highlighters get the mark, so a tree can show it on a unit or on a spot under the
        // same name.
        UnitMarks._templates.dictionary[name] = SpotMarks._templates.dictionary[name] = mark;
        return Figure.State(name, FigureClip.Attack, BossTrees.SwingSeconds);
    }

    /// <summary>
    /// Enters a strategy without giving it a cooldown, mark or animation. Its type picks the board:
    /// position strategies go to SpotAttacks and the rest to UnitAttacks, so the tree must strike
    /// with the matching kind of node.
    /// </summary>
    public void Register(string name, AttackToCombatUnitStrategy strategy)
    {
        Root.Add(strategy).targetFilter = Victims;
        if (strategy is AttackToPositionStrategy onSpot)
            SpotAttacks[name] = onSpot;
        else
            UnitAttacks[name] = strategy;
    }

    /// <summary>An attack that hurts everyone within its radius of a spot.</summary>
    public DamageBySpawnedObjectAOE Blast(string name, EffectKind look)
    {
        // One number sizes the effect and the area searched for victims here, and the mark in
        // Attack, so the three agree.
        var radius = Design.RadiusOf(name);
        return new()
        {
            _template = new Template<AoeImpactor>(() =>
                AddImpactor(EffectTemplates.Build(look, seconds: 0.3f, radius).Object, radius)
            ),
        };
    }

    public static AoeImpactor AddImpactor(SceneObject effect, float radius) =>
        effect.Add(new AoeImpactor { _targetIdentifier = effect.AddSearchArea(radius) });

    /// <summary>Finishes a boss that stays where it is.</summary>
    public BossPresenter Standing(BossBuilder builder) =>
        Finish(builder, Root.Add(new CharacterRotator { _angularSpeed = 300 }));

    /// <summary>Finishes a boss that walks up to its targets. Its tree finds all its parts among the variables.</summary>
    public BossPresenter Walking(float reach, Action<VariableDictionary>? addVariables = null)
    {
        var (navigation, rotator, moveAgent) = Root.AddLegs(radius: 0.5f, stoppingDistance: reach);
        // A crowd gives way to a boss rather than shoving it across the field.
        navigation.priority = 0;
        var variables = Root.Add<VariableDictionary>();
        variables.Set(TreeParts.QueueKey, Units);
        variables.Set(TreeParts.MoveAgentKey, moveAgent);
        variables.Set(TreeParts.RotatorKey, rotator);
        // A template's own variables go in after the shared ones, and before the outfit that
        // assigns the dictionary to the tree is added.
        addVariables?.Invoke(variables);
        Root.Add(
            new BossOutfit(tree =>
                tree.Assign(variables)
                    .Inject<Highlighter<Vector2>>(SpotMarks)
                    .Inject<Highlighter<ICombatUnitPresenter>>(UnitMarks)
            )
        );
        // The knight gets this builder too, as does any boss finished here. It receives the attack
        // boards directly, while the queue and the marks reach the tree through the variables and
        // the outfit above.
        var builder = new GiantBuilder
        {
            _navMeshAgent2D = navigation,
            _bossMoveAgent = moveAgent,
            _attackToTargetsBlackboard = UnitAttacks,
            _attackToPositionsBlackboard = SpotAttacks,
        };
        return Finish(builder, rotator);
    }

    /// <summary>
    /// The common end of Standing and Walking. Only one of them should be called, and once: each
    /// call adds another builder to Root and replaces the one the presenter holds.
    /// </summary>
    private BossPresenter Finish(BossBuilder builder, CharacterRotator rotator)
    {
        builder.bossRage = _rage;
        builder.bossRotator = rotator;
        builder.cooldownsBlackboard = _cooldowns;
        builder.cooldownUITemplate = BossCooldownUIController.TemplateFor(_attacks, _height + 1.35f);
        Presenter._builder = Root.Add(builder);
        Root.AddFogHiding(Presenter);
        return Presenter;
    }

    private void ShowRageAndDeath(float radius)
    {
        var tint = Figure.Animator.MaterialController;
        var embers = EffectTemplates.Emitter(Root, EffectKind.Rage);
        embers.Object.LocalScale = new(radius * 1.7f);
        var roar = AudioClips.Get("boss_roar");
        _rage._onEnterToRage = () =>
        {
            tint.AnimateEffect(MaterialFXTypes.Rage, UntilFurtherNotice);
            embers.Play();
            SoundManager.PlaySound(SoundTypes.DeploySFX, roar);
        };
        _rage._onExitFromRage = Calm;
        // Death calms the boss as well, since a tint started by rage is set to last 9999 seconds
        // and would stay on a boss that dies raging. Marks are cleared because the tree may have
        // been cut off between adding and removing one.
        Root.Add<BossDeath>()._onHeroDeath = () =>
        {
            Calm();
            UnitMarks.Clear();
            SpotMarks.Clear();
            Presenter.bossUIController.Object.SetActive(false);
        };

        void Calm()
        {
            tint.AnimateEffect(MaterialFXTypes.Rage, 0);
            embers.Stop();
        }
    }
}
