/*
 * Runs the entries as one routine on an owner component. RunOn resets the state, takes a new run
 * number and starts Work, which loops over time-out, current wait and next entry until the run
 * ends. Execute either acts at once or sets currentRoutine, which Work then steps through.
 * Stopping and jumping only change the shared fields, and Work sees that on its next pass.
 */
namespace Hexhold.App;

public sealed partial class RoutineSequence
{
    private const string DEBUG_NAME = nameof(RoutineSequence);

    private Component? owner;
    private IEnumerator? currentRoutine;
    private Routine? worker;
    private Action? actionOnTimeout;
    /// <summary>
    /// A moment on the Time.Real clock, meaningful only while actionOnTimeout is set.
    /// </summary>
    private float endOfTimeout;
    private bool debug;
    /// <summary>
    /// Where Restart returns to; not zero if the run began at a later label.
    /// </summary>
    private int startIndex;
    /// <summary>
    /// The next entry to execute, or -1 when there is no run.
    /// </summary>
    private int currentEntryIndex = -1;

    /// <summary>Counts the runs, so that a callback can tell that it outlived its own.</summary>
    public int runNumber { get; set; }

    public bool isRunning => !IsStopped() && owner.IsAlive();

    /// <summary>Also when its routine was stopped from outside, as it is when the owner is switched off.</summary>
    public bool IsStopped() => currentEntryIndex < 0 || worker is { IsRunning: false };

    public bool IsCurrentRunNumber(int number) => number == runNumber && isRunning;

    public RoutineSequence RunOn(Component? owner, object? fromLabel = null, bool debug = false)
    {
        this.debug = debug;
        if (isRunning)
            return Fail("run failed: already running");
        if (!owner.IsAlive())
            return Fail("run failed: owner is null");
        // Clears what is left of a run that ended from outside, through a stopped routine or a
        // dead owner.
        ResetRun();
        if (entries.Count == 0)
            return this;
        startIndex = fromLabel is null ? 0 : GetLabelIndex(fromLabel);
        if (startIndex < 0)
            return Fail($"run failed: label not found: {fromLabel}");

        this.owner = owner;
        var run = ++runNumber;
        Trace("sequence execution started");
        // Must be set before StartRoutine, because Work's loop ends at once while the index is
        // negative.
        currentEntryIndex = startIndex;
        var started = owner.StartRoutine(Work(run));
        // If the first steps run inside StartRoutine, they may already have ended this run or
        // begun another. Storing the routine then would leave a stale worker or overwrite the
        // newer one.
        if (IsCurrentRunNumber(run))
            worker = started;
        return this;
    }

    public RoutineSequence Stop()
    {
        if (isRunning)
        {
            // The worker is still null if a step stops the sequence from within StartRoutine; the
            // reset below then ends Work's loop.
            worker?.Stop();
            Trace("sequence stopped");
        }
        ResetRun();
        return this;
    }

    /// <summary>Makes a running sequence go on from a label.</summary>
    public RoutineSequence GotoLabel(object label, bool stopOnError = true)
    {
        ArgumentNullException.ThrowIfNull(label);
        if (!isRunning)
            return Fail("failed GotoLabel: sequence isn't running");
        TryGotoLabel(label, stopOnError);
        return this;
    }

    private IEnumerator Work(int run)
    {
        // Tested after each step, since any callback may stop or rerun the sequence. If run 3 is
        // stopped and rerun from its own action, the number becomes 4 and the loop of run 3 ends,
        // although the sequence is running.
        while (IsCurrentRunNumber(run))
        {
            if (actionOnTimeout is { } timedOut && Time.Real >= endOfTimeout)
            {
                Trace("executed action on timeout");
                // Disarmed before the call, so it fires once and the action may arm nothing twice.
                // An interrupted wait resumes afterwards, unless the action stops the run or
                // jumps.
                actionOnTimeout = null;
                timedOut();
            }
            else if (currentRoutine is { } awaited)
            {
                // The step may start another run that sets its own currentRoutine, so the field is
                // cleared below only if it still holds this wait.
                if (awaited.MoveNext())
                    yield return awaited.Current;
                else if (currentRoutine == awaited)
                    currentRoutine = null;
            }
            else if (currentEntryIndex < entries.Count)
                Execute(entries[currentEntryIndex++]);
            else
            {
                // Traced before the reset, which clears the owner and index that the prefix shows.
                Trace("sequence execution completed");
                ResetRun();
            }
        }
    }

