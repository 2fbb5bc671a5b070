namespace Hexhold.Bosses;

/// <summary>The variables and the branches that the trees of creatures and bosses share.</summary>
internal static class TreeParts
{
    public const string QueueKey = "Queue";
    public const string MoveAgentKey = "MoveAgent";
    public const string RotatorKey = "Rotator";
    public const string AttackKey = "Attack";
    public const string DamageKey = "Damage";
    public const string PathKey = "Path";

    /// <summary>How far from its patrol path a guard follows an intruder.</summary>
    public const string LeashKey = "Leash";

    /// <summary>Tries the branches in order, for as long as the character lives.</summary>
    public static BehaviorNode Forever(params BehaviorNode[] branches) => new Repeater(new Selector(branches));

    /// <summary>Runs a task, but fails it as soon as a check succeeds.</summary>
    public static BehaviorNode Unless(BehaviorNode check, BehaviorNode task) =>
        new ParallelUntilAnyChildStopped(task, new Inverter(new UntilSucceed(check)))
        {
            _breakOnFailed = true,
            _breakOnFinished = true,
        };

    public static BehaviorNode Stand(float minSeconds, float maxSeconds) =>
        new Sequence(
            new PlayAnimation("IDLE") { _cyclePlaying = true, _checkAlreadyPlaying = true },
            new RandomDelay(minSeconds, maxSeconds)
        );

    /// <summary>Queues the nearest enemy in sight, unless it would lure the guard too far from its path.</summary>
    public static BehaviorNode SpotIntruder() =>
        new Sequence(new PrepareTargetsNode_var(QueueKey), new Inverter(IsOffLimits()));

    public static BehaviorNode Chase() => Unless(IsOffLimits(), new MoveToTargetInQueue_var(QueueKey, MoveAgentKey));

    /// <summary>Walks to the next point of the patrol path and lingers there.</summary>
    public static BehaviorNode Patrol() =>
        new Sequence(
            new Selector(new HasEnumerablePosition(PathKey), new ResetPositionEnumerator(PathKey)),
            // A point that cannot be reached, in a river or a rock, is given up.
            new Selector(
                Unless(new Delay(8), new MoveToEnumerablePosition(PathKey, MoveAgentKey) { _callMoveNext = true }),
                new RotateToEnumerablePosition(PathKey, RotatorKey) { _prepareNext = true }
            ),
            Stand(1, 3)
        );

    /// <summary>Attacks the first queued unit with the strategy and the damage in the variables.</summary>
    public static AttackCombatUnitInQueue Strike(string? mark = null) =>
        new(AttackKey)
        {
            _useVariables = true,
            _queueKey = QueueKey,
            _damageKey = DamageKey,
            _highLightKey = mark,
            _dequeueTarget = true,
        };

    /// <summary>Adds a patrol round the place where the character first appears, and names it in the variables.</summary>
    public static void AddPatrol(this VariableDictionary variables, float radius, float leash)
    {
        const int Corners = 5;
        var points = Enumerable.Range(0, Corners).Select(i => AnimatorAuthoring.Ahead(i * 360f / Corners) * radius);
        var path = new EdgeColliderPathProvider
        {
            _path = new EdgePath([.. points], EdgeRadius: radius / 4),
            _connectEndPoints = true,
            _useEdgeRadius = true,
            _randomizeInitialDirection = 0.5f,
            _changeDirectionProbability = 0.2f,
        };
        variables.Set(PathKey, variables.Object.Add(path));
        variables.SetFloat(LeashKey, leash);
    }

    /// <summary>Makes a processor pick the nearest of the units that a character sees.</summary>
    public static T Watching<T>(
        this T processor,
        CombatUnitPresenter owner,
        CombatUnitIdentifier sight,
        TargetFilter filter
    )
        where T : UnitTargetProcessor
    {
        var root = owner.Object;
        processor._combatUnitComparer = root.Add<NearestUnitComparer>();
        processor._multiTargetSelector = root.Add(
            new AreaMultiTargetSelector
            {
                _targetIdentifier = sight,
                _attacker = owner,
                _targetFilter = filter,
            }
        );
        return root.Add(processor);
    }

    private static BehaviorNode IsOffLimits() => new IsDistanceGreater_FromTargetToPath(QueueKey, PathKey, LeashKey);
}
