using System.Globalization;
using Brask.Client;
using Brask.Pellam;
using Brask.Pellam.UI.News;
using Engine;
using static Brask.Client.ClientManager;

namespace Brask.Sarvik.UI;

// The support request, the web links and the version line.
public sealed partial class SettingsController
{
    public const string DEFAULT_URL = "https://sarvik.example";

    [Stored] private Label _Version = null!;

    private static (string Address, string Label)[] ServerLabels =>
    [
        (Servers.PRODUCTION_GREEN, "GR"), (Servers.PRODUCTION_GREEN_INACTIVE, "GR-INACTIVE"),
        (Servers.PRODUCTION_BLUE, "BL"), (Servers.PRODUCTION_BLUE_INACTIVE, "BL-INACTIVE"),
        (Servers.DEV_1, "DEV1"), (Servers.DEV_2, "DEV2"), (Servers.DEV_3, "DEV3"), (Servers.Brask_DEV, "Brask_DEV"), (Servers.STAGING, "STG"),
        (Servers.QA1A, "QA1A"), (Servers.QA1B, "QA1B"), (Servers.QA2A, "QA2A"), (Servers.QA2B, "QA2B"), (Servers.SUBMISSION, "SUB"),
    ];

    public static void ShowSupportWindow() => WindowsManager.Open<EnterEmailController>(EnterEmailController.PATH, UILayer.POPUP)?.Init(HelpDesk.OpenTicket);

    [Handler] public void OnClickSupport() => ShowSupportWindow();

    [Handler] public void OnClickPrivacy() => OpenLink("url_privacy");

    [Handler] public void OnClickForums() => OpenLink("url_forums");

    [Handler] public void OnClickTerms() => OpenLink("url_terms");

    [Handler] public void OnClickAgreement() => OpenLink("url_agreement");

    /// <summary>Does nothing: the game follows the device's language.</summary>
    [Handler]
    public void OnClickLanguage()
    {
    }

    public void SetVersionString()
    {
        // Entries that nobody has configured hold the local address.
        string server = ServerLabels.FirstOrDefault(entry => entry.Address == GetURI() && entry.Address != Servers.LOCAL).Label ?? "UNK";
        _Version.Text = string.Create(
            CultureInfo.InvariantCulture,
            $"SE:{server}.AV:{AppVersion.APP_VERSION}.CL:{BuildInfo.CL}.SI:{ClientManager.Instance?.ServerVersionInfo?.IncrementalVersion}.GD:{GamedataManager.Instance?.ShortHash}");
    }

    /// <summary>A constant is a web address or a path under the content host, in which "{0}" stands for the language.</summary>
    private void OpenLink(string constant)
    {
        string link = Gamedata.Constants.GetStringConstant(constant, DEFAULT_URL)!.Replace("{0}", LocalizationManager.Locale == "de" ? "de" : "en");
        WebPage.Open(NewsHelper.GetContentURL(link));
    }
}
