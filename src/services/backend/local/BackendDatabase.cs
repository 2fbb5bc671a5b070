using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Hexhold.Services;

/// <summary>The local backend's SQLite file. Queries name their arguments $1, $2 and so on.</summary>
internal sealed class BackendDatabase : IDisposable
{
    public const string InMemory = ":memory:";

    // Not syncing keeps logins quick; the journal still carries the file through a crash of the game.
    private const string Schema = """
        PRAGMA synchronous = OFF;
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

    private readonly SqliteConnection _connection;

    /// <exception cref="SqliteException">The file cannot be opened.</exception>
    /// <exception cref="InvalidDataException">The file is damaged.</exception>
    public BackendDatabase(string path)
    {
        _connection = new SqliteConnection(
            new SqliteConnectionStringBuilder { DataSource = path, Pooling = false }.ToString()
        );
        try
        {
            _connection.Open();
            Execute(Schema);
            if (Query("PRAGMA integrity_check", row => row.GetString(0)) is [not "ok" and var problem, ..])
                throw new InvalidDataException(problem);
            if (path != InMemory)
                CheckColumns();
        }
        catch (Exception e)
        {
            _connection.Dispose();
            if (e is SqliteException { SqliteErrorCode: raw.SQLITE_CORRUPT or raw.SQLITE_NOTADB or raw.SQLITE_ERROR })
                throw new InvalidDataException(e.Message, e);
            throw;
        }
    }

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
        using var transaction = _connection.BeginTransaction(deferred: true);
        var result = work();
        transaction.Commit();
        return result;
    }

    /// <summary>Copies everything into a database that lives only in memory.</summary>
    public BackendDatabase CopyToMemory()
    {
        var copy = new BackendDatabase(InMemory);
        _connection.BackupDatabase(copy._connection);
        return copy;
    }

    public void Dispose() => _connection.Dispose();

    /// <summary>SQLite's own check passes a file in which damage has merely renamed a column.</summary>
    private void CheckColumns()
    {
        using var sound = new BackendDatabase(InMemory);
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
        for (int i = 0; i < arguments.Length; i++)
            command.Parameters.AddWithValue("$" + (i + 1), arguments[i] ?? DBNull.Value);
        return command;
    }
}
