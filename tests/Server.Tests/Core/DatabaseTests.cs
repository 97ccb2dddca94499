/*
 * Checks how the server opens, copies and restores its saved game, an SQLite file in a temporary
 * folder with a ".copy" beside it. Most tests write a game with SaveAsync, which ends with a
 * stopped server, then change the files with Damage, PlayWithEarlierVersion or plain file calls,
 * and start the server again through SignInAsync or by reading Server. The balance of soft coins
 * then tells which of the files the server went on from, and Errors tells whether it has reported
 * damage. Tests that expect a report clear Errors once they have checked it.
 */
using Brask.Client.Model;

namespace Brask.Server.Tests;

public class DatabaseTests : ServerTest
{
    /// <summary>In SQLite's header: the last byte of its own format's number, and of this game's version.</summary>
    private const int FormatOffset = 47, VersionOffset = 63;

    [Theory]
    [InlineData("newer", "newer version")]
    [InlineData("foreign", "can't be read")]
    [InlineData("cut off", "can't be read")]
    [InlineData("text", "can't be read")]
    public async Task A_file_that_cannot_be_used_is_named_and_left_as_it_is(string fault, string words)
    {
        Options = Options with { DataFolder = TempFolder };
        await SignInAsync();
        StopServer();
        string file = Path.Combine(TempFolder, Database.FileName);
        // With a copy beside it, a damaged file would be replaced and the start would succeed, as
        // the next test shows. Here there must be nothing to fall back on.
        File.Delete(file + ".copy");
        byte[] bytes = File.ReadAllBytes(file);
        // SQLite keeps the user version in bytes 60 to 63, highest byte first, so this sets its
        // lowest byte: one above SchemaVersion for "newer" and 0 for "foreign". It has to come
        // before the next line, because "Dear diary" has only 10 bytes and no offset 63.
        bytes[VersionOffset] = fault switch { "newer" => Database.SchemaVersion + 1, "foreign" => 0, _ => Database.SchemaVersion };
        bytes = fault switch { "cut off" => bytes[..(bytes.Length / 2)], "text" => "Dear diary"u8.ToArray(), _ => bytes };
        File.WriteAllBytes(file, bytes);

        // Reading Server starts it on the same folder, and the exception comes out of that start.
        string message = Assert.Throws<DatabaseException>(() => Server).Message;

        Assert.Contains(file, message);
        Assert.Contains(words, message);
        // A refused start must not have written to the file, or the player could no longer take it
        // to a version that reads it.
        Assert.Equal(bytes, File.ReadAllBytes(file));
    }

    [Theory]
    [InlineData("a damaged page")]
    [InlineData("a last change of null")]
    [InlineData("cut off")]
    [InlineData("text")]
    [InlineData("empty")]
    public async Task A_damaged_saved_game_goes_on_from_its_copy_and_each_player_hears_of_it(string fault)
    {
        string file = await SaveAsync(coins: 5000);
        // Taken before the damage, so that the check below can show that the restored player has
        // one letter more, in front of all the old ones.
        string[] letters = [.. WithPlayer(await SignInAsync(), player => player.Gifts.ConvertAll(gift => gift.Subject))];
        StopServer();
        Damage(file, fault);
        // Where HasContent finds nothing worth keeping, this is null, and the test then expects no
        // ".damaged" file at all.
        byte[]? damaged = Database.HasContent(file) ? File.ReadAllBytes(file) : null;

        Options = Options with { IsPublic = true };
        var client = await SignInAsync();

        Assert.Equal(5000, WithPlayer(client, player => player.Balance(ItemKeys.Soft)));
        Assert.Equal(["ID_MAIL_RESTORED_SUBJECT", .. letters], WithPlayer(client, player => player.Gifts.ConvertAll(gift => gift.Subject)));
        Assert.Contains("2030-", Assert.Single(Errors));
        Errors.Clear();
        Assert.Equal(damaged, File.Exists(file + ".damaged") ? File.ReadAllBytes(file + ".damaged") : null);

        StopServer();
        // The copy has to be good for a second restore too, and the file set aside first must not
        // be overwritten: the second one becomes ".damaged2" if ".damaged" is taken, and
        // ".damaged" if the first was not kept.
        Damage(file, "text");
        Assert.Equal(5000, WithPlayer(await SignInAsync(), player => player.Balance(ItemKeys.Soft)));
        Assert.Equal("Dear diary", File.ReadAllText(file + (damaged == null ? ".damaged" : ".damaged2")));
        Errors.Clear();
    }

