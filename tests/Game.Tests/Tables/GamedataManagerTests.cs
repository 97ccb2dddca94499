/*
 * Drives the game data manager against a local content server, from the announcement of a version
 * through download, hash check and parsing to the copy on the device. Tests call Announce to
 * publish a document and Download to wait for success or a fatal error; StartAgain puts a new
 * manager in place while server and device keep their files. The server's request count tells
 * whether tables came from the net or from the device. The test class itself acts as the windows
 * manager, to see which loading views are open.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;
using Newtonsoft.Json;

namespace Brask.Tests.GameData;

public sealed class GamedataManagerTests : HostTest, IWindowsManager
{
    /// <summary>
    /// The smallest document these tests need: one hero to recognise the tables by, and one text to
    /// tell languages apart.
    /// </summary>
    private const string DOCUMENT =
        """{"mercenaries":{"pk":"id","items":[{"id":"knight"}]},"localization":{"pk":"id","items":[{"id":"ID_YES","desc":"Yes"}]}}""";

    private readonly ContentServer server = new();
    /// <summary>
    /// Holds the views shown and not yet hidden. Hiding takes out one entry, so a view shown twice
    /// and hidden once remains.
    /// </summary>
    private readonly List<LoadingViewType> loading = [];
    private GamedataManager manager;

    public GamedataManagerTests()
    {
        JsonConfig.Initialize();
        ServiceLocator.Register<IWindowsManager>(this);
        manager = new SceneObject("Boot").Add<GamedataManager>();
    }

    /// <summary>
    /// Takes a new snapshot of the log at each access, and cuts off the prefix so that tests can
    /// compare the bare text ids.
    /// </summary>
    private IEnumerable<string> FatalErrors => Errors.ToArray().Where(error => error.StartsWith("FATAL ERROR: ")).Select(error => error["FATAL ERROR: ".Length..]);

    /// <summary>
    /// Unregisters the manager of the moment, which StartAgain may have exchanged. The server goes
    /// last, after the host that could still be using it.
    /// </summary>
    public override void Dispose()
    {
        ServiceLocator.Unregister<IWindowsManager>(this);
        ServiceLocator.Unregister<IGamedataProvider>(manager);
        base.Dispose();
        server.Dispose();
    }

    void IWindowsManager.ShowLoading(LoadingViewType type, bool blockInput, bool alwaysShow) => loading.Add(type);

    void IWindowsManager.HideLoading(LoadingViewType type) => loading.Remove(type);

    [Fact]
    public void Game_data_is_downloaded_once_and_then_read_from_the_device()
    {
        Announce("1", DOCUMENT);
        Assert.True(Download());
        Assert.Equal(["knight"], manager.Gamedata!.Mercenaries.Items.Select(hero => hero.ID));
        Assert.Equal("1", manager.Version);
        Assert.Empty(loading);

        var tables = manager.Gamedata;
        // Without new information the tables in memory stay valid: the callback comes within the
        // call itself, and the same object is kept.
        manager.UpdateGameDataInfo(null);
        bool atOnce = false;
        manager.DownloadGamedata(() => atOnce = true);
        Assert.True(atOnce);
        Assert.Same(tables, manager.Gamedata);

        StartAgain();
        Announce("1", DOCUMENT);
        Assert.True(Download());
        Assert.NotNull(manager.Gamedata!.Mercenaries.FindByPK("knight"));
        // Still one request after the second start, so the tables came from the device.
        Assert.Equal(1, server.Requests);
    }

    /// <summary>
    /// Version and address change in both cases, the content only with "archer". The unchanged
    /// document has the same hash and needs no second request; the changed one does.
    /// </summary>
    [Theory]
    [InlineData("knight")]
    [InlineData("archer")]
    public void Preloaded_tables_count_only_if_the_server_still_announces_them(string hero)
    {
        Announce("1", DOCUMENT);
        Assert.True(Download());

        StartAgain();
        manager.PreloadLastTables();
        Announce("2", DOCUMENT.Replace("knight", hero));
        Assert.True(Download());

        Assert.Equal(hero, Assert.Single(manager.Gamedata!.Mercenaries.Items).ID);
        Assert.Equal(hero == "knight" ? 1 : 2, server.Requests);
    }

    [Fact]
    public void A_players_heroes_are_listed_from_the_game_data_as_it_is_packed()
    {
        string packed = Path.Combine(Assets.FindContentFolder()!, "../out/gamedata");
        server.Files["/gamedata.json.gzip"] = File.ReadAllBytes(Path.Combine(packed, "gamedata.json.gzip"));
        string hash = File.ReadAllText(Path.Combine(packed, "gamedata.md5"));
        // The first round downloads and the second must find the copy, so the count is 1 in both.
        for (int start = 1; start <= 2; start++)
        {
            StartAgain();
            manager.UpdateGameDataInfo(new() { version = "1", hash = hash, url = $"{server.Address}/gamedata.json.gzip" });
            Assert.True(Download());
            Assert.Equal(1, server.Requests);
        }

        // Registered after the loop, because each start replaces the manager and the heroes' game
        // data has to come from the last one.
        ServiceLocator.Register<IGamedataProvider>(manager);
        var heroes = JsonConvert.DeserializeObject<UserMercenaries>(
            """
            {"mercenaries": [
                {"i_id": "1", "g_id": "maren_wind", "level": 5, "rarity": 3, "evo_id": "evo_1"},
                {"i_id": "2", "g_id": "runa_fire", "level": 10, "rarity": 3, "evo_id": "evo_1", "skills": [{"id": "ember_slash", "level": 1}]},
                {"i_id": "3", "g_id": "eskil_water", "level": 10, "rarity": 3, "evo_id": "evo_2"}]}
            """,
            JsonConfig.ServerRecords())!.Mercenaries!;
        Assert.All(heroes, hero => Assert.True(MightUtility.GetMight(hero, null) > 0));

        heroes.Sort(UserMercenarySort.SortWithOption<UserMercenary>(UserMercenarySort.SortOptions.LEVEL, UserMercenarySort.SortOrder.ASCENDING));
        // ASCENDING lists the higher level first here: 10, 10 and then 5. Of the two at level 10,
        // the one at evo_2 comes before the one at evo_1.
        Assert.Equal(["eskil_water", "runa_fire", "maren_wind"], heroes.Select(hero => hero.GID));

        var group = manager.Gamedata!.MercenaryFilter.FindMultipleByPK("class").ConvertAll(filter => filter.Value);
        // The filter keeps the classes named in the group, so without "knight" eskil_water drops
        // out and the others keep their order.
        group.Remove("knight");
        Assert.Equal(["runa_fire", "maren_wind"], UserMercenarySort
            .FilterMercenaries(heroes, "", new() { ["class"] = group }).Select(hero => hero.GID));
    }

    /// <summary>
    /// The cases are JSON that breaks off, a list in place of a table, a word in a number column,
    /// an empty document, and a good document under a wrong hash.
    /// </summary>
    [Theory]
    [InlineData("""{"mercenaries":""", null, "ID_ERROR_PROCESSING_REQUEST")]
    [InlineData("""{"mercenaries":[]}""", null, "ID_ERROR_PROCESSING_REQUEST")]
    [InlineData("""{"mercenaries":{"items":[{"basem":"much"}]}}""", null, "ID_ERROR_PROCESSING_REQUEST")]
    [InlineData("", null, "ID_ERROR_PROCESSING_REQUEST")]
    [InlineData(DOCUMENT, "0123", "ID_ERROR_INVALID_GD_HASH")]
    public void Bad_game_data_leaves_the_old_tables_in_force(string document, string? hash, string error)
    {
        Announce("1", DOCUMENT);
        Assert.True(Download());
        var tables = manager.Gamedata;

        // With a null hash Announce computes the right one, so the first four documents get past
        // the hash check and fail at reading.
        Announce("2", document, hash);
        Assert.False(Download());

        Assert.Equal([error], FatalErrors);
        Assert.Same(tables, manager.Gamedata);
        Assert.Equal("1", manager.Version);

        // The next start tries again.
        Announce("2", DOCUMENT);
        Assert.True(Download());
        Assert.Equal("2", manager.Version);
    }

    /// <summary>
    /// The cases are a file the server doesn't have, a connection cut off midway, and an answer
    /// that isn't gzip.
    /// </summary>
    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(false, false)]
    public void A_failed_download_is_a_fatal_error(bool missing, bool cutOff)
    {
        Announce("1", DOCUMENT);
        if (missing)
            server.Files.Clear();
        else if (!cutOff)
            server.Files["/1/gamedata.json.gzip"] = "<html>"u8.ToArray();
        server.CutsOff = cutOff;

        Assert.False(Download());
        Assert.Equal(["ID_ERROR_PROCESSING_REQUEST"], FatalErrors);
        // Nothing was loaded before, so there are no old tables to fall back on.
        Assert.Null(manager.Gamedata);
    }

    [Fact]
    public void A_damaged_copy_is_fetched_again_before_any_error_shows()
    {
        Announce("1", DOCUMENT);
        Assert.True(Download());
        // Replaces the copy with the start of the plain text, so it is neither complete nor what
        // was announced.
        File.WriteAllText(GamedataManager.CachePath($"{server.Address}/1/gamedata.json.gzip"), DOCUMENT[..50]);

        StartAgain();
        Announce("1", DOCUMENT);
        Assert.True(Download());

        Assert.Equal(2, server.Requests);
        Assert.Empty(FatalErrors);
    }

    [Fact]
    public void A_full_device_still_plays()
    {
        Announce("1", DOCUMENT);
        // A folder in the place of the ".new" file makes writing there fail, much as a full disk
        // would. The tables must still load from what was downloaded.
        Directory.CreateDirectory(GamedataManager.CachePath($"{server.Address}/1/gamedata.json.gzip") + ".new");
        Assert.True(Download());
    }

    /// <summary>
    /// The cases are a good file, one that breaks off, none on the server, and one without rows.
    /// The callback must come in each, or Until would wait in vain.
    /// </summary>
    [Theory]
    [InlineData("""{"pk":"id","items":[{"id":"ID_YES","desc":"Oui"}]}""", "Oui")]
    [InlineData("""{"pk":"id","items":[{""", "Yes")]
    [InlineData(null, "Yes")]
    [InlineData("""{"items":null}""", "Yes")]
    public void A_language_that_cannot_be_had_falls_back_to_English(string? texts, string yes)
    {
        Announce("1", DOCUMENT);
        Assert.True(Download());
        if (texts != null)
            server.Files["/1/loc_fr.json.gzip"] = CompressionHelper.CompressString(texts);

        bool done = false;
        manager.DownloadAndParseLocalization($"{server.Address}/1/loc_fr.json.gzip", () => done = true);
        Until(() => done);

        Assert.Equal(yes, manager.Gamedata!.SettingsLocalization!.FindByPK("ID_YES")!.Text);
        Assert.Empty(FatalErrors);
    }

    /// <summary>
    /// The hash is taken of the plain document, not of the compressed bytes. Pass one only to make
    /// it disagree with the content.
    /// </summary>
    private void Announce(string version, string document, string? hash = null)
    {
        server.Files[$"/{version}/gamedata.json.gzip"] = CompressionHelper.CompressString(document);
        manager.UpdateGameDataInfo(new()
        {
            version = version,
            hash = hash ?? GamedataManager.GenerateMD5(CompressionHelper.StringToBytes(document)),
            url = $"{server.Address}/{version}/gamedata.json.gzip",
        });
    }

    /// <summary>
    /// Whatever the old manager held in memory is gone afterwards, including the announcement, so
    /// call Announce or UpdateGameDataInfo again before Download.
    /// </summary>
    private void StartAgain()
    {
        manager.Object.DestroyNow();
        manager = new SceneObject("Boot").Add<GamedataManager>();
    }

    /// <summary>
    /// Returns true if the callback came and false if a fatal error did. Errors of earlier
    /// downloads stay in the log, so only a rise in their number counts. Initialized must agree
    /// with the result: after a failure it is false, even where the old tables are still there.
    /// </summary>
    private bool Download()
    {
        bool done = false;
        int errorsBefore = FatalErrors.Count();
        manager.DownloadGamedata(() => done = true);
        Until(() => done || FatalErrors.Count() > errorsBefore);
        Assert.Equal(done, manager.Initialized);
        return done;
    }
}
