/*
 * Holds the local backend's tables in an in-memory SQLite connection and moves them to and from a
 * file as one whole image. A new database just gets the schema; one made from bytes is loaded,
 * completed and checked before a caller can use it. Account and LocalBackend send their SQL
 * through Execute and Query, grouped by InTransaction, and SaveTo then writes the image if rows
 * have changed since the last load or save. Closing the connection discards what was not saved.
 */
using System.Runtime.InteropServices;
using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Hexhold.Services;

/// <summary>
/// The local backend's SQLite database. It lives in memory, and its file is saved like all others. Queries name their
/// arguments $1, $2 and so on.
/// </summary>
internal sealed class BackendDatabase : IDisposable
{
    /// <summary>
    /// Runs on new and loaded databases alike: IF NOT EXISTS adds missing tables but leaves
    /// existing ones as they are. The REPLACE statements of the callers give values by position, so
    /// they depend on this order of columns, and on the primary keys to find the row to replace.
    /// </summary>
    private const string Schema = """
        CREATE TABLE IF NOT EXISTS accounts (id TEXT PRIMARY KEY, display_name TEXT, avatar_url TEXT);
        CREATE TABLE IF NOT EXISTS identities (
            kind INTEGER, digest TEXT, account TEXT NOT NULL, PRIMARY KEY (kind, digest));
        CREATE TABLE IF NOT EXISTS texts (
            account TEXT, shelf TEXT, key TEXT, value TEXT NOT NULL, PRIMARY KEY (account, shelf, key));
        CREATE TABLE IF NOT EXISTS statistics (
            account TEXT, name TEXT, value INTEGER NOT NULL, PRIMARY KEY (account, name));
        CREATE TABLE IF NOT EXISTS timers (
            account TEXT, name TEXT, amount INTEGER NOT NULL, due INTEGER NOT NULL, PRIMARY KEY (account, name));
        """;

    private readonly SqliteConnection _connection = new("Data Source=:memory:");
    /// <summary>
    /// The value of Changes when memory and file last agreed.
    /// </summary>
    private int _savedChanges;

    /// <summary>An empty database.</summary>
    public BackendDatabase()
    {
        _connection.Open();
        Execute(Schema);
    }

    /// <exception cref="InvalidDataException">The file is damaged.</exception>
    public BackendDatabase(byte[] file)
    {
        _connection.Open();
        try
        {
            Load(file);
            Execute(Schema);
            // A sound file yields the single row "ok"; otherwise the first row describes a
            // problem.
            if (Query("PRAGMA integrity_check", row => row.GetString(0)) is [not "ok" and var problem, ..])
                throw new InvalidDataException(problem);
            CheckColumns();
            _savedChanges = Changes;
        }
        catch (Exception e) when (e is SqliteException or InvalidDataException)
        {
            // A constructor that throws leaves its caller no object to dispose.
            _connection.Dispose();
            throw new InvalidDataException(e.Message, e);
        }
    }

    private int Changes => raw.sqlite3_total_changes(_connection.Handle);

    public void Execute(string sql, params object?[] arguments)
    {
        using var command = Prepare(sql, arguments);
        command.ExecuteNonQuery();
    }

    public List<T> Query<T>(string sql, Func<SqliteDataReader, T> read, params object?[] arguments)
    {
        using var command = Prepare(sql, arguments);
        using var reader = command.ExecuteReader();
        List<T> rows = [];
        while (reader.Read())
            rows.Add(read(reader));
        return rows;
    }

    /// <summary>The first column of the first row; null when there is no row or no value.</summary>
    public string? QueryText(string sql, params object?[] arguments) =>
        Query(sql, row => row[0] as string, arguments).FirstOrDefault();

    /// <summary>Runs some work so that either all of its changes are kept or none.</summary>
    public T InTransaction<T>(Func<T> work)
    {
        // If the work throws, Commit is skipped and disposing the transaction rolls back. An error
        // that is merely returned is committed like any other result.
        using var transaction = _connection.BeginTransaction(deferred: true);
        var result = work();
        transaction.Commit();
        return result;
    }

    /// <summary>Saves the database if it has changed.</summary>
    public void SaveTo(string path)
    {
        if (_savedChanges == Changes)
            return;
        var image = raw.sqlite3_serialize(_connection.Handle, "main", out var size, flags: 0);
        var file = new byte[size];
        Marshal.Copy(image, file, 0, file.Length);
        raw.sqlite3_free(image);
        SafeFile.Write(path, file);
        // Set only after the write, so that a write that threw is tried again by the next call.
        _savedChanges = Changes;
    }

    public void Dispose() => _connection.Dispose();

    private void Load(byte[] file)
    {
        // The flags below let SQLite grow and free this buffer itself, so it must come from
        // SQLite's own allocator.
        var image = raw.sqlite3_malloc64(file.Length);
        Marshal.Copy(file, 0, image, file.Length);
        SqliteException.ThrowExceptionForRC(
            raw.sqlite3_deserialize(
                _connection.Handle,
                "main",
                image,
                file.Length,
                file.Length,
                raw.SQLITE_DESERIALIZE_FREEONCLOSE | raw.SQLITE_DESERIALIZE_RESIZEABLE
            ),
            _connection.Handle
        );
    }

    /// <summary>SQLite's own check passes a file in which damage has merely renamed a column.</summary>
    private void CheckColumns()
    {
        // An empty database serves as the model: a name such as accounts.avatar_url that it has
        // and the file lacks is damage, while extra columns pass.
        using var sound = new BackendDatabase();
        if (sound.ListColumns().Except(ListColumns()).FirstOrDefault() is { } lost)
            throw new InvalidDataException($"The column {lost} is missing");
    }

    private List<string> ListColumns() =>
        Query(
            "SELECT t.name || '.' || c.name FROM sqlite_master t, pragma_table_info(t.name) c WHERE t.type = 'table'",
            row => row.GetString(0)
        );

    private SqliteCommand Prepare(string sql, object?[] arguments)
    {
        var command = _connection.CreateCommand();
        command.CommandText = sql;
        // The first argument becomes $1, and the SQL may use it more than once; null is bound as
        // NULL.
        for (var i = 0; i < arguments.Length; i++)
            command.Parameters.AddWithValue("$" + (i + 1), arguments[i] ?? DBNull.Value);
        return command;
    }
}
