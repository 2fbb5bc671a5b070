/*
 * Drives iterators across frames from one shared list. Start runs the first step at once and lists
 * the routine if it is still running; ResumeAll then tries the listed ones, and IsDue decides by
 * what each last yielded. Advance works through a stack of nested iterators until one yields
 * something that is not an iterator. Stop only clears a flag, and the end-of-frame pass removes
 * the entry.
 */
namespace Hexhold.Engine;

/// <summary>An iterator that runs a step at a time across frames. Another routine can wait for it.</summary>
public sealed class Routine : Wait
{
    private static readonly List<Routine> _running = [];

    private readonly Stack<IEnumerator> _calls = new(1);
    private Wait? _wait;
    private double _deadline;
    private int _yieldedFrame;

    internal Routine(IEnumerator steps) => _calls.Push(steps);

    public bool IsRunning { get; private set; }

    public override bool IsOver => !IsRunning;

    internal static Routine Finished { get; } = new(Array.Empty<object>().GetEnumerator());

    public void Stop() => IsRunning = false;

    internal void Start()
    {
        IsRunning = true;
        Resume(null, isFirstStep: true);
        if (IsRunning)
            _running.Add(this);
    }

    /// <summary>Resumes the routines that wait for a point of the frame, or with null all the others that are due.</summary>
    internal static void ResumeAll(Wait? point)
    {
        // The count is taken beforehand, so routines started during this pass are not resumed in
        // it.
        for (int i = 0, count = _running.Count; i < count; i++)
            _running[i].Resume(point);
        if (point == EndOfFrame)
            _running.RemoveAll(static routine => !routine.IsRunning);
    }

    internal static void Reset() => _running.Clear();

    private void Resume(Wait? point, bool isFirstStep = false)
    {
        try
        {
            if (IsRunning && (isFirstStep || IsDue(point)))
                Advance();
        }
        catch (Exception exception)
        {
            // This also makes IsOver true, so a routine waiting for this one goes on after the
            // failure.
            Stop();
            Log.Exception(exception);
        }
    }

    private bool IsDue(Wait? point)
    {
        if (point is not null || _wait == EndOfFrame || _wait == FixedStep)
            return _wait == point;
        // A routine that yields null in frame 10 is not due before frame 11.
        if (_yieldedFrame == Time.Frame)
            return false;
        return _wait is Duration duration ? duration.Now >= _deadline : _wait?.IsOver ?? true;
    }

    private void Advance()
    {
        while (IsRunning && _calls.TryPeek(out var steps))
        {
            if (!steps.MoveNext())
            {
                // The caller below continues in the same frame, without a wait in between.
                _calls.Pop();
            }
            else if (steps.Current is IEnumerator nested)
            {
                _calls.Push(nested);
            }
            else
            {
                _wait = steps.Current as Wait;
                _deadline = (_wait as Duration)?.Deadline ?? 0;
                _yieldedFrame = Time.Frame;
                return;
            }
        }
        Stop();
    }
}
