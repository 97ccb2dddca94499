using Brask.Events;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Engine;
using static Brask.Events.GameEventsConstants;
using static Brask.Simulation.SimSystem;

namespace Brask.Gameplay.Combat;

// From the simulation's last tick to the result screens. The server call runs while the ending plays.
public sealed partial class CombatGameManager
{
    private static readonly Dictionary<string, string> tutorialCatchUps = new()
    {
        ["campaign_normal_ch0_1"] = "01",
        ["campaign_normal_ch0_2"] = "02",
    };

    private SimEvent.EndMatchInfo? endMatchInfo;
    private Move? _leaderVictoryMove;

    /// <summary>What is said after the victory.</summary>
    private string? closingDialogue;

    private static GlobalNotifierManager? Notifier => ServiceLocator.Get<GlobalNotifierManager>();

    /// <summary>Whether a win of this level goes on without result screens.</summary>
    public bool ShouldSkipResults() => IsLevelListedIn("skip_results_level_ids");

    /// <summary>Whether a loss restarts this level at once. That ends with the player's first star on it.</summary>
    public bool ShouldReplayOnLoss() =>
        ServiceLocator.Get<CampaignManager>()?.GetUserCampaignLevel(GameConfig.LevelDataID)?.HasAStar() != true
        && IsLevelListedIn("loss_replay_level_ids");

    /// <returns>The text id of the failed mission's title; empty when no mission failed.</returns>
    public string GetCurrentFailedMissionLoc() => Sim.Dungeon.DefeatMission?.Config.LocTitle ?? "";

    /// <returns>The text id of the failed mission's defeat line; empty when no mission failed.</returns>
    public string GetCurrentFailedMissionDefeatLoc() => Sim.Dungeon.DefeatMission?.Config.LocDefeat ?? "";

    /// <summary>Always null: the battle keeps no siege talents for the talent callouts.</summary>
    public List<SimInputCreator.TalentInput>? GetSiegeTalents() => null;

    /// <summary>
    /// Plays the effects that the leader's character brings for its victory. So far none brings any: the gesture itself is
    /// played by the cinematic.
    /// </summary>
    /// <returns>Whether it has any.</returns>
    public bool PlayVictoryMoveForLeader()
    {
        var leader = Sim.AgentController.GetLeaderAgentForTeam(SimAgentController.PLAYER_TEAM);
        _leaderVictoryMove = leader == null ? null : ActorManager.GetActor(leader)?.AnimControl?.PlayFXByAnimName("an_chr_victory");
        return _leaderVictoryMove != null;
    }

    private void UpdateVictoryMove()
    {
        if (_leaderVictoryMove.Live() is not { } move)
            return;
        move.UpdateState(Clock.Delta);
        if (move.CurrentTime < move.fxPlayDuration)
            return;
        move.CleanUp();
        move.Object.Destroy();
        _leaderVictoryMove = null;
    }

    private bool IsLevelListedIn(string constant) =>
        GameConfig.LevelDataID != "" && Gamedata.Constants.GetStringListConstant(constant)?.Contains(GameConfig.LevelDataID) == true;

    private void StopStepping(SimEvent.EndMatchInfo info)
    {
        endMatchInfo = info;
        GameTickManager.Instance?.UnregisterTickUpdate(UpdateSimTick, TickRate);
        foreach (var actor in ActorManager.GetAllActors())
        {
            actor.AnimControl?.ClearAttackStates();
            actor.SkillController?.CleanUp();
        }
    }

    private async Task OnMatchEnd(SimEvent.EndMatchInfo info)
    {
        try
        {
            BeginEnding();
            var presentation = closingDialogue is { Length: > 0 } dialogue ? PresentEndingAfter(dialogue, info) : StartEndingPresentation(info);
            if (IsReplay)
                Cleanup(changeMode: true);
            else
                await ReportAndShowResult(info, presentation);
        }
        catch (Exception) when (isCleanedUp || Destroyed || App.Quitting)
        {
            // The battle was left during its ending; whoever left it has chosen where to go.
        }
        catch (Exception failure)
        {
            LogManager.LogError($"Error completing battle! e={failure.Message}");
            WindowsManager.FadeIn(null);
            Cleanup(changeMode: true);
        }
        finally
        {
            Notifier?.Unpause();
        }
    }

