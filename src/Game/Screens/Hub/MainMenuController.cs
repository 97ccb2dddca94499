/*
 * Sends each button to its feature through GoToFeature and writes the version line once, on
 * creation. That line joins a marker for the server environment, the build's number and the short
 * hash of the game data.
 */
using Brask.Client;
using Engine;
using static Brask.Sarvik.UI.SarvikFeatureNavigation;

namespace Brask.Sarvik.UI;

/// <summary>A list of the main features, with the build's version line.</summary>
public sealed class MainMenuController : SarvikWindowController
{
    /// <summary>The last one that the server's address contains counts.</summary>
    private static readonly (string Part, string Marker)[] environments =
        [("green", "GR"), ("blue", "BL"), ("dev-01", "DEV1"), ("dev-02", "DEV2"), ("staging", "STG")];

    [Stored] private Label versionInfo = null!;

    [SampleScreen(Player = "Veteran")]
    public static void MainMenu() => WindowsManager.Open(Const.MAIN_MENU_PREFAB, UILayer.POPUP);

    public void SetVersionString()
    {
        // An address that contains both "blue" and "staging" gives STG, the later entry. With no
        // match the default tuple has a null marker, which adds nothing to the text. The
        // comparison is case-sensitive.
        string? marker = environments.LastOrDefault(environment => ClientManager.GetURI().Contains(environment.Part)).Marker;
        // With marker STG, build 1234 and hash abcd this reads "Version: STG1234.GDabcd". Before
        // the game data manager exists, the text ends after GD.
        versionInfo.Text = $"Version: {marker}{BuildInfo.CL}.GD{GamedataManager.Instance?.ShortHash}";
    }

    [Handler] public void OnClickButtonPartyManagement() => GoToFeature(Feature.PartyManagement);
    [Handler] public void OnClickMercenaryCollection() => GoToFeature(Feature.MercenaryCollection);
    [Handler] public void OnClickGacha() => GoToFeature(Feature.Gacha);
    [Handler] public void OnClickQuests() => GoToFeature(Feature.Quests);
    [Handler] public void OnClickClans() => GoToFeature(Feature.Clans);
    [Handler] public void OnClickMailbox() => GoToFeature(Feature.Mailbox);
    [Handler] public void OnClickCastle() => GoToFeature(Feature.CastleManagement);
    [Handler] public void OnClickAchievements() => GoToFeature(Feature.Achievements);
    [Handler] public void OnClickPitOfDespair() => GoToFeature(Feature.PitOfDespair);
    [Handler] public void OnClickHub() => GoToFeature(Feature.Hub);

    protected override void OnCreate()
    {
        SetVersionString();
        base.OnCreate();
    }
}
