/*
 * Answers the client's requests about the tower and keeps its stored state in order between them.
 * Most of the work lies in TowerRun, for season, floors and time, and in TowerRests, for wounds
 * and rests; both work on the player's UserPitOfDespair. Creating a TowerRun isn't a mere read: it
 * prepares the state for a new season, ends a run whose time is up and opens the next floor.
 * BeforeRequest pays out finished seasons.
 */
namespace Brask.Server;

/// <summary>The tower, which the game calls the pit of despair: runs, rests, the ranking and its payout.</summary>
public sealed class TowerFeature : ServerFeature
{
    public override void MapRoutes(Routes routes)
    {
        routes.Add("/pod/GetPod", (PlayerCall call) => Describe(call, new(call.Player)), storeAnswer: false);
        routes.Add("/pod/UnlockPod", BuyNewRun);
        routes.Add("/pod/LockPod", GiveUpRun);
        routes.Add("/pod/ForceRest", SendToRest);
        routes.Add("/pod/PurchaseRest", EndRest);
        routes.Add("/pod/GetLeaderBoards", GetLeaderboard, storeAnswer: false);
    }

    /// <summary>The veteran is halfway up, with one hero of his party wounded and one of the others resting.</summary>
    public override void SetUpPlayer(Player player, PlayerPreset preset)
    {
        if (preset != PlayerPreset.Veteran)
            return;
        var run = new TowerRun(player);
        run.Open();
        // The time grows with the floor's level: level 1 gets 33 seconds and level 3 gets 49.
        foreach (var floor in run.Floors.Take(3))
            run.RecordWin(floor, seconds: 25 + (8 * floor.Level));
        var rests = new TowerRests(player);
        foreach (var (hero, health) in player.MainParty.Zip([100, 74, 41]))
            rests.SetHealth(hero, health);
        // Health 0 makes SetHealth start a rest instead of storing a wound.
        rests.SetHealth(player.Heroes[player.MainParty.Count], 0);
    }

    public override void LimitTimes(Player player)
    {
        if (player.Call.Store.Find<UserPitOfDespair>(player.Id) is not { } run)
            return;
        var rules = player.Call.Tables.PitOfDespairHelp.Items;
        run.StartTime = player.Call.Limit(run.StartTime);
        // A status doesn't tell which row its hero falls under, so the longest times of all rows
        // are the bounds.
        run.MercStats.LimitTimes(player.Call, rules.Max(row => row.Cooldown), rules.Max(row => row.HelpTimer));
    }

    public override void BeforeRequest(PlayerCall call)
    {
        foreach (var season in Ranking.TakeUnpaid(call, SeasonCalendar.Tower))
        {
            var bands = call.Tables.PitOfDespairPayout.FindMultipleByPK(season.RowId);
            string name = call.Tables.PitOfDespairs.FindByPK(season.RowId)?.LocName ?? "";
            TowerRun.GetRanking(call, season).Pay(name, "ID_MAIL_TOWER_RESULT", standing => standing.GetPayout(bands));
        }
    }

    /// <summary>
    /// Both places hold the hero by ID, and an ID left behind would name a hero whom the player no
    /// longer has.
    /// </summary>
    public override void OnHeroRemoved(Player player, UserMercenary hero)
    {
        var run = player.State<UserPitOfDespair>();
        run.MercStats.Remove(hero.ID);
        run.CurrentParty.Remove(hero.ID);
    }

    private static GetActivePODResponse Describe(ServerCall call, TowerRun run) => new()
    {
        PitOfDespair = new()
        {
            ID = run.Season.Id,
            ShortID = run.Season.Id,
            GID = run.Season.RowId,
            StartTime = run.Season.Start,
            EndTime = run.Season.End,
            IsActive = run.Season.IsRunning(call),
        },
        UserPitOfDespair = run.IsOpen ? run.State : DescribeClosed(run.State),
        ActivePodStat = run.Records,
    };

    /// <summary>For the client, a run that hasn't begun belongs to no tower yet.</summary>
    private static UserPitOfDespair DescribeClosed(UserPitOfDespair state)
    {
        var closed = new UserPitOfDespair();
        closed.UpdateUserPOD(state);
        // Only this new object loses its PodId. Without it in the stored state, the next TowerRun
        // would take the season for a new one and replace the player's progress.
        closed.PodId = "";
        return closed;
    }

    /// <summary>For the entry price the run's time starts anew, with the floors kept and all heroes healed.</summary>
    private static GetActivePODResponse BuyNewRun(PlayerCall call)
    {
        var run = new TowerRun(call.Player);
        call.Player.RequireFeature("PitOfDespair");
        Refusal.Unless(run.Season.IsRunning(call), "ID_ERROR_SEASON_NOT_RUNNING");
        call.Player.Pay(run.Row.EntryCost);
        // Open wouldn't do here, as it leaves the time of a run that is already going untouched.
        run.State.StartTime = call.NowSeconds;
        // A hero without a status counts as fully healed and not resting, so clearing the statuses
        // ends the rests too.
        run.State.MercStats.Clear();
        return Describe(call, run);
    }

    private static GetActivePODResponse GiveUpRun(PlayerCall call)
    {
        var run = new TowerRun(call.Player);
        // What is kept depends on the row's Checkpoints: with 5 and seven floors won, five stay
        // won and two must be won again. A cleared tower stays open, so giving up changes nothing
        // there.
        run.End();
        return Describe(call, run);
    }

    private static MercStatResponse SendToRest(PlayerCall call, string mercId)
    {
        var (hero, rests) = (call.Player.GetHero(mercId), new TowerRests(call.Player));
        // A hero without a stored status gives null here, which isn't true, and is refused like
        // one who can't heal.
        Refusal.Unless(rests.Find(mercId)?.CanHeal(call.Now) == true, "ID_ERROR_NO_REST_NEEDED");
        // A rest starts the run's time just as a fight does.
        new TowerRun(call.Player).Open();
        return new() { MercStat = rests.SendToRest(hero) };
    }

    private static MercStatResponse EndRest(PlayerCall call, string mercId)
    {
        var (hero, rests) = (call.Player.GetHero(mercId), new TowerRests(call.Player));
        // IsResting first ends a rest whose time is up, so nobody pays to cut short one that is
        // already over.
        Refusal.Unless(rests.IsResting(mercId), "ID_ERROR_NOT_RESTING");
        call.Player.Pay(rests.GetRules(hero).RefreshCost);
        return new() { MercStat = rests.Restore(mercId) };
    }

    private static GetPODLeaderBoardResponse GetLeaderboard(PlayerCall call)
    {
        var ranking = TowerRun.GetRanking(call, new TowerRun(call.Player).Season);
        return new()
        {
            PODLeaderboardEntries = ranking.GetTop().ConvertAll(ToEntry),
            UserPODLeaderBoardEntry = ranking.FindStanding(call.Player) is { } own ? ToEntry(own) : null,
        };

        // Score is the number of floors that have a time, and Timestamp is the sum of the best
        // times in seconds, not a point in time.
        PODLeaderboardEntry ToEntry(Standing standing) => new()
        {
            ID = standing.PlayerId,
            Username = call.GetPlayer(standing.PlayerId).User.Nickname ?? "",
            Guild = call.GetPlayer(standing.PlayerId).Stat.GuildName,
            Rank = standing.Rank,
            Score = standing.Points,
            Timestamp = standing.Seconds,
        };
    }
}
