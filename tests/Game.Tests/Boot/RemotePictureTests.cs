/*
 * Loads pictures through the download manager from a local server that counts its requests, and
 * looks at what the cache folder holds afterwards. Load turns the callback into a return value by
 * running frames until the answer comes. The cache manager prepares and purges its folder when it
 * is added, so a test that needs files there creates them first.
 */
using Brask.Pellam;
using Engine;

namespace Brask.Tests.Boot;

public sealed class RemotePictureTests : BootTest
{
    private readonly ContentServer network = new();
    private readonly string cache = Path.Combine(Device.Current.CacheFolder, "CachedImages");

    /// <summary>
    /// The game is taken down first, while the server it may still be loading from is running.
    /// </summary>
    public override void Dispose()
    {
        base.Dispose();
        network.Dispose();
    }

    [Fact]
    public void A_picture_comes_once_from_the_network_and_then_from_the_device()
    {
        Boot.Add<CacheManager>();
        // Both addresses end in the same file name. A cache that went by that name alone would
        // answer the second with the picture 30 wide.
        network.Files["/news/top.png"] = Picture(30);
        network.Files["/quests/top.png"] = Picture(40);

        Assert.Equal(30, Load(network.Address + "/news/top.png")?.Size.X);
        Assert.Equal(40, Load(network.Address + "/quests/top.png")?.Size.X);
        Assert.Equal(2, network.Requests);

        Sprite? atOnce = null;
        // There is no wait here: a cached picture must arrive before the call returns, and the
        // request count stays at 2.
        DownloadManager.Instance.DownloadTextureToSprite(network.Address + "/news/top.png", sprite => atOnce = sprite);
        Assert.Equal((30, 2), ((int)atOnce!.Size.X, network.Requests));
    }

    [Theory]
    [InlineData("/none.png", "Texture is null: ")]
    [InlineData("/text.png", "Texture is null: ")]
    [InlineData("file:///etc/hostname", "Texture is null: ")]
    [InlineData("../../settings.json", "Error in www for image: ")]
    [InlineData("http://127.0.0.1:1/gone.png", "Texture is null: ")]
    public void What_is_no_picture_is_told_and_answered(string address, string error)
    {
        Boot.Add<CacheManager>();
        network.Files["/text.png"] = "no picture"u8.ToArray();
        // Paths with a leading slash belong to the test server; the other addresses are used as
        // they stand.
        address = address.StartsWith('/') ? network.Address + address : address;
        Assert.Null(Load(address));
        Assert.StartsWith(error, Assert.Single(Errors));
        Assert.EndsWith(address, Errors[0]);
        // A failed download must not leave a file that a later load would take for a picture.
        Assert.Empty(Directory.GetFiles(cache));
    }

    [Fact]
    public void A_start_keeps_the_ten_newest()
    {
        Directory.CreateDirectory(cache);
        for (int i = 0; i < 12; i++)
        {
            File.WriteAllText(Path.Combine(cache, $"{i}.png"), "");
            // File i is dated i days after the epoch, so 11 is the newest. Of twelve files ten
            // stay, and 1 and 0 go, the newer of them first.
            File.SetLastWriteTimeUtc(Path.Combine(cache, $"{i}.png"), DateTime.UnixEpoch.AddDays(i));
        }
        Boot.Add<CacheManager>();
        Assert.Equal(["CacheManager: Purging: 1.png", "CacheManager: Purging: 0.png"], Errors);
        Assert.Equal(10, Directory.GetFiles(cache).Length);
    }

    [Fact]
    public void Without_its_folder_the_cache_is_off()
    {
        // A file in the folder's place keeps the folder from being made. It is deleted again
        // before the cache is used, which shows that the cache stays off once its start has
        // failed.
        File.WriteAllText(cache, "in the way");
        var manager = Boot.Add<CacheManager>();
        File.Delete(cache);
        manager.SaveTextureToCache(new Texture(1, 1), "x");
        Assert.Null(manager.LoadTexture("x"));
        Assert.Equal("CacheManager: Unable to access CachedImages folder, cache disabled", Assert.Single(Errors));
    }

    private Sprite? Load(string address)
    {
        Sprite? loaded = null;
        // A separate flag is needed because null is a valid answer.
        bool done = false;
        DownloadManager.Instance.DownloadTextureToSprite(address, sprite => (loaded, done) = (sprite, true));
        Until(() => done);
        return loaded;
    }

    private static byte[] Picture(int width)
    {
        var texture = new Texture(width, 10);
        // Four bytes for each pixel, so a width of 30 takes 1,200.
        texture.Write(new byte[width * 10 * 4]);
        return texture.ToPng();
    }
}
