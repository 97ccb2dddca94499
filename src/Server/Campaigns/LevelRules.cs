/*
 * Takes the price of one level from one player and grants its rewards. A battle goes through
 * Start, which pays and notes party, level, loot and support hero in the OpenBattle, and then
 * through Complete, or through Refund if it is abandoned. A raid has no OpenBattle and calls
 * PayEntry, GrantWin and Report itself.
 */
using Brask.Sarvik.Managers;

namespace Brask.Server;

/// <summary>What a level costs and brings, alike in the campaign, in timed dungeons and in the tower.</summary>
internal sealed class LevelRules(Player player, ChapterLevelData level)
{
    // A level's chest holds this share of the coins for winning it.
    private const int ChestPercent = 20;

    private ServerCall Call => player.Call;

    /// <summary>
    /// Mode, chapter, difficulty and number name a level only together. The mode comes from the
    /// server's code, so a request for one mode can't reach a level of another.
    /// </summary>
    public static ChapterLevelData GetLevel(ServerCall call, string gameMode, LevelInput? input) =>
        call.Tables.ChapterLevels.Items.Find(level =>
            level.GameMode == gameMode && level.ChapterID == input?.Chapter && level.Difficulty == input.Difficulty && level.Level == input.Level)
        ?? throw Refusal.NotFound();

    public StartCampaignResponsePayload Start(BattleRequest request, OpenBattle battle)
    {
        battle.Party = player.GetBattleParty(request.Party, level.MaxMercs).ConvertAll(hero => hero.ID);
        battle.LevelId = level.ID;
        // The loot is settled before the fight and kept, so that the report at the end needs to
        // name only indexes into it.
        battle.Loot = CreateLoot();
        battle.SupportId = request.SupportId ?? "";
        PayEntry(times: 1);
        return new() { Loot = battle.Loot, SupportInfo = battle.SupportId == "" ? null : player.BorrowSupport(battle.SupportId) };
    }

    public void PayEntry(int times)
    {
        // Checked for all rounds before anything is paid: at a cost of 6, three rounds need 18.
        // Additional costs are left to Pay.
        Refusal.Unless(player.Balance(ItemKeys.PveEnergy) >= level.Cost * times, "ID_ERROR_NOT_ENOUGH_KEYS_HEADER");
        player.Pay(ItemKeys.PveEnergy, level.Cost * times);
        player.Pay(level.AdditionalCost, times);
    }

    /// <summary>The game was closed or has crashed, which nobody should have to pay for.</summary>
    public static void Refund(Player player, OpenBattle battle)
    {
        // Comes before the level is looked up, so the support hero's cooldown ends even if the
        // level is no longer in the tables.
        SupportHeroes.RunningCooldowns(player).Remove(battle.SupportId);
        if (player.Call.Tables.ChapterLevels.FindByPK(battle.LevelId) is not { } level)
            return;
        player.Refund(ItemKeys.PveEnergy, level.Cost);
        level.AdditionalCost.ForEach(cost => player.Refund(cost.Key, cost.GetValue()));
    }

    /// <summary>Grants the rewards and the experience, and notes a win and its stars in the record.</summary>
    public List<ProductDrop> Complete(OpenBattle battle, BattleReport report, CampaignLevel record, bool isFirstWin)
    {
        List<ProductDrop> drops;
        if (report.Won)
        {
            // Filtering the loot by its index, instead of looking up each reported index, makes
            // wrong reports harmless: with one chest, the indexes 0, 0 and 5 bring that chest
            // once.
            var chests = battle.Loot.Where((_, index) => report.LootIndexes.Contains(index)).SelectMany(loot => loot.Items);
            // The caller decides whether it is the first win, as the record changes below. These
            // items and the star rewards are granted without the boost that the others get.
            var firstWin = player.Grant(isFirstWin ? level.FirstTimeRewardItems : []);
            drops = [.. GrantWin(), .. player.GrantBoosted(chests), .. firstWin, .. GrantNewStars(record, report)];
            record.HasBeenPlayed = true;
        }
        else
        {
            drops = player.GrantBoosted(level.LoseRewards);
        }
        player.AddBattleXp(battle.FindHeroes(player), report.Won ? level.RewardXp : level.LossRewardXp);
        Report(report.Won);
        return Consumables.StackProductDrops(drops);
    }

