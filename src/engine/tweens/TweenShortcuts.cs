/*
 * Builds ready-bound tweens by wrapping a property of the target in a getter and a setter. Plain
 * moves go through Tween.To, while shakes and punches go through Wobble, which adds an offset to a
 * rest value instead of heading for an end. Binding to the target makes the tween kill itself at
 * its next step once the target is destroyed, before the setter is called again.
 */
namespace Hexhold.Engine;

/// <summary>Tweens of common properties. Each dies with its target.</summary>
public static class TweenShortcuts
{
    extension(SceneObject target)
    {
        // The getter runs at the first step, not here, so a delayed tween starts from wherever the
        // target is by then.
        public Tween<Vector3> TweenPosition(Vector3 end, float duration) =>
            Tween.To(() => target.Position, value => target.Position = value, end, duration).BindTo(target);

        public Tween<Vector3> TweenLocalPosition(Vector3 end, float duration) =>
            Tween.To(() => target.LocalPosition, value => target.LocalPosition = value, end, duration).BindTo(target);

        public Tween<Vector3> TweenScale(Vector3 end, float duration) =>
            Tween.To(() => target.LocalScale, value => target.LocalScale = value, end, duration).BindTo(target);

        public Tween<Vector3> TweenScale(float end, float duration) => target.TweenScale(new Vector3(end), duration);

        /// <summary>Shakes about the present scale, <paramref name="vibrato"/> times a second.</summary>
        public Tween ShakeScale(
            float duration,
            Vector3 strength,
            int vibrato = 10,
            float randomness = 90,
            bool fadeOut = true
        ) =>
            Shake(
                    () => target.LocalScale,
                    value => target.LocalScale = value,
                    duration,
                    strength,
                    vibrato,
                    randomness,
                    fadeOut
                )
                .BindTo(target);

        // Shake works on vectors, so the angle travels in X, the axis without drift, and follows
        // the plain sine.
        public Tween ShakeAngle(
            float duration,
            float strength,
            int vibrato = 10,
            float randomness = 90,
            bool fadeOut = true
        ) =>
            Shake(
                    () => new Vector3(target.LocalAngle, 0, 0),
                    value => target.LocalAngle = value.X,
                    duration,
                    new Vector3(strength, 0, 0),
                    vibrato,
                    randomness,
                    fadeOut
                )
                .BindTo(target);

        /// <summary>Swells by the amount and springs back.</summary>
        public Tween PunchScale(float amount, float duration) =>
            Wobble(
                    () => target.LocalScale,
                    value => target.LocalScale = value,
                    duration,
                    t => new Vector3(amount * MathF.Sin(t * MathF.Tau * 1.5f) * (1 - t) * (1 - t) * 1.4f)
                )
                .BindTo(target);
    }

    extension(RectObject target)
    {
        public Tween<Vector2> TweenAnchoredPosition(Vector2 end, float duration) =>
            Tween
                .To(() => target.AnchoredPosition, value => target.AnchoredPosition = value, end, duration)
                .BindTo(target);

        public Tween<Vector2> TweenSize(Vector2 end, float duration) =>
            Tween.To(() => target.SizeDelta, value => target.SizeDelta = value, end, duration).BindTo(target);
    }

    extension(Visual target)
    {
        public Tween<float> TweenAlpha(float end, float duration) =>
            Tween.To(() => target.Alpha, value => target.Alpha = value, end, duration).BindTo(target);
    }

    public static Tween<float> TweenAlpha(this AlphaGroup target, float end, float duration) =>
        Tween.To(() => target.Alpha, value => target.Alpha = value, end, duration).BindTo(target);

    // Waves stand in for random draws, so that a shake never disturbs the game's chance.
    private static Tween Shake(
        Func<Vector3> get,
        Action<Vector3> set,
        float duration,
        Vector3 strength,
        int vibrato,
        float randomness,
        bool fadeOut
    )
    {
        // Counts half waves: 10 a second over 0.5 seconds gives 5, and very short shakes still get
        // 2. It must be whole, so that the sine is back at zero when t is 1, even without fading.
        var swings = Math.Max(2, (int)(vibrato * duration));
        // Sets the axes apart in phase so that they don't move as one: a randomness of 90 gives 0,
        // 90 and 180 degrees.
        var drift = randomness * Maths.Deg2Rad * new Vector3(0, 1, 2);
        return Wobble(
            get,
            set,
            duration,
            t =>
            {
                // The drift grows to its full size at half time and is gone at both ends, so the
                // shake starts and stops at rest. With 5 swings and a randomness of 90, t = 0.5
                // gives about (1, 0, -1).
                var wave = Vector3.Sin(new Vector3(t * swings * MathF.PI) + drift * MathF.Sin(t * MathF.PI));
                return strength * wave * (fadeOut ? 1 - t : 1);
            }
        );
    }

    private static Tween Wobble(Func<Vector3> get, Action<Vector3> set, float duration, Func<float, Vector3> offsetAt)
    {
        // Read once, at the first step, and kept for later loops and restarts. Reading it each
        // time would take in the last offset and let the value wander off. A wobble started while
        // another is under way takes the displaced value as its rest.
        Vector3? rest = null;
        // The ease is set because value tweens otherwise use OutQuad, which would bend the time
        // given to offsetAt. At t = 1 the offset is dropped, so the rest value itself is written
        // back.
        return Tween
            .Value(0, 1, duration, t => set((rest ??= get()) + (t < 1 ? offsetAt(t) : Vector3.Zero)))
            .SetEase(Ease.Linear);
    }
}
