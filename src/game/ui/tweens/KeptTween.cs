namespace Hexhold.UI;

/// <summary>Tweens that a component makes once and runs again for each command; they die with their owner.</summary>
public static class KeptTween
{
    public static Tween<float> Of(Component owner, Func<float> get, Action<float> set) =>
        Park(Tween.To(get, set, get(), 1f), owner);

    public static Tween<int> Of(Component owner, Func<int> get, Action<int> set) =>
        Park(Tween.To(get, set, get(), 1f), owner);

    public static Tween<Vector3> Of(Component owner, Func<Vector3> get, Action<Vector3> set) =>
        Park(Tween.To(get, set, get(), 1f), owner);

    /// <summary>A tween that hands its eased progress to <paramref name="step"/>.</summary>
    public static Tween<float> Progress(Component owner, Action<float> step) => Of(owner, () => 0f, step);

    /// <summary>Starts the tween over with new values, taking over from whatever it was doing.</summary>
    public static Tween<T> Run<T>(this Tween<T> tween, T from, T to, float duration, float delay = 0f)
        where T : struct
    {
        tween.ChangeValues(from, to, duration);
        tween.Restart(true, delay);
        return tween;
    }

    /// <summary>Runs a progress tween from 0 to 1 with the duration and curve of <paramref name="ease"/>.</summary>
    public static Tween<float> Run(this Tween<float> tween, EaseParameters ease) =>
        tween.SetEase(ease).Run(0f, 1f, ease.duration);

    private static T Park<T>(T tween, Component owner)
        where T : Tween
    {
        tween.Keep().BindTo(owner).Pause();
        return tween;
    }
}
