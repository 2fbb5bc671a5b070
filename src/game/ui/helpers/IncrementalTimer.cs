namespace Hexhold.UI;

/// <summary>An interval that its owner polls every frame. A check triggers at most once and keeps the phase.</summary>
public struct IncrementalTimer(float interval)
{
    public float seconds;
    public float interval = interval;
    private bool _isReset;

    public void Reset()
    {
        _isReset = true;
        seconds = 0f;
    }

    /// <summary>Makes the next check trigger.</summary>
    public void PrepareToTrigger() => seconds = interval;

    public bool IsTriggered(float timeIncrement) => IsTriggered(interval, timeIncrement);

    public bool IsTriggered(float interval, float timeIncrement)
    {
        if (interval <= 0f)
            return false;
        _isReset = false;
        seconds += timeIncrement;
        if (seconds < interval)
            return false;
        seconds = (seconds - interval) % interval;
        return true;
    }

    public bool IsResetOrTriggered(float timeIncrement) => IsResetOrTriggered(interval, timeIncrement);

    /// <summary>
    /// Like <see cref="IsTriggered(float, float)"/>, but the first check after a reset always triggers.
    /// </summary>
    public bool IsResetOrTriggered(float interval, float deltaTime)
    {
        if (!_isReset)
            return IsTriggered(interval, deltaTime);
        _isReset = false;
        seconds += deltaTime;
        return true;
    }
}
