/*
 * Checks SpareCopy, which brings a and b back as a set and the companion c by itself. Save writes
 * both files and may request a copy, and Restart opens the files again and adds ", restored" if
 * the copy was used. Unlike a full restart it does not end the run, so the tests call
 * Runtime.Reset themselves before they change files on disk.
 */
using Hexhold.Engine;

namespace Hexhold.Engine.Tests;

public sealed class SpareCopyTests : EngineTest
{
    public SpareCopyTests()
    {
        Open();
        Save("spare", keepCopy: true);
    }

    [Fact]
    public void ASoundSetOfFilesThatIsOlderThanTheCopyGivesWayToIt()
    {
        ExpectError("a.damaged");
        ExpectError("b.damaged");
        // The copy itself is left out, so it stays at "newer" while files and seal go back
        // together and still match each other.
        string[] live = ["a", "b", SpareCopy.SealName];
        var older = Array.ConvertAll(live, name => File.ReadAllBytes(PathOf(name)));
        Save("newer", keepCopy: true);
        Runtime.Reset();
        foreach (var (name, bytes) in live.Zip(older))
            File.WriteAllBytes(PathOf(name), bytes);
        Assert.Equal("newer newer, restored", Restart());
    }

    /// <summary>
    /// A damaged seal is treated like a damaged file, because without it nothing proves that "later
    /// later" is whole.
    /// </summary>
    [Theory]
    [InlineData(null, "later later")]
    [InlineData("a", "spare spare, restored")]
    [InlineData(SpareCopy.SealName, "spare spare, restored")]
    [InlineData(SpareCopy.FileName, "later later")]
    public void TheFilesComeBackAsASetAndOnlyWhenOneIsDamaged(string? damaged, string expected)
    {
        Save("later", keepCopy: false);
        Runtime.Reset();
        if (damaged is not null)
        {
            ExpectError("Damaged file set aside");
            File.WriteAllBytes(PathOf(damaged), File.ReadAllBytes(PathOf(damaged))[..^1]);
        }
        Assert.Equal(expected, Restart());
    }

    /// <summary>
    /// The journal file, even an empty one, marks that version one has played since. Files that no
    /// longer match the seal are then its saves, not damage, and stay.
    /// </summary>
    [Fact]
    public void WhatVersionOneSavedInBetweenIsNoDamage()
    {
        Runtime.Reset();
        File.WriteAllText(PathOf("a"), "played");
        File.WriteAllText(PathOf(SaveJournal.FileName), "");
        Assert.Equal("played spare", Restart());
    }

    /// <summary>
    /// Once a file has been set aside, the run may hold only part of the game, so its request for a
    /// copy must not replace "spare spare".
    /// </summary>
    [Fact]
    public void ARunThatCouldNotLoadAFileLeavesTheCopyAlone()
    {
        ExpectError("Damaged file set aside");
        SafeFile.SetAside(PathOf("a"), "it makes no sense");
        Save("salvaged", keepCopy: true);
        Runtime.Reset();
        File.Delete(PathOf("b"));
        Assert.Equal("spare spare, restored", Restart());
    }

    [Theory]
    [InlineData(false, "score 100")]
    [InlineData(true, "score 900")]
    public void ACompanionThatChangedWhileTheGameWasClosedComesBackAlone(bool byVersionOne, string expected)
    {
        File.WriteAllText(PathOf("c"), "score 100");
        Save("copied", keepCopy: true);
        Save("later", keepCopy: false);
        Runtime.Reset();
        File.WriteAllText(PathOf("c"), "score 900");
        if (byVersionOne)
            File.WriteAllText(PathOf(SaveJournal.FileName), "");
        else
            ExpectError("c.damaged");

        SpareCopy.RestoreIfLost(PathOf("c"));
        Assert.Equal(expected, File.ReadAllText(PathOf("c")));
        // Bringing c back must leave a and b at their later save. StartsWith tolerates the ",
        // restored" that may follow.
        Assert.StartsWith("later later", Restart());
    }

    [Fact]
    public void AStartThatDiesWhileSealingCostsNothing()
    {
        ExpectError("not guarded");
        Save("later", keepCopy: false);
        Runtime.Reset();
        // SafeFile.Open is shared by the whole engine, so it is put back before Restart, whose own
        // writes would be torn as well.
        var open = SafeFile.Open;
        SafeFile.Open = (path, mode) => new TearingFile(path, mode);
        Open();
        SafeFile.Open = open;
        Assert.Equal("later later", Restart());
    }

    private static void Open() => SpareCopy.Open(["a", "b"], ["c"]);

    private string PathOf(string name) => Path.Combine(DataDirectory, name);

    private void Save(string text, bool keepCopy)
    {
        // The request falls between the two writes, yet the copy must hold the new text of both,
        // so it may only be made when the frame ends.
        SafeFile.Write(PathOf("a"), System.Text.Encoding.UTF8.GetBytes(text));
        if (keepCopy)
            SpareCopy.Request();
        SafeFile.Write(PathOf("b"), System.Text.Encoding.UTF8.GetBytes(text));
        Step();
    }

    private string Restart()
    {
        Open();
        return $"{File.ReadAllText(PathOf("a"))} {File.ReadAllText(PathOf("b"))}{(SpareCopy.WasUsed ? ", restored" : "")}";
    }

    /// <summary>
    /// Writes the first half of the bytes and then fails, 5 of 10 for instance. A buffer size of 0
    /// sends that half straight to the file, as a death in mid-write would.
    /// </summary>
    private sealed class TearingFile(string path, FileMode mode)
        : FileStream(path, mode, FileAccess.ReadWrite, FileShare.ReadWrite, bufferSize: 0)
    {
        public override void Write(byte[] buffer, int offset, int count)
        {
            base.Write(buffer, offset, count / 2);
            throw new IOException("The write is cut short.");
        }
    }
}
