/*
 * Stores a grid in a flat array where a cell's index is its column plus its row times the column
 * count. Resize, which the constructor also uses, replaces the array and both sizes together,
 * because the index arithmetic relies on the three agreeing. Access by cell goes through
 * CheckedIndex, while plain enumeration walks the flat array directly.
 */
namespace Hexhold.App;

/// <summary>A grid kept as one flat array, row after row.</summary>
public class SerializableMatrix<T> : IEnumerable<T>
{
    private const string MissingElement = "Element doesn't exist in the matrix";

    [Saved]
    private T[] _arr = [];

    [Saved]
    private int _rows;

    [Saved]
    private int _columns;

    public SerializableMatrix(int rows, int columns) => Resize(rows, columns);

    public int rows => _rows;
    public int columns => _columns;

    public T this[int row, int column]
    {
        get => GetAt(row, column);
        set => SetAt(row, column, value);
    }

    /// <summary>
    /// Reverses GetRealIndex: index 7 with 3 columns is row 2, column 1. There is no upper bound
    /// here, since the row count is not known.
    /// </summary>
    public static MatrixPosition GetPositionAt(int index, int overallColumns) =>
        index >= 0
            ? new(index / overallColumns, index % overallColumns)
            : throw new InvalidOperationException(MissingElement);

    public static int GetRealIndex(int row, int column, int overallColumns) => column + row * overallColumns;

    public T GetAt(int row, int column) => _arr[CheckedIndex(row, column)];

    public void SetAt(int row, int column, T value) => _arr[CheckedIndex(row, column)] = value;

    /// <summary>
    /// Finds the first equal element in row order; when there is none, the -1 from IndexOf makes
    /// GetPositionAt throw.
    /// </summary>
    public MatrixPosition GetPositionOf(T value) => GetPositionAt(Array.IndexOf(_arr, value), _columns);

    /// <summary>Changes the size; elements that still fit keep their row and column.</summary>
    public void Resize(int newRows, int newColumns)
    {
        // Both sizes are checked before anything changes, so a refused call leaves the matrix as
        // it was.
        if (newRows < 1)
            throw new ArgumentOutOfRangeException(nameof(newRows), "Rows can't be lesser or equal to 0");
        if (newColumns < 1)
            throw new ArgumentOutOfRangeException(nameof(newColumns), "Columns can't be lesser or equal to 0");
        var resized = new T[newRows * newColumns];
        // Rows are copied one by one because their starts move: from 2x3 to 3x2, row 1 goes from
        // index 3 to index 2 and loses its third element, and row 2 holds defaults. In the
        // constructor _rows is still 0, so nothing is copied.
        for (var row = 0; row < Math.Min(_rows, newRows); row++)
            Array.Copy(_arr, row * _columns, resized, row * newColumns, Math.Min(_columns, newColumns));
        (_arr, _rows, _columns) = (resized, newRows, newColumns);
    }

    /// <summary>The elements of one column, from the first row to the last.</summary>
    public IEnumerable<T> GetRowsEnumerable(int column) => Enumerable.Range(0, _rows).Select(row => GetAt(row, column));

    /// <summary>The elements of one row, from the first column to the last.</summary>
    public IEnumerable<T> GetColumnsEnumerable(int row) =>
        Enumerable.Range(0, _columns).Select(column => GetAt(row, column));

    public IEnumerator<T> GetEnumerator() => _arr.AsEnumerable().GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>
    /// The column needs its own check: in a matrix of 3 columns, row 0 and column 3 would otherwise
    /// land on row 1, column 0.
    /// </summary>
    private int CheckedIndex(int row, int column)
    {
        if (row < 0 || row >= _rows)
            throw new ArgumentOutOfRangeException(nameof(row), "Incorrect row: " + row);
        if (column < 0 || column >= _columns)
            throw new ArgumentOutOfRangeException(nameof(column), "Incorrect column: " + column);
        return GetRealIndex(row, column, _columns);
    }
}
