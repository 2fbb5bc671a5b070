/*
 * Checks the leaderboards: the order of rows, their file, the index of hashed names, the avatar
 * downloads, and the views that show rows. Board and Text turn rows into a compact string and
 * back, with a star on the player's row. Boards built this way are named "rows", which is also the
 * name of the file the saving tests look for in the data directory.
 */
namespace Hexhold.Tests.Campaigns;

public sealed class LeaderboardTests : EngineTest
{
    private static readonly byte[] Sizes = [3, 5];

    /// <summary>
    /// The row moves no farther than it must, so ties depend on where it came from: rising to 60 it
    /// stops below the other 60, falling to 30 it stays above the other 30. Without a player's row
    /// nothing changes.
    /// </summary>
    [Theory]
    [InlineData("90 60 50 *40", 55, "90 60 *55 50")]
    [InlineData("90 60 50 *40", 60, "90 60 *60 50")]
    [InlineData("90 60 *50 40", 99, "*99 90 60 40")]
    [InlineData("*50 30", 30, "*30 30")]
    [InlineData("90 *60 50 40", 10, "90 50 40 *10")]
    [InlineData("90 60", 70, "90 60")]
    public void ThePlayersRowMovesToItsScoreAndPlacesStayInOrder(string rows, int score, string expected)
    {
        var board = Board(rows, firstPlace: 20);
        board.CorrectMe(score);
        Assert.Equal(expected, Text(board));
        // Places are dealt out again from the board's own first place, 20, and not from 1.
        Assert.Equal(Enumerable.Range(20, board.Value!.Count), board.Value.Select(row => row.Position));
    }

    [Theory]
    [InlineData(70, "90 *70 60")]
    [InlineData(60, "90 60 *60")]
    public void AnInsertedRowGoesAboveTheFirstLowerScore(int score, string expected)
    {
        var board = Board("90 60", firstPlace: 1);
        board.Insert(new RatedPlayerModel { IsMe = true, Scores = score });
        Assert.Equal(expected, Text(board));
        Assert.Equal([1, 2, 3], board.Value!.Select(row => row.Position));
    }

    [Fact]
    public void RowsComeBackFromTheirFileUnlessItIsDamaged()
    {
        Board("90 *60").Save();
        var path = Path.Combine(DataDirectory, "rows");
        var sound = File.ReadAllBytes(path);
        Assert.Equal("90 *60", Text(Loaded()));

        // An empty file, two cut short and one with its bytes reversed must each leave Value null
        // instead of throwing.
        foreach (var damaged in new[] { [], sound[..5], sound[..16], [.. sound.Reverse()] })
        {
            File.WriteAllBytes(path, damaged);
            Assert.Null(Loaded().Value);
        }

        static LeaderboardModel Loaded()
        {
            var board = new LeaderboardModel("rows");
            board.Load();
            return board;
        }
    }

    /// <summary>
    /// "nothing" is the control: writing the same lines back does not spoil the index. In the other
    /// cases the index is rebuilt, so the last hash differs.
    /// </summary>
    [Theory]
    [InlineData("nothing", true)]
    [InlineData("a path", false)]
    [InlineData("a lost line", false)]
    [InlineData("the preference", false)]
    [InlineData("other sizes", false)]
    public void TheIndexIsKeptOnlyWhileItIsSound(string change, bool isKept)
    {
        var first = new LeaderboardsCacheManager(Sizes).MissionFriends[1][4].Hash;
        var lines = File.ReadAllLines(LeaderboardsCacheManager.FileName);
        Assert.Equal((20, first), (lines.Length, lines[^1]));
        if (change == "a path")
            lines[0] = "../" + lines[0][3..];
        if (change == "the preference")
            Prefs.SetString(LeaderboardsCacheManager.LeaderboardsStr, "?");
        File.WriteAllLines(LeaderboardsCacheManager.FileName, change == "a lost line" ? lines[1..] : lines);

        // Sizes of 2 and 6 add up to 8 just as 3 and 5 do, so the total does not reveal the
        // change. The last entry is then at 5 instead of 4, hence the index from the end below.
        var cache = new LeaderboardsCacheManager(change == "other sizes" ? [2, 6] : Sizes);
        Assert.Equal(isKept, cache.MissionFriends[1][^1].Hash == first);
        Assert.Matches("^[0-9a-f]{32}$", cache.Main[0].Hash);
    }

