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
            (options.Ease, options.Overshoot, options.Period) = (ease, overshoot, period);
            return tween;
        }

        public T SetDelay(float seconds) => Set(tween, ref tween.Options.Delay, seconds);

        /// <summary>A negative count loops for ever.</summary>
        public T SetLoops(int count, LoopType type = LoopType.Restart)
        {
            (tween.Options.Loops, tween.Options.LoopType) = (count == 0 ? 1 : count, type);
            return tween;
        }

        /// <summary>Marks the tween for <see cref="Tween.KillAll"/>.</summary>
        public T SetId(object? id) => Set(tween, ref tween.Options.Id, id);

        /// <summary>Ignores the game's time scale.</summary>
        public T SetUnscaled(bool isUnscaled = true) => Set(tween, ref tween.Options.IsUnscaled, isUnscaled);

        /// <summary>Chooses the part of the frame in which the tween moves.</summary>
        public T SetPhase(TweenPhase phase) => Set(tween, ref tween.Options.Phase, phase);

        /// <summary>Stays alive when complete, to be changed and restarted.</summary>
        public T Keep(bool isKept = true) => Set(tween, ref tween.Options.IsKept, isKept);

        /// <summary>Dies with an object or component.</summary>
        public T BindTo(Entity owner) => Set(tween, ref tween.Options.Owner, owner);

        public T OnUpdate(Action? action) => Set(tween, ref tween.Options.OnUpdate, action);

        /// <summary>Runs at the end of each loop.</summary>
        public T OnStepComplete(Action? action) => Set(tween, ref tween.Options.OnStepComplete, action);

        public T OnComplete(Action? action) => Set(tween, ref tween.Options.OnComplete, action);
    }

    private static T Set<T, TValue>(T tween, ref TValue option, TValue value)
    {
        option = value;
        return tween;
    }
}
