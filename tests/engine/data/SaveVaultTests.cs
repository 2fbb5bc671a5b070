/*
 * Exercises SaveVault on files in a test folder: deaths in mid-save, damaged or unreadable files,
 * full disks, and saves that another run brings in. The constructor leaves a and b holding "spare"
 * along with a spare copy of both, and the tests build on that. They save through Save or
 * SaveTogether, end the run with Kill or an orderly Runtime.Reset, change files behind the
 * engine's back, and then compare what Restart reads with what SaveVault.Condition says. The vault
 * and the runtime are reached through static members, so the order of these calls decides which
 * run a change falls into.
 */
using System.Text;
using Hexhold.Engine;

namespace Hexhold.Engine.Tests;

public sealed class SaveVaultTests : EngineTest
{
    /// <summary>
    /// Fixes the order of the texts in the expected strings: "rubbish later" means that a holds
    /// "rubbish" and b holds "later".
    /// </summary>
    private static readonly string[] Names = ["a", "b"];

    /// <summary>
    /// xUnit builds a new instance for each test case, so each one starts from "spare spare" on
    /// disk and in the copy, with the vault still open.
    /// </summary>
    public SaveVaultTests()
    {
        SaveVault.Open(Names);
        Save("spare", keepCopy: true);
    }

    [Fact]
    public void ADeathAtAnyByteLeavesAFrameWholeOrUndone()
    {
        ExpectError("No space left");
        HashSet<string> found = [];
        // The room grows from none to more than a whole save needs. Since 11,000 bytes are enough
        // for the journal and the two files take 10,000 more, the limit falls into the journal in
        // some rounds, into the files in others, and past both at the end.
        for (var room = 0; room < 24_000; room += 397)
        {
            SaveTogether('o');
            using (new FaultyDisk { Room = room })
                SaveTogether('n');
            Kill();
            // Distinct reduces "ooo… ooo…" to "o ". A file torn between two saves, or one old file
            // beside a new one, would give three characters, such as "on ", and so a third entry
            // in the set. Both outcomes must also turn up, which shows that the sweep reached
            // either side of the turning point.
            found.Add(string.Concat(Restart().Distinct()));
        }
        Assert.Equal(["o ", "n "], found);
    }

    /// <summary>
    /// Two deaths in a row: the first leaves 'j' to be recovered from the journal, the second
    /// strikes while the next run makes its first save. That run may not spoil the old journal
    /// before its own is whole, so 'j' or 'n' may come back, but neither 'o' nor a mixture.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AJournalOutlastsADeathInTheFirstSaveOfTheNextRun(bool isOtherSealLost)
    {
        ExpectError("No space left");
        HashSet<string> found = [];
        for (var room = 0; room < 24_000; room += 797)
        {
            SaveTogether('o');

            // Enough for the journal, but not for the files.
            using (new FaultyDisk { Room = isOtherSealLost ? int.MaxValue : 11_000 })
                SaveTogether('j');
            Kill();
            // In this case 'j' had all the room it wanted, and the seal is taken away afterwards,
            // so that the next start finds the journal without it.
            if (isOtherSealLost)
                File.Delete(PathOf(SaveVault.SealName));
            Restart();
            using (new FaultyDisk { Room = room })
                SaveTogether('n');
            Kill();
            found.Add(string.Concat(Restart().Distinct()));
        }
        Assert.Equal(["j ", "n "], found);
    }

    /// <summary>
    /// With a ruined and no spare copy left, the first restart has nothing to restore from and
    /// keeps "rubbish lost". The seal that described the lost set must then not win over the
    /// journal of the following save, whose files did not get written in full.
    /// </summary>
    [Fact]
    public void ASealWhoseFilesAreLostDoesNotOutrankTheNextJournal()
    {
        ExpectError("No space left");
        Save("lost");
        Kill();
        File.WriteAllText(PathOf("a"), "rubbish");
        File.Delete(PathOf(SaveVault.SpareName));
        Assert.Equal("rubbish lost", Restart());

        // Enough for the journal, but not for the files.
        using (new FaultyDisk { Room = 11_000 })
            SaveTogether('j');
        Kill();
        Assert.Equal("j ", string.Concat(Restart().Distinct()));
    }

