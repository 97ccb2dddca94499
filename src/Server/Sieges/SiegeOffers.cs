namespace Brask.Server;

/// <summary>Finds a castle to attack and says what is at stake.</summary>
internal static class SiegeOffers
{
    public const string Feature = "CastleSiege";

    private const int NearestCount = 3;

    // An even match moves this much influence to a winning attacker. Each 25 that the defender is ahead add one, and so do three percent of might.
    private const int EvenStake = 24;
    private const int MaxStakeShift = 16;
    private const int InfluencePerStake = 25;
    private const int MightPercentPerStake = 3;

    private const int MinRewardPercent = 70;
    private const int MaxRewardPercent = 150;

    /// <summary>One search offers by turns an even castle, a stronger and a weaker one.</summary>
    private static readonly Risk[] offeredRisks = [Risk.Even, Risk.High, Risk.Low];

    /// <param name="offerCount">How many castles the search has offered before.</param>
    public static Risk GetRisk(int offerCount) => offeredRisks[offerCount % offeredRisks.Length];

    /// <summary>A real player whose might is near, if there is one; otherwise the made-up one who comes nearest to the risk.</summary>
    /// <param name="might">The attacking party's.</param>
    /// <param name="avoidedIds">These come again only when no one else is left, the earliest first.</param>
    public static Player FindOpponent(Player attacker, int might, Risk risk, List<string> avoidedIds)
    {
        var open = attacker.RivalsNear(might, Feature)
            .Where(rival => rival.ShieldEnd <= attacker.Call.NowSeconds && !IsMadeUpClanMate(attacker, rival))
            .ToList();
        Refusal.Unless(open.Count > 0, "ID_ERROR_NO_OPPONENT_FOUND");
        int target = attacker.State<RivalRatings>().Siege.GetMight(might, risk);
        var fresh = open.FindAll(rival => !avoidedIds.Contains(rival.Id));
        var found = fresh.Take(NearestCount).FirstOrDefault(rival => !rival.IsMadeUp)
            ?? fresh.MinBy(rival => Math.Abs(rival.Might - target))
            ?? open.MinBy(rival => avoidedIds.LastIndexOf(rival.Id))!;
        return attacker.Call.GetPlayer(found.Id);
    }

    /// <summary>Made-up members of a player's clan help him and chat with him. Friends in one clan may visit each other all the same.</summary>
    public static bool IsMadeUpClanMate(Player player, PlayerSummary other) =>
        other.IsMadeUp && other.ClanId != "" && other.ClanId == player.Stat.GuildId;

    /// <summary>Copies the defender's castle as it is now, so that later changes don't reach the battle.</summary>
    public static Siege Create(Player attacker, List<string> party, List<AttackTalent> talents, Player defender)
    {
        var (call, rules) = (attacker.Call, new CastleRules(defender));
        var (heroes, talismans) = defender.Snapshot(rules.Defenders);
        var castle = defender.Castle.Clone();
        castle.averageMight = rules.CalculateMight();
        return new()
        {
            ExpiresAt = (long)call.NowSeconds + call.Tables.Constants.GetIntConstant("siege_expiry_time", 0),
            Eligible = true,
            Party = party,
            AttackTalents = talents,
            OpponentInfo = defender.CreateProfile(),
            OpponentCastle = castle,
            OpponentMercenaries = heroes,
            OpponentTalismans = talismans,
            OpponentWinStreak = defender.Stat.WinStreak,
            SiegeRewards = CreateRewards(attacker, party.Select(attacker.GetHero).Sum(attacker.GetMight), defender),
        };
    }

    /// <returns>The offer with the player's talent charges as they are now.</returns>
    public static Siege WithCharges(this Siege offer, Player player)
    {
        var siege = ServerJson.Copy(offer);
        siege.TalentStats = new AttackTalents(player).Stats;
        return siege;
    }

    public static List<CastleSectionData> GetOpenRooms(this Siege offer, ServerCall call) =>
        call.Tables.CastleSections.Items.FindAll(room => room.LevelRequirement <= offer.OpponentInfo!.Level);

    /// <summary>The stronger the castle, the more there is to win and the less to lose.</summary>
    private static SiegeRewards CreateRewards(Player attacker, int might, Player defender)
    {
        if (defender.MadeUp != null)
            might = attacker.State<RivalRatings>().Siege.GetMight(might, Risk.Even);
        var row = attacker.Call.Tables.PlayerExperience.FindByPK(defender.Stat.Level)!;
        int influence = attacker.Stat.Influences;
        int risk = Math.Clamp(defender.GetMainPartyMight() * 100 / Math.Max(1, might), MinRewardPercent, MaxRewardPercent);
        int shift = ((defender.Stat.Influences - influence) / InfluencePerStake) + ((risk - 100) / MightPercentPerStake);
        shift = Math.Clamp(shift, -MaxStakeShift, MaxStakeShift);
        return new()
        {
            WinOutcome = CreateOutcome(EvenStake + shift, row.SiegeWinRewardItems.ConvertAll(item => new GamedataKeyValueStringInteger(item.Key, item.GetValue() * risk / 100))),
            LossOutcome = CreateOutcome(-Math.Min(influence, (EvenStake - shift) / 2), row.SiegeLoseRewardItems),
        };

        SiegeOutCome CreateOutcome(int delta, List<GamedataKeyValueStringInteger> rewards) =>
            new() { DeltaInfluences = delta, Influences = influence + delta, Rewards = Consumables.GamedataToProductDrops(rewards) };
    }
}
