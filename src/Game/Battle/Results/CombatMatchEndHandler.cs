/*
 * Takes a finished battle, reports it and produces the result that the caller shows.
 * HandleMatchEnd chooses a handler by the kind of battle. Battles without a mode, castle tests,
 * and siege or coliseum battles without a battle id are answered locally from the end info. The
 * others build a payload and send it through Report, which repeats the call after failures that
 * may pass.
 */
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Engine;
using static Brask.Simulation.SimSystem;

namespace Brask.Gameplay.Combat;

/// <summary>Reports a finished battle to the server and returns the outcome for the result screens.</summary>
public static partial class CombatMatchEndHandler
{
    private const float LOST_SIEGE_DELAY = 2.2f;

    /// <returns>Null for an unknown kind of battle.</returns>
    public static async Task<CompleteBattleResult?> HandleMatchEnd(CombatGameManager battle, SimEvent.EndMatchInfo info)
    {
        switch (battle.GameConfig.CombatModeType)
        {
            case CombatModeTypes.NONE:
                return HandleNone(info);
            case CombatModeTypes.CAMPAIGN or CombatModeTypes.TIMEDUNGEON or CombatModeTypes.TOWERDUNGEON:
                return await HandleCampaignAsync(battle, info);
            case CombatModeTypes.SIEGE:
                return await HandleSiegeAsync(battle, info);
            case CombatModeTypes.COLISEUM_APVP:
                return await HandleColiseumAsync(battle, info);
            // The caller has to cope with null here, as no result is made up for an unknown kind.
            default:
                LogManager.LogError($"Unknown Type of CombatMode: {battle.GameConfig.CombatModeType}");
                return null;
        }
    }

    private static CompleteBattleResult HandleNone(SimEvent.EndMatchInfo info)
    {
        CombatDesyncTester.ResimTestForDesync();
        return new() { MatchResult = info.resultType };
    }

    private static Task<CompleteBattleResult> HandleCampaignAsync(CombatGameManager battle, SimEvent.EndMatchInfo info)
    {
        // Built once and outside the lambda, so each repeated send carries the same replay, stars
        // and loot.
        var payload = BuildCampaignPayload(battle, info);
        CachePartyBeforeRewards(battle);
        return Report(battles => battles.CompleteBattleAsync<CompleteCampaignResponsePayload>(battle.GameConfig.CombatModeType, payload));
    }

    private static async Task<CompleteSiegeResult> HandleSiegeAsync(CombatGameManager battle, SimEvent.EndMatchInfo info)
    {
        // Read before the delay, during which the battle may be left and its simulation cleaned up.
        int duration = battle.Sim.TotalSeconds;
        // A null payload marks a siege that the server isn't told about: a castle test or a battle
        // without an id.
        var payload = battle.GameConfig.IsCastleTest || IsUnknownToServer(battle)
            ? null
            : BuildSiegePayload(battle, info, ServiceLocator.Require<SiegeManager>().Siege);
        // Anything but a win is held back for 2.2 seconds of real time before it is reported.
        if (info.resultType != ResultTypes.WIN)
            await App.Run(WaitRealSeconds(LOST_SIEGE_DELAY)).Task;

        // Has to come before the send, because the answer may change the heroes that are copied
        // here.
        CachePartyBeforeRewards(battle);
        var result = payload == null
            ? new CompleteSiegeResult { MatchResult = info.resultType }
            : await Report(battles => battles.CompleteSiegeBattleAsync(payload));
        result.MatchDuration = duration;
        return result;
    }

    private static async Task<CompleteColiseumResult> HandleColiseumAsync(CombatGameManager battle, SimEvent.EndMatchInfo info)
    {
        // Nothing is sent for such a battle, so the point difference and the lost streak keep
        // their defaults.
        if (IsUnknownToServer(battle))
            return new() { MatchResult = info.resultType, MatchDuration = battle.Sim.TotalSeconds };
        var payload = BuildColiseumPayload(battle, info);
        // Points and streak must be read before the report, since the result is measured against
        // the progress found afterwards: 120 points before and 135 after give a difference of 15.
        int pointsBefore = GetColiseumPoints(payload.CId);
        int streakBefore = FindColiseumProgress(payload.CId)?.Streak ?? 0;
        var result = await Report(battles => battles.CompleteColiseumBattleAsync(payload));
        result.MatchDuration = battle.Sim.TotalSeconds;
        result.DeltaPoints = GetColiseumPoints(payload.CId) - pointsBefore;
        // A streak counts as lost only if the progress exists and now stands at 0. A streak of 4
        // that becomes 0 gives 4; one that becomes 5 gives 0.
        result.LostStreak = FindColiseumProgress(payload.CId) is { Streak: 0 } ? streakBefore : 0;
        return result;
    }

