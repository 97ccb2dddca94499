using System.Diagnostics;
using Microsoft.Data.Sqlite;

namespace Brask.Server;

/// <summary>
/// Keeps a second copy of the saved game beside it, for the day on which that can't be read. It is made over a connection of its
/// own: requests go on meanwhile.
/// </summary>
internal sealed class DatabaseCopy : IDisposable
{
    private const string Ending = ".copy", DamagedEnding = ".damaged", DraftEnding = ".draft";

    /// <summary>So many times as long as the last copy took passes until the next, however large the saved game is.</summary>
    private const int PauseFactor = 50;
    private static readonly TimeSpan minPause = TimeSpan.FromMinutes(2);

    private readonly string file;
    private readonly Action<string> onError;
    private readonly CancellationTokenSource closing = new();
    private readonly Task keeping;
    private string? lastError;

    /// <param name="file">An open database. Whoever closes it disposes of this one first.</param>
    /// <param name="lastChange">That of the database.</param>
    public DatabaseCopy(string file, LastChange? lastChange, TimeProvider clock, Action<string> onError)
    {
        (this.file, this.onError) = (file, onError);
        // After a kill, or once an older saved game was put back, the copy is not that of this one. Several short games must not add up.
        var pause = FindLastChange(file) == lastChange ? minPause : TimeSpan.Zero;
        keeping = Task.Run(() => KeepAsync(pause, clock));
    }

    /// <summary>The database was damaged while it was open. The next start goes on from the copy, without anything that is stored now.</summary>
    public bool HasFoundDamage { get; private set; }

    /// <summary>Puts the copy in the place of a database that can't be read, which is kept beside it.</summary>
    /// <returns>Null if there is no copy.</returns>
    /// <exception cref="SqliteException">The copy is damaged, the disk is full or the like. Nothing has changed.</exception>
    /// <exception cref="InvalidDataException">The copy is damaged. Nothing has changed.</exception>
    public static RestoredSave? Restore(string file)
    {
        string copy = file + Ending;
        if (!File.Exists(copy))
            return null;
        string aside = Enumerable.Range(1, int.MaxValue).Select(number => file + DamagedEnding + (number == 1 ? "" : number))
            .First(name => !File.Exists(name) && !File.Exists(name + Database.LogEnding));
        var restored = new RestoredSave(ReadLastChange(copy)?.Time ?? File.GetLastWriteTimeUtc(copy));
        string draft = CreateDraft(copy, file, restored);

        // If the game is killed between these lines, the next start finds a copy alone and comes here again.
        foreach (string ending in (string[])["", Database.LogEnding])
        {
            if (Database.HasContent(file + ending))
                File.Move(file + ending, aside + ending);
        }
        File.Move(draft, file, overwrite: true);
        return restored;
    }

    /// <returns>That of the copy; null if there is none that can be read. Whatever is wrong with it, the saved game itself may be good.</returns>
    public static LastChange? FindLastChange(string file)
    {
        try
        {
            return File.Exists(file + Ending) ? ReadLastChange(file + Ending) : null;
        }
        catch (Exception failure) when (failure is SqliteException or InvalidDataException)
        {
            return null;
        }
    }

    /// <summary>SQLite checks its own structures and not what they hold. Documents that are damaged all the same come from the copy, if they are whole there.</summary>
    /// <param name="database">That of the file, or what is to become its next copy.</param>
    /// <returns>Their kinds and keys.</returns>
    public static List<string> MendDocuments(Database database, string file)
    {
        if (FindLastChange(file) == null)
            return [];
        database.Execute("ATTACH ?1 AS copy", file + Ending);
        try
        {
            return database.Query("""
                UPDATE documents SET json = whole.json FROM copy.documents AS whole
                    WHERE NOT json_valid(documents.json) AND json_valid(whole.json) AND whole.kind = documents.kind AND whole.key = documents.key
                    RETURNING kind || ' ' || key
                """);
        }
        catch (SqliteException)
        {
            // The copy is damaged too, or the disk is full. What is whole can be played.
            return [];
        }
        finally
        {
            database.Execute("DETACH copy");
        }
    }

    /// <summary>Leaves a copy that has all.</summary>
    public void Dispose()
    {
        closing.Cancel();
        keeping.Wait();
        closing.Dispose();
        Renew();
    }

    private static LastChange? ReadLastChange(string file)
    {
        using var database = Database.OpenFile(file);
        return database.ReadLastChange();
    }

    /// <returns>The file of a whole copy, which has yet to get its name.</returns>
    private static string CreateDraft(string from, string to, RestoredSave? restored = null)
    {
        string draft = to + DraftEnding;
        // A game that was killed has left them.
        foreach (string ending in (string[])["", "-journal", Database.LogEnding])
            File.Delete(draft + ending);
        try
        {
            using var source = Database.OpenFile(from);
            using var target = Database.OpenFile(draft);
            source.CopyTo(target);
            // SQLite takes a file that was deleted or emptied for a new game, and copies damaged pages without a word.
            if (!Database.HasContent(from))
                throw new InvalidDataException("It is empty.");
            target.Check();
            if (restored == null)
            {
                MendDocuments(target, from);
                // If the file of changes is lost one day, what is left must not be older than the copy: it would pass for a backup that was put back.
                source.Execute("PRAGMA wal_checkpoint");
            }
            // All is in this one file then.
            target.Execute("PRAGMA journal_mode = DELETE");
            restored?.Store(target);
            return draft;
        }
        catch
        {
            File.Delete(draft);
            throw;
        }
    }

    private async Task KeepAsync(TimeSpan pause, TimeProvider clock)
    {
        while (true)
        {
            await Task.Delay(pause, clock, closing.Token).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
            if (closing.IsCancellationRequested)
                return;
            long start = Stopwatch.GetTimestamp();
            Renew();
            pause = minPause + (PauseFactor * Stopwatch.GetElapsedTime(start));
        }
    }

    /// <summary>If anything has changed since. The older copy stays until the new one is whole.</summary>
    private void Renew()
    {
        string copy = file + Ending;
        try
        {
            if (FindLastChange(file) is { } copied && copied == ReadLastChange(file))
                return;
            // The last room belongs to the game itself.
            if (new DriveInfo(file).AvailableFreeSpace < 2 * new FileInfo(file).Length)
                throw new IOException("The disk is nearly full.");
            File.Move(CreateDraft(file, copy), copy, overwrite: true);
            lastError = null;
        }
        catch (Exception failure) when (failure is SqliteException or InvalidDataException or IOException or UnauthorizedAccessException or ArgumentException)
        {
            HasFoundDamage |= !Database.HasContent(file) || (Database.IsDamage(failure) && IsDamaged());
            if (failure.Message != lastError)
                onError(HasFoundDamage
                    ? $"The saved game '{file}' is damaged, so nothing more is stored. Please restart: the next start goes on from its copy. ({failure.Message})"
                    : $"The copy of the saved game can't be renewed, so '{copy}' stays as it was. {failure.Message}");
            lastError = failure.Message;
        }
    }

    /// <returns>Whether it is the database itself that can't be read, and not only its new copy.</returns>
    private bool IsDamaged()
    {
        try
        {
            using var database = Database.OpenFile(file);
            database.Check();
            return false;
        }
        catch (Exception failure) when (failure is SqliteException or InvalidDataException)
        {
            return Database.IsDamage(failure);
        }
    }
}