    /// <summary>
    /// One damaged file takes the other back with it: with a cut short, the intact "later" in b is
    /// given up too, because a from one save and b from another would not belong together. A
    /// damaged copy changes nothing while the files themselves are sound.
    /// </summary>
    [Theory]
    [InlineData(null, "later later", SaveCondition.Sound)]
    [InlineData("a", "spare spare", SaveCondition.Restored)]
    [InlineData(SaveVault.SpareName, "later later", SaveCondition.Sound)]
    public void TheFilesComeBackAsASetAndOnlyWhenOneIsDamaged(string? damaged, string expected, SaveCondition condition)
    {
        Save("later");
        Kill();
        if (damaged is not null)
            File.WriteAllBytes(PathOf(damaged), File.ReadAllBytes(PathOf(damaged))[..^1]);
        // Tuple elements are evaluated from left to right, so Condition is read after the restart
        // and describes the new run. Swapping the two would test the run before it.
        Assert.Equal((expected, condition), (Restart(), SaveVault.Condition));
        Assert.Equal(damaged == "a", File.Exists(PathOf("a.damaged")));

        // A restoring stays due to be told until it has been.
        Assert.Equal((expected, condition), (Restart(), SaveVault.Condition));
        SaveVault.Acknowledge();
        Assert.Equal((expected, SaveCondition.Sound), (Restart(), SaveVault.Condition));
    }

    /// <summary>
    /// The copy holds "spare" once for a and once for b. A hit on the first loses a, so its rubbish
    /// stays; a hit on the last, or a cut there, still lets a come back but leaves b at "later".
    /// With only the final byte changed both entries are intact, and the whole set is restored.
    /// </summary>
    [Theory]
    [InlineData("first", "rubbish later", SaveCondition.Incomplete)]
    [InlineData("last", "spare later", SaveCondition.Incomplete)]
    [InlineData("seal", "spare spare", SaveCondition.Restored)]
    [InlineData("end", "spare later", SaveCondition.Incomplete)]
    public void DamageCostsTheCopyOnlyWhatItHits(string where, string expected, SaveCondition condition)
    {
        Save("later");
        Kill();
        File.WriteAllText(PathOf("a"), "rubbish");
        var copy = File.ReadAllBytes(PathOf(SaveVault.SpareName));
        var place = where switch
        {
            "first" => copy.AsSpan().IndexOf("spare"u8),
            "last" or "end" => copy.AsSpan().LastIndexOf("spare"u8),
            _ => copy.Length - 1,
        };
        // For "end" the flipped bit does not matter, as the slice below stops just before that
        // byte.
        copy[place] ^= 1;
        File.WriteAllBytes(PathOf(SaveVault.SpareName), where == "end" ? copy[..place] : copy);
        Assert.Equal((expected, condition), (Restart(), SaveVault.Condition));

        // The copy has nothing better to wait for.
        ExpectError("it makes no sense");
        // Rejecting a as well must not turn Incomplete into Rejected, the condition that a
        // rejected file gets while the copy can still help.
        SafeFile.Reject(PathOf("a"), "it makes no sense");
        Assert.Equal(SaveCondition.Incomplete, SaveVault.Condition);
    }

    /// <summary>
    /// The copy has lost its entry for b, but b on disk is still the very text that was copied, so
    /// only a has to come from the copy. Nothing newer than the copy is lost by this, and the
    /// condition is therefore Sound and not Restored.
    /// </summary>
    [Fact]
    public void ADamagedCopyStillServesForWhatTheClosedGameLeftIntact()
    {
        Runtime.Reset();
        File.WriteAllText(PathOf("a"), "rubbish");
        var copy = File.ReadAllBytes(PathOf(SaveVault.SpareName));
        copy[copy.AsSpan().LastIndexOf("spare"u8)] ^= 1;
        File.WriteAllBytes(PathOf(SaveVault.SpareName), copy);
        Assert.Equal(("spare spare", SaveCondition.Sound), (Restart(), SaveVault.Condition));
        Assert.Equal("rubbish", File.ReadAllText(PathOf("a.damaged")));
    }

