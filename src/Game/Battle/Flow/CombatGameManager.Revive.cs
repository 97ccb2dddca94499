/*
 * Decides how a battle goes on once no ally is left: with a revival or with a defeat.
 * OnAllAlliesDead tries to open the revive popup, which holds the simulation under the ReviveOffer
 * reason. The popup answers through Revive or ForfeitRevive, and each queues a simulation command
 * and then lifts that hold.
 */
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Brask.Simulation;

namespace Brask.Gameplay.Combat;

// What happens when the whole party has fallen.
public sealed partial class CombatGameManager
{
    private const int UNLIMITED_REVIVES = -1;

    private int _reviveLimit;
    private int _reviveCounter;

    public void Revive(string potionId)
    {
        // Queued for the coming tick before the hold is lifted, so the simulation can't move on
        // without the answer.
        AddSimSystemCommand(new SimCommand_ReviveAllies(CurrentTick + 1, potionId));
        ReleaseSim(PauseReason.ReviveOffer);
    }

    /// <summary>
    /// Also runs when no popup was opened; releasing a reason that isn't held leaves the others as
    /// they are.
    /// </summary>
    public void ForfeitRevive()
    {
        AddSimSystemCommand(new SimCommand_EndMatch(CurrentTick + 1, isVictory: false, isUserCommand: true));
        ReleaseSim(PauseReason.ReviveOffer);
    }

    private void OnAllAlliesDead()
    {
        // The recording holds the player's answer.
        if (Sim.IsReplayPlayback)
            return;
        if (IsReplay || !TryOfferRevive())
            ForfeitRevive();
    }

    private bool TryOfferRevive()
    {
        // With a limit of 1, the first offer passes (0 < 1) and the second fails (1 < 1); -1 skips
        // the count.
        bool hasRevivesLeft = _reviveLimit == UNLIMITED_REVIVES || _reviveCounter < _reviveLimit;
        if (LevelData is not { } level || !hasRevivesLeft)
            return false;
        CombatHudManager.Instance?.HudController?.CloseChat();
        if (WindowsManager.Open<CombatHudReviveController>(Const.COMBAT_REVIVE_SCREEN_PREFAB, UILayer.POPUP) is not { } popup)
            return false;
        // Held only once the popup is open. Had it failed to open, nobody could lift the hold.
        HoldSim(PauseReason.ReviveOffer);
        popup.Init(new CombatHudReviveController.Config
        {
            CombatConfig = GameConfig,
            LevelData = level,
            ReviveCounter = _reviveCounter,
            ForfeitRevive = ForfeitRevive,
            Revive = Revive,
        });
        return true;
    }

    private void OnAllAlliesRevived()
    {
        // Counted here and not in Revive, so a forfeited offer uses up nothing.
        _reviveCounter++;
        var hud = CombatHudManager.Instance?.HudController;
        hud?.SortPortraits();
        foreach (var actor in ActorManager.GetAllActors())
        {
            if (actor.Agent?.Registers is SimMercAgentRegisters { AIType: SimMercAgentRegisters.AITypes.LEADER })
                hud?.OnLeaderPromote(new SimEvent(actor.Agent, SimEventTypes.PROMOTE_LEADER, actor.Agent));
        }
        RenderGlobals.Instance?.ResetAllOverrideMixers();
    }
}
