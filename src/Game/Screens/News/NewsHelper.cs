using System.Globalization;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.UI.News;

/// <summary>Paths and rules shared by the news feed, the slideshow and the contextual popups.</summary>
public static class NewsHelper
{
    public const string COMMON_ICONS_DIR = Const.COMMON_ICONS_DIR;
    public const string NEWS_ICONS_DIR = COMMON_ICONS_DIR + "News/";
    public const string NEWS_IMAGE_DEFAULT = NEWS_ICONS_DIR + "pf_icon_visualad_default";
    public const string NEWS_ICON_DEFAULT = NEWS_ICONS_DIR + "pf_icon_news_default";
    public const string ICON_LINK_EXTERNAL = NEWS_ICONS_DIR + "pf_icon_link_external";
    public const string ICON_LINK_INTERNAL = NEWS_ICONS_DIR + "pf_icon_link_internal";
    public const string ICON_LINK_DEFAULT = NEWS_ICONS_DIR + "pf_icon_link_read";
    public const string TIMER_FORMAT = "<sprite=\"currency\" index=14> {0}";
    public const string MESSAGING_VISUAL_ADS_BUTTON = Const.LIST_BUTTON_BASE_PREFAB;
    public const string MESSAGING_VISUAL_ADS_LAYOUTS_PREFIX = Const.NEWS_DIR + "MOTDVisualAd_";
    public const string NEWS_CELL_BASE_PREFAB = Const.NEWS_DIR + "MOTDcell";
    public const string NEWS_VIEW_POPUP_PREFAB = Const.NEWS_DIR + "9.1_MOTDMessage";
    public const string PLAYER_PREFS_USER_LAST_LOGIN_KEY = "PLAYER_PREFS_USER_LAST_LOGIN_KEY";

    private const int MAX_RELATIVE_DAYS = 7;

    /// <summary>The news window opens by itself at every login.</summary>
    public static bool CheckNewsAfterLastLogin() => true;

    public static NewsData? GetMostRecentNews() => ServiceLocator.Require<GiftsNewsManager>().News.MaxBy(item => item.Timestamp);

    public static string GetUserId() => ServiceLocator.Get<IUserProvider>()?.User?.Id ?? "";

    public static double GetLastLoginDate() =>
        GetUserId() is { Length: > 0 } id ? Math.Max(0, Prefs.GetFloat(id + PLAYER_PREFS_USER_LAST_LOGIN_KEY)) : 0;

    public static void StoreLastLogin(double seconds)
    {
        Prefs.SetFloat(GetUserId() + PLAYER_PREFS_USER_LAST_LOGIN_KEY, (float)seconds);
        Prefs.Save();
    }

    public static string GetImageURLPrefix() => DLCManager.DlcHost;

    /// <summary>Anything but a web address is a path under the content host, so that data can't name a local file.</summary>
    public static string GetContentURL(string path) =>
        Uri.TryCreate(path, UriKind.Absolute, out var address) && address.Scheme is "http" or "https" ? path : $"{GetImageURLPrefix()}/{path}";

    /// <summary>Shows an image of the game's own. One that is still loading for this place is dropped.</summary>
    public static void ShowLocalImage(UIImage? image, string path, SceneObject? spinner, string defaultImage)
    {
        spinner.SafeSetActive(false);
        image?.asyncController.Reset();
        image?.Sprite = UIPrefabsManager.LoadSpriteOrDefault(path, defaultImage);
    }

    /// <summary>Loads an image in the background behind a spinner. An empty path shows the default image.</summary>
    public static void LoadImage(UIImage? image, string path, SceneObject? spinner, string defaultImage = NEWS_IMAGE_DEFAULT)
    {
        if (image == null)
            return;

        spinner.SafeSetActive(path.Length > 0);
        image.asyncController.Reset();
        image.Sprite = UIPrefabsManager.LoadSprite(defaultImage);
        if (path.Length == 0)
            return;

        string address = GetContentURL(path);
        image.RegisterOnAsyncSpriteLoaded(() =>
        {
            // An earlier image may arrive after another one was asked for.
            if (image.asyncController.SpriteToLoad == address)
                spinner.SafeSetActive(false);
        });
        image.asyncSprite = address;
    }

    public static string GetTypeId(NewsData item) => "ID_NEWS_TYPE_" + item.Category;

    /// <summary>The item's age in its first week, afterwards its date.</summary>
    public static string GetDateText(NewsData item)
    {
        var time = ServiceLocator.Require<ITimeProvider>();
        var age = UnixTime.ToSpan(time.GetUTCTime() - item.Timestamp);
        if (age.Days <= MAX_RELATIVE_DAYS)
            return UITimeUtility.GetTimeStampInDeltaTextFormat(age);

        var culture = ServiceLocator.Get<ICultureProvider>()?.GetCultureInfo() ?? CultureInfo.CurrentCulture;
        return time.GetLocalTimeByUTCTimestamp(item.Timestamp).ToString("M", culture);
    }
}
