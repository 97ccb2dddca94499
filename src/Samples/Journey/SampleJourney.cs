using Brask.Client;
using Brask.Pellam;
using Brask.Sarvik.UI;
using Engine;
using static Brask.Sarvik.GameModeManager;

namespace Brask.Sarvik;

/// <summary>
/// Travels between two game modes and two languages, with nothing of the game round it. Texts and postcards come from
/// the network.
/// </summary>
public sealed class SampleJourney : Component
{
    /// <param name="Id">The text id of its name.</param>
    /// <param name="Story">The text id of what is said about it.</param>
    public sealed record Place(string Id, string Story, GameModeType Mode, string Scene, string Postcard);

    private const string WINDOW = "Samples/SamplePlace";

    private static readonly Place road =
        new("ID_FEATURE_CAMPAIGN", "ID_HINT_ROAD", GameModeType.TransitionMode, "scenes/battle", "places/campaign_normal_ch1_3");

    private static readonly Place yard =
        new("ID_FEATURE_HUB", "ID_HINT_CASTLEMANAGEMENT", GameModeType.ProtoMode, "scenes/hub", "places/calling_lamp");

    private LocalizationManager texts = null!;
    private GameModeManager modes = null!;
    private string network = "";

    public Place Here => modes.CurrentModeType == yard.Mode ? yard : road;

    public Place Next => Here == yard ? road : yard;

    /// <param name="gamedata">As the server announces it.</param>
    /// <param name="network">The files beside the game data, by path. The postcards are put there.</param>
    public static void Start(ResponseGameData gamedata, IDictionary<string, byte[]> network)
    {
        var boot = SampleBoot.Start();
        boot.Add<CacheManager>();
        var journey = boot.Add<SampleJourney>();
        journey.network = gamedata.url[..gamedata.url.LastIndexOf('/')];
        journey.texts = boot.Get<LocalizationManager>()!;
        journey.texts.UpdateGameDataInfo(gamedata);
        journey.modes = boot.Add<GameModeManager>();
        foreach (var place in (Place[])[road, yard])
            network[$"/{place.Postcard}.png"] = Engine.Assets.Load<Sprite>(place.Postcard)!.ToPng();

        var data = boot.Add<GamedataManager>();
        data.UpdateGameDataInfo(gamedata);
        data.DownloadGamedata(() => journey.SetLanguage("en", journey.Travel));
    }

    public void Travel() =>
        modes.SetMode(Next.Mode, onFadedOut: () => WindowsManager.CloseAllOnLayer(UILayer.SCREEN));

    public void ChangeLanguage(Action done) => SetLanguage(LocalizationManager.Locale == "en" ? "de" : "en", done);

    public void FetchPostcard(Action<Sprite?> done) =>
        DownloadManager.Instance.DownloadTextureToSprite($"{network}/{Here.Postcard}.png", done);

    protected override void OnCreate() => Scenes.Loaded.Add(ShowPlace);

    protected override void OnDestroy() => Scenes.Loaded.Remove(ShowPlace);

    private void SetLanguage(string language, Action done)
    {
        texts.SetLocale(language);
        texts.DownloadLocdata(done);
    }

    /// <summary>The screen is still black.</summary>
    private void ShowPlace(Scene scene) => WindowsManager.Open<SamplePlace>(WINDOW, UILayer.SCREEN)?.Show(this);
}
