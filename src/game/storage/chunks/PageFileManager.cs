/*
 * Stores each byte array in a chain of pages and returns the first page's number, which the caller
 * keeps. The table is held in _PAT and mirrored by _busyPagesBitmap; SetPATEntry updates both and
 * notes the entry in _patDirtyEntries, which SaveDirtyPATEntries later writes out. WriteData takes
 * pages through GetFreePATEntry, writes the bytes, then frees what is left over, while ReadData
 * and IsChainSound only follow the links. With 32-byte pages a table page has 8 entries, so pages
 * 0, 8 and 16 belong to the table and those between hold data.
 */
using System.Buffers.Binary;

namespace Hexhold.Storage;

/// <summary>
/// The page file: byte arrays kept in chains of equal pages. The page allocation table (PAT) has an entry for every
/// page, naming the next of its chain, and is itself a chain that starts at page 0.
/// </summary>
internal sealed class PageFileManager
{
    private const uint PAGE_FILE_SIGNATURE = 0xBADC0DE1;
    private const int MIN_PAGE_SIZE = 32;
    private const int PAT_ENTRY_SIZE = 4;
    /// <summary>
    /// Zero can mean free because page 0 belongs to the table and is never a valid next page.
    /// </summary>
    private const int FREE_PAGE = 0;

    /// <summary>All bits set.</summary>
    private const int END_OF_CHAIN = -1;

    private readonly StoreFile _file;
    private readonly int _pageSize;
    private readonly int _patEntriesPerPage;
    private readonly List<int> _PAT = [];
    private readonly Bitmap _busyPagesBitmap = new(0);
    private readonly List<int> _patStoragePages = new(16);
    private readonly List<int> _patDirtyEntries = new(64);
    private readonly List<int> _chain = [];

    public PageFileManager(StoreFile file, int pageSize)
    {
        _file = file;
        // Must be read before OpenHeader, which writes a header into an empty file and so makes
        // its length non-zero.
        var isNew = file.Length == 0;
        _pageSize = file.OpenHeader(PAGE_FILE_SIGNATURE, Math.Max(pageSize, MIN_PAGE_SIZE));
        if (_pageSize < MIN_PAGE_SIZE)
            throw file.Damage($"Bad page size={_pageSize}");
        _patEntriesPerPage = _pageSize / PAT_ENTRY_SIZE;
        if (isNew)
            CreateOrGrowPAT();
        else
            ReadPATFromFile();
    }

    /// <summary>Writes bytes over a chain (0 for a new one), fitting its length to them, and returns its first page.</summary>
    public int WriteData(int firstPage, ReadOnlySpan<byte> bytes)
    {
        var page = firstPage == 0 ? GetFreePATEntry() : firstPage;
        _chain.Clear();
        _chain.Add(page);
        // 100 bytes in pages of 32 need 4 pages, and an empty array still keeps one. Links already
        // present are reused before new pages are taken.
        while (_chain.Count * _pageSize < bytes.Length)
        {
            if (_PAT[page] == END_OF_CHAIN)
                SetPATEntry(page, GetFreePATEntry());
            _chain.Add(page = _PAT[page]);
        }

        // Only growing the file can fail on a full disk, so that comes before any old byte is overwritten.
        var farthest = _chain.IndexOf(_chain.Max());
        // The farthest page must be full unless it is the chain's last: 40 bytes in pages 2 and 3
        // need the file to reach only 8 bytes into page 3.
        if (CalcFileOffsetForPage(_chain[farthest] + 1) > _file.Length)
            GrowFileTo(
                CalcFileOffsetForPage(_chain[farthest]) + Math.Min(_pageSize, bytes.Length - farthest * _pageSize)
            );
        WriteChain(bytes);

        // When the chain 1, 2, 3 shrinks to two pages, page 2 becomes the end and 3 is released.
        // With no surplus the value is -1 and the release frees nothing, but it still saves the
        // dirty entries, so the call is needed either way.
        var surplus = _PAT[page];
        SetPATEntry(page, END_OF_CHAIN);
        ReleasePageChain(surplus);
        return _chain[0];
    }

