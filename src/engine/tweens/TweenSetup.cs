namespace Hexhold.Engine;

/// <summary>Chained settings of a tween. A callback replaces the one set before.</summary>
public static class TweenSetup
{
    extension<T>(T tween)
        where T : Tween
    {
        public T SetEase(Ease ease, float? overshoot = null, float? period = null)
        {
            var options = tween.Options;
            (options.Ease, options.Curve, options.Overshoot, options.Period) = (ease, null, overshoot, period);
            return tween;
        }

        /// <summary>Eases by a curve over the times 0 to 1.</summary>
        public T SetEase(Curve curve) => Set(tween, ref tween.Options.Curve, curve);

        public T SetDelay(float seconds) => Set(tween, ref tween.Options.Delay, seconds);

        /// <summary>A negative count loops for ever.</summary>
        public T SetLoops(int count, LoopType type = LoopType.Restart)
        {
            (tween.Options.Loops, tween.Options.LoopType) = (count == 0 ? 1 : count, type);
            return tween;
        }

        /// <summary>Reads the end value as a change from the start.</summary>
        public T SetRelative(bool isRelative = true) => Set(tween, ref tween.Options.IsRelative, isRelative);

        /// <summary>Reads the duration as units per second.</summary>
        public T SetSpeedBased(bool isSpeedBased = true) => Set(tween, ref tween.Options.IsSpeedBased, isSpeedBased);

        /// <summary>Rounds the value to whole numbers.</summary>
        public T SetSnapping(bool isSnapping = true) => Set(tween, ref tween.Options.IsSnapping, isSnapping);

        public T SetId(object? id) => Set(tween, ref tween.Options.Id, id);

        /// <summary>Ignores the game's time scale.</summary>
        public T SetUnscaled(bool isUnscaled = true) => Set(tween, ref tween.Options.IsUnscaled, isUnscaled);

        public T SetPhase(TweenPhase phase) => Set(tween, ref tween.Options.Phase, phase);

        /// <summary>Stays alive when complete, to be changed and restarted.</summary>
        public T Keep(bool isKept = true) => Set(tween, ref tween.Options.IsKept, isKept);

        /// <summary>Dies with an object or component.</summary>
        public T BindTo(Entity owner) => Set(tween, ref tween.Options.Owner, owner);

        /// <summary>Runs once, when the tween first moves.</summary>
        public T OnStart(Action? action) => Set(tween, ref tween.Options.OnStart, action);

        public T OnUpdate(Action? action) => Set(tween, ref tween.Options.OnUpdate, action);

        /// <summary>Runs at the end of each loop.</summary>
        public T OnStepComplete(Action? action) => Set(tween, ref tween.Options.OnStepComplete, action);

        public T OnComplete(Action? action) => Set(tween, ref tween.Options.OnComplete, action);

        public T OnRewind(Action? action) => Set(tween, ref tween.Options.OnRewind, action);

        public T OnKill(Action? action) => Set(tween, ref tween.Options.OnKill, action);
    }

    private static T Set<T, TValue>(T tween, ref TValue option, TValue value)
    {
        option = value;
        return tween;
    }
}
