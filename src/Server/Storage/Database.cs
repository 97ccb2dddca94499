using Microsoft.Data.Sqlite;

namespace Brask.Server;

/// <summary>The server's SQLite file. Not thread-safe: <see cref="Dispatcher"/> runs one transaction at a time.</summary>
internal sealed class Database : IDisposable
{
    public const string FileName = "server.db";
    public const int SchemaVersion = 2;

    private const string LockName = "server.lock";

    /// <summary>SQLite's codes.</summary>
    private const int ReadOnlyCode = 8, DiskFullCode = 13;

    private const string Schema = """
        CREATE TABLE documents (kind TEXT NOT NULL, key TEXT NOT NULL, json TEXT NOT NULL, PRIMARY KEY (kind, key));
        CREATE TABLE tokens (hash TEXT PRIMARY KEY, purpose TEXT NOT NULL, subject TEXT NOT NULL, expires INTEGER NOT NULL);
        CREATE INDEX tokens_by_subject ON tokens (purpose, subject);
        CREATE TABLE answers (key TEXT PRIMARY KEY, json TEXT NOT NULL, expires INTEGER NOT NULL);
        CREATE INDEX answers_by_expiry ON answers (expires);
        """;

    // Until version 2 talismans' rarities counted from 1. Where one is 0 they were counted from 0 already.
    private const string CountRaritiesFromZero = """
        CREATE TEMP TABLE counted AS SELECT 1 FROM documents WHERE kind = 'Talisman' AND json_extract(json, '$.rarity') = 0 LIMIT 1;
        UPDATE documents SET json = json_set(json, '$.rarity', json_extract(json, '$.rarity') - 1)
            WHERE kind = 'Talisman' AND NOT EXISTS (SELECT * FROM counted);
        DROP TABLE counted;
        """;

    private readonly SqliteConnection connection;

    /// <summary>Held as long as the database is open. The system frees it if the program is killed.</summary>
    private FileStream? folderLock;

    private Database(string file) =>
        connection = new(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());

    /// <summary>The lists of documents in which nothing was damaged when they were first read.</summary>
    public HashSet<(Type Kind, string Prefix)> CheckedLists { get; } = [];

    /// <param name="folder">Null opens an empty database in memory.</param>
    /// <exception cref="DatabaseException">The file is damaged, newer, in use or can't be opened. It is left as it is.</exception>
    public static Database Open(string? folder)
    {
        string file = folder == null ? ":memory:" : Path.GetFullPath(Path.Combine(folder, FileName));
        var database = new Database(file);
        try
        {
            if (folder != null)
                database.folderLock = Lock(Directory.CreateDirectory(folder).FullName);
            database.connection.Open();
            database.CheckAndPrepare(file);
            return database;
        }
        catch (Exception failure) when (failure is SqliteException or IOException or UnauthorizedAccessException or DatabaseException)
        {
            database.Dispose();
            throw failure as DatabaseException ?? Explain(file, failure);
        }
    }

    /// <returns>Whether a server, perhaps in another process, has the database of this folder open.</returns>
    public static bool IsOpen(string folder)
    {
        try
        {
            if (File.Exists(Path.Combine(folder, LockName)))
                OpenLock(folder).Dispose();
            return false;
        }
        catch (IOException failure) when (IsInUse(failure))
        {
            return true;
        }
    }

    /// <returns>Whether the disk has no room left for what was to be written.</returns>
    public static bool IsFull(Exception failure) => failure is SqliteException { SqliteErrorCode: DiskFullCode };

    public SqliteTransaction Begin() => connection.BeginTransaction();

    /// <param name="values">The parameters, which the statement calls ?1, ?2 and so on.</param>
    public void Execute(string sql, params ReadOnlySpan<object> values)
    {
        using var command = CreateCommand(sql, values);
        command.ExecuteNonQuery();
    }

    /// <returns>The first column of every row, as text.</returns>
    public List<string> Query(string sql, params ReadOnlySpan<object> values) => ReadRows(sql, values, row => row.GetString(0));

    /// <returns>The first two columns of every row, as text.</returns>
    public List<(string, string)> QueryPairs(string sql, params ReadOnlySpan<object> values) =>
        ReadRows(sql, values, row => (row.GetString(0), row.GetString(1)));

    public void Dispose()
    {
        connection.Dispose();
        folderLock?.Dispose();
    }

    /// <summary>Two servers on one saved game would give up each other's battles. One that is just ending is waited for.</summary>
    private static FileStream Lock(string folder)
    {
        for (int tries = 30; ; tries--)
        {
            try
            {
                return OpenLock(folder);
            }
            catch (IOException failure) when (IsInUse(failure) && tries > 0)
            {
                Thread.Sleep(100);
            }
        }
    }

    private static FileStream OpenLock(string folder) => new(Path.Combine(folder, LockName), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None);

    /// <summary>The runtime has no exception of its own for it: this is EWOULDBLOCK on Linux and macOS, or Windows' sharing violation.</summary>
    private static bool IsInUse(Exception failure) => failure is IOException { HResult: 11 or 35 or unchecked((int)0x80070020) };

    private static DatabaseException Explain(string file, Exception failure) => failure switch
    {
        _ when IsInUse(failure) => new($"The game is running already: another one uses the saved game '{file}'.", "ID_SAVE_IN_USE", failure),
        _ when IsFull(failure) => new($"The disk is full: there is no room for the saved game '{file}'.", ResponseError.DISK_FULL, failure),
        SqliteException { SqliteErrorCode: not ReadOnlyCode } => Unreadable(file, failure.Message, failure),
        _ => new($"The game may not write its saved game '{file}'. ({failure.Message})", "ID_SAVE_READ_ONLY", failure),
    };

    private static DatabaseException Unreadable(string file, string reason, Exception? cause = null) =>
        new($"The saved game '{file}' can't be read and was left as it is. Restore it from a backup, or move it away to start anew. ({reason})", "ID_SAVE_DAMAGED", cause);

    private void CheckAndPrepare(string file)
    {
        int version = int.Parse(Query("PRAGMA user_version")[0]);
        if (version > SchemaVersion)
            throw new DatabaseException($"The saved game '{file}' was written by a newer version of the game and was left as it is. Please update the game.", "ID_SAVE_NEWER");
        if (Query("PRAGMA quick_check(1)")[0] is not "ok" and var damage)
            throw Unreadable(file, damage);
        if (version == 0 && Query("SELECT name FROM sqlite_master").Count > 0)
            throw Unreadable(file, "It is not a database of this game.");

        Execute("PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL");
        // SQLite opens a file that it may only read without a word.
        Execute($"BEGIN; PRAGMA user_version = {version}; ROLLBACK");
        if (version < SchemaVersion)
            Execute($"BEGIN; {(version == 0 ? Schema : CountRaritiesFromZero)} PRAGMA user_version = {SchemaVersion}; COMMIT");
    }

    private List<T> ReadRows<T>(string sql, ReadOnlySpan<object> values, Func<SqliteDataReader, T> readRow)
    {
        using var command = CreateCommand(sql, values);
        using var reader = command.ExecuteReader();
        var rows = new List<T>();
        while (reader.Read())
            rows.Add(readRow(reader));
        return rows;
    }

    private SqliteCommand CreateCommand(string sql, ReadOnlySpan<object> values)
    {
        var command = connection.CreateCommand();
        command.CommandText = sql;
        for (int i = 0; i < values.Length; i++)
            command.Parameters.AddWithValue($"?{i + 1}", values[i]);
        return command;
    }
}
