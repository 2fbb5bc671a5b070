/*
 * Composes two looping pieces and a looping background of wind and birds. Each piece writes its
 * tunes as note strings and its harmony as chord names, which Bars looks up and Figure spells out
 * as notes for the accompanying instruments. Play turns the strings into waves, which are mixed,
 * reverberated and looped. Tunes and harmony are separate texts, so they stay together only while
 * their bars and beats add up alike.
 */
using static Hexhold.Sound.Instruments;

namespace Hexhold.Sound;

/// <summary>The two pieces of music and the countryside behind the map.</summary>
internal sealed class MusicScores : IComposer
{
    /// <summary>Each chord's root, fifth, octave and tenth.</summary>
    private static readonly Dictionary<string, string[]> Chords = new()
    {
        ["D"] = ["D3", "A3", "D4", "F#4"],
        ["Dm"] = ["D3", "A3", "D4", "F4"],
        ["Em"] = ["E3", "B3", "E4", "G4"],
        ["F"] = ["F3", "C4", "F4", "A4"],
        ["F#m"] = ["F#3", "C#4", "F#4", "A4"],
        ["G"] = ["G2", "D3", "G3", "B3"],
        ["Gm"] = ["G2", "D3", "G3", "Bb3"],
        ["A"] = ["A2", "E3", "A3", "C#4"],
        ["Bb"] = ["Bb2", "F3", "Bb3", "D4"],
        ["Bm"] = ["B2", "F#3", "B3", "D4"],
        ["C"] = ["C3", "G3", "C4", "E4"],
    };

    public IEnumerable<SoundRecipe> Sounds() =>
        [
            new("music_map", SoundKind.Music, Pastoral),
            new("music_battle", SoundKind.Music, March),
            new("ambience_map", SoundKind.Ambience, Countryside),
        ];

    /// <summary>A slow waltz in D major: the tune, its answer, a walk through the minor, and the tune again.</summary>
    private static Wave Pastoral()
    {
        const double beat = .62;
        // Each bar must add up to 3 beats, since Play skips the bar lines and a wrong length would
        // shift all the notes after it.
        const string call = "A4 D5 E5 | F#5:2 E5:0.5 D5:0.5 | B4 D5 G5 | F#5:2 E5 |";
        const string open = "D5 F#5 B5 | A5:1.5 G5:0.5 F#5 | G5 F#5 D5 | E5:3 |";
        const string closed = "D5 B4 D5 | G5:1.5 F#5:0.5 E5 | A4 C#5 E5 | D5:3 |";
        const string walk =
            "F#5 B5 A5 | F#5:2 C#5 | D5 G5 B5 | A5:2 F#5 | G5 E5 B4 | D5:1.5 E5:0.5 F#5 | G5 B5 G5 | E5:2 - |";
        // The space at the end matters: without it the last chord would fuse with the first of the
        // next string into a name that Chords lacks.
        const string openChords = "D D G D Bm F#m G A ";
        const string closedChords = "D D G D Bm Em A D ";
        // One chord a bar, 40 in all: 16 under the tune and its answer, 8 under the walk, 8 under
        // the tune's return and 8 under the interlude.
        var harmony = Bars(openChords + closedChords + "Bm F#m G D Em Bm G A " + closedChords + "G D Em A G D A A");
        // The rest covers the flute's 32 bars of 3 beats, so the bell enters as the flute ends.
        const string interlude = "-:96 B5 D6 B5 | A5:3 | G5 B5 G5 | E5:3 | B5 D6 G6 | F#6:2 D6 | E6 C#6 A5 | E5:3";

        // A figure must fill one bar at its own beat: the harp's six notes at half a beat make 3
        // beats, as do the single long notes of strings and bass.
        var band =
            Play(Flute, beat, call + open + call + closed + walk + call + closed) * .5
            + Play(Bell, beat, interlude) * .45
            + Play(Harp, beat / 2, Figure(harmony, "0 1 2 3 2 1")) * .3
            + Play(Strings, beat, Figure(harmony, "1+3:3")) * .16
            + Play(OctaveDown(Bass), beat, Figure(harmony, "0:3")) * .3;
        // The loop's length comes from the harmony: 40 bars * 3 * .62 = 74.4 seconds.
        return band.Reverberated(.35, 1.8).Looped(harmony.Count * 3 * beat);
    }

