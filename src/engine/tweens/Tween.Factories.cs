namespace Hexhold.Engine;

public abstract partial class Tween
{
    private static readonly List<Tween> _playing = [];

    /// <summary>Moves a value from what the getter gives at the tween's start to <paramref name="end"/>.</summary>
    public static Tween<float> To(Func<float> get, Action<float> set, float end, float duration) =>
        new(get, set, end, duration, static value => new Vector4(value, 0, 0, 0), static packed => packed.X);

    /// <inheritdoc cref="To(Func{float}, Action{float}, float, float)"/>
    public static Tween<int> To(Func<int> get, Action<int> set, int end, float duration) =>
        new(
            get,
            set,
            end,
            duration,
            static value => new Vector4(value, 0, 0, 0),
            static packed => Maths.RoundToInt(packed.X)
        );

    /// <inheritdoc cref="To(Func{float}, Action{float}, float, float)"/>
    public static Tween<Vector2> To(Func<Vector2> get, Action<Vector2> set, Vector2 end, float duration) =>
        new(get, set, end, duration, static value => value.AsVector4(), static packed => packed.AsVector2());

    /// <inheritdoc cref="To(Func{float}, Action{float}, float, float)"/>
    public static Tween<Vector3> To(Func<Vector3> get, Action<Vector3> set, Vector3 end, float duration) =>
        new(get, set, end, duration, static value => value.AsVector4(), static packed => packed.AsVector3());

    /// <inheritdoc cref="To(Func{float}, Action{float}, float, float)"/>
    public static Tween<Color> To(Func<Color> get, Action<Color> set, Color end, float duration) =>
        new(
            get,
            set,
            end,
            duration,
            static c => new Vector4(c.R, c.G, c.B, c.A),
            static v => new Color(v.X, v.Y, v.Z, v.W)
        );

    /// <summary>Moves a number between fixed ends.</summary>
    public static Tween<float> Value(float from, float to, float duration, Action<float> set) =>
        To(() => from, set, to, duration);

    /// <summary>Runs an action after some game time.</summary>
    public static Tween Delay(float seconds, Action action) => Sequence().AppendInterval(seconds).OnComplete(action);

    public static TweenSequence Sequence() => new();

    /// <summary>Kills the playing tweens that have this id or are bound to this object or component.</summary>
    public static void KillAll(object idOrTarget, bool complete = false)
    {
        for (int i = 0, count = _playing.Count; i < count; i++)
        {
            var tween = _playing[i];
            if (tween.IsPlaying && (idOrTarget.Equals(tween.Options.Id) || idOrTarget == tween.Options.Owner))
                tween.Kill(complete);
        }
    }

    internal static void StepAll(TweenPhase phase)
    {
        for (int i = 0, count = _playing.Count; i < count; i++)
        {
            var tween = _playing[i];
            if (!tween.IsPlaying || tween.Options.Phase != phase)
                continue;
            try
            {
                tween.Advance();
            }
            catch (Exception exception)
            {
                tween.Kill();
                Log.Exception(exception);
            }
        }
        if (phase == TweenPhase.Late)
            _playing.RemoveAll(static tween => !(tween._isListed = tween.IsPlaying));
    }

    internal static void Reset()
    {
        _playing.ForEach(static tween => tween._isListed = tween.IsPlaying = false);
        _playing.Clear();
    }
}
