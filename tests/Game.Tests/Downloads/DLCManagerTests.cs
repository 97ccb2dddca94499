/*
 * Runs DLCManager against a local ContentServer and checks what it fetches, stores, refuses and
 * tells the player. Offer puts bytes on the server and returns their manifest entry, Register
 * hands the manifest over, Request works out which files are needed, and Fetch runs GetDLC until
 * it reports success. Request has to come between Register and Fetch. Stored files lie in the DLC
 * folder, each with a sidecar ending in _version.json that later requests compare. A failed file
 * raises an alert, and the pass waits there until Continue is tapped.
 */
using System.IO.Compression;
using System.IO.Pipelines;
using Brask.Client;
using Brask.Pellam;
using Brask.Sarvik.UI;
using Engine;
using Newtonsoft.Json;
using static Brask.ManifestInfo;

namespace Brask.Tests.Downloads;

public sealed class DLCManagerTests : UITest
{
    /// <summary>
    /// Where the manager looks for files on the server; the 7 is the number given to InitializeDLC.
    /// </summary>
    private const string Build = "/zorv_dlc_prod/7/android/";

    private readonly ContentServer network = new();
    private readonly DLCManager downloads;
    private readonly List<string> started = [];

    public DLCManagerTests()
    {
        // Set before InitializeDLC; a test that changes the host later initialises again.
        DLCManager.DlcHost = network.Address;
        downloads = Boot.Add<DLCManager>();
        downloads.InitializeDLC(7);
        downloads.OnDownloadStart += started.Add;
    }

    public override void Dispose()
    {
        network.Dispose();
        base.Dispose();
    }

    [Fact]
    public void Files_come_smallest_first_and_only_once()
    {
        // 20 + 10 + 10 + 5 = 45 bytes in four files. The one tagged DLC_None is counted in the
        // request but not fetched, so it alone is left at the end.
        Register(Offer("a.bin", new byte[20]), Offer("b.bin", new byte[10]), Offer("sub/c", new byte[10]), Offer("none", new byte[5]) with { dlcTag = "DLC_None" });
        Assert.Equal((4, 45UL), Request());
        Fetch();
        Assert.Equal(["b.bin", "sub/c", "a.bin"], started);
        Assert.True(File.Exists(Stored("sub/c_version.json")));
        Assert.Equal((1, 5UL), Request());
    }

    [Theory]
    [InlineData("stamp")]
    [InlineData("length")]
    [InlineData("content")]
    [InlineData("sidecar")]
    [InlineData("older sidecar")]
    public void A_stored_file_is_fetched_again_when_something_differs(string difference)
    {
        // Each case spoils one thing: the manifest's stamp, the length (21 instead of 20 bytes),
        // the bytes at equal length, or the sidecar, which becomes broken JSON or holds no more
        // than the plain manifest entry. Any of them makes the file count as needed again.
        var file = Offer("a.bin", new byte[20]);
        Register(file);
        Request();
        Fetch();
        if (difference == "stamp")
            Register(file with { assetCRC = 2 });
        else if (difference == "content")
            File.WriteAllBytes(Stored("a.bin"), [.. Enumerable.Repeat((byte)1, 20)]);
        else if (difference == "older sidecar")
            File.WriteAllText(Stored("a_version.json"), JsonConvert.SerializeObject(file));
        else
            File.AppendAllText(Stored(difference == "length" ? "a.bin" : "a_version.json"), "x");
        Assert.Equal(1, Request().Files);
    }

    [Fact]
    public void Unlisted_files_go_with_their_sidecars_and_requests_select_by_tag_or_id()
    {
        Register(Offer("old.bin", [1]));
        Request();
        Fetch();
        // old.bin is no longer listed, so it and its sidecar are gone once the request is built.
        // The tag picks core and the id picks named, 1 + 2 = 3 bytes; other matches neither.
        Register(Offer("core", new byte[1]) with { dlcTag = "DLC_Core" }, Offer("named", new byte[2]), Offer("other", new byte[4]));
        Assert.Equal((2, 3UL), Request(["DLC_Core"], ["named"]));
        Assert.Empty(Directory.GetFiles(Stored("")));
    }