    /// <summary>A march in D minor over a running bass and drums.</summary>
    private static Wave March()
    {
        const double beat = .48;
        const string call = "D4:1.5 D4:0.5 A4:2 | G4:0.5 F4:0.5 E4:0.5 F4:0.5 D4:2 | F4:1.5 F4:0.5 Bb4 A4 | G4:3 - |";
        const string open = "A4:1.5 A4:0.5 D5:2 | C5:0.5 Bb4:0.5 A4:0.5 Bb4:0.5 F4:2 | G4 Bb4 A4 G4 | A4:3 - |";
        const string closed = "A4:1.5 A4:0.5 D5 F5 | D5:1.5 C5:0.5 Bb4:2 | A4 C#5 E5 C#5 | D5:3 - |";
        const string hope =
            "C5:2 F5:2 | E5:1.5 D5:0.5 C5:2 | D5 F5 A5 F5 | F5:3 D5 | Bb4 D5 G5:2 | F5:1.5 E5:0.5 D5:2 | D5 F5 Bb5 G5 | A5:3 - |";
        const string openChords = "Dm Dm Bb C Dm Bb Gm A ";
        const string closedChords = "Dm Dm Bb C Dm Bb A Dm ";
        // 36 bars of 4 beats: 4 of introduction, 16 of tune, 8 for hope and 8 of tune again. The
        // horn's rests of 16 and 32 beats and the flute's rest of 80 follow from this plan.
        var harmony = Bars("Dm Dm Bb A " + openChords + closedChords + "F C Dm Bb Gm Dm Bb A " + closedChords);

        var (drum, snare) = (Thump(62, .4), Hiss(2600, .13) * 1.6 + Thump(190, .07) * .4);
        // One bar of drums, mixed once and repeated under each chord; the times are seconds from
        // the start of the bar.
        var bar = Wave.Mix(
            (0, drum),
            (beat, snare),
            (1.5 * beat, drum * .6),
            (2 * beat, drum),
            (3 * beat, snare),
            (3.5 * beat, snare * .45),
            (3.75 * beat, snare * .6)
        );
        var band =
            Play(Horn, beat, "-:16 " + call + open + call + closed + " -:32 " + call + closed) * .62
            + Play(Flute, beat, "-:80 " + hope) * .42
            + Play(Harp, beat / 2, Figure(harmony, "0 2 1 2 0 2 1 3")) * .22
            + Play(Strings, beat, Figure(harmony, "1+2+3:4")) * .15
            + Play(OctaveDown(Bass), beat / 2, Figure(harmony, "0:2 0 0 0:2 1:2")) * .34
            + Series(harmony.Count, 4 * beat, _ => bar) * .42;
        return band.Reverberated(.22, 1.3).Looped(harmony.Count * 4 * beat);
    }

    /// <summary>Wind in leaves, and birds now and then.</summary>
    private static Wave Countryside()
    {
        const double seconds = 36;
        var chance = new Random(7);
        // A gust lasts 12 seconds and a new one starts every 6, so one swells while the one before
        // it fades. The index seeds the noise and shifts its band, so no two gusts are alike.
        Wave Gust(int i) =>
            Noise(12, i).BandPass(t => 420 + i * 37 % 200 + 160 * Sin(t * .7), .9).Shaped(t => Sin(PI * t / 12));
        Wave Song(int _)
        {
            // The songs draw in turn from one seeded generator, so an added or moved draw changes
            // the birds that follow.
            var (pitch, bend) = (2400 + chance.NextDouble() * 1500, chance.Next(2) == 0 ? 1.3 : .78);
            var chirp = Tone(.08, Glide(pitch, pitch * bend, .08)).Swelling(.015, .04);
            // Two to five chirps, since the upper bound of Next is exclusive.
            return Series(chance.Next(2, 6), .1 + chance.NextDouble() * .07, _ => chirp).After(chance.NextDouble() * 2)
                * (.05 + chance.NextDouble() * .09);
        }
        return (Series(6, seconds / 6, Gust) * .35 + Series(11, seconds / 11, Song).Reverberated(.4)).Looped(seconds);
    }

    /// <summary>
    /// Dropping empty entries allows for the trailing spaces. A chord name missing from Chords
    /// throws.
    /// </summary>
    private static List<string[]> Bars(string chords) =>
        [.. chords.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(name => Chords[name])];

    /// <summary>The same figure in every bar; its digits before any colon choose among the chord's notes.</summary>
    private static string Figure(List<string[]> bars, string figure)
    {
        // For the chord D, "1+3:3" becomes "A3+F#4:3". Only the digits 0 to 3 work before the
        // colon; a rest or a doubled space in the figure would fail to parse.
        string Spell(string[] chord, string[] word) =>
            string.Join(
                ':',
                [string.Join('+', word[0].Split('+').Select(index => chord[int.Parse(index)])), .. word[1..]]
            );
        return string.Join(
            ' ',
            bars.SelectMany(chord => figure.Split(' ').Select(word => Spell(chord, word.Split(':'))))
        );
    }

    /// <summary>
    /// Halving the frequency lowers a note by an octave, so the bass can share the chord table and
    /// still sound below the harp.
    /// </summary>
    private static Func<double, double, Wave> OctaveDown(Func<double, double, Wave> instrument) =>
        (pitch, seconds) => instrument(pitch / 2, seconds);
}
