namespace Brask.Server;

/// <summary>Finds a castle to attack and says what is at stake.</summary>
internal static class SiegeOffers
{
    public const string Feature = "CastleSiege";

    private const int NearestCount = 3;

    // A castle has guards besides its heroes: a party beats one of its own might only every other time.
    private const int TargetMightPercent = 85;

    // An even match moves this much influence to a winning attacker. Each 25 that the defender is ahead add one.
    private const int EvenStake = 24;
    private const int MaxStakeShift = 16;
    private const int InfluencePerStake = 25;

    /// <summary>One of the unshielded players nearest to the might, a real one if possible.</summary>
    /// <param name="offeredIds">These come again only when no one else is left, the earliest first.</param>
    public static Player FindOpponent(Player attacker, int might, List<string> offeredIds)
    {
        var open = attacker.RivalsNear(might * TargetMightPercent / 100, Feature)
            .Where(rival => rival.ShieldEnd <= attacker.Call.NowSeconds && !IsMadeUpClanMate(attacker, rival))
            .ToList();
        var nearest = open.Where(rival => !offeredIds.Contains(rival.Id)).Take(NearestCount).ToList();
        var found = nearest.Count == 0
            ? open.MinBy(rival => offeredIds.LastIndexOf(rival.Id)) ?? throw new Refusal("ID_ERROR_NO_OPPONENT_FOUND")
            : nearest.Find(rival => !rival.IsMadeUp) ?? attacker.Call.Random.Pick(nearest);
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
            SiegeRewards = CreateRewards(attacker, defender),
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

    private static SiegeRewards CreateRewards(Player attacker, Player defender)
    {
        var row = attacker.Call.Tables.PlayerExperience.FindByPK(defender.Stat.Level)!;
        int influence = attacker.Stat.Influences;
        int shift = Math.Clamp((defender.Stat.Influences - influence) / InfluencePerStake, -MaxStakeShift, MaxStakeShift);
        return new()
        {
            WinOutcome = CreateOutcome(EvenStake + shift, row.SiegeWinRewardItems),
            LossOutcome = CreateOutcome(-Math.Min(influence, (EvenStake - shift) / 2), row.SiegeLoseRewardItems),
        };

        SiegeOutCome CreateOutcome(int delta, List<GamedataKeyValueStringInteger> rewards) =>
            new() { DeltaInfluences = delta, Influences = influence + delta, Rewards = Consumables.GamedataToProductDrops(rewards) };
    }
}
