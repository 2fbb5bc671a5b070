/*
 * UpdateAction reads the duration on each call, so SetDelay also changes a wait in progress. Even
 * a zero delay runs until the clock passes the start time.
 */
namespace Hexhold.Bosses;

/// <summary>Waits for seconds of game time.</summary>
public sealed class Delay(float durationSeconds = 0) : BehaviorNode
{
    private float _durationSeconds = durationSeconds;
    private float _startTime;

    public void SetDelay(TimeSpan delay) => _durationSeconds = (float)delay.TotalSeconds;

    protected override void StartAction() => _startTime = Time.Now;

    protected override NodeStatus UpdateAction() =>
        Time.Now <= _startTime + _durationSeconds ? NodeStatus.Running : NodeStatus.Finished;
}