    /// <summary>While the server is away or its disk is full, the battle waits: each time the player has confirmed the message, the result is sent again.</summary>
    private static async Task<T> Report<T>(Func<BattleManager, Task<T>> send)
    {
        // Ends with a result or an exception. Failures that CanBeRepeated rejects, and exceptions
        // of other types, go straight to the caller.
        while (true)
        {
            try
            {
                // The await must stay inside the try: if the bare task were returned, its failure
                // would bypass the catch.
                return await send(ServiceLocator.Require<BattleManager>());
            }
            catch (ServiceException failure) when (CanBeRepeated(failure.Error))
            {
                // A full disk opens no dialog here; the wait below then applies to whatever alert
                // is already showing.
                if (failure.Error.IsConnectionLost)
                    OfferToSendAgain();
                await App.Run(WaitForConfirmation()).Task;
                // Something worse has happened meanwhile.
                if (!CombatGameManager.IsUnderWay)
                    throw;
            }
        }
    }

    /// <summary>
    /// With no close button, the choice is to retry or to quit. Retrying needs no action of its
    /// own, because WaitForConfirmation watches for the alert to disappear.
    /// </summary>
    private static void OfferToSendAgain() => Alert.Show(new()
    {
        Title = Texts.Localize("ID_RESULT_WAITS_TITLE"),
        Message = Texts.Localize("ID_RESULT_WAITS_TEXT"),
        ShowClose = false,
        ButtonConfigs =
        [
            Alert.GetContinueButton("ID_BOOT_RETRY", action: null),
            new() { PrefabName = Alert.GENERIC_RED_BUTTON_PREFAB, ButtonText = Texts.Localize("ID_QUITGAME_QUIT"), Order = -1, ButtonAction = App.Quit },
        ],
    });

    /// <summary>
    /// Once the battle is no longer under way nothing is repeated. Report checks this again after
    /// its wait, during which the battle may have ended.
    /// </summary>
    private static bool CanBeRepeated(ResponseError error) =>
        CombatGameManager.IsUnderWay && (error.IsConnectionLost || error.message == ResponseError.DISK_FULL);

    private static IEnumerator<Wait> WaitForConfirmation()
    {
        // Gives an alert time to appear, as one that isn't open yet would pass for confirmed. It
        // also spaces out the repeats when no alert comes up.
        yield return Wait.RealSeconds(1);
        // Waits until no alert is left, including those opened by other code.
        yield return Wait.Until(() => Scenes.All<AlertController>().Count == 0);
    }

    private static bool IsUnknownToServer(CombatGameManager battle) => string.IsNullOrEmpty(battle.GameConfig.BattleId);

    /// <summary>
    /// A missing manager, id or progress counts as 0 points, so the difference can be computed even
    /// for a first battle.
    /// </summary>
    internal static int GetColiseumPoints(string? coliseumId) => FindColiseumProgress(coliseumId)?.Points ?? 0;

    private static UserColiseumProgress? FindColiseumProgress(string? coliseumId) =>
        ServiceLocator.Get<ColiseumManager>()?.UserColiseum.GetUserColiseumProgress(coliseumId ?? "");

    /// <summary>Keeps copies of the heroes from before the server's answer is merged. So far no screen reads them.</summary>
    private static void CachePartyBeforeRewards(CombatGameManager battle)
    {
        var heroes = ServiceLocator.Get<MercenaryManager>();
        heroes?.UpdateCache(heroes.GetUserMercenariesByIdAsDict(BuildPartyList(battle.GameConfig)));
    }

    /// <summary>
    /// Wraps the delay as a routine, so that async code can await it through App.Run.
    /// </summary>
    private static IEnumerator<Wait> WaitRealSeconds(float seconds)
    {
        yield return Wait.RealSeconds(seconds);
    }
}