    [Fact]
    public void A_gzipped_bundle_is_expanded_stored_and_mounted()
    {
        byte[] zip = Zip("thing.xml", "<Node/>");
        Register(Offer("Bundles/extra_bundle.gz", Gzip(zip)) with { uncompressed_asset_id = "Bundles/extra_bundle.zip" });
        Request();
        Fetch(mount: true);
        // The zip holds thing.xml, but it is asked for as thing.prefab, below the name of its
        // bundle.
        Assert.NotNull(AssetManager.Instance!.LoadAsset("extra_bundle/thing.prefab", AssetManager.AssetStorage.CUSTOM));
        Assert.False(File.Exists(Stored("Bundles/extra_bundle.gz")));
        // The check goes by the expanded file, so the missing .gz does not cause another download.
        Assert.Equal(0, Request().Files);
    }

    [Fact]
    public void An_updated_bundle_is_read_anew_even_if_the_old_one_is_open()
    {
        var bundle = Offer("Bundles/extra_bundle.zip", Zip("old.xml", "<Node/>"));
        Register(bundle);
        Request();
        Fetch(mount: true);
        // Replaces the bytes under the same address while the first bundle is mounted. The new
        // stamp makes it needed again, and although the second Fetch does not mount, the new
        // content must be readable.
        Offer(bundle.download_asset_id, Zip("new.xml", "<Node/>"));
        Register(bundle with { assetCRC = 2 });
        Request();
        Fetch();
        Assert.NotNull(AssetManager.Instance!.LoadAsset("extra_bundle/new.prefab", AssetManager.AssetStorage.CUSTOM));
    }

    [Theory]
    [InlineData("missing")]
    [InlineData("cut")]
    [InlineData("truncated gzip")]
    [InlineData("no bundle")]
    public void A_failed_file_waits_for_the_player_and_is_then_fetched_again(string failure)
    {
        byte[] good = Gzip(Zip("thing.xml", "<Node/>"));
        Register(Offer("a.gz", good) with { uncompressed_asset_id = "a.zip" });
        network.CutsOff = failure == "cut";
        // Cutting 6 bytes damages the 8-byte trailer of the gzip, which holds checksum and length.
        // The "no bundle" case expands without trouble, but the result is not a zip.
        network.Files[Build + "a.gz"] = failure == "truncated gzip" ? good[..^6] : failure == "no bundle" ? Gzip([1, 2, 3]) : good;
        if (failure == "missing")
            network.Files.Clear();
        Request();
        // Fetch would not do here: it waits for success, which comes only after the player has
        // tapped.
        var pass = App.Run(downloads.GetDLC(null, mount: false));
        Until(() => Find<AlertController>() != null);
        // Thirty more frames show that nothing is tried again without the player.
        Frame(30);
        Assert.Single(started);
        string cause = Assert.Single(Errors);
        Assert.StartsWith("DLC: ", cause);
        // For network failures the technical cause goes to the log and is not shown on the screen.
        if (failure is "missing" or "cut")
            Assert.False(Shows(cause["DLC: ".Length..]));

        (network.CutsOff, network.Files[Build + "a.gz"]) = (false, good);
        Tap("Continue");
        Until(() => pass.Done);
        Assert.Equal(0, Request().Files);
    }

    [Theory]
    [InlineData("other bytes than announced")]
    [InlineData("an endless file")]
    [InlineData("a gzip bomb")]
    [InlineData("a zip bomb")]
    public void What_a_bad_server_sends_is_refused_before_it_fills_the_disk(string trick)
    {
        // 100 MiB of zeros, which pack to a small fraction of that.
        byte[] much = new byte[100 << 20];
        // Offer announces the length of what is sent. For the two bombs that is the small packed
        // size, so only the expansion goes beyond it; the endless file announces 1 byte and sends
        // 100 MiB.
        var file = trick switch
        {
            "other bytes than announced" => Offer("a.bin", [1]) with { Hash = new('0', 64) },
            "an endless file" => Offer("a.bin", much) with { uncompressed_asset_size = 1 },
            "a gzip bomb" => Offer("a.gz", Gzip(much)) with { uncompressed_asset_id = "a.bin" },
            _ => Offer("a.zip", Zip("a.txt", new('a', much.Length))),
        };
        Register(file);
        Request();
        App.Run(downloads.GetDLC(null, mount: false));
        Until(() => Find<AlertController>() != null);
        Assert.True(Shows("The download arrived damaged."));
        // What is left on disk must stay under 20 MiB, far from the full 100.
        Assert.True(Directory.GetFiles(Stored("")).Sum(stored => new FileInfo(stored).Length) < 20 << 20);
        Assert.Single(Errors);
    }