    /// <summary>
    /// The start is tried first with the journal or seal present but unreadable, then with it gone.
    /// In both cases the other one has to prove that "later later" is a whole set, or the game
    /// would fall back to "spare spare".
    /// </summary>
    [Theory]
    [InlineData(SaveVault.JournalName)]
    [InlineData(SaveVault.SealName)]
    public void EitherTheJournalOrTheSealSpeaksForTheFiles(string lost)
    {
        Save("later");
        Kill();
        using (new FaultyDisk { Unreadable = [lost] })
            Assert.Equal(("later later", SaveCondition.Sound), (Restart(), SaveVault.Condition));
        Kill();
        File.Delete(PathOf(lost));
        Assert.Equal(("later later", SaveCondition.Sound), (Restart(), SaveVault.Condition));
    }

    /// <summary>
    /// Ten bytes of room let nothing of the first save through, yet what is left in the folder must
    /// not be taken for the ruins of a game.
    /// </summary>
    [Fact]
    public void ANewGameThatCouldSaveNothingIsNoDamagedOne()
    {
        ExpectError("Nothing can be saved");
        Runtime.Reset();
        foreach (var path in Directory.GetFiles(DataDirectory))
            File.Delete(path);
        SaveVault.Open(Names);
        using (new FaultyDisk { Room = 10 })
            Save("new");
        Kill();
        // The expected " " is two absent or empty files, joined by the separator that Restart puts
        // between them.
        Assert.Equal((" ", SaveCondition.Sound), (Restart(), SaveVault.Condition));
    }

    /// <summary>
    /// The files, journal and seal are put back together, so they agree with each other and show no
    /// damage. Only the newer spare copy, which is left out of the exchange, can tell that they are
    /// out of date.
    /// </summary>
    [Fact]
    public void ASoundSetOfFilesThatIsOlderThanTheCopyGivesWayToIt()
    {
        string[] live = [.. Names, SaveVault.JournalName, SaveVault.SealName];
        var older = Array.ConvertAll(live, name => File.ReadAllBytes(PathOf(name)));
        Save("newer", keepCopy: true);
        Kill();
        foreach (var (name, bytes) in live.Zip(older))
            File.WriteAllBytes(PathOf(name), bytes);
        Assert.Equal("newer newer", Restart());
    }

    /// <summary>
    /// Five zero bytes are as long as "later", so this case cannot be noticed by the length,
    /// whereas the cut one can. The vault has to find the harm at the end of the run and write the
    /// text it still knows.
    /// </summary>
    [Theory]
    [InlineData("deleted")]
    [InlineData("cut")]
    [InlineData("zeroed")]
    public void WhatIsDamagedDuringPlayIsWrittenAnew(string harm)
    {
        Save("later");
        if (harm == "deleted")
            File.Delete(PathOf("a"));
        else
            File.WriteAllBytes(PathOf("a"), new byte[harm == "cut" ? 2 : 5]);
        Runtime.Reset();
        Assert.Equal(("later later", SaveCondition.Sound), (Restart(), SaveVault.Condition));
    }

