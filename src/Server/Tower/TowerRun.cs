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
            var records = Call.Store.GetOrAdd<ActivePodStat>(Season.Id);
            if (records.PodId == "")
                AddMadeUpRecords(records);
            return records;
        }
    }

    private ServerCall Call => player.Call;

    public static Ranking GetRanking(ServerCall call, Season season) => new(call, season, madeUp =>
    {
        var times = GetMadeUpTimes(madeUp, GetFloors(call, season).Count);
        return (times.Count, times.Sum());
    }, minPoints: 1);

    /// <returns>How many floors a made-up player has won in this season, and whether these are all.</returns>
    public static (int Floors, bool IsTop) GetMadeUpHeight(Player madeUp)
    {
        int top = GetFloors(madeUp.Call, GetSeason(madeUp.Call)).Count;
        int won = GetMadeUpTimes(madeUp, top).Count;
        return (won, won == top);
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
        if (Floors.ElementAtOrDefault(Floors.IndexOf(floor) + 1) is { } next)
            OpenFloor(next);
        OfferRecord(Records, floor, player, seconds);
        GetRanking(Call, Season).SetScore(player, State.BattleTimeMap.Count, (int)State.BattleTimeMap.Values.Sum());

        var counts = player.State<BattleCounts>();
        counts.HighestFloor = Math.Max(counts.HighestFloor, floor.Level);
        if (isFirstWin && floor.ID == Floors[^1].ID)
            counts.TowersCleared++;
    }

    private static Season GetSeason(ServerCall call) => SeasonCalendar.Latest(call, SeasonCalendar.Tower).MaxBy(season => season.Start)!;

    private static List<ChapterLevelData> GetFloors(ServerCall call, Season season)
    {
        string? chapter = call.Tables.PitOfDespairs.FindByPK(season.RowId)?.Chapter;
        return [.. call.Tables.ChapterLevels.Items.Where(level => level.ChapterID == chapter).OrderBy(level => level.Level)];
    }

    /// <returns>The seconds on each floor won: one more floor every five player levels, and faster with each level.</returns>
    private static List<int> GetMadeUpTimes(Player madeUp, int floorCount) =>
        [.. Enumerable.Range(0, Math.Min(floorCount, madeUp.Stat.Level / 5)).Select(floor => 110 + (9 * floor) - (2 * Math.Min(40, madeUp.Stat.Level)))];

    private static void OfferRecord(ActivePodStat records, ChapterLevelData floor, Player holder, int seconds)
    {
        if (!records.TimeScoreMap.TryGetValue(floor.ID, out var best) || seconds < best.TimeSpent)
            records.TimeScoreMap[floor.ID] = new() { UserId = holder.Id, TimeSpent = seconds };
    }

    private void AddMadeUpRecords(ActivePodStat records)
    {
        records.PodId = Season.Id;
        foreach (var madeUp in Call.MadeUpPlayers())
        {
            foreach (var (floor, seconds) in Floors.Zip(GetMadeUpTimes(madeUp, Floors.Count)))
                OfferRecord(records, floor, madeUp, seconds);
        }
    }

    private void Prepare()
    {
        Call.Store.Put(player.Id, new UserPitOfDespair { PodId = Season.Id, CurrentParty = State.CurrentParty });
        OpenFloor(Floors[0]);
    }

    private void OpenFloor(ChapterLevelData floor)
    {
        if (State.ActiveLevelMap.TryAdd(floor.ID, CampaignProgress.CreateRecord(floor)))
            State.HighestLevel = floor.ID;
    }
}