    /// <summary>What every win brings: the level's items, and a roll each for a talisman and a hero.</summary>
    public List<ProductDrop> GrantWin()
    {
        var drops = player.GrantBoosted(level.RewardItems);
        // If the roll names no row of the table, there is no talisman. Empty odds for stars or
        // rarity fall back to 1 and 0.
        if (Call.Tables.Talismans.FindByPK(Roll(level.RewardTalismans)) is { } talisman)
            drops.Add(Player.ToDrop(player.AddTalisman(talisman.ID, RollStars(level.RewardTalismanEvos) ?? 1, Roll(level.RewardTalismanRarities) ?? 0)));
        if (Call.Tables.Mercenaries.FindByPK(Roll(level.RewardMercenaries)) is { } hero)
        {
            int baseStars = Call.Tables.Evolution.FindByPK(hero.BaseEvoId)?.Level ?? 1;
            // A hero is never granted below his own base: with three base stars and a roll of two
            // he gets three. His rarity is held at MinRarity in the same way.
            int stars = Math.Max(baseStars, RollStars(level.RewardMercenaryEvos) ?? 1);
            drops.Add(Player.ToDrop(player.AddHero(hero.ID, 1, stars, Math.Max(hero.MinRarity, Roll(level.RewardMercenaryRarities) ?? 1))));
        }
        return drops;
    }

    public void Report(bool won, int times = 1) => player.Report(
        PlayerActivity.CompleteBattle, new { mode = level.GameMode, won, level = level.ID, diff = level.Difficulty, chapter = level.ChapterID }, times);

    private List<LootInfo> CreateLoot()
    {
        // Multiplied before dividing, and rounded down: 1234 coins give a chest of 246. With 4
        // coins or fewer the share is 0, and there is no chest.
        int coins = level.RewardItems.Where(item => item.Key == ItemKeys.Soft).Sum(item => item.GetValue()) * ChestPercent / 100;
        return coins > 0 ? [new() { Id = level.ID, Items = [new(ItemKeys.Soft, coins)] }] : [];
    }

    private List<ProductDrop> GrantNewStars(CampaignLevel record, BattleReport report)
    {
        // Numbered before filtering, because a star's reward goes by its place among all
        // objectives: if only the third is new, its index is still 2. ToList is needed since the
        // filter reads record.Stars, which the next step changes; evaluated later, it would find
        // no new star and grant nothing.
        var gained = level.StarObjectives.Index()
            .Where(star => report.Stars.GetValueOrDefault(star.Item.Key) && !record.Stars.GetValueOrDefault(star.Item.Key)).ToList();
        gained.ForEach(star => record.Stars[star.Item.Key] = true);
        return player.Grant(gained.SelectMany(star => level.GetStarReward(star.Index) ?? []));
    }

    /// <summary>
    /// Each entry's value is its weight, so with 1 and 3 the second comes up three times in four.
    /// Null if there are no entries.
    /// </summary>
    private string? Roll(List<GamedataKeyValueStringInteger> odds) =>
        odds.Count == 0 ? null : odds[Call.Random.PickWeighted(odds.ConvertAll(entry => (double)entry.GetValue()))].Key;

    private int? Roll(List<GamedataKeyValueIntegerInteger> odds) =>
        odds.Count == 0 ? null : odds[Call.Random.PickWeighted(odds.ConvertAll(entry => (double)entry.GetValue()))].Key;

    /// <summary>
    /// The rolled key is the ID of an Evolution row, and the stars are that row's level. Null lets
    /// the caller choose the least.
    /// </summary>
    private int? RollStars(List<GamedataKeyValueStringInteger> odds) => Call.Tables.Evolution.FindByPK(Roll(odds))?.Level;
}
