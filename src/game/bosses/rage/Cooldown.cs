namespace Hexhold.Bosses;

/// <summary>Tells when an action may run again. All times are seconds of game time.</summary>
public abstract class Cooldown : Component, IInitiableBehavior
{
    public abstract void InitBehavior();

    /// <summary>The length of the present wait.</summary>
    public abstract float GetCooldownTime();

    public abstract void SetCooldownTime(TimeSpan time);

    public abstract float GetRemainTime();

    public abstract void RestartCooldown();

    public abstract bool IsReady();
}
