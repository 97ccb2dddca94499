/*
 * Routes lead to small handlers that change the player's settings in place or read the rendering
 * profiles. News marks are kept apart, as their own state of the player, and a mark that says
 * "rated" can go on to the rating gift. The profiles come from one content file, and the name of
 * the graphics card decides which one a device starts with.
 */
using Brask.Simulation;
using Newtonsoft.Json.Linq;

namespace Brask.Server;

/// <summary>The settings that follow a player from device to device, and the rendering profiles.</summary>
public sealed class SettingsFeature : ServerFeature
{
    private const int MaxIdLength = 100;
    private const int MaxNewsMarks = 100;

    public override void MapRoutes(Routes routes)
    {
        routes.Add("/settings", (PlayerCall call) => call.Player.Settings, storeAnswer: false);
        routes.Add("/settings/options", SaveOptions);
        routes.Add("/settings/save-control-type", SaveControlType);
        routes.Add("/settings/mark-news-as-read", MarkNews);
        routes.Add("/get-all-rendering-profiles", (PlayerCall call) => new { ReadProfiles(call).Profiles }, storeAnswer: false);
        routes.Add("/user/getDeviceProfile", GetDeviceProfile, storeAnswer: false);
    }

    private static UserSettings SaveOptions(PlayerCall call, Options options)
    {
        // Missing options fail the pattern as well, so null never replaces the stored ones.
        // Volumes of exactly 0 and 1 pass.
        if (options is not { musicVol: >= 0 and <= 1, sfxVol: >= 0 and <= 1, ambienceVol: >= 0 and <= 1 })
            throw Refusal.BadRequest();
        call.Player.Settings.Options = options;
        return call.Player.Settings;
    }

    private static void SaveControlType(PlayerCall call, SimSystem.AutoControlStates control) => call.Player.Settings.ControlType = control;

    private static void MarkNews(PlayerCall call, string newsId, string type)
    {
        if (newsId.Length > MaxIdLength || type is not ("skip" or "rated" or NewsMarks.NeverAgain))
            throw Refusal.BadRequest();
        var marks = call.Player.State<NewsMarks>();
        // Marking the same item again overwrites its entry, so only a new id can take the count to
        // 101 and start the clean-up.
        marks[newsId] = type;
        if (marks.Count > MaxNewsMarks)
            NewsFeature.ForgetOldMarks(call);
        if (type == RateMyAppData.RATED_FLAG)
            ThankForRating(call);
    }

    /// <summary>The promised rewards come once, with the first rating.</summary>
    private static void ThankForRating(PlayerCall call)
    {
        var settings = call.Player.Settings;
        // Must be read before the next statement replaces the record, or the first rating would
        // already look like a later one.
        bool isFirst = !settings.RateMyAppComplete.HasBeenRated();
        settings.RateMyAppComplete = new() { RateStatus = RateMyAppData.RATED_FLAG, RatedTime = call.NowSeconds };
        if (isFirst)
            call.Player.SendGift("ID_MAIL_RATING_TITLE", "ID_MAIL_FROM_HERALD", "ID_MAIL_RATING_TEXT", RateMyAppData.GetRewards(call.Tables.Constants));
    }

    /// <summary>A machine that draws without a graphics card starts with a cheaper profile.</summary>
    private static object GetDeviceProfile(PlayerCall call, string? gpu)
    {
        var file = ReadProfiles(call);
        // One listed name found anywhere in the card's name is enough, whatever the case. Without
        // a card name nothing matches and the normal default applies.
        bool isSoftware = file.SoftwareRenderers.Exists(name => gpu?.Contains(name, StringComparison.OrdinalIgnoreCase) == true);
        string id = isSoftware ? file.SoftwareDefault : file.Default;
        // An id that no profile has gives a null renderProfile, not an error.
        return new { renderProfile = file.Profiles.Find(profile => (string?)profile["_id"] == id), userEditable = true };
    }

    private static ProfilesFile ReadProfiles(ServerCall call) => call.Content.Read<ProfilesFile>("render_profiles");

    private sealed record ProfilesFile(string Default, string SoftwareDefault, List<string> SoftwareRenderers, List<JObject> Profiles);
}
