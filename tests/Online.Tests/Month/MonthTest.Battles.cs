using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using static Brask.Simulation.SimSystem;

namespace Brask.Tests.Month;

// Campaign, timed dungeons, tower, coliseum, castle and sieges. A step does what the player has unlocked and can afford.
public abstract partial class MonthTest
{
    /// <summary>A dungeon's level keeps only its stars for the next day.</summary>
    protected static bool HasWon(string levelId) => Campaigns.GetUserCampaignLevel(levelId) is { } record && (record.HasBeenPlayed || record.HasAStar());

    /// <summary>Then opens the map, which learns what can be played again.</summary>
    protected void PassDays(int days)
    {
        Pass(TimeSpan.FromDays(days));
        Call<List<Campaign>>(done => Campaigns.GetCampaigns("campaign", done));
    }

    /// <summary>Fights the first unwon levels until one is lost or the energy runs out.</summary>
    protected void AdvanceCampaign(string difficulty = "normal") => Step("advance the campaign", () =>
    {
        while (OpenLevels("campaign").Find(level => level.Difficulty == difficulty && !HasWon(level.ID)) is { } next && CanAfford(next))
        {
            if (Fight(StartLevel(next)).MatchResult != ResultTypes.WIN)
                return;
        }
    });

    /// <summary>Fights the last won level again, for the heroes' experience.</summary>
    protected void Train(int battles) => Step("train", () =>
    {
        for (int i = 0; i < battles && OpenLevels("campaign").FindLast(level => HasWon(level.ID)) is { } level && CanAfford(level); i++)
            Fight(StartLevel(level));
    });

    protected void Raid() => Step("raid", () =>
    {
        var level = OpenLevels("campaign").FindLast(level => !level.NoRaid && !Campaigns.GetUserCampaignLevel(level.ID)!.Stars.ContainsValue(false));
        if (level == null || !CanAfford(level) || !GameCurrency.UserCanBuy(level.RaidCost))
            return;
        var raid = Await(Battles.Raid(CombatModeTypes.CAMPAIGN, new() { Level = UICampaignHelper.PrepareForBattle(level), Iteration = 1 }));
        InventoryManager.UpdateClientWithDrops(raid!.Rewards, "raid");
    });

    protected void FightDailyDungeon() => Step("fight the daily dungeon", () =>
    {
        if (!IsOpen("DailyDungeon"))
            return;
        var running = Call<List<TimedDungeon>>(Get<TimedDungeonsManager>().GetActiveDungeons);
        // Tells also what has been won today.
        Call<List<Campaign>>(done => Campaigns.GetCampaigns("timedungeon", done));
        var open = OpenLevels("timedungeon").Find(level => level.ChapterID == running[0].GID && Campaigns.GetUserCampaignLevel(level.ID) is not { HasBeenPlayed: true });
        if (open != null && CanAfford(open))
            Fight(StartLevel(open));
    });

    /// <summary>Climbs until a floor is lost, a hero rests or the keys run out; then sends the wounded to rest.</summary>
    protected void ClimbTower() => Step("climb the tower", () =>
    {
        Call(Tower.GetActivePOD);
        // A climb lasts a day: that of the last visit could end between the look at the floors and the fight.
        if (Tower.IsUserPitOpen() && Get<ITimeProvider>().GetUTCTime() - Tower.UserPitOfDespair!.StartTime > TimeSpan.FromHours(23).TotalSeconds)
        {
            Call(done => Get<PODService>().LockPOD((error, _, _) => done(error)));
            Call(Tower.GetActivePOD);
        }
        foreach (var (slot, id) in PartyIds.Index())
            Tower.SwapMercenary(slot, id);
        while (IsOpen("PitOfDespair") && FindNextFloor() is { } floor && Tower.IsPartyValid(out _) && CanAfford(floor))
        {
            var result = Fight(StartLevel(floor));
            Call(Tower.GetActivePOD);
            if (result.MatchResult != ResultTypes.WIN)
                break;
        }
        foreach (string id in PartyIds.Where(id => Tower.GetMercenaryStatus(id)?.CanHeal(Get<ITimeProvider>().GetUTCDateTime()) == true))
            Call(done => Tower.ForceRest(id, done));
    });

