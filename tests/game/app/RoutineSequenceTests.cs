/*
 * Drives RoutineSequence, a chain of steps that is built fluently and then run on an owner
 * component, by moving game time on by hand. Steps append letters to the shared _trace through
 * Mark, so one string tells which steps ran, in what order and how often. A test builds a chain,
 * starts it with RunOn, lets time pass with Step or Seconds, and then checks the trace, often
 * together with isRunning.
 */
namespace Hexhold.Tests.App;

public sealed class RoutineSequenceTests : EngineTest
{
    private readonly Component _owner;
    private string _trace = "";

    public RoutineSequenceTests() => _owner = SceneObject.Create("Owner").Add<RoutineHelper>();

    [Fact]
    public void StepsRunAtOnceUpToAWaitAndLoopByLabel()
    {
        // A bare object equals only itself, so no other label can be mistaken for this one.
        object again = new();
        var sequence = new RoutineSequence()
            .action(Mark('a'))
            .Label(again)
            .action(Mark('b'))
            .waitForSeconds(1)
            .stopIf(() => _trace.Length > 2)
            .gotoLabel(again)
            .RunOn(_owner);
        // No time has passed yet: RunOn itself carries out the steps up to the first wait.
        Assert.Equal("ab", _trace);
        Seconds(1.1f);
        Assert.True(sequence.IsCurrentRunNumber(1));
        Seconds(2);
        // After the first wait the trace "ab" has length 2, so stopIf lets the jump happen and a
        // second b is written. After the second wait the length is 3, and the sequence stops.
        Assert.Equal(("abb", false), (_trace, sequence.isRunning));
        Assert.False(sequence.RunOn(_owner).IsCurrentRunNumber(1));
    }

    [Theory]
    [InlineData("until")]
    [InlineData("while")]
    [InlineData("callback")]
    public void ATimeoutEndsAWaitThatNeverWould(string wait)
    {
        var sequence = new RoutineSequence();
        // The action both leaves its mark and stops the sequence, which is why the x after the
        // wait must not appear.
        sequence.setTimeoutAction(2, Mark('t') + (() => sequence.Stop()));
        _ = wait switch
        {
            "until" => sequence.waitUntil(() => false),
            "while" => sequence.waitWhile(() => true),
            _ => sequence.waitForCallback(_ => { }),
        };
        sequence.action(Mark('x')).RunOn(_owner);
        // 1.9 seconds fall short of the timeout of 2, and the further 0.2 pass it.
        Seconds(1.9f);
        Assert.Equal("", _trace);
        Seconds(0.2f);
        Assert.Equal(("t", false), (_trace, sequence.isRunning));
    }

    [Fact]
    public void ASequenceRestartedFromItsOwnStepRunsOnlyOnce()
    {
        var sequence = new RoutineSequence();
        sequence
            .action(Mark('a'))
            .waitForSeconds(1)
            .action(() =>
            {
                // Only the first run restarts, or the sequence would loop. Run 1 writes a, run 2
                // writes a and b; a second b would mean that run 1 had gone on after its restart.
                if (sequence.runNumber == 1)
                    sequence.Stop().RunOn(_owner);
            })
            .action(Mark('b'))
            .RunOn(_owner);
        Seconds(3);
        Assert.Equal("aab", _trace);
    }

    [Fact]
    public void AJumpFromOutsideEndsTheWaitUnderWay()
    {
        object end = new();
        var sequence = new RoutineSequence().waitUntil(() => false).action(Mark('x')).Label(end).action(Mark('e'));

        // The jump comes while the endless wait is under way, and passes over the x that lies
        // between.
        sequence.RunOn(_owner).GotoLabel(end);
        Step();

        Assert.Equal(("e", false), (_trace, sequence.isRunning));
    }

    [Fact]
    public void ASequenceCutShortByItsOwnerBeingSwitchedOffCanRunAgain()
    {
        var sequence = new RoutineSequence().waitForSeconds(1).action(Mark('a')).RunOn(_owner);
        // Switching the owner off ends the run, and switching it on again does not resume it.
        _owner.Object.SetActive(false);
        _owner.Object.SetActive(true);
        Assert.False(sequence.isRunning);

        sequence.RunOn(_owner);
        Seconds(2);
        Assert.Equal("a", _trace);
    }

    [Fact]
    public void ALoopRoundAWaitThatIsAlreadyOverTakesAFrameForEachTurn()
    {
        new RoutineSequence()
            .action(Mark('a'))
            .stopIf(() => _trace.Length > 99)
            .waitUntil(() => true)
            .restart()
            .RunOn(_owner);
        // Without a frame for each turn, the loop would write 100 letters at once before stopIf
        // ended it.
        Step(2);
        Assert.InRange(_trace.Length, 2, 3);
    }

    private Action Mark(char letter) => () => _trace += letter;
}
