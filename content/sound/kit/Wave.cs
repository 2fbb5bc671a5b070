namespace Hexhold.Sound;

/// <summary>An immutable mono sound. <c>a + b</c> plays both; times are seconds and pitches hertz.</summary>
internal sealed class Wave(float[] samples)
{
    public const int Rate = 32_000;

    public static readonly Wave Silence = new([]);

    public float[] Samples { get; } = samples;

    public double Seconds => (double)Samples.Length / Rate;

    /// <summary>Samples a function of time, in order, so that it may keep state.</summary>
    public static Wave Of(double seconds, Func<double, double> signal)
    {
        var samples = new float[CountOf(seconds)];
        for (var i = 0; i < samples.Length; i++)
            samples[i] = (float)signal((double)i / Rate);
        return new Wave(samples);
    }

    /// <summary>Sounds that start at the given times.</summary>
    public static Wave Mix(params IEnumerable<(double Start, Wave Wave)> parts)
    {
        var placed = parts.Select(part => (Offset: CountOf(part.Start), part.Wave.Samples)).ToList();
        var sum = new float[placed.Select(part => part.Offset + part.Samples.Length).DefaultIfEmpty().Max()];
        foreach (var (offset, samples) in placed)
        {
            for (var i = 0; i < samples.Length; i++)
                sum[offset + i] += samples[i];
        }
        return new Wave(sum);
    }

    public static Wave operator +(Wave a, Wave b) => Mix((0, a), (0, b));

    public static Wave operator *(Wave wave, double gain) => wave.Shaped(_ => gain);

    public Wave After(double seconds) => Mix((seconds, this));

    /// <summary>Multiplied by a function of time.</summary>
    public Wave Shaped(Func<double, double> gain) => Filtered((sample, time) => sample * gain(time));

    /// <summary>Struck: up at once, then dying away by the end.</summary>
    public Wave Decaying(double attack = .003) =>
        Shaped(t => Min(1, t / attack) * Exp(-5.5 * t / Seconds) * Min(1, (Seconds - t) / .01));

    /// <summary>Blown or bowed: up, held, and down.</summary>
    public Wave Swelling(double attack, double release) =>
        Shaped(t => Min(1, t / attack) * Min(1, (Seconds - t) / release));

    public Wave LowPass(double cutoff) => Resonated(_ => cutoff, 1.4, bandOnly: false);

    public Wave LowPass(Func<double, double> cutoff) => Resonated(cutoff, 1.4, bandOnly: false);

    /// <summary>Only what lies round a moving pitch; a higher sharpness rings more.</summary>
    public Wave BandPass(Func<double, double> centre, double sharpness = 2) =>
        Resonated(centre, 1 / sharpness, bandOnly: true);

    /// <summary>In a hall, whose tail lengthens the sound.</summary>
    public Wave Reverberated(double wet = .2, double tail = .8)
    {
        var padded = this + Of(Seconds + tail, _ => 0);
        var echoes = Mix(
            ((double[])[.0297, .0371, .0411, .0437, .0531]).Select(delay =>
                (0.0, padded.Echoing(delay, Pow(.001, delay / tail)))
            )
        );
        return padded + echoes.Diffused(.005).Diffused(.0017).LowPass(3800) * (wet / 2.5);
    }

    /// <summary>Cut to a length, with all that rings on beyond it laid over the start, so that it repeats without a seam.</summary>
    public Wave Looped(double seconds)
    {
        var loop = new float[CountOf(seconds)];
        for (var i = 0; i < Samples.Length; i++)
            loop[i % loop.Length] += Samples[i];
        return new Wave(loop);
    }

    /// <summary>Each sample through a function of it and its time, in order.</summary>
    public Wave Filtered(Func<double, double, double> filter)
    {
        var result = new float[Samples.Length];
        for (var i = 0; i < result.Length; i++)
            result[i] = (float)filter(Samples[i], (double)i / Rate);
        return new Wave(result);
    }

    private static int CountOf(double seconds) => (int)Round(seconds * Rate);

    // A state-variable filter in the form that stays stable while its pitch moves.
    private Wave Resonated(Func<double, double> pitch, double damping, bool bandOnly)
    {
        double first = 0,
            second = 0;
        return Filtered(
            (sample, time) =>
            {
                var g = Tan(PI * Min(pitch(time), Rate * .45) / Rate);
                var band = (first + g * (sample - second)) / (1 + g * (g + damping));
                var low = second + g * band;
                (first, second) = (2 * band - first, 2 * low - second);
                return bandOnly ? band * damping : low;
            }
        );
    }

    private Wave Echoing(double delay, double feedback)
    {
        var (result, lag) = (new float[Samples.Length], CountOf(delay));
        for (var i = lag; i < result.Length; i++)
            result[i] = (float)(Samples[i - lag] + feedback * result[i - lag]);
        return new Wave(result);
    }

    private Wave Diffused(double delay)
    {
        const float gain = .7f;
        var (result, lag) = (new float[Samples.Length], CountOf(delay));
        for (var i = 0; i < result.Length; i++)
            result[i] = -gain * Samples[i] + (i < lag ? 0 : Samples[i - lag] + gain * result[i - lag]);
        return new Wave(result);
    }
}
