/*
 * Handles the routes that start, revive and complete a battle, and leaves what differs between the
 * kinds to an IBattleRules chosen by battle type. Start stores an OpenBattle under the player's
 * ID; Revive and Complete find it there and refuse if ID or type differ. Complete removes it
 * before granting rewards, while a new start or a sign-in abandons it. The clan is told whenever a
 * battle opens or closes.
 */
using Brask.Simulation;
using static Brask.Simulation.SimSystem;

namespace Brask.Server;

/// <summary>Starts, revives and completes battles of all kinds. A player has one open battle at most.</summary>
public sealed class BattlesFeature : ServerFeature
{
    // Half of what the strongest party takes when every foe falls at the first blow.
    private const int MinSecondsPerRoom = 3;

    /// <summary>
    /// One instance of each serves all players, so what belongs to a single battle has to be kept
    /// in its OpenBattle.
    /// </summary>
    private static readonly Dictionary<string, IBattleRules> rulesByType = new()
    {
        ["CAMPAIGN"] = new CampaignBattles("campaign"),
        ["TIME_DUNGEON"] = new CampaignBattles(CampaignBattles.TimedMode),
        ["TOWERDUNGEON"] = new TowerBattles(),
        ["COLISEUM_APVP"] = new ColiseumBattles(),
        ["SIEGE"] = new SiegeBattles(),
    };

    public override void MapRoutes(Routes routes)
    {
        routes.Add("/battle/start", Start);
        routes.Add("/battle/complete", Complete, bringsReplay: true);
        routes.Add("/battle/Revive", Revive);
    }

    // The client that was fighting it has been closed or restarted.
    public override void OnSignIn(Player player) => AbandonOpenBattle(player);

    public override void LimitTimes(Player player)
    {
        // A start at 0 puts the earliest allowed end far into the past, so CheckDuration no longer
        // holds this battle back.
        if (player.Call.Store.Find<OpenBattle>(player.Id) is { } battle)
            battle.StartedAt = 0;
    }

    public override void AddToProfile(Player player, UserInfo profile)
    {
        if (profile.UserGameStats is not { } stats)
            return;
        var counts = player.State<BattleCounts>();
        (stats.CampaignBattlesCount, stats.CastleSiegesCount) = (counts.Campaign, counts.Sieges);
        (stats.HighestPitOfDespair, stats.PitOfDespairCompleteCount) = (counts.HighestFloor, counts.TowersCleared);
        // Has to follow the assignments above: battles and sieges are added to the real counts,
        // while the tower's figures are replaced.
        if (player.IsMadeUp)
            AddMadeUpPast(player, stats);
    }

    /// <summary>What a made-up player has done so far. The tower's figures agree with its rankings.</summary>
    private static void AddMadeUpPast(Player player, UserGameStats stats)
    {
        // At level 12 this adds 96 campaign battles and 24 sieges, and the win streak is 1 + 12 /
        // 6 = 3.
        int level = player.Stat.Level;
        stats.CampaignBattlesCount += 8 * level;
        stats.CastleSiegesCount += 2 * level;
        stats.ColiseumWinStreak = 1 + (level / 6);
        (stats.HighestPitOfDespair, stats.PitOfDespairCompleteCount) = TowerRun.GetMadeUpPast(player);
    }

    private static object Start(PlayerCall call, string battleType, BattleRequest payload)
    {
        var player = call.Player;
        var rules = rulesByType.GetValueOrDefault(battleType) ?? throw Refusal.BadRequest();
        // Comes after the type check, so a request of unknown type leaves the open battle alone.
        AbandonOpenBattle(player);
        var battle = new OpenBattle { Id = call.NewId(), Type = battleType, StartedAt = call.NowSeconds };
        var answer = rules.Start(player, payload, battle);
        answer.Seed = call.Random.Next();
        answer.Modifiers = [.. Boosts.Active(player).Where(boost => boost.PropertyEffects.Count > 0).Select(boost => new SimModifierModel { Id = boost.Id })];
        // Stored only after the rules have filled it in; if they refuse, no new battle is kept.
        call.Store.Put(player.Id, battle);
        Clan.Of(player)?.SendMatchStatus(player, inMatch: true);
        return new { battleId = battle.Id, payload = answer };
    }

