using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Follows the links of news, adverts and offers: into the game or to a web page.</summary>
public static class DeepLinksManager
{
    public const string CLIENT_DEEP_LINK_PREFIX = "sarvik://";
    public const string HTTP_LINK_PREFIX = "http://";
    public const string HTTPS_LINK_PREFIX = "https://";

    /// <summary>Any other link is ignored.</summary>
    public static void GoTo(string link)
    {
        if (link.StartsWith(CLIENT_DEEP_LINK_PREFIX, StringComparison.Ordinal))
            GoToClientAt(link);
        else if (link.StartsWith(HTTP_LINK_PREFIX, StringComparison.Ordinal)
            || link.StartsWith(HTTPS_LINK_PREFIX, StringComparison.Ordinal))
            WebPage.Open(link);
    }

    /// <param name="link">A feature, and behind a "/" what to open there: "sarvik://Store/ROTATING".</param>
    public static void GoToClientAt(string link)
    {
        var (feature, config) = ParseClientLink(link);
        new FeatureLink(feature.ToString(), config).Go();
    }

    public static (SarvikFeatureNavigation.Feature Feature, string Config) ParseClientLink(string link)
    {
        string[] parts = link[CLIENT_DEEP_LINK_PREFIX.Length..].Split('/', 2);
        var feature = Enum.GetNames<SarvikFeatureNavigation.Feature>().Contains(parts[0])
            ? Enum.Parse<SarvikFeatureNavigation.Feature>(parts[0])
            : SarvikFeatureNavigation.Feature.Hub;
        return (feature, parts.ElementAtOrDefault(1) ?? "");
    }

    public static void ClosePopups()
    {
        if (WindowsManager.GetWindowCountForLayer(UILayer.POPUP) > 0)
            WindowsManager.CloseAllOnLayer(UILayer.POPUP);
    }
}
