namespace Hexhold.App;

/// <summary>A scripted flow: steps are appended by chained calls and then run as one routine on an owner.</summary>
public sealed partial class RoutineSequence
{
    private readonly List<Entry> entries = new(16);

    private enum EntryTypes
    {
        Action,
        StartRoutine,
        AwaitRoutine,
        WaitForSeconds,
        WaitForSecondsRealtime,
        WaitForEndOfFrame,
        WaitForFixedStep,
        WaitUntil,
        WaitWhile,
        WaitForCallback,
        StopIf,
        SetTimeoutAction,
        ClearTimeoutAction,
        Restart,
        Label,
        GotoLabel,
    }

    public RoutineSequence action(Action? action) => Add(new(EntryTypes.Action, Action: action));

    /// <summary>Starts a routine on the owner without waiting for it.</summary>
    public RoutineSequence startRoutine(IEnumerator routine) => Add(new(EntryTypes.StartRoutine, routine));

    public RoutineSequence awaitRoutine(IEnumerator routine) => Add(new(EntryTypes.AwaitRoutine, routine));

    public RoutineSequence waitForSeconds(float seconds) => Add(new(EntryTypes.WaitForSeconds, Seconds: seconds));

    public RoutineSequence waitForSecondsRealtime(float seconds) =>
        Add(new(EntryTypes.WaitForSecondsRealtime, Seconds: seconds));

    public RoutineSequence waitForEndOfFrame() => Add(new(EntryTypes.WaitForEndOfFrame));

    public RoutineSequence waitForFixedStep() => Add(new(EntryTypes.WaitForFixedStep));

    public RoutineSequence waitUntil(Func<bool> condition) => Add(new(EntryTypes.WaitUntil, Condition: condition));

    public RoutineSequence waitWhile(Func<bool> condition) => Add(new(EntryTypes.WaitWhile, Condition: condition));

    /// <summary>Hands out a completion action and waits until it is called.</summary>
    public RoutineSequence waitForCallback(Action<Action> callCallback) =>
        Add(new(EntryTypes.WaitForCallback, CallCallback: callCallback));

    public RoutineSequence stopIf(Func<bool>? condition) => Add(new(EntryTypes.StopIf, Condition: condition));

    /// <summary>Arms an action that runs once if the sequence is still going after this much real time.</summary>
    public RoutineSequence setTimeoutAction(float seconds, Action? action) =>
        Add(new(EntryTypes.SetTimeoutAction, Action: action, Seconds: seconds));

    public RoutineSequence clearTimeoutAction() => Add(new(EntryTypes.ClearTimeoutAction));

    /// <summary>Jumps back to where the run started.</summary>
    public RoutineSequence restart() => Add(new(EntryTypes.Restart));

    /// <summary>Marks a place to jump to; labels are compared by identity.</summary>
    public RoutineSequence Label(object label) => Add(new(EntryTypes.Label, Label: label));

    public RoutineSequence gotoLabel(object? label, bool stopOnError = true) =>
        Add(new(EntryTypes.GotoLabel, Label: label, StopOnError: stopOnError));

    public RoutineSequence Concat(params RoutineSequence?[] sequences)
    {
        foreach (var sequence in sequences)
            if (sequence != null && sequence != this)
                entries.AddRange(sequence.entries);
        return this;
    }

    public int GetLabelIndex(object? label) =>
        entries.FindIndex(entry => entry.Type == EntryTypes.Label && ReferenceEquals(entry.Label, label));

    private RoutineSequence Add(Entry entry)
    {
        entries.Add(entry);
        return this;
    }

    private readonly record struct Entry(
        EntryTypes Type,
        IEnumerator? Routine = null,
        Action? Action = null,
        float Seconds = 0,
        Func<bool>? Condition = null,
        Action<Action>? CallCallback = null,
        object? Label = null,
        bool StopOnError = false
    );
}
