/*
 * Builds the whole ladder anew on each call from nothing but the season number, the names in
 * data/names.json and the player's name. One seeded Random drives the shuffle, the scores, the
 * avatars and the frames, so adding, dropping or reordering a draw changes the rivals of a running
 * season. The list comes out in ascending score, and RatingLadder.ListRivals relies on that when
 * it takes the top from its end.
 */
using System.Text.Json;

namespace Hexhold.Services;

/// <summary>The made-up players who fill the ladder, the same ones throughout a season.</summary>
internal static class RatingRivals
{
    private const int Step = 5;
    private const int TopDivisionScore = 4900;
    private const int Champions = 21;
    private const int ChampionStep = 20;
    private const int Avatars = 12;
    private const int Frames = 6;

    /// <summary>One rival in every step of score from 0 up, then the champions; no two share a name.</summary>
    /// <param name="season">Seeds them.</param>
    /// <param name="playerName">Is given to none of them.</param>
    public static List<Rival> Of(int season, string? playerName)
    {
        const int climbers = TopDivisionScore / Step;
        var dice = new Random(season);
        var names = ReadNames();
        dice.Shuffle(names);

        var rivals = new List<Rival>(climbers + Champions);
        for (var i = 0; i < climbers + Champions; i++)
        {
            // Rival 3 scores 15 to 19; the first champion, at 980, scores 4900 to 4919 and the
            // last 5300 to 5319.
            var score =
                i < climbers
                    ? i * Step + dice.Next(Step)
                    : TopDivisionScore + (i - climbers) * ChampionStep + dice.Next(ChampionStep);
            // Higher scores draw from more frames: two at score 0, three from 817, all six from
            // 3267.
            var frames = Math.Min(Frames, 2 + score * Frames / TopDivisionScore);
            // The last shuffled name is the spare, so the lists must give at least 1002 pairs, one
            // more than the rivals.
            var name = names[i] == playerName ? names[^1] : names[i];
            rivals.Add(new("rival-" + i, name, score, dice.Next(Avatars), dice.Next(frames)));
        }
        return rivals;
    }

    private static string[] ReadNames()
    {
        using var lists = JsonDocument.Parse(Content.ReadText("data/names.json"));
        var (first, last) = (Read("first"), Read("last"));
        var names = new string[first.Count * last.Count];
        // Counts through the pairs: with two last names, index 3 is the second first name with the
        // second last name.
        for (var i = 0; i < names.Length; i++)
            names[i] = first[i / last.Count] + " " + last[i % last.Count];
        return names;

        List<string> Read(string list)
        {
            List<string> lines = [];
            foreach (var name in lists.RootElement.GetProperty(list).EnumerateArray())
                lines.Add(name.GetString()!);
            return lines;
        }
    }

    public sealed record Rival(string Id, string Name, int Score, int Avatar, int Frame);
}