    /// <summary>
    /// The two cases make the other run's history shorter or longer than ours, so that the number
    /// of saves cannot be what decides. Their saves must win in both.
    /// </summary>
    [Theory]
    [InlineData(0, 3)]
    [InlineData(9, 0)]
    public void SavesThatComeFromElsewhereDuringPlayAreKept(int theirFrames, int ourFrames)
    {
        ExpectError("Another run's saves");
        for (var frame = 0; frame < theirFrames; frame++)
            Save($"other{frame}", keepCopy: true);
        Save("other", keepCopy: true);
        Runtime.Reset();
        string[] files = ["a", SaveVault.JournalName, SaveVault.SealName, SaveVault.SpareName];
        var theirs = files.Append("b").ToDictionary(name => name, name => File.ReadAllBytes(PathOf(name)));

        // A tool may bring the files in any order, and the game saves in between.
        foreach (var order in Orders(files).Select(order => order.Prepend("b")))
        {
            // The run of the previous order must end before the folder is emptied, since an ending
            // run may still write its files.
            Runtime.Reset();
            foreach (var path in Directory.GetFiles(DataDirectory))
                File.Delete(path);
            SaveVault.Open(Names);
            for (var frame = 0; frame < ourFrames; frame++)
                Save($"mine{frame}");
            foreach (var name in order)
            {
                File.WriteAllBytes(PathOf(name), theirs[name]);
                Save("m" + name, keepCopy: true);
            }
            var how = string.Join(' ', order);
            // Condition is read here before the next line restarts the game, so it belongs to the
            // run that saw the files arrive. The order stands on both sides of the comparison only
            // to appear in the message of a failure.
            Assert.Equal((SaveCondition.Replaced, how), (SaveVault.Condition, how));
            Assert.Equal(("other other", how), (Restart(), how));
        }
    }

    /// <summary>
    /// Tries the 30 mixtures in which some but not all of the five files have come before the
    /// start. For early = 5, binary 00101, a and the journal are theirs while b, the seal and the
    /// spare copy are still ours; the rest follow during play.
    /// </summary>
    [Fact]
    public void AStartWhileTheyAreComingGoesOnFromThemInTheEnd()
    {
        ExpectError("Another run's saves");
        string[] files = [.. Names, SaveVault.JournalName, SaveVault.SealName, SaveVault.SpareName];
        // Keeps the order of the names, so that one index means the same file in ours, theirs,
        // arrived and the bits of early. A missing file throws here and fails the test.
        byte[][] Read() => Array.ConvertAll(files, name => File.ReadAllBytes(PathOf(name)));
        for (var frame = 0; frame < 5; frame++)
            Save($"mine{frame}", keepCopy: true);
        Runtime.Reset();
        var ours = Read();
        Array.ForEach(files, name => File.Delete(PathOf(name)));
        // Puts the other game an hour after ours, although ours went through five rounds of saves
        // and theirs through one.
        Calendar.Skip(TimeSpan.FromHours(1));
        SaveVault.Open(Names);
        Save("other", keepCopy: true);
        Runtime.Reset();
        var theirs = Read();

        // Each bit stands for a file that has come before the start.
        for (var early = 1; early < (1 << files.Length) - 1; early++)
        {
            Runtime.Reset();
            for (var i = 0; i < files.Length; i++)
                File.WriteAllBytes(PathOf(files[i]), (early >> i & 1) == 1 ? theirs[i] : ours[i]);
            // Some mixtures already suffice to start from the other game. In the others our game
            // goes on and saves, and their files must still win once they are complete.
            var hasThem = Restart() == "other other";
            if (!hasThem)
                Save("later");
            for (var i = 0; i < files.Length; i++)
            {
                if ((early >> i & 1) == 0)
                    File.WriteAllBytes(PathOf(files[i]), theirs[i]);
            }
            var arrived = Read();
            // A run that already plays the other game must not report the late arrival of its
            // remaining files as a replacement.
            SaveVault.NoticeOtherSaves();
            Assert.False(hasThem && SaveVault.Condition == SaveCondition.Replaced, $"{early:b}");

            Runtime.Reset();

            // Some tools bring back what is deleted.
            for (var i = 0; i < files.Length; i++)
            {
                if (!File.Exists(PathOf(files[i])))
                    File.WriteAllBytes(PathOf(files[i]), arrived[i]);
            }

            // A seal of ours would travel on and stop the game on the other computer.
            for (var i = Names.Length; !hasThem && i < files.Length - 1; i++)
            {
                // Indices 2 and 3 are the journal and the seal. At the end of a run that played on
                // from our saves, each must be empty or exactly theirs.
                var left = File.ReadAllBytes(PathOf(files[i]));
                Assert.True(left is [] || left.SequenceEqual(theirs[i]));
            }
            Assert.Equal(("other other", early), (Restart(), early));
        }
    }

