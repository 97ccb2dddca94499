using Brask.Client.Model;

namespace Brask.Server.Tests;

public class DatabaseTests : ServerTest
{
    private const int VersionOffset = 63;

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
        byte[] bytes = File.ReadAllBytes(file);
        bytes[VersionOffset] = fault switch { "newer" => Database.SchemaVersion + 1, "foreign" => 0, _ => Database.SchemaVersion };
        bytes = fault switch { "cut off" => bytes[..(bytes.Length / 2)], "text" => "Dear diary"u8.ToArray(), _ => bytes };
        File.WriteAllBytes(file, bytes);

        string message = Assert.Throws<DatabaseException>(() => Server).Message;

        Assert.Contains(file, message);
        Assert.Contains(words, message);
        Assert.Equal(bytes, File.ReadAllBytes(file));
    }

    [Fact]
    public void A_second_server_leaves_the_saved_game_to_the_first()
    {
        using (Database.Open(TempFolder))
            Assert.Equal("ID_SAVE_IN_USE", Assert.Throws<DatabaseException>(() => Database.Open(TempFolder)).TextId);
        Database.Open(TempFolder).Dispose();
    }

    [Theory]
    [InlineData("1 3 5", "0 2 4")]
    [InlineData("0 3 4", "0 3 4")]
    public void Talismans_of_an_older_save_keep_their_rarity(string stored, string expected)
    {
        using (var older = Database.Open(TempFolder))
        {
            foreach (string rarity in stored.Split(' '))
                older.Execute("INSERT INTO documents VALUES (?1, ?2, ?3)", nameof(Talisman), rarity, ServerJson.Write(new Talisman { Rarity = int.Parse(rarity) }));
            older.Execute("PRAGMA user_version = 1");
        }

        using var opened = Database.Open(TempFolder);
        var talismans = opened.Query("SELECT json FROM documents ORDER BY key").ConvertAll(ServerJson.Read<Talisman>);
        Assert.Equal(expected, string.Join(' ', talismans.Select(talisman => talisman.Rarity)));
    }
}
