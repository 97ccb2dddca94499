/*
 * Shows the player's castle and carries out his changes to it. Save rearranges what he owns, while
 * the other routes sell slots, talents and talent levels, or rename the castle. CastleRules
 * decides what is allowed, and each handler ends with its Rate, so the answer carries a might that
 * fits the new state. Purchases report to the player's activities once they are paid.
 */
namespace Brask.Server;

/// <summary>The player's own castle. Every answer is the whole castle.</summary>
public sealed class CastlesFeature : ServerFeature
{
    public override void MapRoutes(Routes routes)
    {
        // Rated even when only read, because the might also depends on the player's level, which
        // changes without a castle request.
        routes.Add("/castle/get", (PlayerCall call) => new CastleRules(call.Player).Rate(), storeAnswer: false);
        routes.Add("/castle/save", Save);
        routes.Add("/castle/buy-talent-slot", BuySlot);
        routes.Add("/castle/unlock-talent", UnlockTalent);
        routes.Add("/castle/level-up-talent", LevelUpTalent);
        routes.Add("/castle/nameCastle", Rename);
    }

    public override void SetUpPlayer(Player player, PlayerPreset preset)
    {
        if (preset == PlayerPreset.MadeUp)
            PreparedCastles.FillMadeUp(player);
        else if (preset == PlayerPreset.Veteran)
            PreparedCastles.FillVeteran(player);
        // Other presets get no prepared castle, but their might is calculated as well.
        new CastleRules(player).Rate();
    }

    /// <summary>Takes only what the player arranges: name, shield and talent levels stay.</summary>
    private static Castle Save(PlayerCall call, Castle castle)
    {
        // Of the castle that the client sends, only these three maps are used, and each setter
        // checks its own. Rate comes last, since the might is that of the finished arrangement.
        var rules = new CastleRules(call.Player);
        rules.SetDefenders(castle.MercenaryIds);
        rules.SetTalents(castle.Talents.Equipped);
        rules.SetAffinities(castle.SectionStats);
        return rules.Rate();
    }

    private static Castle BuySlot(PlayerCall call, int slot)
    {
        var (player, rules) = (call.Player, new CastleRules(call.Player));
        var row = call.Tables.CastleTalentSlots.FindByPK(slot) ?? throw Refusal.NotFound();
        // The key in Equipped is what makes the slot his, so a second purchase is refused here. A
        // new slot starts with the empty talent.
        Refusal.Unless(player.Castle.Talents.Equipped.TryAdd(slot, rules.EmptyTalentId), "ID_ERROR_CASTLE_ALREADY_HAS_IT");
        // OpenRooms goes by the player's level, so a slot can't be bought in a room that he hasn't
        // reached yet.
        Refusal.Unless(rules.OpenRooms.Exists(room => room.ID == row.Section), "ID_ERROR_LEVEL_TOO_LOW");
        Refusal.Unless(row.AchievementRequirements.TrueForAll(player.UnlockedAchievements.Contains), "ID_ERROR_CASTLE_REQUIREMENTS");
        player.Pay(ItemKeys.Soft, row.Cost);
        player.Report(PlayerActivity.CastleProgression, new { kind = "slot", slot });
        return rules.Rate();
    }

    private static Castle UnlockTalent(PlayerCall call, string talentId)
    {
        var player = call.Player;
        var talent = call.Tables.CastleTalents.FindByPK(talentId) ?? throw Refusal.NotFound();
        // The value is the talent's level, which starts at 1. Unlocking puts it into no slot; that
        // is done by Save.
        Refusal.Unless(player.Castle.Talents.Unlocked.TryAdd(talentId, 1), "ID_ERROR_CASTLE_ALREADY_HAS_IT");
        Refusal.Unless(talent.CanBuy(player.UnlockedAchievements.Contains), "ID_ERROR_CASTLE_REQUIREMENTS");
        player.Pay(ItemKeys.Soft, talent.Cost);
        player.Report(PlayerActivity.CastleProgression, new { kind = "talent", talent = talentId });
        return new CastleRules(player).Rate();
    }

    private static Castle LevelUpTalent(PlayerCall call, string talentId)
    {
        var (player, rules) = (call.Player, new CastleRules(call.Player));
        // Refuses a talent that isn't unlocked, so the lookup of its level below finds an entry.
        var talent = rules.GetUnlockedTalent(talentId);
        int level = player.Castle.Talents.Unlocked[talentId];
        Refusal.Unless(!talent.IsMaxLevel(level), "ID_ERROR_TALENT_AT_MAX_LEVEL");
        Refusal.Unless(talent.CanUpgrade(level, player.UnlockedAchievements.Contains), "ID_ERROR_CASTLE_REQUIREMENTS");
        // The price goes by the level before the step: from 3 to 4, the cost is asked for with 3,
        // and then 4 is stored and reported. Without a listed cost nothing is paid.
        player.Pay(talent.GetCostForNextLevel(level) ?? []);
        player.Castle.Talents.Unlocked[talentId] = ++level;
        player.Report(PlayerActivity.CastleProgression, new { kind = "talent_level", talent = talentId, level });
        return rules.Rate();
    }

    private static Castle Rename(PlayerCall call, string name)
    {
        var constants = call.Tables.Constants;
        // The limits of length and the pattern come from the game data, and what is stored is the
        // name that Check returns.
        call.Player.Castle.CastleName =
            Names.Check(name, constants.GetCastleNameMinLength(), constants.GetCastleNameMaxLength(), constants.GetCastleNameRegexExpression());
        return new CastleRules(call.Player).Rate();
    }
}
