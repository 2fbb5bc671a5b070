namespace Hexhold.Animation;

/// <summary>A command that a tracker sends to a track at one moment of its cycle.</summary>
public sealed class TrackEvent
{
    public string Name = "";
    public PlayCommands ifPlaying = PlayCommands.none;
    public PlayCommands ifPaused = PlayCommands.none;
    public PlayCommands ifStopped = PlayCommands.none;

    /// <summary>Milliseconds into the tracker's cycle.</summary>
    public int Time;

    /// <summary>The same moment in seconds, for authoring.</summary>
    public float Delay
    {
        get => AATime.ToSeconds(Time);
        set => Time = AATime.ToInt(value);
    }

    public Track Track { get; internal set; } = null!;

    public bool ApplyCommand(int lowTime)
    {
        var command = Track.Choose(ifStopped, ifPaused, ifPlaying);
        return command == PlayCommands.none || Track.ApplyCommand(command, Time, lowTime);
    }
}
