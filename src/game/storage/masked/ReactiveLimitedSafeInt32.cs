/*
 * Holds an integer between Min and Max and announces its changes to subscribers. An assignment to
 * Value is limited first and then compared with the stored value, and only a difference reaches
 * the signal that SubscribeCore creates on first use. Dispose completes the subscribers and turns
 * later ones away.
 */
namespace Hexhold.Storage;

/// <summary>An observable masked integer that stays between two limits.</summary>
public class ReactiveLimitedSafeInt32 : Observable<SafeInt32>, IDisposable
{
    private SafeInt32 _value;
    private bool _isDisposed;
    private Signal<SafeInt32>? _publisher;

    public ReactiveLimitedSafeInt32(int value, int min, int max)
    {
        Min = min;
        Max = max;
        // Goes through the clamping setter, so Min and Max must be set before it.
        Value = value;
    }

    public SafeInt32 Min { get; }
    public SafeInt32 Max { get; }
    public bool HasValue { get; private set; }

    public SafeInt32 Value
    {
        get => _value;
        set
        {
            var limited =
                value < Min ? Min
                : value > Max ? Max
                : value;
            HasValue = true;
            // With limits 0 and 5 and 5 stored, assigning 9 is cut to 5 and notifies nobody.
            if (limited == _value)
                return;
            _value = limited;
            _publisher?.OnNext(limited);
        }
    }

    public void Dispose()
    {
        _isDisposed = true;
        _publisher?.OnCompleted();
        _publisher = null;
    }

    protected override IDisposable SubscribeCore(Observer<SafeInt32> observer)
    {
        if (_isDisposed)
        {
            observer.OnCompleted();
            return Disposable.Empty;
        }
        _publisher ??= new Signal<SafeInt32>();
        var subscription = _publisher.Subscribe(observer.OnNext, observer.OnCompleted);
        // The signal passes on only later changes, so a new subscriber is handed the current value
        // here.
        observer.OnNext(_value);
        return subscription;
    }
}
