/*
 * Reads the names and kinds of the clips from a baked table, decodes their files and yields a
 * message for each measure that fails. Run first judges the clips one by one, then compares the
 * loudness of those of one kind. The nested Clip holds the samples, scaled to about -1 to 1, and
 * works out its loudness when it is built.
 */
using System.Runtime.InteropServices;

namespace Hexhold.Workbench;

/// <summary>Measures the baked sounds: no clipping, no click at an end or a loop point, and even loudness within a kind.</summary>
internal sealed class SoundsCheck : IContentCheck
{
    private const int HeaderBytes = 44;
    private const int RateOffset = 24;
    private const double Clipping = 0.98;
    private const double AudibleStep = 0.01;
    private const double MostDecibelsApart = 3;
    private const double ShortestMusic = 60;

    public IEnumerable<string> Run()
    {
        var clips = Content.ReadTable("baked/sounds.tsv").Select(cells => Clip.Read(cells[0], cells[2])).ToList();
        foreach (var clip in clips)
        {
            if (clip.Samples.Max(Math.Abs) > Clipping)
                yield return $"{clip.Name} clips";
            // Music and ambience are judged by the jump from the last sample back to the first,
            // which may be up to 1.5 times the largest step in the final twentieth of a second.
            // Other kinds must start and end within 0.01 of zero.
            if (
                clip.Kind is "Music" or "Ambience"
                    ? clip.HasSeam
                    : Math.Max(Math.Abs(clip.Samples[0]), Math.Abs(clip.Samples[^1])) > AudibleStep
            )
                yield return $"{clip.Name} clicks at an end";
            if (clip.Kind == "Music" && clip.Samples.Length < ShortestMusic * clip.Rate)
                yield return $"{clip.Name} repeats within a minute";
        }
        foreach (var kind in clips.GroupBy(clip => clip.Kind))
        {
            var (softest, loudest) = (kind.MinBy(clip => clip.Decibels)!, kind.MaxBy(clip => clip.Decibels)!);
            // The negated comparison also catches NaN: a silent clip measures minus infinity, and
            // the difference of two such values is NaN, which a plain "greater than" would let
            // pass.
            if (!(loudest.Decibels - softest.Decibels <= MostDecibelsApart))
                yield return $"{loudest.Name} is {loudest.Decibels - softest.Decibels:0.0} dB louder than {softest.Name}";
        }
    }

    private sealed record Clip(string Name, string Kind, int Rate, double[] Samples)
    {
        /// <summary>Of the loudest tenth of a second.</summary>
        public double Decibels { get; } = LoudestOf(Samples, Rate / 10);

        /// <summary>Whether the step from the end to the start is greater than those just before it.</summary>
        public bool HasSeam =>
            Math.Abs(Samples[0] - Samples[^1])
            > 1.5 * Enumerable.Range(1, Rate / 20).Max(i => Math.Abs(Samples[^i] - Samples[^(i + 1)]));

        public static Clip Read(string name, string kind)
        {
            var bytes = File.ReadAllBytes(AudioClips.Get(name).Path!);
            // The samples must be 16-bit and start right after the 44 header bytes.
            var samples = MemoryMarshal.Cast<byte, short>(bytes.AsSpan(HeaderBytes)).ToArray();
            return new Clip(
                name,
                kind,
                BitConverter.ToInt32(bytes, RateOffset),
                Array.ConvertAll(samples, sample => (double)sample / short.MaxValue)
            );
        }

        /// <summary>
        /// Slides a window over the clip in tenths of its length and takes the highest mean square.
        /// At a rate of 44100 the window is 4410 samples and moves by 441. Windows that run past
        /// the end sum fewer chunks but are still divided by the full length, as if silence
        /// followed.
        /// </summary>
        private static double LoudestOf(double[] samples, int window)
        {
            const int steps = 10;
            var energies = samples.Chunk(window / steps).Select(chunk => chunk.Sum(sample => sample * sample)).ToList();
            return 10
                * Math.Log10(Enumerable.Range(0, energies.Count).Max(i => energies.Skip(i).Take(steps).Sum()) / window);
        }
    }
}
