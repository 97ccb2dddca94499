using System.Globalization;
using System.Text.RegularExpressions;
using Brask.Client.Model;
using Brask.Pellam;
using Engine;

namespace Brask.Sarvik.Managers;

// The rules that decide whether a news popup may show again.
public sealed partial class GiftsNewsManager
{
    public const string NEWS_CLIENT_COOLDOWN = "{0}_cooldown";

    /// <summary>A never-again mark only counts in the build that set it.</summary>
    public bool CanShowNews(NewsData news) =>
        Prefs.GetInt(news._id, -1) != BuildInfo.CL && ServerTimePrefs.Now > ServerTimePrefs.Get(CooldownKey(news._id)) && !FtueManager.InTutorial;

    public void NeverShowNewsAgain(string newsId)
    {
        if (CheckUsableAsKey(newsId))
            Prefs.SetInt(newsId, BuildInfo.CL);
    }

    public void SetNewsCooldown(string newsId, float seconds)
    {
        if (seconds > 0 && CheckUsableAsKey(newsId))
            ServerTimePrefs.SetFromNow(CooldownKey(newsId), seconds);
    }

    /// <param name="type">"skip", "rated" or "never_again".</param>
    public void MarkNewsToNotShowAgain(string newsId, string type) => Service.MarkNewsAsRead(
        error =>
        {
            if (error != null)
                LogManager.LogError("Error: " + error.message);
        },
        new() { ["newsId"] = newsId, ["type"] = type });

    private static string CooldownKey(string newsId) => string.Format(CultureInfo.InvariantCulture, NEWS_CLIENT_COOLDOWN, newsId);

    /// <summary>News ids come from the server and serve as preference keys, so they must not name one of the client's own.</summary>
    private static bool CheckUsableAsKey(string newsId)
    {
        bool isOwnKey = OwnPreferenceKey().IsMatch(newsId);
        if (isOwnKey)
            LogManager.LogError($"The news id '{newsId}' can't be used: it names a preference of the client.");
        return !isOwnKey;
    }

    [GeneratedRegex("""
        ^_ | [A-Z]{2}_[A-Z]{2} | ^(video_ads|player_prefs|cardCollectionController)_ | _(cooldown|key)$
        | ^ZorvSDK\. | ^(Is(FullScreen|AudioMuted|MusicMuted)|has_installed|denied_google_twice|WifiOk|EMAIL|PlayerGFXLevelSetting)$
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex OwnPreferenceKey();
}
