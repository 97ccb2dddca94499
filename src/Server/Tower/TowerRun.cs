namespace Brask.Server;

/// <summary>A player's way up the tower of the current season.</summary>
internal sealed class TowerRun
{
    public const string GameMode = "towerdungeon";

    private readonly Player player;

    /// <summary>Prepares the run of a new season, and ends one whose time is up.</summary>
    public TowerRun(Player player)
    {
        this.player = player;
        Season = GetSeason(Call);
        Row = Call.Tables.PitOfDespairs.FindByPK(Season.RowId) ?? throw Refusal.NotFound();
        Floors = GetFloors(Call, Season);
        if (State.PodId != Season.Id)
            Prepare();
        else if (IsOpen && Call.NowSeconds >= State.StartTime + TimeSpan.FromHours(Row.RunDuration).TotalSeconds)
            End();
        OpenNextFloor();
    }

    public Season Season { get; }

    public PitOfDespairData Row { get; }

    /// <summary>The floors, the lowest first.</summary>
    public List<ChapterLevelData> Floors { get; }

    public UserPitOfDespair State => player.State<UserPitOfDespair>();

    /// <summary>Its time counts from the first fight or rest, not from the first look at the tower.</summary>
    public bool IsOpen => State.StartTime > 0;

    /// <summary>The floors won in an unbroken run from the first.</summary>
    public int WonCount => Floors.TakeWhile(floor => State.ActiveLevelMap.GetValueOrDefault(floor.ID)?.HasBeenPlayed == true).Count();

    /// <summary>The season's best time on each floor.</summary>
    public ActivePodStat Records
    {
        get
        {
            var stored = Call.Store.GetOrAdd<ActivePodStat>(Season.Id);
            // An earlier version has entered the made-up players' times.
            if (stored.PodId != "")
                return stored;
            var records = new ActivePodStat { PodId = Season.Id, TimeScoreMap = new(stored.TimeScoreMap) };
            foreach (var madeUp in Call.MadeUpPlayers())
            {
                foreach (var (floor, seconds) in Floors.Zip(MadeUpClimb.GetTimes(madeUp, Season, Floors.Count)))
                    OfferRecord(records, floor, madeUp, seconds);
            }
            return records;
        }
    }

    private ServerCall Call => player.Call;

    public static Ranking GetRanking(ServerCall call, Season season)
    {
        int floorCount = GetFloors(call, season).Count;
        return new(call, season, GetMadeUpScore, minPoints: 1);

        Ranking.Score GetMadeUpScore(Player madeUp)
        {
            var times = MadeUpClimb.GetTimes(madeUp, season, floorCount);
            return new(times.Count, times.Sum());
        }
    }

    /// <returns>The highest floor that a made-up player has ever won, and how often he was at the top.</returns>
    public static (int HighestFloor, int TimesCleared) GetMadeUpPast(Player madeUp)
    {
        var call = madeUp.Call;
        int floorCount = GetFloors(call, GetSeason(call)).Count;
        int highest = MadeUpClimb.GetHighestFloor(madeUp.Stat.Level, floorCount);
        if (highest < floorCount)
            return (highest, 0);
        // Once before he was made, and in each season since then in which he came often enough.
        int cleared = 1;
        for (int offset = 0; GetSeason(call, offset) is var season && season.End > madeUp.User.CreatedAt; offset--)
            cleared += MadeUpClimb.GetTimes(madeUp, season, floorCount).Count == floorCount ? 1 : 0;
        return (highest, cleared);
    }

    public void Open()
    {
        if (!IsOpen)
            State.StartTime = Call.NowSeconds;
    }

    /// <summary>The next run begins at the last checkpoint. A tower that is cleared stays so, and open.</summary>
    public void End()
    {
        int won = WonCount;
        if (won == Floors.Count)
            return;
        State.StartTime = 0;
        if (Row.Checkpoints < 0)
            return;
        int kept = Row.Checkpoints == 0 ? 0 : won - (won % Row.Checkpoints);
        foreach (var floor in Floors[kept..won])
            State.ActiveLevelMap[floor.ID].HasBeenPlayed = false;
    }

    /// <summary>Opens the next floor and enters the time in the records and the ranking. A floor's best time counts.</summary>
    public void RecordWin(ChapterLevelData floor, int seconds)
    {
        State.ActiveLevelMap[floor.ID].HasBeenPlayed = true;
        bool isFirstWin = !State.BattleTimeMap.TryGetValue(floor.ID, out double best);
        State.BattleTimeMap[floor.ID] = isFirstWin ? seconds : Math.Min(best, seconds);
        OpenNextFloor();
        OfferRecord(Call.Store.GetOrAdd<ActivePodStat>(Season.Id), floor, player, seconds);
        GetRanking(Call, Season).SetScore(player, State.BattleTimeMap.Count, (int)State.BattleTimeMap.Values.Sum());

        var counts = player.State<BattleCounts>();
        counts.HighestFloor = Math.Max(counts.HighestFloor, floor.Level);
        if (isFirstWin && floor.ID == Floors[^1].ID)
            counts.TowersCleared++;
    }

    private static Season GetSeason(ServerCall call, int offset = 0) => SeasonCalendar.Latest(call, SeasonCalendar.Tower, offset).MaxBy(season => season.Start)!;

    private static List<ChapterLevelData> GetFloors(ServerCall call, Season season)
    {
        string? chapter = call.Tables.PitOfDespairs.FindByPK(season.RowId)?.Chapter;
        return [.. call.Tables.ChapterLevels.Items.Where(level => level.ChapterID == chapter).OrderBy(level => level.Level)];
    }

    private static void OfferRecord(ActivePodStat records, ChapterLevelData floor, Player holder, int seconds)
    {
        if (!records.TimeScoreMap.TryGetValue(floor.ID, out var best) || seconds < best.TimeSpent)
            records.TimeScoreMap[floor.ID] = new() { UserId = holder.Id, TimeSpent = seconds };
    }

    private void Prepare() => Call.Store.Put(player.Id, new UserPitOfDespair { PodId = Season.Id, CurrentParty = State.CurrentParty });

    /// <summary>Opens the floor above those won. Whoever was at the top may find new floors there after an update.</summary>
    private void OpenNextFloor()
    {
        if (Floors.ElementAtOrDefault(WonCount) is { } next && State.ActiveLevelMap.TryAdd(next.ID, CampaignProgress.CreateRecord(next)))
            State.HighestLevel = next.ID;
    }
}
