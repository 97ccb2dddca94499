/*
 * Covers the texts of the game: replacing identifiers, filling in values, choosing the language
 * and loading texts and fonts for it. Texts reach the manager by AddEntry, from installed offline
 * files, from the game data and from a small content server, and the tests settle which source
 * wins. The class itself is registered as the windows manager, so that it can count the loading
 * views.
 */
using System.IO.Compression;
using System.Text;
using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Tests.Boot;

public sealed class LocalizationManagerTests : BootTest, IWindowsManager
{
    private readonly LocalizationManager texts;
    private readonly ContentServer network = new();
    /// <summary>
    /// Goes up with each view shown and down with each hidden, so it must be back at zero when a
    /// download has ended.
    /// </summary>
    private int loadingViews;

    public LocalizationManagerTests()
    {
        ServiceLocator.Register<IWindowsManager>(this);
        texts = Boot.Add<LocalizationManager>();
    }

    public override void Dispose()
    {
        base.Dispose();
        ServiceLocator.Unregister<IWindowsManager>(this);
        network.Dispose();
    }

    void IWindowsManager.ShowLoading(LoadingViewType type, bool blockInput, bool alwaysShow) => loadingViews++;

    void IWindowsManager.HideLoading(LoadingViewType type) => loadingViews--;

    /// <summary>
    /// A word must begin with ID_ in capitals to be replaced, so (ID_HELLO) stays because of its
    /// bracket. Spaces at the start are dropped, those between words are kept, and null gives an
    /// empty text.
    /// </summary>
    [Theory]
    [InlineData("ID_HELLO world", "Hi world")]
    [InlineData("ID_UNKNOWN world", "ID_UNKNOWN world")]
    [InlineData("  ID_HELLO", "Hi")]
    [InlineData("a  ID_HELLO", "a  Hi")]
    [InlineData("id_hello (ID_HELLO)", "id_hello (ID_HELLO)")]
    [InlineData("", "")]
    [InlineData(null, "")]
    public void Identifiers_are_replaced_word_by_word(string? input, string output)
    {
        texts.AddEntry("ID_HELLO", "Hi");
        // The first entry for an identifier holds: the expected text is Hi, not Hello.
        texts.AddEntry("ID_HELLO", "Hello");
        Assert.Equal(output, texts.Localize(input));
    }

    /// <summary>
    /// With the two values 3 and 5 only the places 0 and 1 can be filled. A text with a place 2, a
    /// stray brace or a huge digit count is shown as it is, and nothing is thrown.
    /// </summary>
    [Theory]
    [InlineData("{0} of {1}", "3 of 5")]
    [InlineData("{0} of {1", "{0} of {1")]
    [InlineData("{2}", "{2}")]
    [InlineData("} {0}", "} {0}")]
    [InlineData("{0:D999999999}", "{0:D999999999}")]
    public void A_text_that_cannot_take_its_values_is_shown_without(string text, string output)
    {
        texts.AddEntry("ID_COUNT", text);
        Assert.Equal(output, texts.Localize("ID_COUNT", 3, 5));
    }

    /// <summary>
    /// The last two digits go before the last one: 112 ends in 12 and gets th, while 122 gets nd.
    /// Negative numbers get th.
    /// </summary>
    [Theory]
    [InlineData(1, "1st")]
    [InlineData(2, "2nd")]
    [InlineData(3, "3rd")]
    [InlineData(4, "4th")]
    [InlineData(11, "11th")]
    [InlineData(21, "21st")]
    [InlineData(112, "112th")]
    [InlineData(122, "122nd")]
    [InlineData(-1, "-1th")]
    public void A_number_gets_the_ordinal_ending_of_its_last_digits(int value, string output)
    {
        foreach (string suffix in (string[])["st", "nd", "rd", "th"])
            texts.AddEntry("ID_ORDINAL_" + suffix.ToUpperInvariant(), suffix);
        Assert.Equal(output, texts.LocalizeOrdinal(value));
    }

    /// <summary>
    /// The region is cut off and capitals are lowered. A language that is not supported becomes
    /// English, with one error.
    /// </summary>
    [Theory]
    [InlineData("pt-BR", "pt", 0)]
    [InlineData("DE", "de", 0)]
    [InlineData("zh", "en", 1)]
    public void The_device_names_the_language(string device, string locale, int errors)
    {
        texts.SetLocale(device);
        Assert.Equal((locale, errors), (LocalizationManager.Locale, Errors.Count));
    }

    [Fact]
    public void The_player_signs_in_with_his_language()
    {
        texts.SetLocale("de");
        var player = new User();
        player.UpdateUserInfo();
        Assert.Equal(("de", Device.Current.Country), (player.Language, player.Country));
    }

