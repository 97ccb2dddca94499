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
}