    /// <summary>
    /// Their b, journal and seal are there at the start, a comes during play, and the spare copy
    /// only after the run has ended. What is saved as "mine" in the meantime must give way, whether
    /// the gaps were empty or filled with older files of ours.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheyOutrankWhatIsSavedBeforeTheirLastFileComes(bool hasOlderSaves)
    {
        string[] files = [.. Names, SaveVault.JournalName, SaveVault.SealName, SaveVault.SpareName];
        Runtime.Reset();
        var ours = Array.ConvertAll(files, name => File.ReadAllBytes(PathOf(name)));
        SaveVault.Open(Names);
        Save("others");
        Save("other", keepCopy: true);
        Runtime.Reset();
        var theirs = files.ToDictionary(name => name, name => File.ReadAllBytes(PathOf(name)));

        foreach (var (name, bytes) in files.Zip(ours))
        {
            File.Delete(PathOf(name));
            if (name is "b" or SaveVault.JournalName or SaveVault.SealName)
                File.WriteAllBytes(PathOf(name), theirs[name]);
            else if (hasOlderSaves)
                File.WriteAllBytes(PathOf(name), bytes);
        }
        Assert.NotEqual("other other", Restart());
        Save("mine");
        File.WriteAllBytes(PathOf("a"), theirs["a"]);
        Runtime.Reset();
        File.WriteAllBytes(PathOf(SaveVault.SpareName), theirs[SaveVault.SpareName]);
        Assert.Equal("other other", Restart());
    }

    /// <summary>
    /// Only the spare copy comes, with or without its seal, so it is the one place where "other"
    /// exists. The run then ends on a disk that has no room and cannot read that file at first, and
    /// must not put its own copy in its place.
    /// </summary>
    [Theory]
    [InlineData(SaveVault.SpareName)]
    [InlineData(SaveVault.SpareName, SaveVault.SealName)]
    public void TheyAreKeptWhileAnotherProgramHoldsFilesToo(params string[] arriving)
    {
        ExpectError("Another run's saves");
        Save("other", keepCopy: true);
        Runtime.Reset();
        var theirs = Array.ConvertAll(arriving, name => File.ReadAllBytes(PathOf(name)));
        Array.ForEach(Directory.GetFiles(DataDirectory), File.Delete);
        SaveVault.Open(Names);
        Save("mine");
        Save("later", keepCopy: true);
        foreach (var (name, bytes) in arriving.Zip(theirs))
            File.WriteAllBytes(PathOf(name), bytes);
        using (
            new FaultyDisk
            {
                Room = 0,
                Unreadable = [SaveVault.SpareName],
                Refusals = 3,
            }
        )
            Runtime.Reset();
        Assert.Equal("other other", Restart());
    }

    /// <summary>
    /// The files brought in were written by the run that is still playing, so the vault cannot rely
    /// on their coming from a different one. Putting them back counts as a wish to return to them,
    /// and "last" is dropped.
    /// </summary>
    [Fact]
    public void ABackupOfThisVeryRunMayBeCopiedBack()
    {
        ExpectError("Another run's saves");
        Save("backup", keepCopy: true);
        var backup = Directory.GetFiles(DataDirectory).ToDictionary(path => path, File.ReadAllBytes);
        Save("later", keepCopy: true);
        foreach (var (path, bytes) in backup)
            File.WriteAllBytes(path, bytes);
        Save("last", keepCopy: true);
        Assert.Equal("backup backup", Restart());
    }

    /// <summary>
    /// A single old file is no game to return to, so "last last" stays in both cases. An old seal
    /// is reported as Replaced all the same, while an old spare copy is passed over. The restart in
    /// between makes the file come from an earlier run than the current one.
    /// </summary>
    [Theory]
    [InlineData(SaveVault.SpareName, SaveCondition.Sound)]
    [InlineData(SaveVault.SealName, SaveCondition.Replaced)]
    public void AnOldFileThatComesBackAloneCostsNothing(string file, SaveCondition condition)
    {
        if (condition == SaveCondition.Replaced)
            ExpectError("Another run's saves");
        var old = File.ReadAllBytes(PathOf(file));
        Calendar.Skip(TimeSpan.FromHours(1));
        Save("later", keepCopy: true);
        Restart();
        Save("last");
        File.WriteAllBytes(PathOf(file), old);
        SaveVault.RequestSpare();
        Step();
        // The condition comes first in this tuple, so it is taken from the run that met the old
        // file and not from the restart.
        Assert.Equal((condition, "last last"), (SaveVault.Condition, Restart()));
    }