    /// <summary>Fills the buffer from a chain and returns the number of bytes read.</summary>
    public int ReadData(int firstPage, Span<byte> buffer)
    {
        var read = 0;
        for (var page = firstPage; IsDataPage(page) && read < buffer.Length; )
        {
            var first = page;
            var pages = 1;
            // Joins neighbours into one read: the chain 3, 4, 9 takes two, pages 3 and 4 together
            // and then page 9.
            for (page = _PAT[page]; page == first + pages && IsDataPage(page); page = _PAT[page])
                pages++;
            read += _file.Read(
                CalcFileOffsetForPage(first),
                buffer.Slice(read, Math.Min(pages * _pageSize, buffer.Length - read))
            );
        }
        return read;
    }

    public void ReleasePageChain(int page)
    {
        while (IsDataPage(page))
        {
            // Must be read first, since freeing overwrites the link. A chain that loops back ends
            // at a page already freed.
            var next = _PAT[page];
            SetPATEntry(page, FREE_PAGE);
            page = next;
        }
        SaveDirtyPATEntries();
    }

    /// <summary>Whether a chain ends properly, holds this many bytes and shares no page with those seen before.</summary>
    public bool IsChainSound(int firstPage, int size, HashSet<int> seenPages)
    {
        var fileLength = _file.Length;
        var page = firstPage;
        // A page seen before stops the walk on a page number instead of END_OF_CHAIN, so the chain
        // is refused.
        for (; IsDataPage(page) && seenPages.Add(page); page = _PAT[page])
        {
            // The last page may be cut short in the file: 40 bytes need 32 in the first page and 8
            // in the second.
            if (size > 0 && CalcFileOffsetForPage(page) + Math.Min(size, _pageSize) > fileLength)
                return false;
            size -= _pageSize;
        }
        return page == END_OF_CHAIN && page != firstPage && size <= 0;
    }

    /// <summary>Writes the table, ten entries to a line, to a file of its own in the data directory.</summary>
    public void DumpPAT(string title)
    {
        // Each cell is 7 wide: the entry in 6, then # or - for busy or free in the bitmap. With 8
        // for the row label, 8 + 10 * 7 gives the 78 dashes.
        string Cell(int entry, int page) =>
            entry switch
            {
                END_OF_CHAIN => " FFFFF",
                FREE_PAGE => "      ",
                _ => $"{entry, 6}",
            } + (_busyPagesBitmap.IsBusy(page) ? '#' : '-');

        var columns = Enumerable.Range(0, 10).Select(column => $"{column, 7}");
        var rows = _PAT.Select(Cell).Chunk(10).Select((cells, row) => $"\n{row * 10, 6} |{string.Concat(cells)}");
        File.WriteAllText(
            Path.Combine(Application.DataDirectory, $"PAT_dump_{Clock.Now:yyyy-MM-dd_HH-mm-ss-fff}"),
            $"{title}\nPAT entries={_PAT.Count}, busyCountFromStart={_busyPagesBitmap.busyCountFromStart}, "
                + $"freeCount={_busyPagesBitmap.freeCount}"
                + $"\nPAT storage pages={_patStoragePages.Count}: {string.Join(", ", _patStoragePages)}"
                + $"\nPAT dirty entries={_patDirtyEntries.Count}: {string.Join(", ", _patDirtyEntries)}"
                + $"\n\nPAT    |{string.Concat(columns)}\n{new string('-', 78)}{string.Concat(rows)}"
        );
    }

    private long CalcFileOffsetForPage(int page) => StoreFile.HeaderSize + (long)_pageSize * page;

    private int ReadPage(int page, Span<byte> buffer) => _file.Read(CalcFileOffsetForPage(page), buffer[.._pageSize]);

    private void WritePage(int page, ReadOnlySpan<byte> bytes) =>
        _file.Write(CalcFileOffsetForPage(page), bytes[.._pageSize]);

