using static Hexhold.Bosses.TreeParts;

namespace Hexhold.Bosses;

/// <summary>
/// How the bosses fight. An attack has one name for its cooldown, its mark, its strategy and its animation, and its
/// numbers are the parameters that begin with that name.
/// </summary>
internal static class BossTrees
{
    public const string Smash = "SMASH";
    public const string Stomp = "STOMP";
    public const string Bolt = "BOLT";
    public const string Blizzard = "BLIZZARD";
    public const string Freeze = "FREEZE";
    public const string Boulder = "BOULDER";
    public const string Quake = "QUAKE";
    public const string Cut = "CUT";
    public const string Whirl = "WHIRL";

    /// <summary>Seconds that every attack animation takes.</summary>
    public const float SwingSeconds = 1.2f;
    private const float ToBlow = SwingSeconds * AnimatorAuthoring.BlowTime;

    /// <summary>Marches on the nearest enemy building and pounds it, stopping to stamp on those who get in his way.</summary>
    public static readonly BehaviorTree Giant = new(() =>
        Forever(
            Attack(Stomp, new PrepareTargetsNode_var(QueueKey), StrikeAllRound(Stomp)),
            Attack(
                Smash,
                new EnqueueNearestClickable(),
                new BranchingNode(
                    Unless(new Selector(IsTargetGone(), CanStomp()), new MoveToTargetInQueue()),
                    successBranch: new Sequence(
                        new HighlightActionWithCombatUnitInQueue(HighlightAction.Add, Smash),
                        new RotateToTargetInQueue(),
                        Stand(0.6f, 0.6f),
                        new HighlightActionWithCombatUnitInQueue(HighlightAction.Remove, Smash),
                        HitUnit(Smash)
                    ),
                    failBranch: new Inverter(new DequeueCombatUnit())
                )
            ),
            Stand(0.2f, 0.2f)
        )
    );

    /// <summary>Shoots at whoever is nearest, and brings down blizzards that leave the ground frozen.</summary>
    public static readonly BehaviorTree IceMage = new(() =>
        Forever(
            new RandomSelector(
                Attack(
                    Blizzard,
                    MarkSpots(Blizzard, 6),
                    WindUp(Blizzard),
                    new AttackPositionInQueue(Freeze) { _targetsCount = -1 },
                    HitSpots(Blizzard)
                ),
                Attack(
                    Bolt,
                    new PrepareTargetsNode(1, Bolt),
                    AimAndStrike(
                        isGone: new Inverter(new IsTargetSceneObjectActive()),
                        aim: new Sequence(new RotateToTargetInQueue(), new Delay(0.3f)),
                        () => HitUnit(Bolt)
                    )
                )
            ),
            Stand(0.2f, 0.2f)
        )
    );

    /// <summary>Hurls boulders with its trunk, and rears up to shake the ground under its attackers.</summary>
    public static readonly BehaviorTree Mammoth = new(() =>
        Forever(
            new RandomSelector(
                Attack(Quake, MarkSpots(Quake, 5), WindUp(Quake), HitSpots(Quake)),
                Attack(
                    Boulder,
                    MarkSpots(Boulder, 1),
                    // The spot stays queued, and marked, until the stone is well on its way.
                    Damaging(Boulder, new AttackPositionInQueue(Boulder)),
                    new Delay(SwingSeconds),
                    new HighlightActionWithPositionInQueue(HighlightAction.Remove, Boulder) { _dequeueTarget = true }
                )
            ),
            new Sequence(new IsProbabilityOccured(0.03f), new RandomRotationNode()),
            Stand(0.2f, 0.2f)
        )
    );

    /// <summary>Paces round his post, runs down intruders and fells them with one cut, or sweeps all round him.</summary>
    public static readonly BehaviorTree Knight = new(() =>
        Forever(
            new Sequence(
                SpotIntruder(),
                Chase(),
                new Selector(
                    Attack(Whirl, StrikeAllRound(Whirl)),
                    Attack(
                        Cut,
                        new PrepareTargetsNode_var(QueueKey) { _highlightKey = Cut },
                        AimAndStrike(
                            isGone: new Inverter(new RotateToTargetInQueue_var(QueueKey, RotatorKey)),
                            aim: Stand(0.2f, 0.2f),
                            () => Strike(Cut)
                        ),
                        new Delay(SwingSeconds)
                    ),
                    Stand(0.2f, 0.2f)
                )
            ),
            Unless(SpotIntruder(), Patrol())
        )
    );

    /// <summary>Steps that run when the attack is ready, and start its cooldown when they succeed.</summary>
    private static BehaviorNode Attack(string name, params BehaviorNode[] steps) =>
        new Sequence([IsReady(name), .. steps, new ResetCooldown(name)]);

    /// <summary>A raging boss waits for nothing.</summary>
    private static BehaviorNode IsReady(string name) =>
        new ParallelSelector(new IsInRageMode(), new IsCooldownReady(name));

    /// <summary>
    /// Takes aim at a marked unit and strikes. If the unit leaves first, the blow falls at once on the empty spot: by
    /// the end of the aim its pooled object could be someone else, anywhere on the field.
    /// </summary>
    private static BehaviorNode AimAndStrike(BehaviorNode isGone, BehaviorNode aim, Func<BehaviorNode> strike) =>
        new BranchingNode(Unless(isGone, aim), strike(), strike());

    private static BehaviorNode Damaging(string name, AttackTargetInQueue attack) =>
        new ParameterDecorator(name + "_DAMAGE", attack);

    private static BehaviorNode HitUnit(string name) =>
        new Sequence(
            Damaging(name, new AttackCombatUnitInQueue(name) { _dequeueTarget = true, _highLightKey = name }),
            new Delay(SwingSeconds)
        );

    private static BehaviorNode HitSpots(string name) =>
        new Sequence(
            Damaging(
                name,
                new AttackPositionInQueue(name)
                {
                    _targetsCount = -1,
                    _dequeueTarget = true,
                    _highLightKey = name,
                }
            ),
            new Delay(SwingSeconds - ToBlow)
        );

    /// <summary>Marks where the nearest enemies stand, with one mark for those close together, and turns there.</summary>
    private static BehaviorNode MarkSpots(string name, int count) =>
        new Sequence(
            new PrepareTargetPositionsNode(count),
            new TransformPointsInQueueToCenterIfDistanceLess(minDistance: 3.5f, name),
            new RotateToPositionInQueue()
        );

    /// <summary>Gives the player a moment to see the marks, and swings up to the blow.</summary>
    private static BehaviorNode WindUp(string name) =>
        new Sequence(Stand(0.3f, 0.3f), new PlayAnimation(name), new Delay(ToBlow));

    private static BehaviorNode StrikeAllRound(string name) =>
        new Sequence(
            new StopNode(),
            new EnqueueSelfPosition(),
            new HighlightActionWithPositionInQueue(HighlightAction.Add, name),
            WindUp(name),
            new HighlightActionWithPositionInQueue(HighlightAction.Remove, name),
            HitSpots(name)
        );

    private static BehaviorNode CanStomp() => new Sequence(IsReady(Stomp), new PrepareTargetsNode_var(QueueKey));

    private static BehaviorNode IsTargetGone() =>
        new ParallelSelector(new IsQueuedTargetAndOwnersPlayerSame(), new Inverter(new IsTargetSceneObjectActive()));
}
