/*
 * Improves a hero in four ways that share one course: find the hero, refuse if he cannot take the
 * step, collect the price, change his record and return it through Report. Enhance and Evolve also
 * use up other heroes. ConsumeMaterials hands back their records, which still decide the price,
 * the experience and the skill levels afterwards. The order of steps matters where a rule reads
 * the hero's current evolution, rarity or kind.
 */
using static Brask.Server.HeroRules;

namespace Brask.Server;

/// <summary>Enhancing, evolving, promoting and awakening heroes.</summary>
public sealed class HeroUpgradesFeature : ServerFeature
{
    public override void MapRoutes(Routes routes)
    {
        routes.Add("/user-mercenary/enhance", Enhance);
        routes.Add("/user-mercenary/evolve", Evolve);
        routes.Add("/user-mercenary/promote", Promote);
        routes.Add("/user-mercenary/awaken", Awaken);
    }

    private static UserMercenary Enhance(PlayerCall call, string targetId, List<string> consumeIds)
    {
        var (player, hero) = (call.Player, call.Player.GetHero(targetId));
        // The highest level depends on the current evolution, so a hero at that level has to
        // evolve before he can be enhanced further.
        Refusal.Unless(!Kind(hero).NoEnhance && hero.Level < Evolution(hero).MaxLevel, "ID_ERROR_HERO_CANNOT_ENHANCE");
        int slots = call.Tables.Constants.GetIntConstant("default_player_enhance_slots", 8);
        Refusal.Unless(consumeIds.Count >= 1 && consumeIds.Count <= slots, "ID_ERROR_WRONG_MATERIALS");

        var materials = ConsumeMaterials(player, hero, consumeIds);
        player.Pay(ItemKeys.Soft, materials.Sum(EnhancementRules.GetPrice));
        // The sum is complete before the hero gains any of it, so a level gained does not alter
        // what the other materials are worth.
        player.AddHeroXp(hero, materials.Sum(material => EnhancementRules.GetXp(material, hero)));
        RaiseSkills(call, hero, materials);
        return Report(player, hero, "enhance");
    }

    /// <summary>The next evolution's row holds the price and the materials. The hero keeps its level.</summary>
    private static UserMercenary Evolve(PlayerCall call, string targetId, List<string> consumeIds)
    {
        var (player, hero) = (call.Player, call.Player.GetHero(targetId));
        Refusal.Unless(IsReadyToEvolve(hero), "ID_ERROR_HERO_CANNOT_EVOLVE");
        // IsReadyToEvolve has made sure that NextId is not empty.
        var next = call.Tables.Evolution.FindByPK(Evolution(hero).NextId)!;
        Refusal.Unless(consumeIds.Count == next.RequiredMercenaryNumber, "ID_ERROR_WRONG_MATERIALS");

        var materials = ConsumeMaterials(player, hero, consumeIds);
        // Every material counts by its evolution's level, not its own: if the next stage asks for
        // 2, a single material at 1 refuses the request.
        Refusal.Unless(materials.TrueForAll(material => Evolution(material).Level >= next.RequiredMercenaryEvolution), "ID_ERROR_WRONG_MATERIALS");
        player.Pay(next.RequiredItems);
        // The new stage is set before RaiseSkills, so a skill that it unlocks can already be
        // raised by these materials.
        hero.EvoId = next.Id;
        // One such material is enough, and a hero who is perfect already stays so.
        hero.IsPerfectEvo |= materials.Exists(material => EnhancementRules.MakesPerfect(material, hero));
        RaiseSkills(call, hero, materials);
        return Report(player, hero, "evolve");
    }

    private static UserMercenary Promote(PlayerCall call, string targetId)
    {
        var hero = call.Player.GetHero(targetId);
        Refusal.Unless(hero.Rarity < Kind(hero).MaxRarity, "ID_ERROR_HERO_CANNOT_PROMOTE");
        // The rarity goes up first because the price stands in the row of the new one: going from
        // 3 to 4 costs what row 4 says.
        hero.Rarity++;
        call.Player.Pay(Rarity(hero).PromotionCost);
        call.Player.RecordInCollection(hero);
        return Report(call.Player, hero, "promote");
    }

    /// <summary>The awakened hero's skills take over the levels of those in the same slots.</summary>
    private static UserMercenary Awaken(PlayerCall call, string targetId)
    {
        var hero = call.Player.GetHero(targetId);
        var awakened = call.Tables.Mercenaries.FindByPK(Kind(hero).AwakenTo) ?? throw new Refusal("ID_ERROR_HERO_CANNOT_AWAKEN");
        // The price is that of the hero as he was, so it has to be read before his GID changes.
        call.Player.Pay(Kind(hero).IsIdol ? Kind(hero).AwakeningRequiredItems : hero.GetAwakeningRequiredItems());

        // Keeps hold of the old skills, whose levels are still needed after CreateSkills.
        var learned = hero.Skills;
        hero.GID = awakened.ID;
        hero.CreateSkills(awakened.SkillIDs);
        // Skills are paired by position and Zip stops at the shorter list: with three old skills
        // and four new ones, the fourth stays as CreateSkills made it.
        foreach (var (skill, before) in hero.Skills.Zip(learned))
            (skill.Level, skill.Equipped) = (before.Level, before.Equipped);
        call.Player.RecordInCollection(hero);
        return Report(call.Player, hero, "awaken");
    }

    private static List<UserMercenary> ConsumeMaterials(Player player, UserMercenary target, List<string> ids)
    {
        // A hero among his own materials would be used up by his own upgrade.
        Refusal.Unless(!ids.Contains(target.ID), "ID_ERROR_WRONG_MATERIALS");
        return player.ConsumeHeroes(ids);
    }

    /// <summary>Each copy of the hero and each lesson raises the lowest unlocked skill by a level.</summary>
    private static void RaiseSkills(PlayerCall call, UserMercenary hero, List<UserMercenary> materials)
    {
        int maxLevel = call.Tables.Constants.GetIntConstant("max_skill_level", 5);
        // The lowest skill is chosen anew for each material, so levels spread out: 1, 1 and 3
        // become 2, 2 and 3 with two materials. Once the lowest has reached the maximum, so have
        // all unlocked ones, and further materials raise nothing.
        foreach (var _ in materials.Where(material => EnhancementRules.RaisesSkill(material, hero)))
        {
            if (UnlockedSkills(hero).MinBy(skill => skill.Level) is { } lowest && lowest.Level < maxLevel)
                lowest.Level++;
        }
    }

    /// <summary>
    /// Called after the change, so the GID and stars reported are the new ones.
    /// </summary>
    private static UserMercenary Report(Player player, UserMercenary hero, string kind)
    {
        player.Report(PlayerActivity.MercenaryProgression, new { kind, hero = hero.GID, stars = hero.GetEvoLevel() });
        return hero;
    }
}