    private void BeginEnding()
    {
        ChangeState(GameStates.ENDING);
        HasMatchEnded = true;
        AllowInput = false;
        SaveAutoControls();
        FtueManager.CompleteLevelTutorial();
        CatchUpTutorial();
        ServiceLocator.Get<IAnalyticsManager>()?.ReportEvent(new MoveType_AnalyticEvent(AutoControl.ToString(), GameConfig.LevelInput));
        if (Sim.IsAutoMove)
            ServiceLocator.Get<HapticsController>()?.VibrateHeavy();
        Notifier?.Pause();
    }

    private void CatchUpTutorial()
    {
        if (!tutorialCatchUps.TryGetValue(GameConfig.LevelDataID, out string? number))
            return;
        int step = Sim.GameDataProvider.GetNumericalConstant($"fte_catchup_fte_step_{number}");
        if (step >= 0 && Sim.GameDataProvider.GetConstant($"fte_catchup_fte_sequence_{number}") is { } sequence)
            FtueManager.CatchUp(sequence, step, evenIfCompleted: true);
    }

    /// <summary>The server hears of the victory meanwhile, so it counts even if the game is closed during the dialogue.</summary>
    private async Task PresentEndingAfter(string dialogue, SimEvent.EndMatchInfo info)
    {
        await Run(WaitForDialogue()).Task;
        await StartEndingPresentation(info);

        IEnumerator<Wait> WaitForDialogue()
        {
            bool isOver = false;
            DialogManager.PlayDialogue(dialogue, () => isOver = true, loadEmptyScene: false);
            yield return Wait.Until(() => isOver);
        }
    }

    private Task StartEndingPresentation(SimEvent.EndMatchInfo info)
    {
        if (!ShouldSkipResults())
            EnableBackButton(false);
        if (Sim.MatchTimedOut)
            return Task.CompletedTask;
        PerformanceStats.Instance?.SubmitFPSData(LastLevelLoadTime, DungeonManager.CurrentSceneName);
        return Run(DungeonManager.HandleMatchEnd(this, info)).Task;
    }

    private async Task ReportAndShowResult(SimEvent.EndMatchInfo info, Task presentation)
    {
        var serverCall = CombatMatchEndHandler.HandleMatchEnd(this, info);
        await presentation;
        if (!serverCall.IsCompleted)
            await WaitBehindLoadingView(serverCall, fade: info.resultType != ResultTypes.RETREAT);
        var result = await serverCall ?? throw new InvalidOperationException("The battle has no result.");
        if (!isCleanedUp && !TryCustomHandleCampaignResults(result, info))
            GameEventsManager.Instance.BroadcastMessage(ON_EVENT_MATCH_RESULTS, result);
    }

    private static async Task WaitBehindLoadingView(Task serverCall, bool fade)
    {
        if (fade)
            WindowsManager.FadeOutQueued(null);
        using (WindowsManager.HoldLoading(LoadingViewType.SERVER))
            await serverCall;
        if (fade)
            WindowsManager.FadeInQueued(null);
    }

    /// <returns>True when the result needs no result screens.</returns>
    private bool TryCustomHandleCampaignResults(CompleteBattleResult result, SimEvent.EndMatchInfo info)
    {
        if (result is CompleteSiegeResult or CompleteColiseumResult)
            return false;
        if (info.resultType == ResultTypes.RETREAT)
            return true;
        result.MatchResult = info.resultType;
        return info.resultType == ResultTypes.WIN ? TrySkipResults() : TryRestartLevel();
    }

    private bool TrySkipResults()
    {
        if (!ShouldSkipResults())
            return false;
        GameEventsManager.Instance.BroadcastMessage(ON_COMBAT_RESULTS_SKIPPED);
        return true;
    }

    private bool TryRestartLevel()
    {
        // A developer's battle was not started by the server, so the server can't restart it.
        if (GameConfig.CombatModeType == CombatModeTypes.NONE || !ShouldReplayOnLoss())
            return false;
        LoadBattleLevel(LevelData, OnErrorLoadingLevel: () => Cleanup(changeMode: true));
        return true;
    }
}
