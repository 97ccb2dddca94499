/*
 * Keeps two records of a request in step: the item in the clan's feed, and the status of the
 * resting hero or talent, which holds the item's id and expiry. Ask checks the rest, posts the
 * item and fills in that status; Give counts the helper, shortens the asker's rest and pays
 * loyalty. A request concerns either a hero or a talent, so at least one of FindHeroStatus and
 * FindTalentStat returns null.
 */
using System.Globalization;

namespace Brask.Server;

/// <summary>Requests to shorten the rest of a hero or an attack talent. Each member helps once, and earns loyalty for it.</summary>
internal static class ClanHelp
{
    /// <summary>The game data has no help rules for attack talents.</summary>
    private static readonly Rules talentRules = new(MaxHelps: 3, BonusMinutes: 20, OpenMinutes: 120, Loyalty: 5);

    public static TimeSpan TalentRequestLifetime => TimeSpan.FromMinutes(talentRules.OpenMinutes);

    /// <summary>
    /// Also decides to whom the feed shows a request. The asker isn't excluded here: Give refuses
    /// him itself.
    /// </summary>
    public static bool IsOpenTo(string memberId, HelpPayload request) => request.GetHelpCount() < request.MaxHelps && !request.HasUserHelped(memberId);

    /// <exception cref="Refusal">The hero or talent doesn't rest, or the clan has been asked for this rest already.</exception>
    public static GuildFeedItem Ask(Clan clan, Player asker, HelpPayload request)
    {
        var (now, hero, talent) = (clan.Call.Now, FindHeroStatus(asker, request), FindTalentStat(asker, request));
        Refusal.Unless(hero?.IsResting(now) ?? talent?.IsResting(now) ?? false, "ID_ERROR_HELP_NOT_NEEDED");
        // One of the two exists here, or the check before would have refused. The cooldown is the
        // expiry of the last request, set below.
        Refusal.Unless(!(hero?.IsCoolingDown(now) ?? talent!.IsCoolingDown(now)), "ID_ERROR_HELP_ALREADY_REQUESTED");
        // A leftover request for the same subject goes, so that the feed holds one at most. This
        // waits for the checks, as a refused request should leave the feed alone.
        clan.RemoveFromFeed(earlier => earlier.From == asker.Id && earlier.Payload is HelpPayload other && GetSubject(other) == GetSubject(request));
        var item = Post(clan, asker, request);
        if (hero != null)
            (hero.MsgId, hero.HelpCooldown) = (item.MessageId, item.ExpiresAt);
        else
            (talent!.MsgId, talent.HelpCooldown) = (item.MessageId, item.ExpiresAt);
        return item;
    }

    /// <summary>Adds the request to the feed without looking at the rest.</summary>
    public static GuildFeedItem Post(Clan clan, Player asker, HelpPayload request)
    {
        var rules = GetRules(asker, request);
        // Must precede AddToFeed, which pushes the item at once to those for whom IsOpenTo finds
        // helps left.
        request.MaxHelps = rules.MaxHelps;
        return clan.AddToFeed(asker, request, TimeSpan.FromMinutes(rules.OpenMinutes));
    }

    public static void Give(Clan clan, Player helper, GuildFeedItem item)
    {
        var (request, asker) = ((HelpPayload)item.Payload!, clan.Call.GetPlayer(item.From));
        Refusal.Unless(helper != asker, "ID_ERROR_HELP_OWN_REQUEST");
        Refusal.Unless(!request.HasUserHelped(helper.Id), "ID_ERROR_HELP_ALREADY_GIVEN");
        // Only a request that has all its helps gets this far and fails, since a second help by
        // the same member is refused above.
        Refusal.Unless(IsOpenTo(helper.Id, request), "ID_ERROR_HELP_NOT_NEEDED");
        var rules = GetRules(asker, request);
        request.Helpers[helper.Id] = 1;
        // A rest at its default value is not shortened, but the help still counts and earns
        // loyalty.
        if (FindHeroStatus(asker, request) is { } hero && !hero.IsRestUntilDefault())
            hero.DecreaseRestUntil(rules.BonusMinutes * 60);
        // The bonus is in minutes and the rest in seconds: a talent's 20 minutes take off 1200.
        if (FindTalentStat(asker, request) is { } talent && !talent.IsRestUntilDefault())
            talent.DecreaseRestUntil(rules.BonusMinutes * 60);
        AddLoyalty(helper, rules.Loyalty);
        // Comes after the helper is counted, so that the item disappears for him, and for the
        // other members but the asker once it is full.
        clan.PushChange(item);
    }

    /// <summary>Beyond the day's maximum a member still helps, for nothing.</summary>
    private static void AddLoyalty(Player helper, int loyalty)
    {
        string today = helper.Call.Now.ToString("yyyyMMdd", CultureInfo.InvariantCulture);
        int earned = helper.Stat.TodayGuildLoyalty.GetValueOrDefault(today);
        // With a maximum of 100, 98 earned and 5 offered, the gain is 2. From 100 on it is 0, and
        // never negative, even if the maximum has been lowered.
        int gain = Math.Clamp(helper.Call.Tables.Constants.GetIntConstant("max_loyalty_per_day", 100) - earned, 0, loyalty);
        // The new dictionary holds today alone, so earlier days don't pile up and each day starts
        // from 0.
        helper.Stat.TodayGuildLoyalty = new() { [today] = earned + gain };
        helper.Grant(ItemKeys.GuildCurrency, gain);
    }

    /// <summary>
    /// The type belongs to the subject: one hero may have a tower and a coliseum request open
    /// together.
    /// </summary>
    private static (GuildFeedItemPayloadType, string) GetSubject(HelpPayload request) =>
        (request.Type, request is MercenaryHelpPayload hero ? hero.MercInstanceId : ((AskAttackTalentHelpPayload)request).TalentId);

    private static MercenaryStatus? FindHeroStatus(Player asker, HelpPayload request) => request switch
    {
        AskPodHelpPayload tower => new TowerRests(asker).Find(tower.MercInstanceId),
        AskColiseumHelpPayload coliseum => new ColiseumRests(asker).Find(coliseum.MercInstanceId),
        _ => null,
    };

    private static TalentStat? FindTalentStat(Player asker, HelpPayload request) =>
        request is AskAttackTalentHelpPayload talent ? new AttackTalents(asker).Find(talent.TalentId) : null;

    /// <summary>The coliseum's table names no loyalty, so the tower's counts there too.</summary>
    private static Rules GetRules(Player asker, HelpPayload request)
    {
        // Leaves before GetHero, as a talent request names no hero.
        if (request is not MercenaryHelpPayload forHero)
            return talentRules;
        var hero = asker.GetHero(forHero.MercInstanceId);
        var (tower, coliseum) = (new TowerRests(asker).GetRules(hero), new ColiseumRests(asker).GetRules(hero));
        return request is AskPodHelpPayload
            ? new(tower.HelpLimit, tower.HelpBonus, tower.HelpTimer, tower.LoyaltyEarned)
            : new(coliseum.HelpLimit, coliseum.HelpBonus, coliseum.HelpTimer, tower.LoyaltyEarned);
    }

    private sealed record Rules(int MaxHelps, int BonusMinutes, int OpenMinutes, int Loyalty);
}
