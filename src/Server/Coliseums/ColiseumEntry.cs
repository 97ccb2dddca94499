namespace Brask.Server;

/// <summary>A player in one coliseum season.</summary>
internal sealed class ColiseumEntry(Player player, Season season)
{
    private const string Feature = "Coliseum";

    // Opponents are drawn from this many more than are shown.
    private const int SpareOpponents = 2;

    // At level 40, nearly two wins against equals in each visit.
    private const int PointsPerVisitAndLevel = 6;

    public Season Season => season;

    public ColiseumData Row { get; } = player.Call.Tables.Coliseums.FindByPK(season.RowId) ?? throw Refusal.NotFound();

    /// <exception cref="Refusal">The player has not joined.</exception>
    public UserColiseumProgress Progress =>
        player.State<UserColiseum>().GetUserColiseumProgress(season.Id) ?? throw new Refusal("ID_ERROR_COLISEUM_NOT_JOINED");

    private ServerCall Call => player.Call;

    /// <summary>The seasons that the client lists: for each coliseum the latest, the one before and the next.</summary>
    public static List<Season> GetSeasons(ServerCall call) =>
    [
        .. Enumerable.Range(-1, 3)
            .SelectMany(offset => SeasonCalendar.Latest(call, SeasonCalendar.Coliseum, offset))
            .OrderByDescending(season => season.Start),
    ];

    /// <exception cref="Refusal">The coliseum takes no fights now, or none of this player.</exception>
    public static ColiseumEntry ForFighting(Player player, string coliseumId)
    {
        var call = player.Call;
        player.RequireFeature(Feature);
        var season = SeasonCalendar.Running(call, SeasonCalendar.Coliseum).Find(running => running.Id == coliseumId);
        Refusal.Unless(season != null, "ID_ERROR_SEASON_NOT_RUNNING");
        Refusal.Unless(season.End - call.NowSeconds > call.Tables.Constants.GetIntConstant("coliseum_join_time", 120), "ID_COLISEUM_IS_ABOUT_TO_END");
        return new(player, season);
    }

    public static Ranking GetRanking(ServerCall call, Season season) =>
        new(call, season, madeUp => new(MadeUpVisits.SumPoints(madeUp, season, PointsPerVisitAndLevel)), call.Tables.Coliseums.FindByPK(season.RowId)?.MinPoints ?? 0);

    /// <summary>Does not charge the entry.</summary>
    public UserColiseumProgress Join()
    {
        Refusal.Unless(player.State<UserColiseum>().Progress.TryAdd(season.Id, new() { CId = season.Id }), "ID_ERROR_COLISEUM_ALREADY_JOINED");
        return Progress;
    }

    /// <exception cref="Refusal">The party is not full, or the coliseum doesn't admit one of its heroes.</exception>
    public List<UserMercenary> GetParty(IEnumerable<string?> ids)
    {
        var party = player.GetBattleParty(ids, Row.MaxMercs);
        Refusal.Unless(party.Count == Row.MaxMercs, "ID_ERROR_PARTY_NOT_FULL");
        Refusal.Unless(party.TrueForAll(IsAdmitted), "ID_ERROR_COLISEUM_HERO_NOT_ADMITTED");
        return party;
    }

    /// <summary>The same heroes keep their opponents, so that only a paid reroll brings others.</summary>
    public void SetParty(List<UserMercenary> party)
    {
        bool keepsOpponents = HasOpponentsFor(party);
        var (heroes, talismans) = player.Snapshot(party);
        (Progress.Mercenaries, Progress.Talismans) = (heroes.BySlot(), talismans);
        if (!keepsOpponents)
            DrawOpponents(avoid: []);
    }

    /// <returns>Whether the opponents were drawn for these heroes.</returns>
    public bool HasOpponentsFor(List<UserMercenary> party) =>
        Progress.Opponents.Count > 0 && party.Select(hero => hero.ID).ToHashSet().SetEquals(Progress.Mercenaries.Values.Select(hero => hero.ID));

