using Brask.Client.SocketPush;
using Newtonsoft.Json;

namespace Brask.Server;

/// <summary>The news of content/server/news.json: what begins, what ends soon, and what has opened to the player.</summary>
public sealed class NewsFeature : ServerFeature
{
    /// <summary>A popup that is listed only while the party has a hero who is ready for the second star.</summary>
    private const string FirstStarHint = "news_first_star";
    private const string FirstStarHintTakenBack = FirstStarHint + "_taken_back";

    /// <summary>Asked only of players who have been around for a while.</summary>
    private const string RatingQuestion = "news_rating";

    /// <summary>So long it is news that the player has come, or that a place has opened to him.</summary>
    private const int DaysOfPlayersNews = 7;

    private static readonly TimeSpan timeBeforeRating = TimeSpan.FromDays(3);

    public override void MapRoutes(Routes routes) => routes.Add("/news", List, storeAnswer: false);

    public override void LimitTimes(Player player)
    {
        if (player.Call.Store.Find<FirstVisit>(player.Id) is { Time: { } time } visit)
            visit.Time = player.Call.Limit(time);
        var openings = player.State<Openings>();
        foreach (string feature in openings.Keys.ToList())
            openings[feature] = player.Call.Limit(openings[feature]);
    }

    public override void AddToMailbox(PlayerCall call, GetGiftsAndNewsResponse mailbox) => mailbox.NewsData = List(call);

    /// <summary>Announces the hint once, when it first applies, and takes it back if the player needs it no longer: he may not have seen it yet.</summary>
    public override void OnActivity(Player player, PlayerActivity activity)
    {
        if (activity.Type == PlayerActivity.UserProgression && !player.IsMadeUp)
            NoteOpenings(player, activity.Facts.Value<int>("level"));
        bool mayRaiseHero = activity.Type is PlayerActivity.CompleteBattle or PlayerActivity.MercenaryProgression;
        if (!mayRaiseHero || !player.Call.IsOnline(player.Id))
            return;
        var announced = player.State<AnnouncedNews>();
        bool changed = NeedsFirstStarHint(player) ? announced.Add(FirstStarHint) : announced.Contains(FirstStarHint) && announced.Add(FirstStarHintTakenBack);
        if (changed)
            player.Call.Push(player.Id, SocketPushMessageType.PushNewsUpdate);
    }

    private static void NoteOpenings(Player player, int level)
    {
        foreach (var feature in player.Call.Tables.FeatureUnlock.Items.Where(feature => feature.LevelRequirement == level))
            player.State<Openings>()[feature.Id] = player.Call.NowSeconds;
    }

    /// <summary>News that are gone never come back, so neither do the answers to them.</summary>
    internal static void ForgetOldMarks(PlayerCall call)
    {
        var marks = call.Player.State<NewsMarks>();
        foreach (string id in marks.Keys.Except(Publish(call).Select(item => item._id)).ToList())
            marks.Remove(id);
    }

    private static List<NewsData> List(PlayerCall call)
    {
        var news = Publish(call);
        var marks = call.Player.State<NewsMarks>();
        var listed = news.FindAll(item => !IsAnswered(item, marks.GetValueOrDefault(item._id)) && IsFor(call.Player, item._id));
        listed.Find(item => item._id == FirstStarHint)?.Payload?.HeroId = call.Player.MainParty.Find(HeroRules.IsReadyToEvolve)!.ID;
        return listed;
    }

    private static List<NewsData> Publish(PlayerCall call) =>
        [.. call.Content.Read<List<Announcement>>("news").Select(item => Publish(call.Player, item)).OfType<NewsData>()];

    /// <returns>The item with its date; null outside the time in which it holds.</returns>
    private static NewsData? Publish(Player player, Announcement announcement)
    {
        var news = ServerJson.Copy(announcement.News);
        if (announcement.Season?.Split('/') is [var kind, var row])
            return announcement.Feature == null || player.HasFeature(announcement.Feature) ? PublishSeason(player.Call, news, kind, row, announcement.TellsLastDay) : null;

        bool isPopup = news._id is FirstStarHint or RatingQuestion;
        double time = announcement.Feature == null ? (GetFirstVisit(player) - DateTime.UnixEpoch).TotalSeconds : player.State<Openings>().GetValueOrDefault(announcement.Feature);
        news.Timestamp = (long)time;
        return isPopup || player.Call.NowSeconds - time < DaysOfPlayersNews * SeasonCalendar.SecondsPerDay ? news : null;
    }

    /// <summary>Each season is a piece of news of its own, and so is its last day.</summary>
    private static NewsData? PublishSeason(ServerCall call, NewsData news, string kind, string row, bool tellsLastDay)
    {
        if (SeasonCalendar.Running(call, kind).Find(running => running.RowId == row) is not { } season)
            return null;
        long lastDay = season.End - SeasonCalendar.SecondsPerDay;
        bool isLastDay = tellsLastDay && call.NowSeconds >= lastDay;
        news._id = $"news_{season.Id}{(isLastDay ? "_end" : "")}";
        news.Timestamp = isLastDay ? lastDay : season.Start;
        news.Description = isLastDay ? "ID_NEWS_LAST_DAY" : news.Description;
        news.Payload!.Timer = season.End;
        return news;
    }

    /// <param name="mark">How the player has answered it, if he has.</param>
    private static bool IsAnswered(NewsData item, string? mark) => mark != null && (mark == NewsMarks.NeverAgain || item.Payload?.IsRepeatable == false);

    private static bool IsFor(Player player, string id) => id switch
    {
        FirstStarHint => NeedsFirstStarHint(player),
        RatingQuestion => KnowsTheGame(player),
        _ => true,
    };

    private static bool KnowsTheGame(Player player) => player.Call.Now - GetFirstVisit(player) >= timeBeforeRating;

    private static DateTime GetFirstVisit(Player player) => player.State<FirstVisit>().Time ??= player.Call.Now;

    private static bool NeedsFirstStarHint(Player player) =>
        player.MainParty is var party && party.TrueForAll(hero => hero.GetEvoLevel() == 1) && party.Exists(HeroRules.IsReadyToEvolve);

    /// <param name="Season">A kind and an id of seasons.json, with a slash between: the item holds while that season runs.</param>
    /// <param name="Feature">Only for players who have it. Without a season, the item tells that it has opened.</param>
    private sealed record Announcement(
        NewsData News, string? Season, string? Feature, [property: JsonProperty("tells_last_day")] bool TellsLastDay);

    private sealed class AnnouncedNews : HashSet<string>;

    /// <summary>When each feature has opened to the player, by its id.</summary>
    private sealed class Openings : Dictionary<string, double>;

    private sealed class FirstVisit
    {
        public DateTime? Time { get; set; }
    }
}
