/*
 * Makes each recipe's wave, brings it to the loudness set for its kind and writes it as 16-bit
 * mono PCM, followed by a table of names, lengths and kinds. Master does the levelling from the
 * measure that LoudestLevel takes, and ToWav lays out the bytes. The clips are made in parallel
 * but keep the composers' order, so the table's order is steady.
 */
using Hexhold.Sound;

namespace Hexhold.Baker;

/// <summary>Plays every recipe, evens out its loudness and writes it as a WAV file.</summary>
internal static class SoundBaker
{
    private const double LoudnessWindow = .1;
    private const double Ceiling = .9;

    /// <summary>The clips, then their table.</summary>
    public static List<BakedFile> Bake()
    {
        var clips = Bakery
            .FindAll<IComposer>()
            .SelectMany(composer => composer.Sounds())
            .ToList()
            .AsParallel()
            .AsOrdered()
            .Select(recipe => (recipe.Name, recipe.Kind, Wave: Master(recipe)))
            .ToList();
        return
        [
            .. clips.Select(clip => new BakedFile($"sounds/{clip.Name}.wav", ToWav(clip.Wave))),
            BakedFile.Table(
                "sounds.tsv",
                clips.Select(clip => BakedFile.Row(clip.Name, (float)clip.Wave.Seconds, clip.Kind))
            ),
        ];
    }

    private static Wave Master(SoundRecipe recipe)
    {
        var wave = recipe.Make();
        // Short sounds get their ends shaped before the level is measured, so the gain fits the
        // wave as it will be heard.
        if (recipe.Kind is not (SoundKind.Music or SoundKind.Ambience))
            wave = wave.Swelling(.001, .01);
        var decibels = recipe.Kind switch
        {
            SoundKind.Interface => -21,
            SoundKind.Effect => -19,
            SoundKind.Fanfare => -14,
            SoundKind.Music => -17,
            _ => -27,
        };
        // Decibels become a plain level: -19 gives 10^-0.95, about .112, so a wave whose loudest
        // level is .3 gets a gain of about .37.
        var gain = Pow(10, decibels / 20.0) / LoudestLevel(wave);
        // Tanh leaves quiet samples nearly as they are and bends loud ones towards the ceiling, so
        // peaks stay within .9 instead of clipping.
        return wave.Filtered((sample, _) => Ceiling * Tanh(sample * gain / Ceiling));
    }

    /// <summary>The root mean square of the loudest tenth of a second, which is about what the ear judges.</summary>
    private static double LoudestLevel(Wave wave)
    {
        var (samples, window) = (wave.Samples, (int)(LoudnessWindow * Wave.Rate));
        double energy = 0,
            most = 0;
        // A sliding sum: each step adds the new square and drops the one that left the window. A
        // clip shorter than the window is still divided by the full window, so it measures as if
        // silence followed.
        for (var i = 0; i < samples.Length; i++)
        {
            energy += samples[i] * samples[i] - (i < window ? 0 : samples[i - window] * samples[i - window]);
            most = Max(most, energy);
        }
        return Sqrt(most / window);
    }

    private static byte[] ToWav(Wave wave)
    {
        // The type short matters: it picks the two-byte overload of Write for these header fields.
        const short pcm = 1,
            channels = 1,
            bytesPerSample = 2;
        var dataBytes = wave.Samples.Length * bytesPerSample;
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);
        writer.Write("RIFF"u8);
        // RIFF counts what follows its first eight bytes: the rest of the 44-byte header, 36, and
        // the samples.
        writer.Write(36 + dataBytes);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write(pcm);
        writer.Write(channels);
        writer.Write(Wave.Rate);
        writer.Write(Wave.Rate * bytesPerSample);
        writer.Write(bytesPerSample);
        writer.Write((short)(8 * bytesPerSample));
        writer.Write("data"u8);
        writer.Write(dataBytes);
        foreach (var sample in wave.Samples)
            writer.Write((short)Round(sample * short.MaxValue));
        return stream.ToArray();
    }
}