    /// <summary>Joins the running coliseum if it admits the party, and fights the weakest opponent.</summary>
    protected void FightInColiseum() => Step("fight in the coliseum", () =>
    {
        var coliseum = Call<List<Coliseum>>(Coliseums.GetAllColiseums).Find(listed => Coliseums.IsColiseumAvailable(listed.Id))!;
        var evolutions = Tables.ColiseumRestrictions.FindByPK(coliseum.GameDataId)!.AllowedEvos;
        bool isReady = Party.TrueForAll(hero => (evolutions.Count == 0 || evolutions.Contains(hero.EvoId)) && Coliseums.GetMercenaryStatus(hero.ID)?.Energy != 0);
        if (!IsOpen("Coliseum") || !Coliseums.CanBattleInColiseum(coliseum) || !isReady || !GameCurrency.UserCanBuy(coliseum.GetGameData()!.EntryCost))
            return;
        if (Coliseums.UserColiseum.GetUserColiseumProgress(coliseum.Id) == null)
            Call(done => Coliseums.JoinColiseum(coliseum.Id, done));
        Call(done => Coliseums.FindOpponents(coliseum.Id, PartyIds, done));
        Fight(StartColiseum(coliseum.Id, Coliseums.UserColiseum.Progress[coliseum.Id].Opponents[0], PartyIds));
        Call<List<Coliseum>>(Coliseums.GetAllColiseums);
    });

    /// <summary>Takes the free slots, buys one talent, and mans the empty slots.</summary>
    protected void BuildCastle() => Step("build the castle", () =>
    {
        var slots = Tables.CastleTalentSlots.Items.FindAll(slot => Tables.CastleSections.FindByPK(slot.Section)!.LevelRequirement <= Stat.Level);
        foreach (var slot in slots.Where(slot => slot.Cost == 0 && CastleHelper.GetTalentSlotState(Castle.Castle, slot.ID) == TalentSlotConfig.SlotState.Buy))
            Call<Castle>(done => Castle.BuyTalentSlot(slot.ID, done));
        var forSale = Tables.CastleTalents.Items.Where(talent => CastleHelper.GetTalentState(Castle.Castle, talent.ID) == TalentConfig.State.Buy);
        if (forSale.FirstOrDefault(talent => talent.Cost <= Stat.SoftCurrency) is { } bought)
            Call<Castle>(done => Castle.UnlockTalent(bought.ID, done));
        slots.FindAll(slot => Castle.Castle.Talents.Equipped.ContainsKey(slot.ID)).ForEach(FillSlot);
        Call(CastleEditor.Save);
    });

    protected void LaySiege() => Step("lay a siege", () =>
    {
        if (!IsOpen("CastleSiege") || Stat.PVP.EnergyLeft == 0 || Stat.SoftCurrency < Tables.Constants.GetIntConstant("siege_find_opponent_cost", 0))
            return;
        Call<Siege>(Sieges.CreateEmptySiege);
        Call<Siege>(done => Sieges.RegisterPartyAndGetOpponent(PartyIds, [], done));
        Call<Castle>(Castle.GetCastle);
        Fight(StartSiege());
        Call<List<Battle<SiegeBattlePayload>>>(Sieges.GetSiegeDefenseHistory);
    });

    private static List<ChapterLevelData> OpenLevels(string gameMode) =>
        Tables.ChapterLevels.Items.FindAll(level => level.GameMode == gameMode && Campaigns.GetUserCampaignLevel(level.ID) != null);

    protected static bool IsOpen(string feature) => Stat.Level >= Tables.FeatureUnlock.FindByPK(feature)!.LevelRequirement;

    private static bool CanAfford(ChapterLevelData level) => Stat.PVE.EnergyLeft >= level.Cost && GameCurrency.UserCanBuy(level.AdditionalCost);

    private static void FillSlot(CastleTalentSlotsData slot)
    {
        var castle = CastleEditor.LocalCastle;
        if (slot.Type == 0 && !castle.MercenaryIds.ContainsKey(slot.ID) && PartyIds.Except(castle.MercenaryIds.Values).FirstOrDefault() is { } heroId)
            CastleEditor.LocalEquipMercenary(slot.ID, heroId);
        var unused = castle.Talents.Unlocked.Keys.Except(castle.Talents.Equipped.Values).Select(Tables.CastleTalents.FindByPK);
        if (CastleHelper.IsSlotEmpty(castle, slot.ID) && unused.FirstOrDefault(talent => slot.CanEquipTalent(talent!)) is { } talent)
            CastleEditor.LocalEquipTalent(slot.ID, talent.ID);
    }

    [Snapshot]
    private static object CampaignProgress() => Campaigns.CampaignsByGameMode;

    [Snapshot]
    private static object OwnCastle() => Castle.Castle;

    /// <summary>Runs, rests and opponents change with the clock, so only what the player has earned must agree without a new fetch.</summary>
    [Snapshot]
    private static object TowerAndColiseumScores() => new
    {
        Tower.UserPitOfDespair!.BattleTimeMap,
        coliseums = Coliseums.UserColiseum.Progress.Values.Where(progress => Coliseums.IsColiseumAvailable(progress.CId))
            .Select(progress => new { progress.CId, progress.Points, progress.Streak }),
    };
}