    /// <summary>
    /// The bounds are tested before the lookup. The end mark, free pages and table pages all fail,
    /// which is how the chain walks stop.
    /// </summary>
    private bool IsDataPage(int page) =>
        page > 0 && page < _PAT.Count && _PAT[page] != FREE_PAGE && page % _patEntriesPerPage != 0;

    private void GrowFileTo(long length)
    {
        if (length > _file.Length)
            _file.Write(_file.Length, new byte[length - _file.Length]);
    }

    /// <summary>Neighbouring pages go out in one write.</summary>
    private void WriteChain(ReadOnlySpan<byte> bytes)
    {
        for (int start = 0, end = 1; start < _chain.Count; start = end++)
        {
            while (end < _chain.Count && _chain[end] == _chain[end - 1] + 1)
                end++;
            _file.Write(
                CalcFileOffsetForPage(_chain[start]),
                bytes[(start * _pageSize)..Math.Min(end * _pageSize, bytes.Length)]
            );
        }
    }

    private int GetFreePATEntry()
    {
        if (_busyPagesBitmap.freeCount == 0)
            CreateOrGrowPAT();
        var page = _busyPagesBitmap.FindFree();
        // Claims the page at once, so that the next search finds another.
        SetPATEntry(page, END_OF_CHAIN);
        return page;
    }

    private void SetPATEntry(int page, int nextPage)
    {
        if (_PAT[page] == nextPage)
            return;
        _PAT[page] = nextPage;
        if (nextPage == FREE_PAGE)
            _busyPagesBitmap.SetFree(page);
        else
            _busyPagesBitmap.SetBusy(page);
        if (!_patDirtyEntries.Contains(page))
            _patDirtyEntries.Add(page);
    }

    private void SaveDirtyPATEntries()
    {
        Span<byte> bytes = stackalloc byte[PAT_ENTRY_SIZE];
        foreach (var entry in _patDirtyEntries)
        {
            // With 8 entries per page, entry 10 is at index 2 of the second table page, 8 bytes
            // into page 8.
            var (tablePage, index) = Math.DivRem(entry, _patEntriesPerPage);
            BinaryPrimitives.WriteInt32LittleEndian(bytes, _PAT[entry]);
            _file.Write(CalcFileOffsetForPage(_patStoragePages[tablePage]) + index * PAT_ENTRY_SIZE, bytes);
        }
        _patDirtyEntries.Clear();
    }

    /// <summary>Adds a page of entries, the first of which stands for that page itself.</summary>
    private void CreateOrGrowPAT()
    {
        var page = _PAT.Count;
        var entries = new byte[_pageSize];
        BinaryPrimitives.WriteInt32LittleEndian(entries, END_OF_CHAIN);
        // The new page is in the file before the previous table page is linked to it.
        WritePage(page, entries);
        AppendPATPage(page, entries);
        if (page > 0)
            SetPATEntry(page - _patEntriesPerPage, page);
        SaveDirtyPATEntries();
    }

    private void ReadPATFromFile()
    {
        var entries = new byte[_pageSize];
        for (var page = 0; page != END_OF_CHAIN; page = _PAT[page])
        {
            // Each table page must sit exactly where the entries read so far end, which also rules
            // out a looping chain.
            if (page != _PAT.Count || ReadPage(page, entries) < _pageSize)
                throw _file.Damage($"Broken PAT chain on entry {_patStoragePages.Count}");
            AppendPATPage(page, entries);
        }
    }

    private void AppendPATPage(int page, ReadOnlySpan<byte> entries)
    {
        _patStoragePages.Add(page);
        _busyPagesBitmap.AddBitCount(_patEntriesPerPage);
        for (var i = 0; i < _patEntriesPerPage; i++)
        {
            _PAT.Add(BinaryPrimitives.ReadInt32LittleEndian(entries[(i * PAT_ENTRY_SIZE)..]));
            if (_PAT[^1] != FREE_PAGE)
                _busyPagesBitmap.SetBusy(page + i);
        }
    }
}
