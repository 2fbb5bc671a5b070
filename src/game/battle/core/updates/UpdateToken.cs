namespace Hexhold.BattleCore;

/// <summary>One per-frame action of the battle. Its owner keeps it, switches it on and off and destroys it.</summary>
public sealed class UpdateToken(UpdateRank rank, Action<UpdateToken> action, bool enabled)
{
    public Action<UpdateToken> action = action;
    public UpdateRank rank = rank;
    public bool enabled = enabled;
    public bool destroyed;

    /// <summary>The game time at the start of the current pass.</summary>
    public float timeNow;
    public float deltaTime;

    public void Destroy()
    {
        enabled = false;
        destroyed = true;
    }

    /// <summary>Runs the action if enabled, and tells whether the token is to be kept.</summary>
    public bool TryExecute(float timeNow, float deltaTime)
    {
        if (destroyed)
            return false;
        if (!enabled)
            return true;
        this.timeNow = timeNow;
        this.deltaTime = deltaTime;
        try
        {
            action(this);
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
        return !destroyed;
    }
}