    [Fact]
    public void AnotherProgramMayHoldAFileForAMoment()
    {
        ExpectError("Nothing can be saved");
        using (var disk = new FaultyDisk { Room = 0 })
        {
            Save("last");
            disk.Refusals = 3;
            Runtime.Reset();
            (disk.Unreadable, disk.Refusals) = (["a"], 3);
            Assert.Equal(("last last", SaveCondition.Sound), (Restart(), SaveVault.Condition));
        }
        // The lock is taken at once, and only its release is put off by about 100 ms. The next
        // line therefore meets a folder that is still locked and has to wait instead of giving up.
        Soon(FolderLock.Take(DataDirectory).Dispose);
        FolderLock.Take(DataDirectory).Dispose();
    }

    [Fact]
    public void WhatTheDiskRefusesIsSavedAsSoonAsItTakesIt()
    {
        ExpectError("Nothing can be saved");
        using (var disk = new FaultyDisk { Room = 0 })
        {
            Save("first");
            Save("second");
            Seconds(3);
            // FailingSince must keep the moment of the first refusal: later failed attempts during
            // the three seconds may not move it on.
            Assert.InRange(Time.Real - SaveVault.FailingSince!.Value, 2.9f, 3.1f);
            Assert.Equal("spare spare", Content());
            disk.Room = int.MaxValue;
            // A second and a bit must be enough for the vault to try again by itself, as no new
            // save prompts it.
            Seconds(1.1f);
            Assert.Null(SaveVault.FailingSince);
        }
        Kill();
        Assert.Equal("second second", Restart());
        // Two saves and the attempts after them were refused, but the player's log gets a single
        // line for the whole spell.
        Assert.Single(Logged, line => line.Contains("Nothing can be saved"));
    }

    /// <summary>
    /// A file that cannot be read may still be good. With a copy the game goes on from "spare
    /// spare"; without one it must stop as Unavailable and touch nothing, so that "later later" is
    /// there when the file can be read again. An unreadable copy does not matter to sound files.
    /// </summary>
    [Theory]
    [InlineData("a", true, SaveCondition.Restored)]
    [InlineData("a", false, SaveCondition.Unavailable)]
    [InlineData(SaveVault.SpareName, true, SaveCondition.Sound)]
    public void AFileThatStaysUnreadableIsNoDamage(string file, bool hasSpare, SaveCondition condition)
    {
        Save("late");
        Save("later");
        Kill();
        if (!hasSpare)
            File.Delete(PathOf(SaveVault.SpareName));
        using (new FaultyDisk { Unreadable = [file] })
        {
            Restart();
            Assert.Equal(condition, SaveVault.Condition);
            if (condition == SaveCondition.Unavailable)
                Save("nothing", keepCopy: true);
            Runtime.Reset();
        }
        Assert.Equal(condition == SaveCondition.Restored ? "spare spare" : "later later", Restart());
    }

    /// <summary>
    /// The journal is broken, the copy has lost its entry for a, and a cannot be read, which leaves
    /// the seal as the only proof that "later later" is whole. A start that ends as Unavailable
    /// must not renew or remove it.
    /// </summary>
    [Fact]
    public void AStartThatCannotGoOnLeavesTheSealThatAloneSpeaksForTheFiles()
    {
        Save("later");
        Kill();
        File.WriteAllText(PathOf(SaveVault.JournalName), "cut short by a death");
        var copy = File.ReadAllBytes(PathOf(SaveVault.SpareName));
        copy[copy.AsSpan().IndexOf("spare"u8)] ^= 1;
        File.WriteAllBytes(PathOf(SaveVault.SpareName), copy);
        using (new FaultyDisk { Unreadable = ["a"] })
        {
            Restart();
            Assert.Equal(SaveCondition.Unavailable, SaveVault.Condition);
            Runtime.Reset();
        }
        Assert.Equal(("later later", SaveCondition.Sound), (Restart(), SaveVault.Condition));
    }

