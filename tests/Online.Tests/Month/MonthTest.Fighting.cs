/*
 * Fights single battles for the month's steps and tests. A Start method asks the server to begin a
 * battle and turns its answer into a config; Fight plays that config in the simulation and hands
 * the outcome to Report, which sends it to the server. Report can also be called alone, to claim a
 * result without playing. The config carries the battle's id from start to report, so each one
 * belongs to a single started battle.
 */
using Brask.Client.Gamedata;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Gameplay.Combat;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Server;
using Brask.Simulation;
using static Brask.Sarvik.CombatMode;
using static Brask.Simulation.SimSystem;

namespace Brask.Tests.Month;

// Single battles through the managers. The real simulation fights them, without the battle mode and its screens.
public abstract partial class MonthTest
{
    protected static readonly List<string> CourtyardPath = ["maingate", "courtyard", "drawbridge", "keep"];

    /// <summary>
    /// These are looked up on every use and not kept in fields, so no test holds on to a manager of
    /// its own.
    /// </summary>
    protected static BattleManager Battles => Get<BattleManager>();
    protected static CampaignManager Campaigns => Get<CampaignManager>();
    protected static PODManager Tower => Get<PODManager>();
    protected static ColiseumManager Coliseums => Get<ColiseumManager>();
    protected static SiegeManager Sieges => Get<SiegeManager>();
    protected static ICastleManager Castle => Get<ICastleManager>();
    protected static ICastleEditManager CastleEditor => Get<ICastleEditManager>();
    /// <summary>
    /// Makes a new list on each read, in the order of the party, so changing it does not change the
    /// party.
    /// </summary>
    protected static List<string> PartyIds => Party.ConvertAll(hero => hero.ID);

    /// <returns>The tower's floor to fight next, also before the run is open; null when all are won.</returns>
    protected static ChapterLevelData? FindNextFloor() =>
        Tables.ChapterLevels.FindByPK(Tower.UserPitOfDespair!.ActiveLevelMap.FirstOrDefault(floor => !floor.Value.HasBeenPlayed).Key);

    protected static ChapterLevelData Level(string id) => Tables.ChapterLevels.FindByPK(id)!;

    /// <summary>
    /// Without a given party the current one fights.
    /// </summary>
    protected static StartCampaignPayload LevelPayload(ChapterLevelData level, List<string>? party = null, string? supportId = null) =>
        new(party ?? PartyIds, UICampaignHelper.PrepareForBattle(level)!, supportId);

    protected CombatModeConfig StartLevel(ChapterLevelData level, List<string>? party = null, string? supportId = null)
    {
        var payload = LevelPayload(level, party, supportId);
        var start = Call<StartBattleResponse<StartCampaignResponsePayload>>(done => Battles.StartBattle(payload.Level.GameMode, payload, done));
        // Takes party and level from the payload, so that the simulation gets exactly what the
        // server was told.
        return BattleConfigs.ForLevel(start, payload.Party, level, payload.Level, supportId);
    }

    /// <summary>Attacks the castle that the search has found.</summary>
    protected CombatModeConfig StartSiege()
    {
        var payload = new StartSiegeBattlePayload(PartyIds, CourtyardPath);
        var start = Call<StartBattleResponse<StartSiegeResponsePayload>>(done => Battles.StartBattle(CombatModeTypes.SIEGE, payload, done));
        // The start changes the siege on the server, so the manager must hold the updated one
        // before the battle is fought and reported.
        Sieges.Siege = start.Payload!.UpdatedSiege;
        return BattleConfigs.ForSiege(start, payload.Path);
    }

    protected CombatModeConfig StartColiseum(string coliseumId, ColiseumOpponent opponent, List<string> party)
    {
        var payload = new StartColiseumPayload(party, coliseumId, opponent.OpponentId);
        var start = Call<StartBattleResponse<StartColiseumResponsePayload>>(done => Battles.StartBattle(CombatModeTypes.COLISEUM_APVP, payload, done));
        var input = new ColiseumInput
        {
            ColiseumId = coliseumId,
            OpponentId = opponent.OpponentId,
            OpponentMercenaries = [.. opponent.Mercenaries.Values],
            OpponentTalismans = opponent.Talismans,
        };
        // Seed and modifiers come from the server's answer, while the opposing heroes and
        // talismans come from the opponent found before.
        return BattleConfigs.ForColiseum(start.BattleId, party, input, start.Payload!.Seed, start.Payload.Modifiers);
    }

