/*
 * Puts talismans on heroes, takes them off, swaps, levels and sells them. That a talisman is worn
 * is stored twice, as the hero's ID in its EquippedOn and as its Id in the hero's
 * EquippedTalismans, and TakeOff relies on the two agreeing. Unequip is UnequipAll with one id,
 * and both UnequipAll and Swap go through TakeOff, which charges for each talisman. LevelUp pays
 * and rolls before it calls RaiseLevel, while the veteran's setup calls RaiseLevel directly,
 * without price or roll.
 */
namespace Brask.Server;

/// <summary>Wearing, upgrading and selling talismans. Putting one on is free; taking it off has a price.</summary>
public sealed class TalismansFeature : ServerFeature
{
    public override void MapRoutes(Routes routes)
    {
        routes.Add("/talisman/equip", Equip);
        routes.Add("/talisman/unequip", Unequip);
        routes.Add("/talisman/unequip-all", UnequipAll);
        routes.Add("/talisman/swap-talismans", Swap);
        routes.Add("/talisman/level-up", LevelUp);
        routes.Add("/talisman/sell", Sell);
    }

    /// <summary>The second hero of the veteran's party wears a talisman in every slot, all of one set.</summary>
    public override void SetUpPlayer(Player player, PlayerPreset preset)
    {
        if (preset != PlayerPreset.Veteran)
            return;
        var hero = player.MainParty[1];
        var set = player.Talismans.Where(talisman => talisman.EquippedOn == "").GroupBy(talisman => talisman.GetGameData()!.SetId).Last();
        foreach (var talisman in set.DistinctBy(talisman => talisman.Gid))
        {
            player.Equip(hero, talisman);
            // The remainder keeps the gains below the highest level, since RaiseLevel has no limit
            // of its own. With a highest level of 15, slot 4 gets four gains.
            for (int gains = talisman.GetGameData()!.SlotNumber % player.Call.Tables.TalismanLevels.GetMaxLevel(); gains > 0; gains--)
                RaiseLevel(player.Call, talisman);
        }
    }

    private static EquipTalismanResponse Equip(PlayerCall call, string talismanId, string mercenaryId)
    {
        var (hero, talisman) = (call.Player.GetHero(mercenaryId), call.Player.GetTalisman(talismanId));
        call.Player.Equip(hero, talisman);
        call.Player.Report(PlayerActivity.TalismanProgression, new { kind = "equip" });
        return new() { Mercenary = hero, Talisman = talisman };
    }

    private static EquipTalismanResponse Unequip(PlayerCall call, string talismanId)
    {
        // With a single id in the list, the talisman taken off is at index 0 of the result.
        var removed = UnequipAll(call, [talismanId]);
        return new() { Mercenary = removed.Mercenary, Talisman = removed.Talismans![0] };
    }

    private static TalismanListResponse UnequipAll(PlayerCall call, List<string?> talismanIds)
    {
        // The first id that isn't empty decides whose talismans these are. TakeOff refuses the
        // request if a later one is worn by somebody else.
        string? wearerId = talismanIds.Find(id => !string.IsNullOrEmpty(id)) is { } first ? call.Player.GetTalisman(first).EquippedOn : null;
        var hero = call.Player.FindHero(wearerId) ?? throw new Refusal("ID_ERROR_TALISMAN_NOT_WORN");
        return new() { Mercenary = hero, Talismans = TakeOff(call.Player, hero, talismanIds) };
    }

    /// <summary>Each hero hands the listed talismans to the other.</summary>
    private static SwapTalismansResponse Swap(PlayerCall call, string mercId1, List<string?> talismanIds1, string mercId2, List<string?> talismanIds2)
    {
        var player = call.Player;
        var (first, second) = (player.GetHero(mercId1), player.GetHero(mercId2));
        if (first == second)
            throw Refusal.BadRequest();
        // Both heroes are stripped before either puts anything on, so the listed talismans have
        // left their old slots and wearers by the time Equip runs. Each one costs its unequip
        // price, on both sides.
        var (forSecond, forFirst) = (TakeOff(player, first, talismanIds1), TakeOff(player, second, talismanIds2));
        forFirst.ForEach(talisman => player.Equip(first, talisman));
        forSecond.ForEach(talisman => player.Equip(second, talisman));
        return new() { Mercenaries = [first, second], Talismans = [player.FindTalismans(first.EquippedTalismans), player.FindTalismans(second.EquippedTalismans)] };
    }

