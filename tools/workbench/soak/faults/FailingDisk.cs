/*
 * Gives each open, read, write, move, delete and flush a number within the current phase, and
 * throws where the fault applies. Each of them passes through Count before the real operation, so
 * a failing call has no effect, except that a write still leaves half its bytes. Without a fault
 * it only counts, and FaultSoak derives from CallsByPhase which calls to fail.
 */
namespace Hexhold.Workbench;

/// <summary>Counts the calls that reach the data directory and, given a fault, fails those that it covers.</summary>
internal sealed class FailingDisk(Fault? fault) : Disk
{
    private FaultPhase _phase;
    private int _calls;

    public Dictionary<FaultPhase, int> CallsByPhase { get; } = [];

    /// <summary>
    /// A phase may be entered more than once, and each entry counts from 0 again.
    /// </summary>
    public void Enter(FaultPhase phase) => (_phase, _calls) = (phase, 0);

    public override FileStream Open(string path, FileMode mode, FileAccess access)
    {
        Count(isWrite: mode == FileMode.Create);
        return new FailingFile(path, mode, access, this);
    }

    public override void Move(string from, string to)
    {
        Count(isWrite: true);
        base.Move(from, to);
    }

    public override void Delete(string path)
    {
        Count(isWrite: true);
        base.Delete(path);
    }

    public override void Flush(FileStream file)
    {
        Count(isWrite: true);
        base.Flush(file);
    }

    private void Count(bool isWrite)
    {
        var call = _calls++;
        // The longest entry of a phase is kept: entries of 7, 9 and 5 calls leave 9, for calls 0
        // to 8.
        CallsByPhase[_phase] = Math.Max(_calls, CallsByPhase.GetValueOrDefault(_phase));
        // Phases compare in declared order, then calls: for a fault at call 2 of Save, call 1 of
        // Save returns here and call 0 of Spare goes on.
        if (fault is null || (_phase, call).CompareTo((fault.Phase, fault.Call)) < 0)
            return;
        var fails = fault.Span switch
        {
            FaultSpan.Once => _phase == fault.Phase && call == fault.Call,
            FaultSpan.FullForAWhile => _phase == fault.Phase && isWrite,
            _ => true,
        };
        if (fails)
            throw new IOException($"The disk fails at call {call} of phase {_phase}.");
    }

    private sealed class FailingFile(string path, FileMode mode, FileAccess access, FailingDisk disk)
        : FileStream(path, mode, access, FileShare.ReadWrite | FileShare.Delete, bufferSize: 0)
    {
        public override int Read(byte[] buffer, int offset, int count)
        {
            disk.Count(isWrite: false);
            return base.Read(buffer, offset, count);
        }

        // The other ways of writing end up here in a derived stream. A disk that fills takes what still fits.
        public override void Write(byte[] buffer, int offset, int count)
        {
            // Half is rounded down: of 5 bytes 2 are written, of 1 none.
            try
            {
                disk.Count(isWrite: true);
            }
            catch (IOException)
            {
                base.Write(buffer, offset, count / 2);
                throw;
            }
            base.Write(buffer, offset, count);
        }
    }
}