    /// <summary>
    /// The copy knows only b, so a start that cannot read a falls back to an empty a beside
    /// "spare". With two starts, the second meets the same held file after a kill and must come to
    /// the same result.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void AHeldFileThatTheCopyLacksCostsNothingOfTheRestoredGame(int starts)
    {
        StartAnewWithout("a");
        Save("later");
        for (var start = 0; start < starts; start++)
        {
            Kill();
            using (new FaultyDisk { Unreadable = ["a"] })
                Assert.Equal(" spare", Restart());
        }
        SafeFile.Write(PathOf("b"), "new"u8);
        Seconds(1.1f);
        Kill();
        // The file a can be read again by now, but a "later" from the abandoned game must not
        // return next to the "new" of the restored one.
        Assert.Equal(" new", Restart());
    }

    [Fact]
    public void AHeldFileIsNotTakenForAnAbsentOne()
    {
        StartAnewWithout("a");
        var seal = File.ReadAllBytes(PathOf(SaveVault.SealName));
        SafeFile.Write(PathOf("a"), "new"u8);
        Step();
        Kill();

        // A death before the seal was renewed leaves the old one, which knows no such file.
        File.WriteAllBytes(PathOf(SaveVault.SealName), seal);
        File.Delete(PathOf(SaveVault.SpareName));
        // Of journal and seal only the old seal can be read, and it does not list a. The start
        // must notice that a is held, not absent, and stop, or "new" would be lost.
        using (new FaultyDisk { Unreadable = ["a", SaveVault.JournalName] })
        {
            Restart();
            Assert.Equal(SaveCondition.Unavailable, SaveVault.Condition);
            Runtime.Reset();
        }
        Assert.Equal("new spare", Restart());
    }

    /// <summary>
    /// Restoring needs room that is not there, so the start has to leave the damaged set as it is,
    /// refuse later saves, and let the next start do the whole restoring.
    /// </summary>
    [Fact]
    public void WithoutRoomToRestoreThemTheFilesWaitForALaterStart()
    {
        ExpectError("Nothing can be saved");
        Save("later");
        Kill();
        File.WriteAllText(PathOf("a"), "rubbish");
        using (new FaultyDisk { Room = 10 })
        {
            Restart();
            Assert.Equal(SaveCondition.Unavailable, SaveVault.Condition);
            Save("nothing", keepCopy: true);
            Runtime.Reset();
        }
        Assert.Equal("rubbish later", Content());
        Assert.Equal(("spare spare", SaveCondition.Restored), (Restart(), SaveVault.Condition));
    }

    /// <summary>
    /// The new copy is written but cannot be flushed. The old one must stay byte for byte, as it
    /// would otherwise be given up for one that may not survive.
    /// </summary>
    [Fact]
    public void ACopyThatDoesNotReachTheDiskLeavesTheOldOne()
    {
        ExpectError("The spare copy cannot be renewed");
        var before = File.ReadAllBytes(PathOf(SaveVault.SpareName));
        using (new FaultyDisk { FailsToFlush = true })
            Save("later", keepCopy: true);
        Assert.Equal(before, File.ReadAllBytes(PathOf(SaveVault.SpareName)));
    }

    /// <summary>
    /// After the first rejection the defaults that the game saves, and its request for a new copy,
    /// must not displace the good copy. When the restored file is rejected too, nothing better is
    /// left, so the condition becomes Incomplete and the defaults are kept from then on.
    /// </summary>
    [Fact]
    public void AFileThatItsLoaderRejectsComesFromTheCopyAndIsGivenUpOnlyIfThatIsNoBetter()
    {
        ExpectError("it makes no sense");
        Save("later");
        SafeFile.Reject(PathOf("a"), "it makes no sense");
        Assert.Equal(SaveCondition.Rejected, SaveVault.Condition);
        Save("default", keepCopy: true);

        Assert.Equal(("spare spare", SaveCondition.Restored), (Restart(), SaveVault.Condition));
        SafeFile.Reject(PathOf("a"), "it makes no sense");
        Assert.Equal(SaveCondition.Incomplete, SaveVault.Condition);
        Save("default");
        Assert.Equal("default default", Restart());
        Assert.Equal("spare", File.ReadAllText(PathOf("a.damaged2")));
    }

