/*
 * Builds the data that is reported to the server after a campaign, siege or coliseum battle. Each
 * of these builders gets the shared fields from BuildPayload and then adds its own. They read the
 * live simulation, so they have to run before it is cleaned up.
 */
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Simulation;
using static Brask.Sarvik.CombatMode;

namespace Brask.Gameplay.Combat;

// The completion payload of each kind of battle.
public static partial class CombatMatchEndHandler
{
    /// <summary>
    /// Keeps the order of the hero list, so a position here matches the key that BuildPartyMights
    /// gives the same hero.
    /// </summary>
    public static List<string> BuildPartyList(CombatModeConfig config) => config.Player.Mercs.ConvertAll(hero => hero.ID);

    /// <param name="talismans">The talismans of the party's owner; null for the player's own.</param>
    /// <returns>Each hero's might by party position.</returns>
    public static Dictionary<int, int> BuildPartyMights(List<UserMercenary> party, List<Talisman>? talismans) =>
        party.Index().ToDictionary(
            member => member.Index,
            member => MightUtility.GetMight(member.Item, talismans?.FindAll(talisman => member.Item.EquippedTalismans.Contains(talisman.Id))));

    public static CompleteCampaignData BuildCampaignPayload(CombatGameManager battle, SimEvent.EndMatchInfo info)
    {
        var payload = BuildPayload<CompleteCampaignData>(battle, info);
        payload.LevelInput = battle.GameConfig.LevelInput;
        // GetStarResults only reads the counters, so the end of the match must have been counted
        // before this runs.
        payload.Stars = CombatStatsManager.Instance?.GetStarResults() ?? [];
        payload.LootIndexes = battle.Sim.Loot.OpenedLootIndices;
        if (battle.GameConfig.CombatModeType == CombatModeTypes.TOWERDUNGEON)
        {
            // Fallen heroes have left the simulation.
            payload.MercHealth = new(info.playerHealth);
            // TryAdd leaves recorded values alone and fills in the missing ones: with a party of A
            // and B and a health of 40 recorded for A, the result is A 40 and B 0.
            foreach (string id in payload.Party)
                payload.MercHealth.TryAdd(id, 0);
        }
        return payload;
    }

    public static CompleteSiegeData BuildSiegePayload(CombatGameManager battle, SimEvent.EndMatchInfo info, Siege? siege)
    {
        var payload = BuildPayload<CompleteSiegeData>(battle, info);
        payload.UserMight = BuildPartyMights(battle.GameConfig.Player.Mercs, null);
        // Without a siege the opponent's party counts as empty, and so does this dictionary.
        payload.OpponentMight = BuildPartyMights(siege?.OpponentMercenaries ?? [], siege?.OpponentTalismans);
        payload.SectionRewardIndexes = battle.Sim.Dungeon.GetCompletedRoomIndexes();
        return payload;
    }

    public static CompleteColiseumPayload BuildColiseumPayload(CombatGameManager battle, SimEvent.EndMatchInfo info)
    {
        var payload = BuildPayload<CompleteColiseumPayload>(battle, info);
        // Null when the battle has no coliseum input; GetColiseumPoints and FindColiseumProgress
        // accept that.
        payload.CId = battle.GameConfig.ColiseumInput?.ColiseumId;
        payload.Stars = [];
        return payload;
    }

    private static T BuildPayload<T>(CombatGameManager battle, SimEvent.EndMatchInfo info) where T : CompleteBattlePayload, new()
    {
        // The replay and the player's state are taken at this moment, and the state must hold at
        // least one player.
        var payload = new T
        {
            BattleId = battle.GameConfig.BattleId,
            ReplayData = SimReplay.Record(battle.Sim),
            Party = BuildPartyList(battle.GameConfig),
            Result = (int)info.resultType,
            GameEventLog = info.gameEventLog,
            SimPlayer = battle.Sim.CurrentState.players[0],
        };
        DecorateCompleteBattlePayload(battle, payload);
        return payload;
    }

    /// <summary>
    /// The simulation's logs are attached only while SaveSimInput is on.
    /// </summary>
    private static void DecorateCompleteBattlePayload(CombatGameManager battle, CompleteBattlePayload payload) =>
        payload.SimLogs = CombatGameManager.SaveSimInput ? battle.Sim.LogController : null;
}
