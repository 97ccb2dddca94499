/*
 * Carries out the last part of a step: PlayMedium picks a dialogue, an animation, a download or a
 * level load from the step's data, in that order. These paths lead to StartNextStep, mostly as a
 * callback, which advances only while that step is still the running one, so a late callback can't
 * move another step on. If the step is parked by then, it is marked as done instead.
 * CheckLevelLoad also serves steps that are skipped.
 */
using Brask.Client.Gamedata;
using Brask.Gameplay.Combat;
using Brask.Pellam.Services;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Sarvik.Managers;

// A step plays one medium at most, or loads a level.
public sealed partial class FtueManager
{
    private const string LevelLoadHub = "HUB";
    private const string CoreDownload = "DLC_Core";
    private const string GameDownload = "DLC_Game";

    private void PlayMedium(FtueStep step)
    {
        var data = step.Data;
        if (data.DialogId != "")
            PlayDialogue(step);
        else if (data.VideoId != "")
            PlayAnimation(step);
        else if (data.DLCId is CoreDownload or GameDownload && ServiceLocator.Get<IGameDLCService>() is { } downloads)
            WaitForDownload(step, downloads);
        else
        {
            // A download step gets here when the service is missing; it then loads no level and
            // just goes on.
            if (data.DLCId == "")
                CheckLevelLoad(data);
            // Doesn't wait for the level: the next step begins while it may still be loading.
            StartNextStep(step);
        }
    }

    private void PlayDialogue(FtueStep step)
    {
        var hud = GameModeManager.Instance?.CurrentModeType == GameModeManager.GameModeType.CombatMode ? CombatHudManager.Instance : null;
        // Remembered for the callback, so that a HUD that was already hidden stays hidden after
        // the dialogue.
        bool hidesHud = hud is { HudVisible: true };
        if (hidesHud)
            hud!.SetHudVisibility(false, toggleIndicators: true, keepInteractive: false);
        DialogManager.PlayDialogue(step.Data.DialogId, () =>
        {
            if (hidesHud)
                hud.Live()?.SetHudVisibility(true, toggleIndicators: true, keepInteractive: false);
            Engine.Assets.ReleaseUnused(inBackground: true);
            StartNextStep(step);
        }, loadEmptyScene: false);
    }

    /// <summary>In a battle it first leaves that for an empty scene.</summary>
    private void PlayAnimation(FtueStep step)
    {
        if (CombatGameManager.Instance is not { } battle)
        {
            PlayAnimationSequence(step);
            return;
        }
        // The mode isn't changed here because SetMode does it next; a cancelled transition still
        // goes on to the next step.
        battle.Cleanup(changeMode: false);
        GameModeManager.Instance?.SetMode(
            GameModeManager.GameModeType.TransitionMode,
            new TransitionMode.Config { OnBeforeFadeIn = () => PlayAnimationSequence(step), OnCancelled = () => StartNextStep(step) });
    }

    private void PlayAnimationSequence(FtueStep step)
    {
        var window = WindowsManager.Open<FtuePlayAnimationController>(FtuePlayAnimationController.PATH, UILayer.POPUP, resourceLoad: true);
        // Without a window no completion callback would come, and the sequence would stand still.
        if (window == null)
            StartNextStep(step);
        window?.Init(new() { SequenceToPlay = step.Data.VideoId, OnAnimationComplete = () => StartNextStep(step) });
    }

    private void WaitForDownload(FtueStep step, IGameDLCService downloads)
    {
        // Only this download is started here; for the other one the step just blocks and shows
        // progress.
        if (step.Data.DLCId == GameDownload)
            downloads.StartDownload();
        downloads.BlockAndShowDLCProgress(() => StartNextStep(step));
    }

    private void CheckLevelLoad(FTEData step)
    {
        // A key that matches neither the hub nor a chapter level does nothing.
        if (step.LevelLoad == LevelLoadHub)
        {
            CombatGameManager.Instance?.Cleanup(changeMode: false);
            EnterHub(new());
        }
        else if (ServiceLocator.Get<IGamedataProvider>()?.Gamedata?.ChapterLevels.FindByPK(step.LevelLoad) is { } level)
        {
            Engine.Assets.ReleaseUnused();
            // Copied because the callback compares it only when loading fails: with 2 here and 3
            // by then, the failure is ignored.
            int restartsBefore = restarts;
            CombatGameManager.LoadBattleLevel(level, OnErrorLoadingLevel: () =>
            {
                // After a restart the tutorial has begun anew, and this level is no longer part of it.
                if (restarts == restartsBefore)
                    LeaveForHub();
            });
        }
    }

    /// <summary>The player must not be left in an empty scene when a level can't be started.</summary>
    private void LeaveForHub()
    {
        GiveUp();
        // With a window to open, the hub doesn't begin the same sequence again at once.
        var windows = new TransitionWindowsInfo();
        windows.AddWindowInfo(Const.MAIN_HUB_PREFAB, UILayer.SCREEN, config: null);
        EnterHub(new() { WindowsInfo = windows });
    }

    private static void EnterHub(HubMode.HubModeConfig config) => GameModeManager.Instance?.SetMode(GameModeManager.GameModeType.HubMode, config);
}