    [Fact]
    public async Task A_damaged_saved_game_never_replaces_its_copy_and_with_both_damaged_all_is_left_as_it_is()
    {
        string file = await SaveAsync(coins: 5000), copy = file + ".copy";
        var client = await SignInAsync();
        WithPlayer(client, player => player.Grant(ItemKeys.Soft, 1));
        var whole = File.ReadAllBytes(copy);
        Damage(file, "a damaged page");
        // What would be lost at the next start is refused.
        Clock.Advance(TimeSpan.FromMinutes(2));
        // The copy comes due by the test's clock but is made in the background, so its report is
        // awaited in real time, for 30 seconds at most.
        Assert.True(SpinWait.SpinUntil(() => Errors.Count > 0, TimeSpan.FromSeconds(30)));
        Assert.Equal("ID_ERROR_SAVE_DAMAGED", (await client.RequestAsync("/user/stat")).Error!.message);
        StopServer();
        // Neither the copy that was due nor the stop of the server may have carried the damaged
        // page over.
        Assert.Equal(whole, File.ReadAllBytes(copy));
        Assert.Single(Errors);
        Errors.Clear();

        // With the copy damaged as well, there is nothing left to go on from, so the start must
        // fail and leave each of these files byte for byte as it was.
        Damage(copy, "a damaged page");
        var before = Directory.GetFiles(TempFolder).ToDictionary(name => name, File.ReadAllBytes);
        Assert.Equal("ID_SAVE_DAMAGED", Assert.Throws<DatabaseException>(() => Server).TextId);
        Assert.Equal(before, before.Keys.ToDictionary(name => name, File.ReadAllBytes));
    }

