namespace Hexhold.UI;

/// <summary>Plays an animation state and turns the event inside it into a stream.</summary>
public sealed class ObservableAnimationEvent : Component
{
    internal string _animationName = "";
    internal Action? _onPlay;

    private readonly Signal<Nothing> _animationEventSubject = new();

    public Observable<Nothing> onEventFires => _animationEventSubject;

    protected override void OnDestroy() => _animationEventSubject.Dispose();

    public void Play()
    {
        Object.Require<Animator>().Play(_animationName);
        _onPlay?.Invoke();
    }

    /// <summary>Called by the animation at its event point.</summary>
    public void EventHandler() => _animationEventSubject.OnNext(default);
}
