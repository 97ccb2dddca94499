/*
 * Plays a short journey from start to postcard with tables and German texts served locally. Each
 * press of a button is followed by a wait until the expected title and the postcard show, since
 * loading and fading run over several frames. Pressing too early would reach a place that is about
 * to go.
 */
using Brask.Client;
using Brask.Pellam;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Brask.Tests.GameData;
using Engine;

namespace Brask.Tests.Boot;

public sealed class SampleJourneyTests : BootTest
{
    private readonly ContentServer network = new();

    /// <summary>
    /// The one open window is the place itself; a second one or a fade means that a change is still
    /// going on.
    /// </summary>
    private static bool IsClear => WindowsManager.Instance is { } windows && windows.OrderedConfigs.Count == 1 && !windows.IsFading;

    public override void Dispose()
    {
        base.Dispose();
        network.Dispose();
    }

    [Fact]
    public void A_player_travels_changes_the_language_and_gets_a_postcard()
    {
        network.Files["/gamedata.json.gzip"] = CompressionHelper.CompressString(SampleGame.Tables);
        network.Files["/loc_de.json.gzip"] = CompressionHelper.CompressString(SampleGame.Texts("de"));
        // The hash is taken from the plain tables, not from the compressed bytes that the server
        // sends.
        string hash = GamedataManager.GenerateMD5(CompressionHelper.StringToBytes(SampleGame.Tables));
        SampleJourney.Start(new() { version = "1", hash = hash, url = network.Address + "/gamedata.json.gzip" }, network.Files);
        Until(() => Shows("Castle Yard"));

        Press("_Language");
        Until(() => Shows("Burghof"));
        Assert.Equal("de", LocalizationManager.Locale);

        // The language outlasts the journey, so the road first shows its German title.
        Press("_Travel");
        Until(() => Shows("Die Straße"));
        Assert.Equal("sc_cor_transition", Scenes.Active.Name);
        Press("_Language");
        Until(() => Shows("The Road"));
    }

    /// <summary>
    /// IsClear comes first so that Find, which needs a place to exist, is not reached while windows
    /// are missing or changing.
    /// </summary>
    private static bool Shows(string title) =>
        IsClear && Find("_Title").Get<Label>()!.Text == title && Find("_Postcard").Active;

    private static void Press(string button) => Find(button).Get<Button>()!.Click.Raise();

    /// <summary>
    /// Takes the last place listed and looks at inactive objects too, so a postcard that is still
    /// hidden is found and read as not active.
    /// </summary>
    private static SceneObject Find(string name) => Scenes.All<SamplePlace>()[^1].Object.FindDescendant(name, inactive: true)!;
}