    /// <summary>Plays a started battle on full auto and reports it.</summary>
    protected virtual CompleteBattleResult Fight(CombatModeConfig config)
    {
        var sim = AutoBattle.Create(CombatGameManager.CreateSimInput(config, new SimSystemClientGameDataProvider(Tables)), Tables);
        var skills = new SkillCounter();
        // Must be registered before the battle is played, as skills used earlier would not be
        // counted.
        new SimEventBridge(sim.EventManager).RegisterForEventType(skills, SimEventTypes.USE_SKILL);
        var end = AutoBattle.PlayToTheEnd(sim);
        // Report calls this after it has made the payload that fits the mode, so the battle is
        // over and its final numbers can be read.
        return Report(config, end.resultType, payload =>
        {
            payload.ReplayData = new(sim, "", "");
            payload.MercHealth = end.playerHealth;
            payload.LootIndexes = sim.Loot.OpenedLootIndices;
            // Stays null when the config names no known level, as there are no objectives to judge
            // then.
            payload.Stars = Tables.ChapterLevels.FindByPK(config.LevelDataID)?.StarObjectives.ToDictionary(star => star.Key, IsAchieved);
            (payload as CompleteSiegeData)?.SectionRewardIndexes = sim.Dungeon.GetCompletedRoomIndexes();
        });

        // Limits are inclusive: with a value of 60, a battle of 60 seconds earns the star and one
        // of 61 does not. Allies count when their health is above zero, and an unknown objective
        // is not achieved.
        bool IsAchieved(GamedataKeyValueStringInteger star) => star.Key switch
        {
            "COMPLETE_LEVEL" => true,
            "WIN_IN_X_SECONDS" => sim.TotalSeconds <= star.GetValue(),
            "X_ALLY_REMAINING" => end.playerHealth.Values.Count(health => health > 0) >= star.GetValue(),
            "USE_X_SKILLS" => skills.Count >= star.GetValue(),
            _ => false,
        };
    }

    /// <summary>Reports a started battle with the given result, whatever the simulation would make of it.</summary>
    protected CompleteBattleResult Report(CombatModeConfig config, ResultTypes result, Action<CompleteBattlePayload>? fill = null)
    {
        // Sieges and the coliseum have their own calls and payloads; every other mode is reported
        // like a campaign level.
        return config.CombatModeType switch
        {
            CombatModeTypes.SIEGE => Await(Battles.CompleteSiegeBattleAsync(Fill(new CompleteSiegeData()))),
            CombatModeTypes.COLISEUM_APVP => Await(Battles.CompleteColiseumBattleAsync(Fill(new CompleteColiseumPayload()))),
            var mode => Await(Battles.CompleteBattleAsync<CompleteCampaignResponsePayload>(mode, Fill(new CompleteCampaignData()))),
        };

        T Fill<T>(T payload) where T : CompleteBattlePayload
        {
            (payload.BattleId, payload.Result) = (config.BattleId, (int)result);
            // Runs after id and result are set. Without it the payload carries just these two,
            // which is enough to report a result that was never played.
            fill?.Invoke(payload);
            return payload;
        }
    }

    private sealed class SkillCounter : ISimEventListener
    {
        public int Count { get; private set; }

        /// <summary>
        /// Counts skills of the party's own heroes only; an event without an agent, or from anyone
        /// else, adds 0. The kind of event is not checked here, because the listener is registered
        /// for used skills alone.
        /// </summary>
        public void OnSimEvent(SimEvent e) => Count += e.Agent?.Registers is SimMercAgentRegisters { IsPartyHero: true } ? 1 : 0;
    }
}
