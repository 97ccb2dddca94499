/*
 * Exchanges the siege mode's data with the server: creating a siege, getting opponents, using
 * talents, and reading boards, defenses and replays. These calls go straight to siege paths.
 * Finishing a battle goes through the BattleService from the ServiceLocator instead, so that
 * service has to be registered by then.
 */
using Brask.Client.Model;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Newtonsoft.Json.Linq;

namespace Brask.Client.Service;

public sealed class SiegeService : BaseService
{
    public Task<CreateEmptySiegeResponse?> CreateEmptySiege() => DefaultGetHelper<CreateEmptySiegeResponse>("/siege/create-empty-siege", body: null);

    /// <summary>
    /// Sends the party and the attack talents together and gets the opponent as a Siege, the same
    /// type that GetNextSiege returns without sending either.
    /// </summary>
    public Task<Siege?> RegisterPartyAndGetOpponent(List<string> partyIds, List<string> attackTalentsIds) =>
        DefaultPostHelper<Siege>("/siege/set-party-and-get-opponent", new { party = partyIds, attackTalents = attackTalentsIds });

    public Task<Siege?> GetNextSiege() => DefaultGetHelper<Siege>("/siege/get-next-opponent", body: null);

    public Task<List<Battle<SiegeBattlePayload>>?> GetSiegeDefenseHistory() =>
        DefaultGetHelper<List<Battle<SiegeBattlePayload>>>("/siege/get-defense-history", body: null);

    /// <param name="previousId">The previous season whose board the caller holds.</param>
    public Task<LeaderBoardsResponse?> GetLeaderBoards(string? previousId) =>
        DefaultGetHelper<LeaderBoardsResponse>("/siege/getLeaderBoards", new { previousId });

    public Task<Siege?> RechargeTalent(string id) => DefaultPostHelper<Siege>("/siege/recharge-talent", new { talentId = id }, once: true);

    public Task<EspionageResult?> UseEspionage(string id) => DefaultGetHelper<EspionageResult>("/siege/use-attack-talent", new { talentId = id });

    /// <summary>
    /// Leaves the replay as raw JSON, so the caller has to parse it.
    /// </summary>
    public Task<JObject?> GetSiegeReplay(string battleId) => DefaultPostHelper<JObject>("/siege/getSiegeReplay", new { battleId });

    /// <summary>
    /// The mode and the two type arguments belong together: they tell the shared battle code which
    /// data goes out and which payload comes back.
    /// </summary>
    public Task<CompleteBattleResponse<CompleteSiegeResponsePayload>?> CompleteSiegeBattleAsync(CompleteSiegeData data) =>
        ServiceLocator.Require<BattleService>().CompleteBattleAsync<CompleteSiegeData, CompleteSiegeResponsePayload>(CombatModeTypes.SIEGE, data);
}
