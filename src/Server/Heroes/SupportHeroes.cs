namespace Brask.Server;

/// <summary>The heroes that a player may borrow for a battle: each clan mate's leader, and the bots that suit his level.</summary>
public static class SupportHeroes
{
    /// <summary>A bot is offered from half its hero's level on; the first one always.</summary>
    private const int BotLevelsPerPlayerLevel = 2;

    /// <summary>Lends the hero for one battle and starts its cooldown.</summary>
    /// <exception cref="Refusal">It is not on offer, or still cooling down.</exception>
    public static SupportInfo BorrowSupport(this Player player, string supportId)
    {
        var call = player.Call;
        if (!ListIds(player).Contains(supportId))
            throw Refusal.NotFound();
        double end = call.NowSeconds + GetCooldown(call).TotalSeconds;
        Refusal.Unless(RunningCooldowns(player).TryAdd(supportId, new() { Id = supportId, ExpiresAt = end }), "ID_ERROR_SUPPORT_RESTING");

        if (call.Tables.SupportMercenary.FindByPK(supportId) is { } bot)
            return new() { Merc = CreateHero(bot), Talismans = [] };
        var lender = call.GetPlayer(supportId);
        var leader = lender.MainParty[0];
        return ServerJson.Copy(new SupportInfo { Merc = leader, Talismans = lender.FindTalismans(leader.EquippedTalismans) });
    }

    internal static List<string> ListIds(Player player) =>
    [
        .. ClanMates(player).Where(mate => mate.Might > 0).Select(mate => mate.Id),
        .. player.Call.Tables.SupportMercenary.Items
            .Where((bot, index) => index == 0 || bot.Level <= player.Stat.Level * BotLevelsPerPlayerLevel)
            .Select(bot => bot.Id),
    ];

    internal static Dictionary<string, CooldownInfo> RunningCooldowns(Player player)
    {
        var cooldowns = player.State<SupportCooldowns>();
        foreach (var expired in cooldowns.Values.Where(cooldown => cooldown.ExpiresAt <= player.Call.NowSeconds).ToList())
            cooldowns.Remove(expired.Id);
        return cooldowns;
    }

    internal static void LimitTimes(Player player)
    {
        foreach (var cooldown in player.State<SupportCooldowns>().Values)
            cooldown.ExpiresAt = player.Call.Limit(cooldown.ExpiresAt, GetCooldown(player.Call));
    }

    private static TimeSpan GetCooldown(ServerCall call) => TimeSpan.FromSeconds(call.Tables.Constants.GetIntConstant("support_cooldown", 0));

    private static IEnumerable<PlayerSummary> ClanMates(Player player) => string.IsNullOrEmpty(player.Stat.GuildId)
        ? []
        : player.Call.Summaries().Where(other => other.Id != player.Id && other.ClanId == player.Stat.GuildId);

    private static UserMercenary CreateHero(SupportMercenaryData bot)
    {
        var hero = new UserMercenary { ID = bot.Id, GID = bot.MercenaryId, EvoId = $"evo_{bot.Evo}", Level = bot.Level, Rarity = bot.Rarity };
        hero.CreateSkills(HeroRules.Kind(hero).SkillIDs);
        return hero;
    }

    private sealed class SupportCooldowns : Dictionary<string, CooldownInfo>;
}
