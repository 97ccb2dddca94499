using Brask.Pellam;

namespace Brask.Tests.Secrets;

public sealed class TextVaultTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory().FullName;

    private string KeyPath => Path.Combine(folder, "user", "prefs.key");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void A_locked_text_opens_only_with_its_key_and_name()
    {
        var vault = new TextVault(KeyFile.LoadOrCreate(KeyPath));
        string locked = vault.Lock("token", "geheim 冒険");

        Assert.Equal("geheim 冒険", new TextVault(KeyFile.LoadOrCreate(KeyPath)).Open("token", locked));
        Assert.NotEqual(locked, vault.Lock("token", "geheim 冒険"));
        Assert.Null(vault.Open("purchases", locked));
        Assert.Null(vault.Open("token", "AAAA" + locked[4..]));
        Assert.Null(vault.Open("token", "no base64!"));
        Assert.Null(new TextVault(new byte[32]).Open("token", locked));
    }

    [Fact]
    public void Only_the_player_can_read_the_key()
    {
        KeyFile.LoadOrCreate(KeyPath);

        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(KeyPath));
    }

    [Fact]
    public void A_damaged_key_file_is_replaced()
    {
        KeyFile.LoadOrCreate(KeyPath);
        File.WriteAllBytes(KeyPath, [1, 2]);

        byte[] key = KeyFile.LoadOrCreate(KeyPath);

        Assert.Equal(32, key.Length);
        Assert.Equal(key, KeyFile.LoadOrCreate(KeyPath));
    }
}