    private static object Complete(PlayerCall call, string battleType, BattleReport payload)
    {
        var player = call.Player;
        var battle = GetOpenBattle(player, payload.BattleId, battleType);
        if (payload.Result is not (ResultTypes.WIN or ResultTypes.LOSS or ResultTypes.RETREAT))
            throw Refusal.BadRequest();
        // Still before the battle is closed, so a report that is refused here can be sent again.
        if (call.IsPublic)
            CheckDuration(call, battle, payload);
        // Closed before anything is granted: a second report of the same battle finds none and is
        // refused.
        CloseBattle(player);
        List<ProductDrop> rewards = [];
        var answer = rulesByType[battleType].Complete(player, battle, payload, rewards);
        return new { battleResult = (int)payload.Result, rewards = call.ClientWillAdd(rewards), party = battle.FindHeroes(player), payload = answer };
    }

    /// <summary>
    /// A stranger reports battles that he never fought, and defeats bring experience too. A little later the same report is
    /// taken, so that no battle is ever lost by this.
    /// </summary>
    private static void CheckDuration(ServerCall call, OpenBattle battle, BattleReport report)
    {
        // A win counts all rooms, another result only the sections with rewards, but at least one.
        // With 5 rooms a win takes 15 seconds or more; reported after 11, it is put off by 4. A
        // defeat without section rewards takes 3.
        int rooms = report.Won ? battle.CountRooms(call.Tables) : Math.Max(1, report.SectionRewardIndexes.Count);
        double missing = battle.StartedAt + (rooms * MinSecondsPerRoom) - call.NowSeconds;
        if (missing > 0)
            throw Refusal.TryLater(TimeSpan.FromSeconds(missing));
    }

    private static ReviveResponse Revive(PlayerCall call, string battleId, string battleType, string potionId = "")
    {
        var battle = GetOpenBattle(call.Player, battleId, battleType);
        // A battle whose LevelId names no level can't be revived.
        var level = call.Tables.ChapterLevels.FindByPK(battle.LevelId) ?? throw Refusal.NotAllowed();
        // A negative limit means no limit; a limit of 2 lets the revives pass that find 0 or 1
        // counted.
        Refusal.Unless(level.ReviveLimit < 0 || battle.Revives < level.ReviveLimit, "ID_ERROR_NO_REVIVES_LEFT");
        // Without a potion the level's own price is paid, otherwise one potion of the given kind,
        // which must be in the table.
        if (potionId == "")
            call.Player.Pay(level.ReviveCost);
        else
            call.Player.Pay(call.Tables.RevivePotions.FindByPK(potionId)?.Id ?? throw Refusal.NotFound(), 1);
        // Counted after the payment, so a refusal above leaves the number as it was.
        battle.Revives++;
        return new();
    }

    /// <summary>
    /// A missing battle, another ID and another type get the same refusal. As Start stores only
    /// known types, a match also means that rulesByType has the type.
    /// </summary>
    private static OpenBattle GetOpenBattle(Player player, string? battleId, string battleType) =>
        player.Call.Store.Find<OpenBattle>(player.Id) is { } battle && battle.Id == battleId && battle.Type == battleType
            ? battle
            : throw new Refusal("ID_ERROR_BATTLE_IS_OVER");

    private static void AbandonOpenBattle(Player player)
    {
        if (player.Call.Store.Find<OpenBattle>(player.Id) is not { } battle)
            return;
        // The record is removed first; the rules then work with the battle still held here.
        CloseBattle(player);
        rulesByType[battle.Type].Abandon(player, battle);
    }

    private static void CloseBattle(Player player)
    {
        player.Call.Store.Remove<OpenBattle>(player.Id);
        Clan.Of(player)?.SendMatchStatus(player, inMatch: false);
    }
}
