/*
 * Tests the chunk store, which keeps small records in one file and their bytes in chained pages of
 * another, and the page manager beneath it. `Open` works on real files in the data directory,
 * while the full-disk test passes in `FillingDisk` streams. Behaviour is compared with a plain
 * dictionary through `Contents`, and the layout is compared byte for byte, so a change to the
 * format shows up here.
 */
using CsCheck;

namespace Hexhold.Tests.Storage;

public sealed class ChunkStoreTests : EngineTest
{
    private string ChunkPath => Path.Combine(DataDirectory, "chunks");
    private string PagePath => Path.Combine(DataDirectory, "pages");

    /// <summary>
    /// Actions 0 to 6 write, 7 and 8 delete and 9 reopens. Deletes may name a chunk that was never
    /// written, and must then do nothing. Samples share the same two paths, hence the single thread
    /// and the deletion of both files at the start.
    /// </summary>
    [Fact]
    public void RandomWritesDeletesAndReopeningsAgreeWithADictionary() =>
        Gen.Select(Gen.Int[0, 9], Gen.Int[0, 2], Gen.Int[0, 150], Gen.Byte.Array[0, 200])
            .Array[0, 900]
            .Sample(
                steps =>
                {
                    File.Delete(ChunkPath);
                    File.Delete(PagePath);
                    Dictionary<(int, int), byte[]> model = [];
                    var store = Open(pageSize: 34);
                    foreach (var (action, group, chunk, bytes) in steps)
                    {
                        if (action < 7)
                            store.Write(group, chunk, model[(group, chunk)] = bytes);
                        else if (action < 9)
                        {
                            store.Delete(group, chunk);
                            model.Remove((group, chunk));
                        }
                        else
                        {
                            store.Dispose();
                            // Reopens with the default of 128 although the files were made with
                            // pages of 34, so the size stored in the file has to win over the
                            // argument.
                            store = Open();
                            Assert.False(store.IsDamaged);
                        }
                    }
                    Assert.Equal(model, Contents(store));
                    store.Dispose();
                },
                iter: 25,
                threads: 1
            );

    [Fact]
    public void TheFilesHaveTheirFixedLayoutAndReuseTheLowestFreePlaces()
    {
        using (var store = Open())
        {
            Assert.Equal((8, 136), (new FileInfo(ChunkPath).Length, new FileInfo(PagePath).Length));
            // Page 0 holds the table, so 300 bytes take pages 1 to 3 and the empty chunk still
            // gets page 4. After the delete, the 130 bytes reuse the first record and pages 1 and
            // 2.
            store.Write(1, 1, new byte[300]);
            store.Write(1, 2, []);
            store.Delete(1, 1);
            store.Write(10, 0x70006, new byte[130]);
        }
        // After the 8-byte header come records of 24 bytes (0x18), little-endian: group, chunk,
        // length and first page follow a leading 1. The first reads 10, 0x70006, 130 and page 1.
        Assert.Equal(
            "E00DDCBA01001800"
                + "010000000A000000060007008200000001000000"
                + "00000000"
                + "0100000001000000020000000000000004000000"
                + "00000000",
            Convert.ToHexString(File.ReadAllBytes(ChunkPath))
        );
        // Entries hold the next page of a chain, -1 at its end and 0 when free: page 1 leads to 2,
        // 2 ends, 3 is free again and 4 ends.
        Assert.StartsWith(
            "E10DDCBA01008000" + "FFFFFFFF02000000FFFFFFFF00000000FFFFFFFF00000000",
            Convert.ToHexString(File.ReadAllBytes(PagePath))
        );
    }

    [Fact]
    public void TheTableGrowsIntoThePageThatFollowsItsLastEntry()
    {
        // A page of 128 bytes holds 32 entries. Pages 1 to 31 take the first 31 pages of data,
        // page 32 becomes the second table page, and the last data goes to page 33.
        using (var store = Open())
            store.Write(0, 0, new byte[32 * 128]);
        var pages = File.ReadAllBytes(PagePath);
        int Entry(int page) => BitConverter.ToInt32(pages, 8 + page / 32 * 32 * 128 + page % 32 * 4);
        Assert.Equal((32, 33, -1, -1), (Entry(0), Entry(31), Entry(32), Entry(33)));
    }