    [Fact]
    public void A_download_of_which_nothing_more_arrives_fails()
    {
        // Nobody writes to this pipe or closes it, so a read would wait for ever. As no
        // cancellation is passed either, only MaxSilence can end it.
        using var stalled = new StreamContent(new Pipe().Reader.AsStream());
        using var file = new DownloadHandlerFile(Stored("a.bin"), 100, FileShare.None) { MaxSilence = TimeSpan.FromMilliseconds(1) };
        var receiving = file.ReceiveAsync(stalled, CancellationToken.None);
        Until(() => receiving.IsCompleted);
        Assert.IsType<HttpRequestException>(receiving.Exception?.InnerException);
    }

    [Fact]
    public void Nothing_is_fetched_from_another_address_in_the_players_home()
    {
        using var router = new ContentServer();
        router.Files["/"] = [1];
        ClientManager.ContentNetworkURI = network.Address;
        var fetching = PlainHttp.GetBytesAsync(router.Address + "/");
        Until(() => fetching.IsCompleted);
        // No request may reach the second server: the address is refused before anything is sent,
        // not after the answer.
        Assert.Equal(0, router.Requests);
    }

    [Fact]
    public void A_proxy_that_asks_for_a_password_gets_it()
    {
        // The name ends at the first colon and the password itself contains one, so it is handed
        // over escaped as %3A and has to be decoded before it is sent.
        network.Login = "ann:se:cret";
        ServerPassword.Set(network.Address, "ann:se%3Acret");
        Register(Offer("a.bin", [1]));
        Request();
        Fetch();
        Assert.True(File.Exists(Stored("a.bin")));
    }

    [Fact]
    public void A_pause_aborts_the_transfer_and_a_disconnect_ends_the_pass()
    {
        // It accepts connections, and never answers.
        using var silent = new System.Net.Sockets.TcpListener(System.Net.IPAddress.Loopback, 0);
        // Port 0 lets the system choose, so the real port is known only after Start.
        silent.Start();
        DLCManager.DlcHost = ClientManager.ContentNetworkURI = $"http://{silent.LocalEndpoint}";
        downloads.InitializeDLC(7);
        Register(Offer("a.bin", [1]));
        Request();
        List<bool> results = [];
        App.Run(downloads.GetDLC(results.Add, mount: true));
        Frame(2);
        downloads.PauseDownload = true;
        // The pause aborts the hanging transfer, and the same file is announced a second time
        // while the pause is still set.
        Until(() => started.Count == 2);
        downloads.PauseDownload = false;
        Frame(2);
        downloads.StopAllSteps();
        Frame(2);
        // Exactly one callback, with false: stopping the steps must neither leave the caller
        // waiting nor answer twice.
        Assert.Equal([false], results);
        Assert.Equal(DLCManager.DLCState.IDLE, downloads.CurrentDLCState);
    }

    /// <summary>
    /// In turn: no list, no object at all, ids that lead out of the DLC folder by ".." or an
    /// absolute path, a stamp that is no number, and the largest possible size. Each is turned down
    /// with false, not with an exception.
    /// </summary>
    [Theory]
    [InlineData("{}")]
    [InlineData("null")]
    [InlineData("{'asset_list': [{'download_asset_id': '../a', 'uncompressed_asset_id': 'a'}]}")]
    [InlineData("{'asset_list': [{'download_asset_id': 'a.gz', 'uncompressed_asset_id': '/tmp/a'}]}")]
    [InlineData("{'asset_list': [{'download_asset_id': 'a', 'uncompressed_asset_id': 'a', 'asset_crc': 'x'}]}")]
    [InlineData("{'asset_list': [{'download_asset_id': 'a', 'uncompressed_asset_id': 'a', 'uncompressed_asset_size': 18446744073709551615}]}")]
    public void A_bad_manifest_is_fatal(string manifest)
    {
        Assert.False(downloads.RegisterManifest(manifest));
        Assert.True(ClientErrorManager.FatalErrorActive);
        Assert.Contains("INVALID MANIFEST", Errors);
        Assert.True(Shows("The download arrived damaged. Please try again."));
    }

    /// <summary>
    /// The limit is 5 * 1024 * 1024 = 5,242,880 bytes and belongs to the sizes that ask; one byte
    /// less confirms at once. 6,000,000,000 / 1,048,576 is about 5722.05, shown as 5722.
    /// </summary>
    [Theory]
    [InlineData(5_242_879, null)]
    [InlineData(5_242_880, "5 MB")]
    [InlineData(6_000_000_000, "5722 MB")]
    public void A_large_download_is_confirmed_first(ulong bytes, string? prompt)
    {
        bool confirmed = false;
        downloads.CheckDownloadSize(bytes, () => confirmed = true);
        Assert.Equal(prompt == null, confirmed);
        if (prompt == null)
            return;
        Assert.True(Shows(prompt));
        Tap("Continue");
        Until(() => confirmed);
    }

