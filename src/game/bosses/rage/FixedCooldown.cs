namespace Hexhold.Bosses;

/// <summary>A wait of fixed length, read off the clock.</summary>
public class FixedCooldown : Cooldown
{
    public float cooldown = 1;

    /// <summary>Ready at once the first time.</summary>
    public bool skipCooldownOnStart;

    /// <summary>Added to the first wait.</summary>
    internal float _startCooldown;

    private float _cooldownStartTime;

    // Kept apart from the start time, where rounding could leave a skipped wait a hair short.
    private float _headStart;

    private float Elapsed => Time.Now - _cooldownStartTime + _headStart;

    public override void InitBehavior()
    {
        _cooldownStartTime = Time.Now;
        _headStart = skipCooldownOnStart ? cooldown : -_startCooldown;
    }

    public override float GetCooldownTime() => cooldown + _startCooldown;

    public override void SetCooldownTime(TimeSpan time) => cooldown = (float)time.TotalSeconds;

    public override float GetRemainTime() => MathF.Max(0, cooldown - Elapsed);

    public override void RestartCooldown()
    {
        _startCooldown = _headStart = 0;
        _cooldownStartTime = Time.Now;
    }

    public override bool IsReady() => Elapsed >= cooldown;
}
