/*
 * Connects the summary's buttons to the running battle, which is looked up at each use and may be
 * null. InitButtons, the last step of Init, decides whether a retreat is offered and whether the
 * countdown may press continue by itself. The first press on continue sets isContinuing, and from
 * then on neither a second press nor one on retreat gets through.
 */
using Brask.Events;
using Brask.Gameplay.Combat;
using Brask.Sarvik.Managers;
using Engine;
using static Brask.Simulation.SimSystem;

namespace Brask.Sarvik.UI;

// The ways on: the next room, the hub, or the retreat.
public sealed partial class SiegeResultsScreenController
{
    /// <summary>Names the tutorial that follows a lost siege.</summary>
    private const string SIEGE_LOSS_NEXT_FTE_STEP = "fte_siege_loss_next_fte_step";

    private const float CLOSE_DELAY_SECONDS = 0.5f;

    private bool isContinuing;

    private static CombatGameManager? Battle => CombatGameManager.Instance;

    [Handler]
    public void OnClickContinue()
    {
        StopAutoLoadIfRunning();
        if (isContinuing)
            return;
        isContinuing = true;
        if (RoomResult)
            GoToNextRoom();
        else if (config.MatchResult == ResultTypes.LOSS && FtueManager.InTutorial)
            ContinueTutorial();
        else
            Battle?.Cleanup(changeMode: true);
    }

    [Handler]
    public void OnClickRetreat()
    {
        if (isContinuing)
            return;
        // Otherwise the countdown could lead into the next room behind the open warning.
        StopAutoLoadIfRunning();
        WindowsManager.Open<ForfeitScreen>(Const.FORFEIT_SCREEN, UILayer.POPUP)?.Init(new()
        {
            Title = "ID_RETREAT_WARNING_HEADER",
            Description = IsTest ? "ID_CASTLE_TEST_LEAVE" : "ID_RETREAT_WARNING_DESC",
            ForfeitButtonText = "ID_BUTTON_RETREAT",
            OnQuit = () =>
            {
                Close();
                Battle?.Retreat();
                Battle?.DungeonManager.Retreat();
            },
        });
    }

    [Handler]
    public void StopAutoLoadIfRunning() => Get<AutoContinueCountdown>()?.StopIfRunning();

    private void InitButtons()
    {
        bool canRetreat = RoomResult && !FtueManager.InTutorial && Battle?.Sim.IsReplayPlayback != true;
        RetreatButton.SafeSetActive(canRetreat);
        // The back key must not lead into the next fight.
        if (canRetreat)
            RetreatButton?.Add<BackButtonEventController>();
        // Only a won siege in fully automatic play with rooms left goes on by itself. In other
        // cases the countdown gets null instead of a callback.
        bool goesOn = IsWon && Battle is { AutoControl: AutoControlStates.FULL, Sim.Dungeon: { Complete: false } };
        Get<AutoContinueCountdown>()?.Init(goesOn ? OnClickContinue : null);
    }

    private void GoToNextRoom()
    {
        // The transit starts at once, while the window closes half a second later. Presses in
        // between are stopped by isContinuing.
        onClose?.Invoke();
        this.Later(CLOSE_DELAY_SECONDS, Close);
        Battle?.DungeonManager.FinishTransitRoom();
    }

    private void ContinueTutorial()
    {
        // The running sequence is ended before the battle is cleaned up. Cleanup leaves the mode
        // alone because SetMode follows, and the next sequence starts only after the switch to the
        // hub.
        FtueManager.ForceCompleteCurrentSequence(continueToNextSequence: false);
        Battle?.Cleanup(changeMode: false);
        GameModeManager.Instance?.SetMode(GameModeManager.GameModeType.HubMode, new HubMode.HubModeConfig());
        if (Gamedata.Constants.GetStringConstant(SIEGE_LOSS_NEXT_FTE_STEP, null) is { Length: > 0 } next)
            FtueManager.CheckAndStartSequence(next, isPrefix: false);
    }
}