    [Fact]
    public void The_disk_is_checked_again_on_each_press()
    {
        var disk = Boot.Add<SmallDisk>();
        int passed = 0;
        // Needs 3 MiB while Free is still 0, so the first tap only repeats the check. Once exactly
        // 3 MiB are free the next tap passes, and the alert is gone.
        downloads.CheckDiskspace(3 << 20, () => passed++);
        Tap("Continue");
        Frame(60);
        Assert.Equal(0, passed);
        disk.Free = 3 << 20;
        Tap("Continue");
        Frame(60);
        Assert.Equal((1, null), (passed, Find<AlertController>()));
    }

    /// <summary>
    /// Linux fails every write to /dev/full with "no space left", so a real error is tested without
    /// filling a disk.
    /// </summary>
    [Fact]
    public void A_disk_that_fills_up_during_a_download_is_recognised() =>
        Assert.True(ContentFolder.IsDiskFull(Assert.Throws<IOException>(() => File.WriteAllText("/dev/full", "."))));

    [Fact]
    public void The_indicator_counts_the_files_and_removes_itself()
    {
        Register(Offer("a", [1]), Offer("b", [1]), Offer("c", [1]));
        new VimoGameDLCService().ShowAlwaysOnDLCProgress(true);
        var label = Find<DLCProgress>()!.GetInChildren<Label>()!;
        List<string> shown = [];
        // Added after the indicator exists: handlers run in the order they were added, so the
        // label can change before it is read here.
        downloads.OnOverallDownloadStatus += (_, _) => shown.Add(label.Text);
        Request(tags: []);
        Fetch();
        Request();
        Fetch();
        Frame();
        // One and two of three files are 33.3 and 66.7 percent; the label cuts the fraction off
        // and does not round.
        Assert.Equal(["0%", "0%", "33%", "66%", "100%"], shown);
        Assert.Null(Find<DLCProgress>());
    }

    private static string Stored(string id) => Path.Combine(Device.Current.DataFolder, "DLC", id);

    private static byte[] Gzip(byte[] bytes)
    {
        using var packed = new MemoryStream();
        // The encoder has to be closed before ToArray, as it writes the last block and the trailer
        // only then. Zip closes its archive first for the same reason: the directory comes last.
        using (var encoder = new GZipStream(packed, CompressionMode.Compress))
            encoder.Write(bytes);
        return packed.ToArray();
    }

    private static byte[] Zip(string name, string text)
    {
        using var packed = new MemoryStream();
        using (var archive = new ZipArchive(packed, ZipArchiveMode.Create))
        using (var entry = new StreamWriter(archive.CreateEntry(name).Open()))
            entry.Write(text);
        return packed.ToArray();
    }

    /// <summary>
    /// Stored and downloaded name are the same here, and the size is that of the bytes as sent.
    /// Tests with packed files change the entry using "with".
    /// </summary>
    private ManifestAsset Offer(string id, byte[] bytes)
    {
        network.Files[Build + id] = bytes;
        return new() { download_asset_id = id, uncompressed_asset_id = id, assetCRC = 1, uncompressed_asset_size = (ulong)bytes.Length };
    }

    private void Register(params ManifestAsset[] files) =>
        Assert.True(downloads.RegisterManifest(JsonConvert.SerializeObject(new ManifestInfo { assetList = [.. files] })));

    /// <summary>
    /// Relies on the callback running before BuildDLCRequest returns. Without tags and ids the
    /// whole manifest is considered.
    /// </summary>
    private (int Files, ulong Bytes) Request(List<string>? tags = null, List<string>? ids = null)
    {
        (int, ulong) request = default;
        downloads.BuildDLCRequest((files, bytes) => request = (files, bytes), tags, ids);
        return request;
    }

    private void Fetch(bool mount = false)
    {
        bool complete = false;
        App.Run(downloads.GetDLC(result => complete = result, mount));
        // A result of false does not end the wait, so this suits only passes that must succeed.
        Until(() => complete);
    }

    private sealed class SmallDisk : PlatformHelper
    {
        public ulong Free { get; set; }

        public override ulong GetFreeDiskspace() => Free;
    }
}
