namespace Hexhold.Shopping;

/// <summary>Where a task is in its life.</summary>
public enum TaskState
{
    None = -1,
    Waiting = 0,
    Running = 1,

    /// <summary>Done, with its reward still to be taken.</summary>
    Rewarding = 2,

    /// <summary>Rewarded, and never to run again.</summary>
    Finalized = 3,
}
