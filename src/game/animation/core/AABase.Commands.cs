/*
 * Runs a component's play commands through a table of handlers indexed by command and state.
 * UpdateAnimationState looks up the handler each frame, and Apply does so at once for a command
 * just given. A command that takes several frames stays in Command until its handler reaches the
 * end and calls Settle or Stop. The helpers move the clock first and draw afterwards, so
 * AnimationUpdate sees the new time.
 */
using static Hexhold.Animation.Limits.Const;
using static Hexhold.Animation.PlayCommands;
using static Hexhold.Animation.PlayStates;

namespace Hexhold.Animation;

public abstract partial class AABase
{
    /// <summary>Applies a frame's time to a component; false when its command failed.</summary>
    public delegate bool StateUpdateHandler(AABase component, int DT);

    /// <summary>By command, then by state. The handlers keep nothing, so all components share one table.</summary>
    private static readonly StateUpdateHandler[,] StateUpdateHandlers = InitHandlers();

    /// <summary>The one per-frame entry of a component.</summary>
    public void UpdateAnimationState(int DT) => StateUpdateHandlers[(int)Command, (int)State](this, DT);

    /// <summary>Gives the component a command and handles it at once, as in the given state.</summary>
    internal bool Apply(PlayCommands command, PlayStates state, int DT)
    {
        // Stored before the call because PlayKeepingCommand reads it back.
        Command = command;
        return StateUpdateHandlers[(int)command, (int)state](this, DT);
    }

    private static StateUpdateHandler[,] InitHandlers()
    {
        // The sizes rely on none and PLAYING having the highest values of their enums. Each row
        // lists its handlers in the order of the state values: stopped, paused, playing. A cell
        // left out would be null and throw when called.
        var table = new StateUpdateHandler[(int)none + 1, (int)PLAYING + 1];
        StateUpdateHandler play = (c, _) => c.Play();
        StateUpdateHandler stop = (c, _) => c.Stop();
        // Ends the command without changing the state.
        StateUpdateHandler drop = (c, _) => c.Settle(c.State);
        StateUpdateHandler start = (c, _) => c.PlayKeepingCommand();
        StateUpdateHandler carryOn = (c, _) => c.Unpause();

        Row(PLAY_from_start, play, play, play);
        // The first two handlers only get the component playing and leave the command in place, so
        // the third takes over on the next update.
        Row(PLAY_to_end_and_STOP, start, carryOn, (c, dt) => c.RunToEndAndStop(dt));
        Row(PLAY_to_end_and_PAUSE, start, carryOn, (c, dt) => c.RunAndPause(dt, MicroTime));
        Row(PLAY_to_start_and_PAUSE, start, carryOn, (c, dt) => c.RunAndPause(dt, 0));
        Row(STOP, drop, stop, stop);
        Row(PAUSE, drop, (c, _) => c.Settle(PAUSED) && c.ForcedRedraw(), (c, dt) => c.Pause(dt));
        Row(RESUME, drop, (c, _) => c.Unpause() && c.Settle(PLAYING), drop);
        Row(
            JUMP_to_end_and_PAUSE,
            (c, _) => c.Play() && c.JumpToEnd(),
            (c, _) => c.JumpToEnd(),
            (c, dt) => c.Run(dt) && c.JumpToEnd()
        );
        Row(
            JUMP_to_start_and_PAUSE,
            (c, _) => c.Play() && c.JumpToStart(),
            (c, _) => c.JumpToStart(),
            (c, dt) => c.Run(dt) && c.JumpToStart()
        );
        Row(none, (_, _) => true, (c, _) => c.ForcedRedraw(), (c, dt) => c.Run(dt));
        return table;

        void Row(PlayCommands command, params StateUpdateHandler[] byState)
        {
            for (var state = 0; state < byState.Length; state++)
                table[(int)command, state] = byState[state];
        }
    }

    private bool Settle(PlayStates state)
    {
        State = state;
        Command = none;
        return true;
    }

    private bool Run(int delta)
    {
        Advance(delta);
        AnimationUpdate();
        return true;
    }

    private bool Redraw()
    {
        // With both times equal and a zero delta, the drawing does not take a jump or a resume for
        // elapsed time.
        LastTime = Time;
        DeltaTime = 0;
        AnimationUpdate();
        return true;
    }

    /// <summary>
    /// Paused components are drawn again only while the animator's flag is up, as
    /// SetProjectedAltitude raises it when the height changes.
    /// </summary>
    private bool ForcedRedraw() => !Animator.forceUpdatePaused || Redraw();

    private bool PlayKeepingCommand()
    {
        // Play rewinds and clears Command, so without this copy a run to the end would turn into
        // endless play.
        var command = Command;
        if (!Play())
            return false;
        Command = command;
        return true;
    }

    private bool Unpause()
    {
        Redraw();
        State = PLAYING;
        return true;
    }

    private bool Pause(int delta)
    {
        Advance(delta);
        if (delta > 0)
            AnimationUpdate();
        return Settle(PAUSED);
    }

    /// <summary>
    /// A period of 1000 at phase 950 ends within a delta of 50 or more. A component without a
    /// duration counts as ended at once.
    /// </summary>
    private bool EndsWithin(int delta) => Duration <= 0 || Phase + delta >= Duration;

    private bool RunToEndAndStop(int delta)
    {
        if (!EndsWithin(delta))
            return Run(delta);
        // The last frame is drawn MicroTime short of the end, since at exactly Duration the phase
        // wraps to 0 and shows the start. If the phase is already past that point the step is
        // negative, and Advance ignores it.
        if (Duration > 0)
            Run(Duration - Phase - MicroTime);
        return Stop();
    }

    private bool RunAndPause(int delta, int shortOfNextPeriod)
    {
        if (!EndsWithin(delta))
            return Run(delta);
        // A shortfall of MicroTime holds the end of this period, and 0 lands on the start of the
        // next.
        if (Duration > 0)
            Advance(Duration - Phase - shortOfNextPeriod);
        AnimationUpdate();
        return Settle(PAUSED);
    }

    private bool JumpToEnd() => JumpAndPause(Duration - Phase - MicroTime);

    /// <summary>
    /// Goes forward to the next period's start, so Time does not run back. With a duration of 400
    /// and Time 500 the phase is 100, the jump is 300, and Time 800 has phase 0.
    /// </summary>
    private bool JumpToStart() => JumpAndPause(Phase > 0 ? Duration - Phase : 0);

    private bool JumpAndPause(int distance)
    {
        if (Duration < MicroTime)
            AnimationUpdate();
        else if (distance > 0)
        {
            Time += distance;
            Redraw();
        }
        else if (State == PAUSED)
            ForcedRedraw();
        return Settle(PAUSED);
    }
}