    /// <returns>Null when the roll failed. The attempt is paid either way.</returns>
    private static Talisman? LevelUp(PlayerCall call, string talismanId)
    {
        var talisman = call.Player.GetTalisman(talismanId);
        Refusal.Unless(talisman.Level < call.Tables.TalismanLevels.GetMaxLevel(), "ID_ERROR_TALISMAN_AT_MAX_LEVEL");
        // The row of the present level, not of the next one, sets the cost and the chance.
        var level = call.Tables.TalismanLevels.FindByPK(talisman.Level)!;
        call.Player.Pay(ItemKeys.Soft, level.GetUpgradeCost(talisman.Evo));
        // NextDouble is at least 0 and below 1, so a chance of 1 can't fail and a chance of 0
        // can't succeed. With 0.3, a roll of 0.29 wins and one of 0.3 loses.
        if (call.Random.NextDouble() >= level.SuccessChance)
            return null;
        RaiseLevel(call, talisman);
        call.Player.Report(PlayerActivity.TalismanProgression, new { kind = "level", level = talisman.Level });
        return talisman;
    }

    private static void Sell(PlayerCall call, List<string> talismanIds)
    {
        // Select is lazy, so each id is looked up only after the talismans before it have been
        // removed. Looking them all up first would let an id that is listed twice be paid twice.
        foreach (var talisman in talismanIds.Select(call.Player.GetTalisman))
        {
            Refusal.Unless(talisman.CanBeSold(), "ID_ERROR_TALISMAN_WORN");
            call.Player.Talismans.Remove(talisman);
            call.Player.Grant(ItemKeys.Soft, talisman.GetSellValue());
        }
    }

    /// <param name="ids">Empty slots are skipped.</param>
    private static List<Talisman> TakeOff(Player player, UserMercenary hero, List<string?> ids)
    {
        List<Talisman> talismans = [.. ids.Where(id => !string.IsNullOrEmpty(id)).Select(id => player.GetTalisman(id!))];
        foreach (var talisman in talismans)
        {
            // A talisman listed twice is refused on its second turn, because the first has emptied
            // its EquippedOn.
            Refusal.Unless(talisman.EquippedOn == hero.ID, "ID_ERROR_TALISMAN_NOT_WORN");
            player.Pay(ItemKeys.Soft, player.Call.Tables.TalismanLevels.FindByPK(talisman.Level)!.GetUnequipCost(talisman.Evo));
            // The slot is set to null, not removed, so that the talismans behind it keep their
            // positions. Only nulls at the end are cut off below: from a, b, c, taking off b
            // leaves a, null, c, and taking off c as well leaves just a.
            hero.EquippedTalismans[hero.EquippedTalismans.IndexOf(talisman.Id)] = null!;
            talisman.EquippedOn = "";
        }

        // The screens take a list that isn't empty for a hero who wears something.
        while (hero.EquippedTalismans is [.., null])
            hero.EquippedTalismans.RemoveAt(hero.EquippedTalismans.Count - 1);
        return talismans;
    }

    /// <summary>At the levels that its rarity names, every secondary stat grows, and a new one is added while there is room.</summary>
    private static void RaiseLevel(ServerCall call, Talisman talisman)
    {
        // Callers must make sure that the talisman is below the highest level. The level rises
        // first because the rarity's levels are compared with the one just reached.
        talisman.Level++;
        if (call.Tables.TalismanRarityData.FindByPK(talisman.Rarity) is not { } rarity || !rarity.Levels.Contains(talisman.Level))
            return;
        // This comes before a new stat is added, so the newcomer stays at level 1 until the next
        // such level.
        talisman.SecondaryStats.ForEach(stat => stat.Level++);
        // Primary stats count as present too, so a bonus stat doubles neither them nor another
        // secondary one.
        var present = talisman.GetGameData()!.PrimaryStats.Concat(talisman.SecondaryStats.Select(stat => stat.StatId));
        List<string> absent = [.. call.Tables.TalismanSecondary.Items.Select(stat => stat.ID).Except(present)];
        if (talisman.SecondaryStats.Count < rarity.MaxBonus && absent.Count > 0)
            talisman.SecondaryStats.Add(new() { StatId = call.Random.Pick(absent), Level = 1 });
    }
}