    [Fact]
    public void TheTableIsDumpedToADatedFile()
    {
        using (var file = new StoreFile(ChunkDataStorageV1.OpenFile(PagePath), "pages", PagePath))
        {
            var pages = new PageFileManager(file, pageSize: 48);
            // With 48-byte pages the table has 12 entries. This takes page 1 and the next write
            // takes 2 to 4; releasing page 1 leaves 8 free and only page 0 busy from the start.
            var freed = pages.WriteData(0, new byte[40]);
            pages.WriteData(0, new byte[100]);
            pages.ReleasePageChain(freed);
            pages.DumpPAT("Before");
        }

        var dump = Assert.Single(Directory.GetFiles(DataDirectory, "PAT_dump_*"));
        Assert.EndsWith($"{Clock.Now:yyyy-MM-dd_HH-mm-ss-fff}", dump);
        Assert.Equal(
            """
            Before
            PAT entries=12, busyCountFromStart=1, freeCount=8
            PAT storage pages=1: 0
            PAT dirty entries=0: 

            PAT    |      0      1      2      3      4      5      6      7      8      9
            ------------------------------------------------------------------------------
                 0 | FFFFF#      -     3#     4# FFFFF#      -      -      -      -      -
                10 |      -      -
            """.ReplaceLineEndings("\n"),
            File.ReadAllText(dump)
        );
    }

    /// <summary>
    /// Each row zeroes one byte of a valid header or table. Byte 8 of the page file turns the
    /// table's own end mark, -1, into a link that leads nowhere.
    /// </summary>
    [Theory]
    [InlineData("chunks", 0, "Bad file signature")]
    [InlineData("chunks", 4, "Bad file format version=0")]
    [InlineData("chunks", 6, "Bad chunkRecordSize=0")]
    [InlineData("pages", 6, "Bad page size=0")]
    [InlineData("pages", 8, "Broken PAT chain")]
    public void AnInvalidFileIsRefused(string file, int zeroedByte, string message)
    {
        Open().Dispose();
        var path = Path.Combine(DataDirectory, file);
        var bytes = File.ReadAllBytes(path);
        bytes[zeroedByte] = 0;
        File.WriteAllBytes(path, bytes);
        Assert.Contains(message, Assert.Throws<InvalidDataException>(() => Open()).Message);
    }

    [Fact]
    public void ADiskThatFillsUpAtAnyPointLosesNothingAlreadySaved()
    {
        (int Chunk, int Size)[] writes = [(1, 40), (2, 100), (1, 70), (3, 10), (2, 300), (3, 33), (4, 5)];
        for (var room = 0; room < 700; room += 7)
        {
            var disk = new FillingDisk();
            Dictionary<(int, int), byte[]> saved = [];
            var store = new ChunkDataStorageV1("chunks", "pages", 32, disk.Open);
            // Set only after the store has written its headers, so the limit strikes during the
            // writes below. Some of these replace a chunk, and a failed one must leave the earlier
            // bytes readable.
            disk.Room = room;
            foreach (var (chunk, size) in writes)
            {
                byte[] bytes = [.. Enumerable.Repeat((byte)size, size)];
                if (Record.Exception(() => store.Write(0, chunk, bytes)) is not IOException)
                    saved[(0, chunk)] = bytes;
            }
            store.Flush();
            Assert.Equal(saved, Contents(store));
            // Opens a second store over the same streams to check what reached the disk, not just
            // what the first store remembers.
            Assert.Equal(saved, Contents(new ChunkDataStorageV1("chunks", "pages", 32, disk.Open)));
        }
    }

    private static Dictionary<(int, int), byte[]> Contents(ChunkDataStorageV1 store)
    {
        Dictionary<(int, int), byte[]> contents = [];
        foreach (var group in store.GetGroupIDs())
        {
            foreach (var chunk in store.GetChunkIDs(group))
            {
                var (bytes, count) = store.ReadToInternalBuffer(group, chunk);
                // The range copies the bytes, so a later read into the store's buffer cannot
                // change what was collected.
                contents[(group, chunk)] = bytes[..count];
            }
        }
        return contents;
    }

    private ChunkDataStorageV1 Open(int pageSize = 128) => new(ChunkPath, PagePath, pageSize);
}