    /// <summary>
    /// Returns to its caller at the first await, so the test goes on while the delay runs.
    /// ConfigureAwait(false) lets the release happen on another thread, which it must when the
    /// test's own thread is blocked waiting for it.
    /// </summary>
    private static async void Soon(Action release)
    {
        await Task.Delay(100).ConfigureAwait(false);
        release();
    }

    /// <summary>
    /// Puts each name first in turn and follows it with the orders of the rest, so [x, y] gives [x,
    /// y] and [y, x]. No names give one empty order, not none, or SelectMany would have nothing to
    /// build on. The names must differ, as equal ones are dropped together.
    /// </summary>
    private static IEnumerable<string[]> Orders(string[] names) =>
        names.Length == 0
            ?
            [
                [],
            ]
            : names.SelectMany(first =>
                Orders([.. names.Where(name => name != first)]).Select(rest => (string[])[first, .. rest])
            );

    private string PathOf(string name) => Path.Combine(DataDirectory, name);

    /// <summary>
    /// Reads the disk directly, without restarting, and so shows what has really been written while
    /// a run is still open.
    /// </summary>
    private string Content() => string.Join(' ', Names.Select(name => File.ReadAllText(PathOf(name))));

    /// <summary>Writes both files, each in a frame of its own, so that the last journal covers only one.</summary>
    private void Save(string text, bool keepCopy = false)
    {
        foreach (var name in Names)
        {
            SafeFile.Write(PathOf(name), Encoding.UTF8.GetBytes(text));
            Step();
        }
        // Requested after both files have had their frames, so that the copy gets the new text of
        // both.
        if (keepCopy)
            SaveVault.RequestSpare();
        Step();
    }

    /// <summary>Begins a new game whose files and spare copy lack one.</summary>
    private void StartAnewWithout(string lacking)
    {
        Runtime.Reset();
        Array.ForEach(Directory.GetFiles(DataDirectory), File.Delete);
        SaveVault.Open(Names);
        foreach (var name in Names.Where(name => name != lacking))
            SafeFile.Write(PathOf(name), "spare"u8);
        SaveVault.RequestSpare();
        Step();
    }

    /// <summary>
    /// Both files are written before the one Step, so they belong to a single frame and must
    /// survive or fail together. Their length lets a limit on the room fall in the middle of a
    /// write.
    /// </summary>
    private void SaveTogether(char letter)
    {
        foreach (var name in Names)
            SafeFile.Write(PathOf(name), Encoding.UTF8.GetBytes(new string(letter, 5000)));
        Step();
    }

    /// <summary>Ends the run as a kill does: nothing that it does at its end counts.</summary>
    private void Kill()
    {
        // The files must be read before Reset, which may still write what is pending. Afterwards
        // all that the ending left is deleted, including files it created, and the earlier bytes
        // are put back.
        var files = Directory.GetFiles(DataDirectory).ToDictionary(path => path, File.ReadAllBytes);
        Runtime.Reset();
        foreach (var path in Directory.GetFiles(DataDirectory))
            File.Delete(path);
        foreach (var (path, bytes) in files)
            File.WriteAllBytes(path, bytes);
    }

    /// <summary>
    /// Ends the current run in an orderly way first, so a test that wants a death has to call Kill
    /// before it. The texts are read through SafeFile, and an absent file counts as empty: " spare"
    /// means no a.
    /// </summary>
    private string Restart()
    {
        Runtime.Reset();
        SaveVault.Open(Names);
        return string.Join(' ', Names.Select(name => Encoding.UTF8.GetString(SafeFile.Read(PathOf(name)) ?? [])));
    }
}
