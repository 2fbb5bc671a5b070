using R3;

namespace Hexhold.Engine;

/// <summary>The frame loop and its clocks as streams.</summary>
public static class Streams
{
    public static Observable<Unit> EveryFixedUpdate => Fixed;

    public static Observable<Unit> EveryUpdate => Update;

    public static Observable<Unit> EveryLateUpdate => Late;

    public static Observable<Unit> EveryEndOfFrame => EndOfFrame;

    /// <summary>How many frame subscriptions and timers are live, for finding leaks.</summary>
    public static int SubscriptionCount =>
        Fixed.ObserverCount + Update.ObserverCount + Late.ObserverCount + EndOfFrame.ObserverCount;

    internal static Signal Fixed { get; private set; } = new();
    internal static Signal Update { get; private set; } = new();
    internal static Signal Late { get; private set; } = new();
    internal static Signal EndOfFrame { get; private set; } = new();

    /// <summary>Fires once, that long after subscribing, and completes.</summary>
    public static Observable<Unit> Timer(float seconds, TimeBase timeBase = TimeBase.Scaled) =>
        Interval(seconds, timeBase).Take(1);

    /// <summary>Fires after each period, at most once a frame or step, without drifting.</summary>
    public static Observable<Unit> Interval(float seconds, TimeBase timeBase = TimeBase.Scaled) =>
        Observable.Defer(() =>
        {
            var fixedNow = 0.0;
            var due = Now() + seconds;
            return (timeBase == TimeBase.Fixed ? Fixed : Update).Where(_ =>
            {
                fixedNow += Time.FixedDelta;
                if (Now() < due - 1e-6)
                    return false;
                due = Math.Max(due + seconds, Now());
                return true;
            });

            double Now() =>
                timeBase switch
                {
                    TimeBase.Scaled => Time.PreciseNow,
                    TimeBase.Real => Time.PreciseReal,
                    _ => fixedNow,
                };
        });

    /// <summary>Runs an ownerless routine for each subscriber and fires when it ends. Unsubscribing stops it.</summary>
    public static Observable<Unit> FromRoutine(Func<IEnumerator> steps) =>
        Observable.Create<Unit>(observer =>
        {
            var routine = new Routine(RunAndReport(steps(), observer));
            routine.Start();
            return Disposable.Create(routine.Stop);
        });

    internal static void Reset() => (Fixed, Update, Late, EndOfFrame) = (new(), new(), new(), new());

    private static IEnumerator RunAndReport(IEnumerator steps, Observer<Unit> observer)
    {
        yield return steps;
        observer.OnNext(Unit.Default);
        observer.OnCompleted();
    }
}
