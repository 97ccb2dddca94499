using Microsoft.Data.Sqlite;
using SQLitePCL;

namespace Brask.Server;

/// <summary>The server's SQLite file. Not thread-safe: <see cref="Dispatcher"/> runs one transaction at a time.</summary>
internal sealed class Database : IDisposable
{
    public const string FileName = "server.db";
    public const int SchemaVersion = 2;

    /// <summary>Ends the name of the file with the changes that SQLite hasn't moved into the database itself yet.</summary>
    public const string LogEnding = "-wal";

    private const string LockName = "server.lock";

    /// <summary>SQLite's codes.</summary>
    private const int ReadOnlyCode = 8, DamagedCode = 11, DiskFullCode = 13, NoDatabaseCode = 26, ReadErrorCode = 266, ShortReadCode = 522, NoRoomForIndexCode = 4874;

    /// <summary>SQLite's SQLITE_DBCONFIG_NO_CKPT_ON_CLOSE.</summary>
    private const int KeepLogOption = 1006;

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
    private DatabaseCopy? copy;

    private Database(string file) =>
        connection = new(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());

    /// <summary>The lists of documents in which nothing was damaged when they were first read.</summary>
    public HashSet<(Type Kind, string Prefix)> CheckedLists { get; } = [];

    /// <inheritdoc cref="DatabaseCopy.HasFoundDamage"/>
    public bool IsDamaged => copy is { HasFoundDamage: true };

    /// <summary>Opens the server's database. One that is damaged is kept aside, and its copy takes its place: see <see cref="RestoredSave"/>.</summary>
    /// <param name="folder">Null opens an empty database in memory.</param>
    /// <param name="onError">Hears what is wrong with the file or its copy, while the game can go on. Called from any thread.</param>
    /// <exception cref="DatabaseException">The file and its copy are damaged, or it is newer, in use or can't be opened. All is left as it is.</exception>
    public static Database Open(string? folder, Action<string>? onError = null, TimeProvider? clock = null)
    {
        string file = folder == null ? ":memory:" : Path.GetFullPath(Path.Combine(folder, FileName));
        var database = new Database(file);
        try
        {
            if (folder == null)
            {
                database.connection.Open();
                database.CheckAndPrepare(file);
                return database;
            }
            database.folderLock = Lock(Directory.CreateDirectory(folder).FullName);
            if (database.OpenOrRestore(file) is { } restored)
                onError?.Invoke($"The saved game '{file}' couldn't be read. It goes on from its copy of {restored.FormatTime()}: what came after that is missing. What can't be read is kept beside it.");
            var mended = DatabaseCopy.MendDocuments(database, file);
            if (mended.Count > 0)
            {
                var copied = new RestoredSave(DatabaseCopy.FindLastChange(file)!.Time);
                copied.Store(database);
                onError?.Invoke($"Parts of the saved game '{file}' couldn't be read and come from its copy of {copied.FormatTime()}: {string.Join(", ", mended)}");
            }
            database.copy = new(file, database.ReadLastChange(), clock ?? TimeProvider.System, onError ?? (_ => { }));
            return database;
        }
        catch (Exception failure) when (failure is SqliteException or InvalidDataException or IOException or UnauthorizedAccessException or DatabaseException)
        {
            database.Dispose();
            throw failure as DatabaseException ?? Explain(file, failure);
        }
    }

    /// <summary>Opens any database as it is.</summary>
    /// <param name="file">It is made if it doesn't exist.</param>
    public static Database OpenFile(string file)
    {
        var database = new Database(file);
        try
        {
            database.connection.Open();
            return database;
        }
        catch
        {
            database.Dispose();
            throw;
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
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // Where the player may not write, no server of his can run.
            return IsInUse(failure);
        }
    }

    /// <returns>Whether the disk has no room left for what was to be written.</returns>
    public static bool IsFull(Exception failure) => failure is SqliteException { SqliteErrorCode: DiskFullCode } or SqliteException { SqliteExtendedErrorCode: NoRoomForIndexCode };