    /// <summary>SQLite would take what came before the damage for all there is.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Changes_that_can_no_longer_be_read_come_back_from_the_copy(bool isOfEarlierVersion)
    {
        string file = await SaveAsync(coins: 5000);
        if (isOfEarlierVersion)
        {
            PlayWithEarlierVersion(file, Clock.GetUtcNow(), coins: 5000);
            // The sign-ins below can then only be served by a copy that has been made since the
            // earlier version was played.
            File.Delete(file + ".copy");
        }
        Clock.Advance(TimeSpan.FromHours(1));
        // The start comes before the file is read, so that "before" holds the file as this version
        // has opened it, still with 5000 coins.
        _ = Server;
        byte[] before = File.ReadAllBytes(file);
        await SaveAsync(coins: 6000);
        // The file is back at 5000 coins, and the log that would lead on to 6000 is unreadable.
        // SQLite ignores a log without a valid header, so it would open this as a sound game with
        // 5000 coins.
        File.WriteAllBytes(file, before);
        File.WriteAllText(file + Database.LogEnding, "Dear diary");

        Assert.Equal(6000, WithPlayer(await SignInAsync(), player => player.Balance(ItemKeys.Soft)));

        // The log is set aside under the damaged file's new name, so that the two still belong
        // together.
        Assert.Equal("Dear diary", File.ReadAllText(file + ".damaged" + Database.LogEnding));
        Assert.Single(Errors);
        Errors.Clear();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_good_saved_game_never_gives_way_to_its_copy(bool isPutBack)
    {
        string file = await SaveAsync(coins: 5000), copy = file + ".copy";
        byte[] older = File.ReadAllBytes(file);
        Clock.Advance(TimeSpan.FromHours(2));
        await SaveAsync(coins: 5500);
        await SaveAsync(coins: 6000);
        byte[] newerCopy = File.ReadAllBytes(copy);
        // The player puts back an older saved game, and its first start finds the disk full. Or a clock that was ahead is right again.
        if (isPutBack)
        {
            File.WriteAllBytes(file, older);
            // An empty log must count as no changes at all, and not as changes that were lost,
            // unlike the unreadable text in the test above.
            File.WriteAllText(file + Database.LogEnding, "");
        }
        else
        {
            // What is played from here on bears an earlier time than what the copy holds, so the
            // time alone can't tell which of the two is newer.
            Clock.Advance(-TimeSpan.FromHours(2));
        }

        var client = await SignInAsync();
        // Grants whatever is missing to 7000: 2000 coins on top of the 5000 that were put back, or
        // 1000 on top of 6000.
        WithPlayer(client, player => player.Grant(ItemKeys.Soft, 7000 - player.Balance(ItemKeys.Soft)));
        Assert.Empty(Errors);
        // These files are left if the game is killed now, before the copy is renewed.
        var killed = new[] { file, file + Database.LogEnding }.ToDictionary(name => name, File.ReadAllBytes);
        // This copy holds 6000 coins, from before the last session. By its time it can look newer
        // than the file, yet it must not win.
        killed[copy] = newerCopy;
        StopServer();
        // Stopping the server may change the files, so the state of the kill is written over them
        // afterwards.
        foreach (var (name, bytes) in killed)
            File.WriteAllBytes(name, bytes);

        Assert.Equal(7000, WithPlayer(await SignInAsync(), player => player.Balance(ItemKeys.Soft)));
    }

    /// <summary>SQLite looks at its own structures and not at what they hold.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_document_that_is_damaged_where_SQLite_does_not_look_comes_back_from_the_copy(bool isPlaying)
    {
        string file = await SaveAsync(coins: 5000);
        var client = isPlaying ? await SignInAsync() : null;
        // OpenFile works beside a running server, where Database.Open would refuse. The row stays
        // sound for SQLite, but its text ends after 40 characters and is no longer valid JSON.
        using (var database = Database.OpenFile(file))
            database.Execute("UPDATE documents SET json = substr(json, 1, 40) WHERE kind = ?1", nameof(UserStat));
        // The running server doesn't notice the damage: it stores another document and stops
        // without a report. The copy must still hold the whole UserStat, or the sign-in below
        // would have nothing to restore it from.
        if (client != null)
        {
            // The next copy must not take it over.
            Server.Run(call => call.Store.Put("", new Product()));
            StopServer();
            Assert.Empty(Errors);
        }

        Assert.Equal(5000, WithPlayer(await SignInAsync(), player => player.Balance(ItemKeys.Soft)));

        Assert.Contains(nameof(UserStat), Assert.Single(Errors));
        // A restore leaves a RestoredSave document in the store, so it can be told from an
        // ordinary start.
        Assert.NotNull(Server.Run(call => call.Store.Find<RestoredSave>("")));
        Errors.Clear();
    }

    /// <summary>So it is when a backup was put back beside the changes that a killed game has left. SQLite's quick check doesn't see it, and the first change would fail.</summary>
    [Fact]
    public async Task An_index_that_does_not_fit_its_table_counts_as_damage()
    {
        string file = await SaveAsync(coins: 5000);
        // With writable_schema on, only the text of the index's definition changes. Its entries
        // are not built anew, so they no longer fit the columns that it now names.
        using (var database = Database.OpenFile(file))
            database.Execute("PRAGMA writable_schema = ON; UPDATE sqlite_master SET sql = 'CREATE INDEX tokens_by_subject ON tokens (subject, purpose)' WHERE name = 'tokens_by_subject'");

        Assert.Equal(5000, WithPlayer(await SignInAsync(), player => player.Balance(ItemKeys.Soft)));
        Assert.Single(Errors);
        Errors.Clear();
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public async Task A_game_that_was_played_with_an_earlier_version_and_killed_does_not_give_way_to_its_copy(int clockHours)
    {
        string file = await SaveAsync(coins: 5000);
        // The log says 6000 coins and the copy 5000, with a last change one hour after or before
        // the present time. In neither case may the copy win.
        PlayWithEarlierVersion(file, Clock.GetUtcNow() + TimeSpan.FromHours(clockHours), coins: 6000);

        Assert.Equal(6000, WithPlayer(await SignInAsync(), player => player.Balance(ItemKeys.Soft)));
    }

    [Fact]
    public async Task A_copy_that_cannot_be_read_does_not_close_a_good_saved_game()
    {
        string file = await SaveAsync(coins: 5000), copy = file + ".copy";
        byte[] bytes = File.ReadAllBytes(copy);
        // SQLite knows the schema formats 1 to 4 and refuses to read a file that says 9.
        bytes[FormatOffset] = 9;
        File.WriteAllBytes(copy, bytes);

        Assert.Equal(5000, WithPlayer(await SignInAsync(), player => player.Balance(ItemKeys.Soft)));
    }

    /// <summary>The game asks before it opens its window.</summary>
    [Fact]
    public void No_server_runs_in_a_folder_that_may_not_be_written()
    {
        // Nobody may write a program that is running, not even an administrator.
        File.CreateSymbolicLink(Path.Combine(TempFolder, "server.lock"), Environment.ProcessPath!);

        // The link makes the lock a file that can't be opened for writing. The answer then has to
        // be false and not an exception.
        Assert.False(GameServer.IsRunning(TempFolder));
    }

    [Fact]
    public async Task A_new_game_whose_file_of_changes_is_gone_goes_on_from_its_copy()
    {
        string file = await SaveAsync(coins: 5000);
        File.Delete(file);
        // Switching to WAL writes a first page without any table. The file therefore isn't empty,
        // but looks like a new game whose tables were only in the lost log.
        using (var empty = Database.OpenFile(file))
            empty.Execute("PRAGMA journal_mode = WAL");

        Assert.Equal(5000, WithPlayer(await SignInAsync(), player => player.Balance(ItemKeys.Soft)));
        Assert.Single(Errors);
        Errors.Clear();
    }

    /// <summary>An older one would pass for a backup that the player has put back.</summary>
    [Fact]
    public async Task Without_its_file_of_changes_a_saved_game_is_no_older_than_its_copy()
    {
        string file = await SaveAsync(coins: 5000), copy = file + ".copy";
        byte[] older = File.ReadAllBytes(copy);
        var client = await SignInAsync();
        WithPlayer(client, player => player.Grant(ItemKeys.Soft, 1000));
        Clock.Advance(TimeSpan.FromMinutes(2));
        // Once the copy has changed, it holds 6000 coins. The log isn't among the files that are
        // left, so the file alone must hold them by now too, or the game would fall back to 5000.
        Assert.True(SpinWait.SpinUntil(() => !File.ReadAllBytes(copy).SequenceEqual(older), TimeSpan.FromSeconds(30)));
        // The game is killed now, and only these files are left.
        var left = new[] { file, copy }.ToDictionary(name => name, File.ReadAllBytes);
        StopServer();
        foreach (var (name, bytes) in left)
            File.WriteAllBytes(name, bytes);

        Assert.Equal(6000, WithPlayer(await SignInAsync(), player => player.Balance(ItemKeys.Soft)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task A_file_that_is_deleted_or_emptied_during_play_never_empties_the_copy(bool isEmptied)
    {
        string file = await SaveAsync(coins: 5000);
        var client = await SignInAsync();
        // Either is done under a running server, and leaves the copy as what the next start can go
        // on from.
        if (isEmptied)
            File.WriteAllText(file, "");
        else
            File.Delete(file);

        Clock.Advance(TimeSpan.FromMinutes(2));
        // The copy that is due must notice that its source is gone or empty, report it and leave
        // the old copy alone. From then on requests are refused, since their changes would be
        // lost.
        Assert.True(SpinWait.SpinUntil(() => Errors.Count > 0, TimeSpan.FromSeconds(30)));
        Assert.Equal("ID_ERROR_SAVE_DAMAGED", (await client.RequestAsync("/user/stat")).Error!.message);
        StopServer();

        Assert.Equal(5000, WithPlayer(await SignInAsync(), player => player.Balance(ItemKeys.Soft)));
        Errors.Clear();
    }

    /// <summary>Otherwise all games that were killed within two minutes would be missing together.</summary>
    [Fact]
    public async Task After_a_kill_the_copy_is_renewed_at_once()
    {
        string file = await SaveAsync(coins: 5000);
        byte[] older = File.ReadAllBytes(file + ".copy");
        await SaveAsync(coins: 6000);
        // This is how a kill leaves the two: the file at 6000 coins and the copy still at 5000.
        File.WriteAllBytes(file + ".copy", older);

        _ = Server;

        // The clock isn't advanced here, so the renewal has to come from the start itself and not
        // from the time that has passed.
        Assert.True(SpinWait.SpinUntil(() => !File.ReadAllBytes(file + ".copy").SequenceEqual(older), TimeSpan.FromSeconds(30)));
    }

    [Fact]
    public void A_second_server_leaves_the_saved_game_to_the_first()
    {
        // An open database keeps the folder to itself until it is disposed; the last line shows
        // that it is free again afterwards.
        using (Database.Open(TempFolder))
            Assert.Equal("ID_SAVE_IN_USE", Assert.Throws<DatabaseException>(() => Database.Open(TempFolder)).TextId);
        Database.Open(TempFolder).Dispose();
    }

    /// <summary>
    /// The rarities of a save are judged together: 1 3 5 are all lowered by one, while 0 3 4 stay,
    /// although 3 occurs in both.
    /// </summary>
    [Theory]
    [InlineData("1 3 5", "0 2 4")]
    [InlineData("0 3 4", "0 3 4")]
    public void Talismans_of_an_older_save_keep_their_rarity(string stored, string expected)
    {
        using (var older = Database.Open(TempFolder))
        {
            // The rarity also serves as the key, so that ordering by key below gives the talismans
            // back in the order of "stored".
            foreach (string rarity in stored.Split(' '))
                older.Execute("INSERT INTO documents VALUES (?1, ?2, ?3)", nameof(Talisman), rarity, ServerJson.Write(new Talisman { Rarity = int.Parse(rarity) }));
            // Opening has created the tables of the present version. Only this number makes the
            // next Open take the save for an older one and convert it.
            older.Execute("PRAGMA user_version = 1");
        }

        using var opened = Database.Open(TempFolder);
        var talismans = opened.Query("SELECT json FROM documents ORDER BY key").ConvertAll(ServerJson.Read<Talisman>);
        Assert.Equal(expected, string.Join(' ', talismans.Select(talisman => talisman.Rarity)));
    }

    /// <summary>A server that ended with a player who has so many coins.</summary>
    /// <returns>The file of the saved game.</returns>
    private async Task<string> SaveAsync(int coins)
    {
        Options = Options with { DataFolder = TempFolder };
        var client = await SignInAsync();
        // Only the difference is granted, so the balance is exact on a second call too: 5500 after
        // 5000 grants 500.
        WithPlayer(client, player => player.Grant(ItemKeys.Soft, coins - player.Balance(ItemKeys.Soft)));
        StopServer();
        return Path.Combine(TempFolder, Database.FileName);
    }

    /// <summary>It stores no number of the last change, and is killed.</summary>
    private static void PlayWithEarlierVersion(string file, DateTimeOffset time, int coins)
    {
        byte[] changes;
        using (var database = Database.OpenFile(file))
        {
            database.Execute("UPDATE documents SET json = json_object('time', ?2) WHERE kind = ?1", nameof(LastChange), time.UtcDateTime.ToString("O"));
            // The condition picks the player whom SaveAsync(5000) has left, so callers have to
            // save exactly 5000 first. If coins is 5000 as well, the balance stays the same.
            database.Execute("UPDATE documents SET json = json_set(json, '$.soft', ?2) WHERE kind = ?1 AND json ->> '$.soft' = 5000", nameof(UserStat), coins);
            // SQLite moves the log into the file and deletes it when the last connection closes.
            // It is therefore read while the database is open and put back after closing, as a
            // killed game would leave it.
            changes = File.ReadAllBytes(file + Database.LogEnding);
        }
        File.WriteAllBytes(file + Database.LogEnding, changes);
    }

    private static void Damage(string file, string fault)
    {
        const int pageSize = 4096;
        byte[] bytes = File.ReadAllBytes(file);
        switch (fault)
        {
            case "empty":
                bytes = [];
                break;
            case "a damaged page":
                // Rounds down to the start of a page in the middle: with 20 pages, 20 / 2 * 4096 =
                // 40960, so the bytes 40960 to 45055 are filled.
                bytes.AsSpan(bytes.Length / pageSize / 2 * pageSize, pageSize).Fill(0xAB);
                break;
            // The row's values stand one after the other: the kind, a key without characters and
            // the JSON, hence "LastChange{". Just before them are the header's length and one type
            // byte for each of the three columns, which puts the length four bytes ahead.
            case "a last change of null":
                // SQLite takes all columns for null if the row's header has no length.
                bytes[bytes.AsSpan().LastIndexOf("LastChange{"u8) - 4] = 0;
                break;
            default:
                bytes = fault == "text" ? "Dear diary"u8.ToArray() : bytes[..(bytes.Length / 2)];
                break;
        }
        File.WriteAllBytes(file, bytes);
    }
}
