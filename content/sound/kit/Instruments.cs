namespace Hexhold.Sound;

/// <summary>The voices that every recipe is made of.</summary>
internal static class Instruments
{
    /// <summary>The pitch of a note such as "A4", "F#3" or "Bb5".</summary>
    public static double Pitch(string note)
    {
        var semitone =
            "C D EF G A B".IndexOf(note[0])
            + note[1] switch
            {
                '#' => 1,
                'b' => -1,
                _ => 0,
            };
        return 440 * Pow(2, (semitone - 9) / 12.0 + (note[^1] - '4'));
    }

    public static Wave Noise(double seconds, int seed = 1)
    {
        var random = new Random(seed);
        return Wave.Of(seconds, _ => random.NextDouble() * 2 - 1);
    }

    /// <summary>A tone of moving pitch with overtones of the given strengths.</summary>
    public static Wave Tone(double seconds, Func<double, double> pitch, params double[] overtones)
    {
        var phase = 0.0;
        return Wave.Of(
            seconds,
            t =>
            {
                phase += Tau * pitch(t) / Wave.Rate;
                var (sine, cosine) = SinCos(phase);
                var (sum, present, previous) = (sine, sine, 0.0);
                foreach (var strength in overtones)
                {
                    (present, previous) = (2 * cosine * present - previous, present);
                    sum += strength * present;
                }
                return sum;
            }
        );
    }

    /// <summary>A pitch that slides evenly to the ear.</summary>
    public static Func<double, double> Glide(double from, double to, double seconds) =>
        t => from * Pow(to / from, Min(1, t / seconds));

    public static Wave Thump(double pitch, double seconds = .18) =>
        Tone(seconds, t => pitch * (1 + 1.2 * Exp(-t * 45))).Decaying();

    /// <summary>Wood on wood.</summary>
    public static Wave Knock(double pitch) =>
        Tone(.07, _ => pitch).Decaying(.001)
        + Tone(.04, _ => pitch * 2.4).Decaying(.001) * .4
        + Hiss(pitch * 3, .025) * .7;

    /// <summary>Struck metal: overtones that are no multiples of the pitch.</summary>
    public static Wave Clang(double pitch, double seconds = .3) =>
        Wave.Mix(
            ((double[])[1, 1.51, 2.76, 3.42, 4.9]).Select(
                (ratio, i) =>
                    (0.0, Tone(seconds / (1 + i * .35), _ => pitch * ratio).Decaying(.001) * (.7 / (1 + i * .6)))
            )
        );

    public static Wave Bell(double pitch, double seconds = .7) =>
        Tone(seconds, _ => pitch, .25).Decaying() + Tone(seconds / 3, _ => pitch * 4.02).Decaying() * .18;

    /// <summary>A short burst of noise round a pitch.</summary>
    public static Wave Hiss(double pitch, double seconds, int seed = 1) =>
        Noise(seconds, seed).BandPass(_ => pitch, 1.2).Decaying(.002);

    /// <summary>Something rushing through the air.</summary>
    public static Wave Whoosh(double from, double to, double seconds) =>
        Noise(seconds).BandPass(Glide(from, to, seconds), 2.5).Shaped(t => 2 * Pow(Sin(PI * t / seconds), 2));

    public static Wave Rumble(double seconds, double cutoff = 260) =>
        (Noise(seconds).LowPass(Glide(cutoff * 4, cutoff, seconds / 3)) * 4).Decaying(.008);

    /// <summary>A beast's voice: a rough tone through a throat.</summary>
    public static Wave Roar(double pitch, double seconds)
    {
        var voice =
            Tone(seconds, t => pitch * (.75 + .4 * Sin(PI * Sqrt(t / seconds))), .8, .7, .6, .5, .45, .4, .3, .25, .2)
            + Noise(seconds) * 1.6;
        var throat = voice.BandPass(Glide(pitch * 6, pitch * 3, seconds), 1.6) + voice.LowPass(pitch * 3) * .5;
        return throat.Shaped(t => .7 + .3 * Sin(Tau * 31 * t)).Swelling(seconds * .15, seconds * .5);
    }

    /// <summary>A plucked string: bright at first, mellow as it rings.</summary>
    public static Wave Harp(double pitch, double seconds)
    {
        var ring = Max(seconds, .9);
        return Tone(ring, _ => pitch, .28).Decaying(.004)
            + Tone(ring / 4, _ => pitch, .6, .5, .3, .2).Decaying(.002) * .4;
    }

    public static Wave Flute(double pitch, double seconds) =>
        (
            Tone(seconds + .06, Vibrato(pitch, .006), .22, .09) + Noise(seconds + .06).BandPass(_ => pitch * 2, 6) * .25
        ).Swelling(.045, .12);

    public static Wave Horn(double pitch, double seconds) =>
        Tone(seconds + .05, Vibrato(pitch, .003), .8, .6, .42, .3, .2, .12)
            .LowPass(t => pitch * (1.4 + 3 * Min(1, t / .07)))
            .Swelling(.025, .09) * .55;

    public static Wave Strings(double pitch, double seconds)
    {
        Wave Player(double detune) => Tone(seconds + .25, _ => pitch * detune, .5, .3, .18, .1);
        return (Player(.997) + Player(1.003)).Swelling(Min(.35, seconds / 3), .4) * .4;
    }

    public static Wave Bass(double pitch, double seconds) =>
        Tone(seconds + .2, _ => pitch, .5, .22, .08).Shaped(t => Exp(-2.2 * t / seconds)).Swelling(.008, .15);

    /// <summary>A sound made afresh for each of a number of evenly spaced moments.</summary>
    public static Wave Series(int count, double gap, Func<int, Wave> sound) =>
        Wave.Mix(Enumerable.Range(0, count).Select(i => (i * gap, sound(i))));

    /// <summary>
    /// Plays a line of notes such as "D4 F#4:2 -:0.5 D4+A4:4": a note, a rest or a chord, with its length in beats if that is not 1.
    /// Bar lines are for the reader.
    /// </summary>
    public static Wave Play(Func<double, double, Wave> instrument, double beat, string notes)
    {
        List<(double, Wave)> played = [];
        Dictionary<(string, double), Wave> made = [];
        var time = 0.0;
        foreach (
            var parts in notes
                .Split([' ', '|', '\n'], StringSplitOptions.RemoveEmptyEntries)
                .Select(word => word.Split(':'))
        )
        {
            var seconds = beat * (parts.Length > 1 ? double.Parse(parts[1]) : 1);
            foreach (var note in parts[0].Split('+').Where(note => note != "-"))
            {
                if (!made.TryGetValue((note, seconds), out var wave))
                    made[(note, seconds)] = wave = instrument(Pitch(note), seconds);
                played.Add((time, wave));
            }
            time += seconds;
        }
        return Wave.Mix(played);
    }

    private static Func<double, double> Vibrato(double pitch, double depth) =>
        t => pitch * (1 + depth * Min(1, t / .35) * Sin(Tau * 5.2 * t));
}
