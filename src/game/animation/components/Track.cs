using static Hexhold.Animation.Limits.Const;

namespace Hexhold.Animation;

/// <summary>The components of one object, as a tracker drives them. The first one's state chooses each command.</summary>
public sealed class Track
{
    public string Name = "";
    public SceneObject? SceneObject;
    public AABase[] Components = [];
    public PlayCommands ifPlaying = PlayCommands.none;
    public PlayCommands ifPaused = PlayCommands.none;
    public PlayCommands ifStopped = PlayCommands.none;
    public List<TrackEvent> Events = [];

    /// <summary>Orders events of the same moment, lower first.</summary>
    public int goLevel;

    /// <summary>The cycle time up to which the components have been advanced in the update under way.</summary>
    internal int lastEventTime;

    /// <summary>Whether a command has reached the track in the update under way.</summary>
    private bool _isTouched;

    public AATracker? Tracker { get; internal set; }

    public bool ApplyCommandOnStart()
    {
        _isTouched = true;
        lastEventTime = 0;
        var command = Choose(ifStopped, ifPaused, ifPlaying);
        if (command == PlayCommands.none)
            return true;
        foreach (var component in Components)
            if (!component.Apply(command, component.State, 0))
                return false;
        return true;
    }

    internal PlayCommands Choose(PlayCommands stopped, PlayCommands paused, PlayCommands playing) =>
        Components[0].State switch
        {
            PlayStates.STOPPED => stopped,
            PlayStates.PAUSED => paused,
            _ => playing,
        };

    /// <summary>Advances the components to a moment of the cycle and gives them a command there.</summary>
    internal bool ApplyCommand(PlayCommands command, int time, int frameStart)
    {
        var delta = time - (_isTouched ? lastEventTime : frameStart);
        _isTouched = true;
        lastEventTime = time;
        var state = Components[0].State;
        foreach (var component in Components)
            if (!component.Apply(command, state, delta))
                return false;
        return true;
    }

    /// <summary>Hands the components whatever the frame's events have left of its time.</summary>
    internal void FinishFrame(int frameEnd, int frameDelta)
    {
        var wasTouched = _isTouched;
        _isTouched = false;
        var delta = wasTouched ? frameEnd - lastEventTime : frameDelta;
        if (wasTouched && delta < MicroTime)
            return;
        foreach (var component in Components)
            if (component.State != PlayStates.STOPPED)
                component.UpdateAnimationState(delta);
    }
}
