/*
 * Checks that opening the save journal undoes a frame that was cut off, and only such a frame. A
 * test writes files under an open journal, copies the journal's bytes, and has RestartWith put
 * them back and open it as after a crash. Step ends a frame, so what was written before it must
 * survive.
 */
using Hexhold.Engine;

namespace Hexhold.Engine.Tests;

public sealed class SaveJournalTests : EngineTest
{
    private string JournalPath => PathOf(SaveJournal.FileName);

    [Fact]
    public void AnInterruptedFrameIsUndoneHoweverMuchOfItsLastEntryWasWritten()
    {
        SaveJournal.Open();
        SafeFile.Write(PathOf("whole"), "old"u8);
        Overwrite("paged", 0, "0123456789"u8);
        Step();
        SafeFile.Write(PathOf("whole"), "a longer text"u8);
        SafeFile.Write(PathOf("new"), "new"u8);
        // The two writes overlap and lengthen the file from 10 bytes to 14. Undoing them must
        // bring back the oldest bytes, 89 and not the ab written between, and the old length.
        Overwrite("paged", 8, "abcdef"u8);
        Overwrite("paged", 6, "ABCD"u8);
        var before = ReadJournal().Length;
        // Only protects and writes nothing, so the files should come out the same whether this
        // last entry is whole, torn or missing.
        using (var file = (FileStream)SafeFile.Open(PathOf("paged"), FileMode.Open))
            SaveJournal.Protect(file, 0, 2);
        var journal = ReadJournal();

        for (var length = before; length <= journal.Length; length++)
        {
            RestartWith(journal[..length]);
            Assert.Equal(("old", "0123456789", false), (TextOf("whole"), TextOf("paged"), File.Exists(PathOf("new"))));
        }
    }

    [Fact]
    public void AFinishedFrameStays()
    {
        SaveJournal.Open();
        SafeFile.Write(PathOf("whole"), "kept"u8);
        Step();
        RestartWith(ReadJournal());
        Assert.Equal("kept", TextOf("whole"));
    }

    [Fact]
    public void ADamagedEntryIsSetAsideAndNotApplied()
    {
        SafeFile.Write(PathOf("whole"), "old"u8);
        SaveJournal.Open();
        SafeFile.Write(PathOf("whole"), "new"u8);
        var journal = ReadJournal();
        // One flipped bit in the last byte must be enough to reject the entry, so the new text
        // stays.
        journal[^1] ^= 1;

        ExpectError("save.journal.damaged");
        RestartWith(journal);
        Assert.Equal("new", TextOf("whole"));
    }

    [Fact]
    public void AJournalThatCannotBeUndoneIsNotUndoneOverLaterSaves()
    {
        SafeFile.Write(PathOf("whole"), "old"u8);
        SaveJournal.Open();
        SafeFile.Write(PathOf("whole"), "interrupted"u8);
        var journal = ReadJournal();
        File.Delete(PathOf("whole"));
        // A directory in the file's place makes the undoing fail.
        var obstacle = Directory.CreateDirectory(PathOf("whole"));

        ExpectError("save.journal.damaged");
        RestartWith(journal);
        obstacle.Delete();
        SafeFile.Write(PathOf("whole"), "newer"u8);
        // Had the failed journal been kept for another try, this could put the old text over the
        // newer one.
        SaveJournal.Open();
        Assert.Equal("newer", TextOf("whole"));
    }

    private string PathOf(string name) => Path.Combine(DataDirectory, name);

    private string TextOf(string name) => File.ReadAllText(PathOf(name));

    private byte[] ReadJournal()
    {
        // Sharing for writing lets the test read the journal while it is still open.
        using var file = new FileStream(JournalPath, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        return new BinaryReader(file).ReadBytes((int)file.Length);
    }

    private void Overwrite(string name, int offset, ReadOnlySpan<byte> bytes)
    {
        using var file = (FileStream)SafeFile.Open(PathOf(name), FileMode.OpenOrCreate);
        // Must come before the write, as the journal needs the bytes that are about to be lost.
        SaveJournal.Protect(file, offset, bytes.Length);
        file.Position = offset;
        file.Write(bytes);
    }

    private void RestartWith(byte[] journal)
    {
        // Drops the running state first, as the end of the process would, so that Open starts from
        // the files alone.
        Runtime.Reset();
        File.WriteAllBytes(JournalPath, journal);
        SaveJournal.Open();
    }
}
