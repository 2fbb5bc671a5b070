/*
 * Gathers time until the interval has passed, then hands the state the whole sum. The interval
 * starts at zero, which means an update on each UpdateFSM call.
 */
namespace Hexhold.App;

/// <summary>A symbol machine that may update its state only at intervals.</summary>
public class TimeStateMachine(SymbolState beginState) : SymbolStateMachine(beginState)
{
    private TimeSpan elapsedTime;
    private TimeSpan timeToUpdate;

    public void UpdateFSM(float deltaTime)
    {
        // With an interval of 1 s and calls of 0.4 s, three calls gather 1.2 s and the fourth
        // updates with 1.6 s.
        if (elapsedTime < timeToUpdate)
        {
            elapsedTime += TimeSpan.FromSeconds(deltaTime);
            return;
        }
        Update((float)elapsedTime.TotalSeconds + deltaTime);
        elapsedTime = TimeSpan.Zero;
    }

    public void SetUpdateTime(TimeSpan timeToUpdate) => this.timeToUpdate = timeToUpdate;

    public void GenerateUpdateTime(TimeSpan minTime, TimeSpan maxTime) =>
        timeToUpdate = TimeSpan.FromMilliseconds(
            Rng.Range((int)minTime.TotalMilliseconds, (int)maxTime.TotalMilliseconds)
        );
}