    /// <summary>
    /// Draws real players near the party's might, and fills the other places with made-up ones, each of another risk.
    /// The weakest stands first. A winning streak raises the might that is looked for.
    /// </summary>
    /// <param name="avoid">Ids of players who are drawn only if there are too few others.</param>
    public void DrawOpponents(List<string> avoid)
    {
        int raisePercent = Call.Tables.ColiseumStreakModifier.GetStreakModifier(Progress.Streak)?.UpperMightMultiplier ?? 0;
        int might = Progress.Mercenaries.Values.Sum(hero => hero.Might) * (100 + raisePercent) / 100;
        var rivals = player.RivalsNear(might, Feature).OrderBy(rival => avoid.Contains(rival.Id)).ToList();
        var drawn = rivals.Take(Row.OpponentNumber + SpareOpponents).Where(rival => !rival.IsMadeUp).OrderBy(_ => Call.Random.Next()).Take(Row.OpponentNumber).ToList();
        while (drawn.Count < Row.OpponentNumber && FindMadeUp((Risk)drawn.Count) is { } found)
            drawn.Add(found);
        Progress.Opponents = [.. drawn.Select(rival => ToOpponent(Call.GetPlayer(rival.Id))).OrderBy(opponent => opponent.Might)];

        PlayerSummary? FindMadeUp(Risk risk)
        {
            int target = player.State<RivalRatings>().Coliseum.GetMight(might, risk);
            return rivals.Where(rival => rival.IsMadeUp && !drawn.Contains(rival)).MinBy(rival => (avoid.Contains(rival.Id), Math.Abs(rival.Might - target)));
        }
    }

    /// <returns>Null for a real player.</returns>
    public Risk? GetRisk(ColiseumOpponent opponent) =>
        Call.GetPlayer(opponent.OpponentId).MadeUp == null ? null : (Risk)Math.Min(Progress.Opponents.IndexOf(opponent), (int)Risk.High);

    /// <summary>Points never fall below 0.</summary>
    public void AddPoints(int points)
    {
        Progress.Points = Math.Max(0, Progress.Points + points);
        GetRanking(Call, season).SetScore(player, Progress.Points);
    }

    /// <summary>Mails the rewards of the milestones that the points have reached for the first time.</summary>
    public void PayMilestones()
    {
        foreach (var milestone in TakeNewMilestones())
        {
            var rewards = Player.JoinRewards(milestone.RewardItems, milestone.RewardTalismans);
            var payload = new GiftMessagePayload { Milestone = milestone.MilestonePoints, MsgArgs = [$"{milestone.MilestonePoints}", Row.LocName] };
            player.SendGift(Row.LocName, "ID_MAIL_FROM_HERALD", "ID_MAIL_COLISEUM_MILESTONE", rewards, payload);
        }
    }

    /// <returns>The milestones that the points have reached since the last call.</returns>
    public List<MilestoneRewardsData> TakeNewMilestones()
    {
        var bestPoints = player.State<BestColiseumPoints>();
        int before = bestPoints.GetValueOrDefault(season.Id);
        bestPoints[season.Id] = Math.Max(before, Progress.Points);
        return Call.Tables.ColiseumMilestones.FindMultipleByPK(Row.Id).FindAll(row => before < row.MilestonePoints && row.MilestonePoints <= Progress.Points);
    }

    private ColiseumOpponent ToOpponent(Player rival)
    {
        var (heroes, talismans) = rival.Snapshot(rival.MainParty.Take(Row.MaxMercs));
        return new()
        {
            OpponentId = rival.Id,
            OpponentInfo = rival.CreateProfile(),
            Might = heroes.Sum(hero => hero.Might),
            Mercenaries = heroes.BySlot(),
            Talismans = talismans,
        };
    }

    private bool IsAdmitted(UserMercenary hero)
    {
        var kind = hero.GetGameData()!;
        return Call.Tables.ColiseumRestrictions.FindByPK(Row.Id) is not { } rule
            || (Admits(rule.AllowedEvos, hero.EvoId) && Admits(rule.AllowedRarities, hero.Rarity) && Admits(rule.AllowedAffinities, kind.Affinity)
                && Admits(rule.AllowedRaces, kind.Race) && Admits(rule.AllowedClasses, kind.Class));

        static bool Admits(List<string> allowed, object value) => allowed.Count == 0 || allowed.Contains($"{value}", StringComparer.OrdinalIgnoreCase);
    }

    /// <summary>The player's highest points in each season, by its id.</summary>
    private sealed class BestColiseumPoints : Dictionary<string, int>;
}
