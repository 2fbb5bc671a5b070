/*
 * The end time is drawn once per start, so each run has its own length, and reaching it exactly
 * counts as finished.
 */
namespace Hexhold.Bosses;

/// <summary>Waits for a random number of seconds.</summary>
public sealed class RandomDelay(float minDelay, float maxDelay) : BehaviorNode
{
    private float _endTime;

    protected override void StartAction() => _endTime = Time.Now + Rng.Range(minDelay, maxDelay);

    protected override NodeStatus UpdateAction() => Time.Now >= _endTime ? NodeStatus.Finished : NodeStatus.Running;
}
