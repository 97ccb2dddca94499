/*
 * Damages single records in the database of a stopped server, starts it again and checks that only
 * the damaged record is affected and that it stays stored. DamageAsync does this preparation and
 * returns a client that carries on as the same player. The last test replaces a route to simulate
 * a full disk.
 */
using Brask.Client;
using Brask.Client.Model;
using Microsoft.Data.Sqlite;

namespace Brask.Server.Tests;

public class DamagedRecordsTests : ServerTest
{
    /// <summary>
    /// Three kinds of damage: JSON cut off after 40 characters, text where a number belongs, and a
    /// g_id that does not exist.
    /// </summary>
    [Theory]
    [InlineData("substr(json, 1, 40)")]
    [InlineData("json_set(json, '$.level', 'many')")]
    [InlineData("json_set(json, '$.g_id', 'nobody')")]
    public async Task One_damaged_hero_is_left_out_and_kept(string damage)
    {
        var (client, key) = await DamageAsync(nameof(UserMercenary), damage);

        var heroes = (await client.RequestAsync("/user/set-up-client")).Result<SetUpClientResponse>().UserMercenaries!.Mercenaries!;
        var party = heroes.ConvertAll(whole => whole.ID);

        Assert.NotEmpty(party);
        Assert.DoesNotContain(party, id => key.EndsWith(id));
        // Selling another hero shows that the player can still change things; the damaged record
        // must outlast that as well.
        Assert.Null((await client.RequestAsync("/user-mercenary/sell", new { mercenary = party[^1] })).Error);
        StopServer();
        using var database = Database.Open(TempFolder);
        Assert.Single(database.Query("SELECT key FROM documents WHERE kind = ?1 AND key = ?2", nameof(UserMercenary), key));
        // Takes out just the expected error, so that others remain in the list.
        Errors.RemoveAll(error => error.Contains("is damaged"));
    }

    [Fact]
    public async Task A_damaged_player_is_not_replaced_by_a_new_one_and_disturbs_nobody_else()
    {
        var (client, key) = await DamageAsync(nameof(UserStat), "substr(json, 1, 40)");

        Assert.Equal(500, (await client.RequestAsync("/user/stat")).Error!.statusCode);
        Assert.Null((await (await SignInAsync("other")).RequestAsync("/user/search", new { nickname = "" })).Error);

        StopServer();
        using var database = Database.Open(TempFolder);
        // Still 40 characters long, so nothing has written over the cut record.
        Assert.Equal(40, database.Query("SELECT json FROM documents WHERE kind = 'UserStat' AND key = ?1", key)[0].Length);
        Errors.RemoveAll(error => error.Contains("is damaged"));
    }

    [Fact]
    public async Task A_full_disk_has_its_own_words()
    {
        var client = await SignInAsync();
        // 13 is SQLite's result code for a full database or disk.
        Server.Routes.Replace("/test/save", void (PlayerCall _) => throw new SqliteException("database or disk is full", 13));

        Assert.Equal("ID_ERROR_DISK_FULL", (await client.RequestAsync("/test/save")).Error!.message);
        Errors.Clear();
    }

    /// <summary>Damages a signed-in player's first document of that kind, as a bad disk would.</summary>
    private async Task<(TestClient Client, string Key)> DamageAsync(string kind, string damage)
    {
        // Both server runs must use the same folder, or the second would not see the damage.
        Options = Options with { DataFolder = TempFolder };
        var before = await SignInAsync();
        StopServer();
        string key;
        using (var database = Database.Open(TempFolder))
        {
            // Takes the highest key that begins with the player's id.
            key = database.Query("SELECT key FROM documents WHERE kind = ?1 AND key LIKE ?2 ORDER BY key DESC", kind, before.PlayerId + "%")[0];
            // The damage is an SQL expression over the json column, so it must be part of the
            // statement; as a parameter it would be stored as plain text.
            database.Execute($"UPDATE documents SET json = {damage} WHERE kind = ?1 AND key = ?2", kind, key);
        }
        File.Delete(Path.Combine(TempFolder, Database.FileName + ".copy"));

        var client = await ConnectAsync();
        // The old token makes the new connection the same player without another sign-in.
        client.Headers["brask-token"] = before.Headers["brask-token"];
        return (client, key);
    }
}
