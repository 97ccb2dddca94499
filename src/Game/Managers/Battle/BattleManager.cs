/*
 * Passes battle starts and completions to BattleService, sieges to SiegeService, and spreads what
 * the answers hold over the other managers. A start reports through its callback, while the
 * completions are tasks that throw when the answer has no payload. The three completions share
 * Apply, which first updates inventory and heroes through UpdateClientAfterBattle and then builds
 * the result with the outcome and rewards. Each completion then adds what belongs to its own mode,
 * such as campaign progress, siege influence or coliseum standing.
 */
using Brask.Client;
using Brask.Client.Service;
using Brask.Events;
using Brask.Pellam.Services;
using static Brask.Simulation.SimSystem;

namespace Brask.Sarvik.Managers;

/// <summary>Starts and completes battles on the server, and hands what they bring to the other managers.</summary>
public sealed partial class BattleManager
{
    /// <summary>
    /// Looked up at each access, as are the two managers below, so this class keeps no reference of
    /// its own to any of them.
    /// </summary>
    private static BattleService Service => ServiceLocator.Require<BattleService>();

    private static MercenaryManager Heroes => ServiceLocator.Require<MercenaryManager>();

    private static SiegeManager Sieges => ServiceLocator.Require<SiegeManager>();

    /// <exception cref="ArgumentException">The text names no kind of battle.</exception>
    public static CombatModeTypes ConvertStringToCombatModeTypes(string combatMode) =>
        Enum.Parse<CombatModeTypes>(combatMode.ToUpperInvariant());

    public void StartBattle<TPayload, TResponse>(
        CombatModeTypes gameMode, TPayload data, Action<ResponseError?, StartBattleResponse<TResponse>?> callback)
        where TPayload : StartBattlePayload
        where TResponse : StartBattleResponsePayload => Service.StartBattle<TPayload, TResponse>(gameMode, data, (error, response) =>
    {
        // An answer without a payload counts as a failure even when the service reports none. With
        // a null error and a null payload, the player sees the processing error and the callback
        // gets that error with a null response.
        if (error == null && response?.Payload == null)
        {
            error = ClientUtils.ProcessingError();
            ClientErrorManager.ShowErrorMessage(error.message);
        }
        // The callback runs before the support heroes are asked for again, so it must not count on
        // their new state.
        callback.Complete(error, response);
        // The borrowed hero now has a cooldown.
        if (error == null && !string.IsNullOrEmpty(data.SupportId))
            Heroes.GetSupportIds();
    });

    /// <summary>Completes a campaign, timed-dungeon or tower battle.</summary>
    public async Task<CompleteBattleResult> CompleteBattleAsync<T>(CombatModeTypes gameMode, CompleteBattlePayload data)
        where T : CompleteBattleResponsePayload
    {
        var response = await Service.CompleteBattleAsync<CompleteBattlePayload, T>(gameMode, data);
        // Checked before anything is applied, so a missing payload leaves inventory, heroes and
        // campaigns untouched.
        if (response?.Payload == null)
            throw new InvalidOperationException("Complete Battle Payload is null!");
        var result = Apply<CompleteBattleResult>(response);
        if (gameMode is CombatModeTypes.SIEGE or CombatModeTypes.COLISEUM_APVP)
            throw new InvalidOperationException("You shouldn't be calling this to finish Siege or coliseum!");
        if (gameMode is CombatModeTypes.CAMPAIGN or CombatModeTypes.TIMEDUNGEON)
        {
            // Replaces the campaigns that the payload lists as updated, including the selected
            // one. A payload of another type than CompleteCampaignResponsePayload changes nothing
            // there.
            ServiceLocator.Require<CampaignManager>().UpdateClientAfterBattle(response);
            // Also false when T is another payload type, because the pattern then doesn't match.
            result.FirstTimeComplete = response.Payload is CompleteCampaignResponsePayload { FirstTimeComplete: true };
        }
        return result;
    }

    public async Task<CompleteSiegeResult> CompleteSiegeBattleAsync(CompleteSiegeData data)
    {
        var response = await ServiceLocator.Require<SiegeService>().CompleteSiegeBattleAsync(data);
        // The pattern fails for a null response as well as for a null payload. The throw comes
        // before any change, so the current siege is still set afterwards.
        if (response?.Payload is not { } payload)
            throw new InvalidOperationException("Complete Siege Battle Payload is null!");
        // A null history is left null, and the match is then not recorded here.
        Sieges.SiegeAttackHistory?.Add(payload.SiegeMatch);
        var result = Apply<CompleteSiegeResult>(response);
        result.DeltaInfluences = payload.DeltaInfluences;
        // Has to be read before the siege is cleared on the next line. The level is 0 when there
        // is no siege or no opponent info.
        result.OpponentLevel = Sieges.Siege?.OpponentInfo?.Level ?? 0;
        // Ends the siege that OnStartSiegeBattle stored. It comes last because the result above
        // still needs it.
        Sieges.Siege = null;
        return result;
    }

    /// <summary>Leaves <see cref="CompleteColiseumResult.DeltaPoints"/> to the caller, who knows the points from before.</summary>
    public async Task<CompleteColiseumResult> CompleteColiseumBattleAsync(CompleteColiseumPayload data)
    {
        var response = await Service.CompleteBattleAsync<CompleteColiseumPayload, CompleteColiseumResponsePayload>(CombatModeTypes.COLISEUM_APVP, data);
        // A var pattern matches null too, so only a missing response or payload throws here; a
        // null UserColiseum would be handed on to StoreProgress.
        if (response?.Payload is not { UserColiseum: var progress })
            throw new InvalidOperationException("Complete Coliseum Battle Payload is null!");
        var result = Apply<CompleteColiseumResult>(response);
        ServiceLocator.Require<ColiseumManager>().StoreProgress(progress);
        return result;
    }

    /// <inheritdoc cref="BattleService.Revive"/>
    public Task<ReviveResponse?> Revive(CombatModeTypes gameMode, string battleID, string potionId) => Service.Revive(gameMode, battleID, potionId);

    /// <summary>The caller hands the rewards to <see cref="InventoryManager.UpdateClientWithDrops"/>.</summary>
    public Task<RaidResponse?> Raid(CombatModeTypes gameMode, RaidPayload payload) => Service.Raid(gameMode, payload);

    public void UpdateClientAfterBattle(ICompleteBattleResponse response)
    {
        // First, so that listeners still see the heroes as they were.
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_COMBAT_REWARDS_GIVEN);
        if (response.Rewards.Count > 0)
            InventoryManager.UpdateClientWithDrops(response.Rewards, "battle");
        // An empty party means that there is nothing to store, and the heroes then stay as they
        // are.
        if (response.Party.Count > 0)
            Heroes.UpdateMercenaries(response.Party);
    }

    /// <summary>
    /// Updates the other managers before the result exists, so a caller that gets a result can
    /// already read the new inventory and heroes.
    /// </summary>
    private TResult Apply<TResult>(ICompleteBattleResponse response) where TResult : CompleteBattleResult, new()
    {
        UpdateClientAfterBattle(response);
        // The cast doesn't check that ResultTypes defines the value that the server sent.
        return new() { MatchResult = (ResultTypes)response.BattleResult, Rewards = response.Rewards };
    }
}
