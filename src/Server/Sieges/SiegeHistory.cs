using Newtonsoft.Json.Linq;
using static Brask.Simulation.SimSystem;

namespace Brask.Server;

/// <summary>A player's last attacks and defences, oldest first. Results are always the attacker's.</summary>
internal sealed class SiegeHistory
{
    private const int MaxBattles = 20;

    /// <summary>More than the longest siege takes when its player steers without a pause. A longer one is not kept.</summary>
    private const int MaxReplayLength = 3 << 20;

    /// <summary>Of all players. Two thousand of the usual ones have a third of it; strangers could fill the disk with the longest.</summary>
    private const int MaxBytesInAll = 500 << 20;

    // Besiegers could take turns at one castle until nothing is left.
    private const int MaxLossPerDay = 60;

    public List<Battle<SiegeBattlePayload>> Attacks { get; set; } = [];
    public List<Battle<SiegeBattlePayload>> Defenses { get; set; } = [];

    /// <summary>Moves the influence, and writes the siege into the histories of both sides.</summary>
    /// <returns>The attacker's entry.</returns>
    public static Battle<SiegeBattlePayload> Settle(Player attacker, FoughtSiege siege)
    {
        var defender = attacker.Call.GetPlayer(siege.Offer.OpponentInfo!.Id);
        bool won = siege.Result == ResultTypes.WIN;
        int stake = siege.Offer.SiegeRewards!.GetOutcomeForResult(won)!.DeltaInfluences;
        var attack = SiegeLeague.AddInfluence(attacker, stake, isAttacker: true);
        // Whoever had found the castle before may still attack it.
        bool isShielded = defender.Castle.ShieldEnd > siege.Time;
        int defenderStake = !won ? -stake : isShielded ? 0 : -LimitLoss(defender, stake / 2);
        var defense = SiegeLeague.AddInfluence(defender, defenderStake, isAttacker: false);
        attack.Rewards = siege.Rewards;
        CountForAttacker(attacker, won);

        var party = attacker.Snapshot(siege.Offer.Party.Select(attacker.FindHero).OfType<UserMercenary>()).Heroes;
        var entry = CreateEntry(siege.Offer.OpponentInfo, siege.Offer.OpponentCastle!.averageMight);
        Append(attacker, history => history.Attacks, entry, siege.Replay);
        Append(defender, history => history.Defenses, CreateEntry(attacker.CreateProfile(), party.Sum(hero => hero.Might)), siege.Replay);
        return entry;

        Battle<SiegeBattlePayload> CreateEntry(UserInfo opponent, int opponentMight) => new()
        {
            BattleId = siege.BattleId,
            TimeStamp = (int)siege.Time,
            Result = (int)siege.Result,
            Party = party.BySlot(),
            Rewards = siege.Rewards,
            GameDataVersion = attacker.Call.Content.Version,
            ClientVersion = $"{BuildInfo.CL}",
            BattlePayload = new()
            {
                OpponentInfo = opponent,
                AttackerOutCome = attack,
                DefenderOutCome = defense,
                Path = new() { Rooms = siege.Path, LastSelectionIndex = siege.RoomsCleared - (siege.Result == ResultTypes.RETREAT ? 0 : 1) },
                Might = opponentMight,
            },
        };
    }

    /// <returns>Null unless the siege is in the player's own history and has a replay.</returns>
    public static JRaw? FindReplay(Player player, string battleId) => player.Call.Store.Find<SiegeReplay>(ReplayKey(player, battleId))?.Record;

    private static string ReplayKey(Player player, string battleId) => $"{player.Id}/{battleId}";

    /// <returns>What a real player still loses today, by UTC.</returns>
    private static int LimitLoss(Player defender, int loss)
    {
        if (defender.IsMadeUp)
            return loss;
        var (today, losses) = (defender.Call.Now.Date, defender.State<DailyLosses>());
        if (losses.Day != today)
            (losses.Day, losses.Influence) = (today, 0);
        loss = Math.Min(loss, MaxLossPerDay - losses.Influence);
        losses.Influence += loss;
        return loss;
    }

    private static void CountForAttacker(Player attacker, bool won)
    {
        var stat = attacker.Stat;
        stat.PVPStreak = won ? Math.Max(0, stat.PVPStreak) + 1 : Math.Min(0, stat.PVPStreak) - 1;
        stat.TotalWins += won ? 1 : 0;
        attacker.State<BattleCounts>().Sieges++;
    }

    private static void Append(Player player, Func<SiegeHistory, List<Battle<SiegeBattlePayload>>> getList, Battle<SiegeBattlePayload> entry, JRaw? replay)
    {
        if (player.IsMadeUp)
            return;
        var (store, battles) = (player.Call.Store, getList(player.State<SiegeHistory>()));
        battles.Insert(battles.FindLastIndex(earlier => earlier.TimeStamp <= entry.TimeStamp) + 1, entry);
        if (replay is { Value: string { Length: <= MaxReplayLength } })
        {
            store.Put(ReplayKey(player, entry.BattleId), new SiegeReplay(replay));
            store.LimitBytes<SiegeReplay>(MaxBytesInAll);
        }
        if (battles.Count <= MaxBattles)
            return;
        store.Remove<SiegeReplay>(ReplayKey(player, battles[0].BattleId));
        battles.RemoveAt(0);
    }

    private sealed class DailyLosses
    {
        public DateTime Day { get; set; }
        public int Influence { get; set; }
    }

    private sealed record SiegeReplay(JRaw Record);
}