    [Fact]
    public void A_broken_offline_text_costs_only_itself()
    {
        // Three of the five items are broken: a bare number, an id that is no text and an entry
        // without desc. Each costs one error, and ID_B is shown as its identifier. The locale is
        // fr but just the English file is there, so it also serves as the fallback.
        Write("OfflineData/offline_loc_en.json", """{"items": [{"id": "ID_A", "desc": "a"}, 5, {"id": {}, "desc": "x"}, {"id": "ID_B"}, {"id": "ID_C", "desc": "c"}]}""");
        Install();
        texts.SetLocale("fr");
        texts.LoadOfflineData();
        Assert.Equal("a ID_B c", texts.Localize("ID_A ID_B ID_C"));
        Assert.Equal(3, Errors.Count);
    }

    /// <summary>
    /// Here the network's Hallo wins over the installed Moin, and the installed Abbruch fills the
    /// gap. The English game data is not mixed in, so ID_ONLY_EN stays an identifier.
    /// </summary>
    [Theory]
    [InlineData("de", true, "Hallo Abbruch ID_ONLY_EN", 0)]
    // What the network does not have comes in English, with the German texts that were installed.
    [InlineData("de", false, "Hello Abbruch English", 1)]
    // Not offered by the game data: nothing of the other language stays.
    [InlineData("ru", true, "Hello ID_OFFLINE English", 0)]
    public void The_players_language_comes_from_the_network(string language, bool isThere, string output, int errors)
    {
        var data = Boot.Add<GamedataManager>();
        data.LoadGameData("""
            {"constant": {"pk": "id", "items": [{"id": "supported_lang", "value": "fr,de"}]},
             "localization": {"pk": "id", "items": [{"id": "ID_HELLO", "desc": "Hello"}, {"id": "ID_ONLY_EN", "desc": "English"}]}}
            """);
        Write("OfflineData/offline_loc_de.json", """{"items": [{"id": "ID_OFFLINE", "desc": "Abbruch"}, {"id": "ID_HELLO", "desc": "Moin"}]}""");
        Write("OfflineData/offline_loc_ru.json", """{"items": [{"id": "ID_OFFLINE", "desc": "Стоп"}]}""");
        Install();
        // The language file is looked for beside the game data, in the folder of the address given
        // below.
        if (isThere)
            network.Files["/data/loc_de.json.gzip"] = Pack("""{"pk": "id", "items": [{"id": "ID_HELLO", "desc": "Hallo"}]}""");
        texts.SetLocale(language);
        texts.LoadOfflineData();
        texts.UpdateGameDataInfo(new() { url = network.Address + "/data/gamedata.json.gzip" });
        // A later null must not wipe the address, or the first case could not get its file.
        texts.UpdateGameDataInfo(null);

        bool done = false;
        texts.DownloadLocdata(() => done = true);
        Until(() => done);

        Assert.Equal(output, texts.Localize("ID_HELLO ID_OFFLINE ID_ONLY_EN"));
        Assert.Equal(0, loadingViews);
        Assert.Equal(errors, Errors.Count);
    }

    [Fact]
    public void A_language_may_bring_its_font()
    {
        File.Copy(Path.Combine(Assets.FindContentFolder()!, "fonts/MPLUSRounded1c_500Medium.ttf"), Path.Combine(Directory.CreateDirectory(Path.Combine(Folder, "bundles/localization/fr_bundle/fonts")).FullName, "round.ttf"));
        // The font is named by its path within the bundle, without the ending of the file.
        Write("bundles/localization/fr_bundle/fonts/texts.xml", """<Font files="fonts/round"/>""");
        Boot.Add<AssetManager>();
        texts.AddEntry("ID_HELLO", "Salut");
        bool done = false;
        texts.LoadLocAssets("fr", () => done = true);
        Until(() => done);

        var label = new SceneObject("Greeting", rect: true).Add<Label>();
        label.Object.Add<Localization>().LOC_ID = "ID_HELLO";
        Host.Frame();
        Assert.Equal(("Salut", texts.LocFont), (label.Text, label.Font));
        // The comparison above would also hold if both fonts were null.
        Assert.NotNull(texts.LocFont);
    }

    private static byte[] Pack(string text)
    {
        using var packed = new MemoryStream();
        // The gzip stream has to be closed before the bytes are taken, because it writes its last
        // block on closing. ToArray still works on the closed MemoryStream.
        using (var gzip = new GZipStream(packed, CompressionMode.Compress))
            gzip.Write(Encoding.UTF8.GetBytes(text));
        return packed.ToArray();
    }
}
