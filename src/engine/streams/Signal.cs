using R3;

namespace Hexhold.Engine;

/// <summary>A stream of values pushed by its owner. After completion or disposal it is silent and never throws.</summary>
public class Signal<T>(bool replayLast = false) : Observable<T>, IDisposable
{
    private readonly List<Subscription> _subscriptions = [];
    private int _deliveries;
    private bool _hasGaps;
    private bool _isCompleted;
    private bool _hasLast;
    private T _last = default!;

    public bool HasObservers => ObserverCount > 0;

    public int ObserverCount { get; private set; }

    public bool IsDisposed { get; private set; }

    /// <summary>Tells the present observers, in order of subscription. They may push again from inside.</summary>
    public void OnNext(T value)
    {
        if (IsDisposed || _isCompleted)
            return;
        if (replayLast)
            (_hasLast, _last) = (true, value);
        _deliveries++;
        for (int i = 0, count = _subscriptions.Count; i < count; i++)
            _subscriptions[i].Observer?.OnNext(value);
        _deliveries--;
        CloseGaps();
    }

    /// <summary>Ends the stream, for present observers and for later ones.</summary>
    public void OnCompleted()
    {
        if (IsDisposed || _isCompleted)
            return;
        _isCompleted = true;
        foreach (var subscription in _subscriptions.ToArray())
            subscription.Observer?.OnCompleted(Result.Success);
    }

    /// <summary>Drops the observers without telling them.</summary>
    public void Dispose()
    {
        IsDisposed = true;
        foreach (var subscription in _subscriptions.ToArray())
            subscription.Dispose();
    }

    protected override IDisposable SubscribeCore(Observer<T> observer)
    {
        if (IsDisposed)
            return Disposable.Empty;
        var subscription = new Subscription(this, observer);
        _subscriptions.Add(subscription);
        ObserverCount++;
        if (_hasLast)
            observer.OnNext(_last);
        if (_isCompleted)
            observer.OnCompleted(Result.Success);
        return subscription;
    }

    private void CloseGaps()
    {
        if (!_hasGaps || _deliveries > 0)
            return;
        _subscriptions.RemoveAll(static subscription => subscription.Observer is null);
        _hasGaps = false;
    }

    private sealed class Subscription(Signal<T> signal, Observer<T> observer) : IDisposable
    {
        public Observer<T>? Observer { get; private set; } = observer;

        public void Dispose()
        {
            if (Observer is null)
                return;
            Observer = null;
            signal.ObserverCount--;
            signal._hasGaps = true;
            signal.CloseGaps();
        }
    }
}

/// <summary>A <see cref="Signal{T}"/> that only says that something happened.</summary>
public sealed class Signal(bool replayLast = false) : Signal<Unit>(replayLast)
{
    public void OnNext() => OnNext(Unit.Default);
}
