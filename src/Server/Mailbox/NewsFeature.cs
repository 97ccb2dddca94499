using Brask.Client.SocketPush;

namespace Brask.Server;

/// <summary>The news of content/server/news.json. Their dates move with the clock, one day apart.</summary>
public sealed class NewsFeature : ServerFeature
{
    /// <summary>A popup that is listed only while the party has a hero who is ready for the second star.</summary>
    private const string FirstStarHint = "news_first_star";
    private const string FirstStarHintTakenBack = FirstStarHint + "_taken_back";

    /// <summary>Asked only of players who have been around for a while.</summary>
    private const string RatingQuestion = "news_rating";

    private static readonly TimeSpan timeBeforeRating = TimeSpan.FromDays(3);

    public override void MapRoutes(Routes routes) => routes.Add("/news", List, storeAnswer: false);

    public override void LimitTimes(Player player)
    {
        if (player.Call.Store.Find<FirstVisit>(player.Id) is { Time: { } time } visit)
            visit.Time = player.Call.Limit(time);
    }

    public override void AddToMailbox(PlayerCall call, GetGiftsAndNewsResponse mailbox) => mailbox.NewsData = List(call);

    /// <summary>Announces the hint once, when it first applies, and takes it back if the player needs it no longer: he may not have seen it yet.</summary>
    public override void OnActivity(Player player, PlayerActivity activity)
    {
        bool mayRaiseHero = activity.Type is PlayerActivity.CompleteBattle or PlayerActivity.MercenaryProgression;
        if (!mayRaiseHero || !player.Call.IsOnline(player.Id))
            return;
        var announced = player.State<AnnouncedNews>();
        bool changed = NeedsFirstStarHint(player) ? announced.Add(FirstStarHint) : announced.Contains(FirstStarHint) && announced.Add(FirstStarHintTakenBack);
        if (changed)
            player.Call.Push(player.Id, SocketPushMessageType.PushNewsUpdate);
    }

    private static List<NewsData> List(PlayerCall call)
    {
        var news = ServerJson.Copy(call.Content.Read<List<NewsData>>("news"));
        foreach (var (age, item) in news.Index())
            item.Timestamp = (long)(call.Now.Date.AddDays(-age) - DateTime.UnixEpoch).TotalSeconds;
        var marks = call.Player.State<NewsMarks>();
        var listed = news.FindAll(item => !IsAnswered(item, marks.GetValueOrDefault(item._id)) && IsFor(call.Player, item._id));
        listed.Find(item => item._id == FirstStarHint)?.Payload?.HeroId = call.Player.MainParty.Find(HeroRules.IsReadyToEvolve)!.ID;
        return listed;
    }

    /// <param name="mark">How the player has answered it, if he has.</param>
    private static bool IsAnswered(NewsData item, string? mark) => mark != null && (mark == NewsMarks.NeverAgain || item.Payload?.IsRepeatable == false);

    private static bool IsFor(Player player, string id) => id switch
    {
        FirstStarHint => NeedsFirstStarHint(player),
        RatingQuestion => KnowsTheGame(player),
        _ => true,
    };

    private static bool KnowsTheGame(Player player)
    {
        var visit = player.State<FirstVisit>();
        visit.Time ??= player.Call.Now;
        return player.Call.Now - visit.Time >= timeBeforeRating;
    }

    private static bool NeedsFirstStarHint(Player player) =>
        player.MainParty is var party && party.TrueForAll(hero => hero.GetEvoLevel() == 1) && party.Exists(HeroRules.IsReadyToEvolve);

    private sealed class AnnouncedNews : HashSet<string>;

    private sealed class FirstVisit
    {
        public DateTime? Time { get; set; }
    }
}
