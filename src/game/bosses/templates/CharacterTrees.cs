using static Hexhold.Bosses.TreeParts;

namespace Hexhold.Bosses;

/// <summary>How heroes and creatures fight.</summary>
public static class CharacterTrees
{
    public const string AttackKey = TreeParts.AttackKey;

    /// <summary>The variable that holds the object of the attack strategy that raised an undead.</summary>
    public const string SummonerKey = "Summoner";

    /// <summary>Its controller walks the hero; the tree only holds it still and attacks while an enemy is in reach.</summary>
    public static readonly BehaviorTree Hero = new(() =>
        Forever(
            new Sequence(
                new HasTargetsInQueue(),
                new HeroHasNoOrder(),
                new ParallelSequence(
                    new BlockMoveAgent(true),
                    new StopNode(),
                    new AlwaysSucceed(new RotateToTargetInQueue()) { _evenIfRunning = true }
                ),
                new ParallelUntilAnyChildStopped(
                    new UpdateHeroAttackSpeed(),
                    new Sequence(
                        // The hero's queue is a live view of its surroundings, into which nothing can be put back.
                        new AttackTargetInQueueWithInjectedDamage(
                            new AttackCombatUnitInQueue(AttackKey) { _dequeueTarget = true }
                        ),
                        new InjectedDelayDecorator(new Delay())
                    )
                )
                {
                    _breakOnFailed = true,
                    _breakOnFinished = true,
                }
            ),
            new BlockMoveAgent(false)
        )
    );

    public static readonly BehaviorTree Bear = new(() => Guard(secondsPerBlow: 1.3f));
    public static readonly BehaviorTree Skeleton = new(() => Guard(secondsPerBlow: 1.1f));

    /// <summary>Fights whatever its necromancer fights, and otherwise keeps near him.</summary>
    public static readonly BehaviorTree Undead = new(() =>
        Forever(
            new Sequence(
                new PrepareSummonerTargetsNode_var(QueueKey, SummonerKey),
                new MoveToSummonerTargetInQueue_var(QueueKey, MoveAgentKey, SummonerKey),
                Blow(seconds: 1)
            ),
            new Sequence(
                new AlwaysSucceed(Unless(new Delay(1), new MoveToSummoner_var(SummonerKey, MoveAgentKey))),
                Stand(0.2f, 0.5f)
            )
        )
    );

    /// <summary>Patrols round its lair and goes for whoever comes near.</summary>
    private static BehaviorNode Guard(float secondsPerBlow) =>
        Forever(new Sequence(SpotIntruder(), Chase(), Blow(secondsPerBlow)), Unless(SpotIntruder(), Patrol()));

    private static BehaviorNode Blow(float seconds) =>
        new Sequence(new RotateToTargetInQueue_var(QueueKey, RotatorKey), Strike(), new Delay(seconds));
}
