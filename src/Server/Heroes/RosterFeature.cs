/*
 * Handles the player's list of heroes: reading it, editing single heroes, turning heroes into
 * currency and enlarging the limit. Update copies a few checked fields from the sent record onto
 * the stored hero. Sell and Disenchant differ only in currency and value, and leave the rest to
 * Exchange. BuySlots raises the limit one table row at a time.
 */
using Newtonsoft.Json.Linq;

namespace Brask.Server;

/// <summary>Listing, naming, locking and selling heroes, and buying slots for more.</summary>
public sealed class RosterFeature : ServerFeature
{
    public override void MapRoutes(Routes routes)
    {
        routes.Add("/user-mercenary/get", List, storeAnswer: false);
        routes.Add("/mercenaryCollection/get", GetCollection, storeAnswer: false);
        routes.Add("/user-mercenary/update-mercenary", Update);
        routes.Add("/user-mercenary/name-mercenary", Update);
        routes.Add("/user-mercenary/sell", Sell);
        routes.Add("/user-mercenary/disenchant", Disenchant);
        routes.Add("/user-mercenary/buy-inventory", BuySlots);
    }

    /// <summary>The list of heroes can show the newest first.</summary>
    public override void LimitTimes(Player player)
    {
        foreach (var hero in player.Heroes)
            hero.Created = player.Call.Limit(hero.Created);
    }

    internal static JObject List(PlayerCall call) => new() { ["mercenaries"] = call.Player.Heroes.ToJson() };

    private static MercenaryCollectionResponse GetCollection(PlayerCall call) => new() { MercenaryInfoDictionary = call.Player.Collection };

    /// <summary>The client sends the whole record, of which only the lock, the equipped skill and the name count.</summary>
    private static UserMercenary Update(PlayerCall call, UserMercenary mercenary)
    {
        // The hero is found among the player's own by ID, and what is changed and returned is that
        // stored record, not the one sent.
        var hero = call.Player.GetHero(mercenary.ID);
        hero.Locked = mercenary.Locked;
        // Only the first skill marked as equipped counts. If none is marked, the hero keeps the
        // one he has.
        if (mercenary.Skills?.Find(skill => skill is { Equipped: true }) is { } chosen)
            EquipSkill(hero, chosen.Id);
        // An unchanged name is not checked again, so a change of lock or skill does not depend on
        // it. A missing or empty name removes the custom one.
        if (mercenary.CustomName != hero.CustomName)
            hero.CustomName = string.IsNullOrEmpty(mercenary.CustomName) ? "" : CheckName(call.Tables.Constants, mercenary.CustomName);
        return hero;
    }

    private static void EquipSkill(UserMercenary hero, string skillId)
    {
        // The skill must be among the hero's unlocked ones, so neither a locked skill nor one of
        // another hero can be equipped.
        Refusal.Unless(HeroRules.UnlockedSkills(hero).Exists(skill => skill.Id == skillId), "ID_ERROR_SKILL_LOCKED");
        // Goes through all skills, so that equipping one takes off the one before.
        hero.Skills.ForEach(skill => skill.Equipped = skill.Id == skillId);
    }

    /// <summary>
    /// The length limits are those for heroes, but the allowed characters are those for user names.
    /// </summary>
    private static string CheckName(ConstantWrapper constants, string name) =>
        Names.Check(name, constants.GetMercNameMinLength(), constants.GetMercNameMaxLength(), constants.GetUsernameRegexExpression());

    /// <summary>
    /// Evolution and rarity both add to the price: 100 for the one and 50 for the other give 150.
    /// </summary>
    private static void Sell(PlayerCall call, string mercenary) =>
        Exchange(call.Player, [mercenary], ItemKeys.Soft, hero => HeroRules.Evolution(hero).SellValue + HeroRules.Rarity(hero).SellValue);

    /// <summary>
    /// Only the rarity counts here, so evolving a hero does not raise what he yields.
    /// </summary>
    private static void Disenchant(PlayerCall call, List<string> mercenaryIds) =>
        Exchange(call.Player, mercenaryIds, ItemKeys.SoulDust, hero => HeroRules.Rarity(hero).DisenchantValue);

    /// <summary>
    /// All heroes are consumed before the first grant, and the returned records still tell what
    /// each was worth.
    /// </summary>
    private static void Exchange(Player player, List<string> heroIds, string currency, Func<UserMercenary, int> getValue)
    {
        foreach (var hero in player.ConsumeHeroes(heroIds))
        {
            player.Grant(currency, getValue(hero));
            player.Report(PlayerActivity.MercenaryProgression, new { kind = "sell", hero = hero.GID });
        }
    }

    private static void BuySlots(PlayerCall call, string column)
    {
        var slots = call.Player.Stat.MercInfo!;
        // The row after the current limit is the next size on offer. Without one the roster is at
        // its largest.
        var next = call.Tables.MercInventory.GetNext(slots.Limit) ?? throw new Refusal("ID_ERROR_ROSTER_AT_MAX_SIZE");
        // The price is worked out before Pay is called, so any column but the two currencies is
        // refused with nothing taken.
        call.Player.Pay(column, column switch
        {
            ItemKeys.Soft => next.SoftCost,
            ItemKeys.Premium => next.HardCost,
            _ => throw Refusal.BadRequest(),
        });
        // The cap is the new total, not an addition: from 50 with a next cap of 60, the limit
        // becomes 60.
        slots.Limit = next.Cap;
    }
}