    /// <returns>Whether the file itself can't be read, and not only this time.</returns>
    public static bool IsDamage(Exception failure) => failure is InvalidDataException
        or SqliteException { SqliteErrorCode: DamagedCode or NoDatabaseCode } or SqliteException { SqliteExtendedErrorCode: ReadErrorCode or ShortReadCode };

    public static bool HasContent(string file) => new FileInfo(file) is { Exists: true, Length: > 0 };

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

    /// <summary>Copies all of it into another one with SQLite's own backup. Others may read and write meanwhile.</summary>
    public void CopyTo(Database other) => connection.BackupDatabase(other.connection);

    /// <returns>Null if nothing has ever been changed.</returns>
    public LastChange? ReadLastChange() => Query("SELECT name FROM sqlite_master WHERE name = 'documents'").Count == 0
        ? null
        : new DocumentStore(this, _ => { }).FindWhole<LastChange>("");

    /// <exception cref="InvalidDataException">A part of the file is damaged.</exception>
    public void Check()
    {
        if (Query("PRAGMA integrity_check(1)")[0] is not "ok" and var damage)
            throw new InvalidDataException(damage);
    }

    public void Dispose()
    {
        copy?.Dispose();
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
        InvalidDataException or SqliteException { SqliteErrorCode: not ReadOnlyCode } =>
            new($"The saved game '{file}' can't be read, and there is no copy that can. All was left as it is. Restore it from a backup, or move its folder away to start anew. ({failure.Message})", "ID_SAVE_DAMAGED", failure),
        _ => new($"The game may not write its saved game '{file}'. ({failure.Message})", "ID_SAVE_READ_ONLY", failure),
    };

    /// <returns>Null if the file was all right, or new.</returns>
    private RestoredSave? OpenOrRestore(string file)
    {
        // A loss of power can empty it, and the game may have been killed while it was restoring another.
        var restored = HasContent(file) ? null : DatabaseCopy.Restore(file);
        // A start that could change nothing, as on a full disk, leaves it empty.
        bool wasKilled = HasContent(file + LogEnding);
        try
        {
            connection.Open();
            KeepLog(true);
            var (lastChange, copied) = (ReadLastChange(), DatabaseCopy.FindLastChange(file));
            // Of changes that are damaged, SQLite takes the older ones and leaves out the rest without a word. Without their file, a new game is empty.
            bool isOlder = copied?.Number > (lastChange?.Number ?? 0) && (wasKilled || Query("SELECT name FROM sqlite_master").Count == 0);
            // An earlier version of the game stores no number, and what was played with it is no older.
            if (isOlder && lastChange is not { Number: 0 })
                throw new InvalidDataException("Its last changes are damaged.");
            CheckAndPrepare(file);
            KeepLog(false);
            // A player who has put back an older saved game wants that one, also if the game is killed before the copy is renewed.
            long number = Math.Max(copied?.Number ?? 0, 1);
            if (lastChange?.Number < number)
                Execute("REPLACE INTO documents VALUES (?1, '', ?2); PRAGMA wal_checkpoint(TRUNCATE)", nameof(LastChange), ServerJson.Write(lastChange with { Number = number }));
        }
        catch (Exception failure) when (IsDamage(failure) && restored == null)
        {
            connection.Close();
            restored = DatabaseCopy.Restore(file);
            if (restored == null)
                throw;
            connection.Open();
            CheckAndPrepare(file);
        }
        return restored;
    }

    /// <summary>Closing moves the changes into the database and deletes their file, unless it is to be kept as it is.</summary>
    private void KeepLog(bool isKept) => raw.sqlite3_db_config(connection.Handle, KeepLogOption, isKept ? 1 : 0, out _);

    private void CheckAndPrepare(string file)
    {
        int version = int.Parse(Query("PRAGMA user_version")[0]);
        if (version > SchemaVersion)
            throw new DatabaseException($"The saved game '{file}' was written by a newer version of the game and was left as it is. Please update the game.", "ID_SAVE_NEWER");
        Check();
        if (version == 0 && Query("SELECT name FROM sqlite_master").Count > 0)
            throw new InvalidDataException("It is not a database of this game.");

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
