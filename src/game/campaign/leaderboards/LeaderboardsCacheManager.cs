/*
 * Gives each campaign and each mission two LeaderboardModels, one for all players and one for
 * friends, whose random file names stay the same between runs. The constructor first tries the
 * stored index, which counts only if the sizes kept in the preferences equal the given ones;
 * otherwise it makes new names and stores index and sizes. The names form one flat list, and
 * CreateModels decides which board gets which line, so a change to its order would hand old files
 * to the wrong boards.
 */
using System.Text;

namespace Hexhold.Campaigns;

/// <summary>Keeps one model for each leaderboard, and an index of their files' names.</summary>
public sealed class LeaderboardsCacheManager
{
    /// <summary>The index's file, and the preference that says for which sizes it was written.</summary>
    public const string LeaderboardsStr = "27f7a72d809e3171d502dd5e7b83c8c7";

    private const int HashLength = 32;
    private const string HexDigits = "0123456789abcdef";

    /// <param name="sizes">The number of missions in each campaign.</param>
    public LeaderboardsCacheManager(byte[] sizes)
    {
        if (!TryLoad(sizes))
            CreateCache(sizes);
    }

    public static string FileName => Path.Combine(Application.DataDirectory, LeaderboardsStr);

    public List<LeaderboardModel> Main { get; } = [];
    public List<LeaderboardModel> MainFriends { get; } = [];
    public List<List<LeaderboardModel>> Mission { get; } = [];
    public List<List<LeaderboardModel>> MissionFriends { get; } = [];

    /// <summary>
    /// Two boards for each campaign and two for each mission: sizes of [2, 3] give 2 * (2 + 5) =
    /// 14.
    /// </summary>
    private static int CountModels(byte[] sizes) => 2 * (sizes.Length + sizes.Sum(size => size));

    private static string GenerateHash() =>
        string.Concat(Enumerable.Range(0, HashLength).Select(_ => HexDigits[Rng.Range(0, HexDigits.Length)]));

    private static bool IsHash(string line) => line.Length == HashLength && !line.AsSpan().ContainsAnyExcept(HexDigits);

    /// <summary>
    /// Null if nothing was stored or it can't be read; TryLoad takes null as a mismatch.
    /// </summary>
    private static byte[]? GetStoredSizes()
    {
        try
        {
            return Prefs.HasKey(LeaderboardsStr)
                ? BlowFish.Decrypt(Convert.FromBase64String(Prefs.GetString(LeaderboardsStr)))
                : null;
        }
        catch (Exception e) when (FilePrefs.IsUnreadable(e))
        {
            return null;
        }
    }

    private static void Save(byte[] sizes, string[] hashes)
    {
        // The sizes are written only after the index, so new sizes are not recorded for an index
        // that failed to be stored.
        if (FilePrefs.TryCache(LeaderboardsStr, Encoding.UTF8.GetBytes(string.Join('\n', hashes) + '\n')))
            Prefs.SetString(LeaderboardsStr, Convert.ToBase64String(BlowFish.Encrypt(sizes)));
    }

    private bool TryLoad(byte[] sizes)
    {
        if (GetStoredSizes()?.SequenceEqual(sizes) != true || !File.Exists(FileName))
            return false;
        try
        {
            var lines = File.ReadAllLines(FileName);
            if (lines.Length != CountModels(sizes))
                throw new InvalidDataException(
                    $"Wrong cached line count: {lines.Length}, must be {CountModels(sizes)}"
                );

            // The lines become paths.
            if (!lines.All(IsHash))
                throw new InvalidDataException("A cached line is no hash");
            // Comes after both checks, because CreateCache appends to the same lists when this
            // method returns false.
            CreateModels(sizes, lines);
            return true;
        }
        catch (Exception e) when (FilePrefs.IsUnreadable(e))
        {
            Log.Warning($"[Leaderboards] The cache starts over: {e.Message}");
            return false;
        }
    }

    private void CreateCache(byte[] sizes)
    {
        string[] hashes = [.. Enumerable.Range(0, CountModels(sizes)).Select(_ => GenerateHash())];
        CreateModels(sizes, hashes);
        Save(sizes, hashes);
    }

    private void CreateModels(byte[] sizes, string[] hashes)
    {
        // The queue must hold CountModels(sizes) names, or Dequeue throws. For sizes of [1] the
        // order is campaign, campaign friends, mission, mission friends.
        var models = new Queue<LeaderboardModel>(hashes.Select(hash => new LeaderboardModel(hash)));
        foreach (var size in sizes)
        {
            Main.Add(models.Dequeue());
            MainFriends.Add(models.Dequeue());
            Mission.Add([]);
            MissionFriends.Add([]);
            for (var i = 0; i < size; i++)
            {
                Mission[^1].Add(models.Dequeue());
                MissionFriends[^1].Add(models.Dequeue());
            }
        }
    }
}
