namespace Hexhold.UI;

/// <summary>Remembers the second last shown, so that a timer's text is built once a second and not every frame.</summary>
public struct Countdown
{
    private int? _seconds;

    public readonly string Hours => Helper.ConvertDateTo_HHMMSS(_seconds ?? 0);

    /// <summary>Minutes and seconds, with the hours only while there are any.</summary>
    public readonly string Brief => _seconds >= 3600 ? Hours : $"{(_seconds ?? 0) / 60}:{(_seconds ?? 0) % 60:00}";

    public readonly string Days => Helper.ConvertDateTo_DDHHMMSS(_seconds ?? 0);

    /// <summary>Takes the time and tells whether its text differs from the last.</summary>
    public bool Changed(float seconds)
    {
        var before = _seconds;
        _seconds = Math.Max(0, (int)seconds);
        return _seconds != before;
    }
}
