namespace Hexhold.Animation;

/// <summary>Subscribers to the frame's time.</summary>
public sealed class AnimationUpdateSubscription() : CallbackList<AnimationUpdateDelegate>(8)
{
    /// <summary>Delivers the delta until the list shrinks or a subscriber fails; the rest then wait for the next frame.</summary>
    public void Invoke(int deltaTime)
    {
        var count = Count;
        try
        {
            for (var i = 0; i < count && Count >= count; i++)
                _invocationList[i](deltaTime);
        }
        catch (Exception exception)
        {
            Log.Exception(exception);
        }
    }
}
