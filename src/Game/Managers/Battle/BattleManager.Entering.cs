using Brask.Client.Gamedata;
using Brask.Client.Service;
using Brask.Simulation;
using static Brask.Sarvik.CombatMode;

namespace Brask.Sarvik.Managers;

// Entering a battle that the server has accepted.
public sealed partial class BattleManager
{
    /// <summary>Enters a campaign, timed-dungeon or tower battle.</summary>
    public static void OnStartBattle(
        StartBattleResponse<StartCampaignResponsePayload> campaignPayload,
        List<string> party,
        ChapterLevelData levelModel,
        LevelInput levelInput,
        string? supportId) => Enter(BattleConfigs.ForLevel(campaignPayload, party, levelModel, levelInput, supportId));

    public static void OnStartSiegeBattle(StartBattleResponse<StartSiegeResponsePayload> siegeResponse, StartSiegeBattlePayload siegeBattlePayload)
    {
        Sieges.Siege = siegeResponse.Payload!.UpdatedSiege;
        Enter(BattleConfigs.ForSiege(siegeResponse, siegeBattlePayload.Path));
    }

    /// <param name="debug">Has no effect.</param>
    public static void OnStartColiseumBattle(
        string coliseumBattleId,
        List<string> party,
        int maxMercs,
        ColiseumInput coliseumInput,
        int seed,
        List<SimModifierModel>? modifiers,
        bool debug = false) => Enter(BattleConfigs.ForColiseum(coliseumBattleId, [.. party.Take(maxMercs)], coliseumInput, seed, modifiers));

    /// <summary>The party attacks the player's own castle as it is being edited. The server is not involved.</summary>
    /// <param name="attackPath">Room ids; null takes the way over the courtyard.</param>
    public static void StartTestSiegeBattle(List<string>? attackPath) =>
        Enter(BattleConfigs.ForTestSiege(attackPath ?? ["maingate", "courtyard", "drawbridge", "keep"]));

    private static void Enter(CombatModeConfig config) =>
        GameModeManager.Instance?.SetMode(GameModeManager.GameModeType.CombatMode, config, forceLoad: true);
}