    [Fact]
    public void ADiskThatRefusesCostsOnlyTheCache()
    {
        // A directory under the file's name makes opening the file fail. Neither the manager nor
        // Save may throw.
        foreach (var name in new[] { LeaderboardsCacheManager.LeaderboardsStr, "rows" })
            Directory.CreateDirectory(Path.Combine(DataDirectory, name));
        Assert.Equal(5, new LeaderboardsCacheManager(Sizes).Mission[1].Count);
        Board("90 *60").Save();
    }

    [Fact]
    public void OnlyTheOldestDownloadIsCancelledWhenThereAreTooMany()
    {
        List<int> cancelled = [];
        var pool = new AvatarDownloadPool();
        foreach (var id in Enumerable.Range(0, AvatarDownloadPool.Size + 2))
            pool.Enqueue(R3.Disposable.Create(() => cancelled.Add(id)));
        // Clear comes before the check, so it must drop the remaining downloads without cancelling
        // them.
        pool.Clear();
        Assert.Equal([0, 1], cancelled);
    }

    [Fact]
    public void AFewViewsShowALongListDownAndUpAgain()
    {
        DataManager.Init(DataSettingsObject.Load());
        var screen = Canvas.Build("Screen", null);
        var list = RatingPoolScroller.AddTo(screen.Rect, "List", 900, 400);
        screen.Object.SetParent(SceneObject.Create("Root"));
        list.SetContent(Board(string.Join(' ', Enumerable.Range(0, 100).Reverse())), null, -1);
        var scroll = list.Require<ScrollView>();

        // Zero is the bottom of the list and one the top. Places here start at 0 while the labels
        // start at 1, so the ends read 95 to 100 and 1 to 6.
        foreach (var (end, firstPlace) in new[] { (0f, 95), (1f, 1) })
        {
            scroll.NormalizedPosition = new Vector2(0, end);
            Step(100);
            // Views are reused, so they are sorted by height and not by their order as children.
            var views = list.GetAllInChildren<RatedPlayerPresenter>().OrderByDescending(view => view.Position.Y);
            Assert.Equal(
                Enumerable.Range(firstPlace, 6),
                views.Select(view => int.Parse(view.Object.FindDeep("Number")!.Require<Label>().Text))
            );
        }
    }

    [Theory]
    [InlineData("*90", "your")]
    [InlineData("90", "friend")]
    [InlineData("0", "empty")]
    public void ABadgeIsFramedForItsLeaderAndKeepsNothingOfTheLast(string leader, string frame)
    {
        var badge = MapRatingView.AddTo(SceneObject.Create("Studio"));
        // The first Init leaves the "your" frame behind, which the second has to hide. A score of
        // 0 counts as no leader.
        badge.Init(Board("*10").Value![0]);

        badge.Init(Board(leader).Value![0]);

        var shown = Assert.Single(badge.Object.Children, child => child.IsActive);
        Assert.Equal(frame, shown.Name);
        Assert.All(shown.Children, face => Assert.Equal(1.16f, face.Require<SpriteRenderer>().Bounds.Size.Y, 0.01));
    }

    /// <summary>Scores from the top down, the player's with a star.</summary>
    private static LeaderboardModel Board(string rows, int firstPlace = 0) =>
        new("rows")
        {
            Value =
            [
                .. rows.Split(' ')
                    .Select(
                        (row, i) =>
                            new RatedPlayerModel(row[0] == '*', firstPlace + i, "Name", int.Parse(row.TrimStart('*')))
                    ),
            ],
        };

    /// <summary>
    /// Leaves the places out, which is why tests compare them separately.
    /// </summary>
    private static string Text(LeaderboardModel board) =>
        string.Join(' ', board.Value!.Select(row => (row.IsMe ? "*" : "") + row.Scores));
}