    /// <summary>
    /// The index already points past this entry, so Restart and GotoLabel can simply overwrite it.
    /// </summary>
    private void Execute(Entry entry)
    {
        if (debug)
            Trace(entry.Seconds > 0 ? $"{entry.Type} {entry.Seconds}" : $"{entry.Type} {entry.Label}");
        switch (entry.Type)
        {
            case EntryTypes.Action:
                entry.Action?.Invoke();
                break;
            case EntryTypes.StartRoutine:
                owner!.StartRoutine(entry.Routine!);
                break;
            case EntryTypes.StopIf:
                if (entry.Condition.InvokeNullChecked())
                    Stop();
                break;
            // Armed at real time 100 with 5 seconds, it fires on Work's first pass at or after
            // 105; a timed wait in progress is slept through first.
            case EntryTypes.SetTimeoutAction:
                (actionOnTimeout, endOfTimeout) = (entry.Action, Time.Real + entry.Seconds);
                break;
            case EntryTypes.ClearTimeoutAction:
                actionOnTimeout = null;
                break;
            // Unlike a jump to a label, a restart also disarms the time-out.
            case EntryTypes.Restart:
                (actionOnTimeout, currentEntryIndex) = (null, startIndex);
                break;
            case EntryTypes.Label:
                break;
            case EntryTypes.GotoLabel:
                TryGotoLabel(entry.Label, entry.StopOnError);
                break;
            case EntryTypes.AwaitRoutine:
                currentRoutine = entry.Routine;
                break;
            default:
                // Builds a fresh enumerator each time, so the wait works again after a restart or
                // jump.
                currentRoutine = Waiting(entry).GetEnumerator();
                break;
        }
    }

    /// <summary>Waits that may never end are polled frame by frame, so that the time-out is tested meanwhile.</summary>
    private static IEnumerable<object?> Waiting(Entry entry) =>
        entry.Type switch
        {
            EntryTypes.WaitForSeconds => [Wait.Seconds(entry.Seconds)],
            EntryTypes.WaitForSecondsRealtime => [Wait.RealSeconds(entry.Seconds)],
            EntryTypes.WaitForEndOfFrame => [Wait.EndOfFrame],
            EntryTypes.WaitForFixedStep => [Wait.FixedStep],
            EntryTypes.WaitUntil => Poll(entry.Condition!),
            EntryTypes.WaitWhile => Poll(() => !entry.Condition!()),
            EntryTypes.WaitForCallback => AwaitCallback(entry.CallCallback!),
            _ => throw new NotSupportedException(entry.Type.ToString()),
        };

    private static IEnumerable<object?> Poll(Func<bool> isOver)
    {
        // Always at least a frame, or a restarting sequence whose wait is over at once would never yield.
        do yield return null;
        while (!isOver());
    }

    /// <summary>
    /// Not an iterator itself, so the wait object is created as the entry executes and not at the
    /// first poll.
    /// </summary>
    private static IEnumerable<object?> AwaitCallback(Action<Action> callCallback)
    {
        var wait = new WaitForCallback(callCallback);
        return Poll(() => wait.IsOver);
    }

    /// <summary>
    /// A jump drops the wait in progress but leaves the time-out armed. If the label is missing and
    /// stopOnError is false, the sequence goes on from where it was.
    /// </summary>
    private void TryGotoLabel(object? label, bool stopOnError)
    {
        var index = GetLabelIndex(label);
        if (index >= 0)
        {
            (currentEntryIndex, currentRoutine) = (index, null);
            Trace($"executed gotoLabel: {label}");
            return;
        }
        if (debug)
            Fail($"failed gotoLabel: {label ?? "<null>"}{(stopOnError ? "" : ", continue execution")}");
        if (stopOnError)
            Stop();
    }

    /// <summary>
    /// Keeps runNumber, so the next run gets a different number and late callbacks can be told
    /// apart.
    /// </summary>
    private void ResetRun()
    {
        currentEntryIndex = -1;
        (owner, worker, currentRoutine, actionOnTimeout) = (null, null, null, null);
    }

    private string Prefix =>
        $"[{DEBUG_NAME}{(owner is null ? "" : "@" + owner.Name)}] {(IsStopped() ? "" : $"entry {currentEntryIndex}: ")}";

    private void Trace(string message)
    {
        if (debug)
            Log.Info(Prefix + message);
    }

    /// <summary>
    /// Logs even without debug, and returns the sequence so that chained calls go on after a
    /// failure.
    /// </summary>
    private RoutineSequence Fail(string message)
    {
        Log.Error(Prefix + message);
        return this;
    }
}
