/*
 * Runs two staged moments of a fight as coroutines: the intro of a spawning unit and the death of
 * a boss. A spawn reaches StartIntro, which plays a plain intro over the running fight or starts
 * PlayBossIntro, and that may hold the simulation and hide everyone else until the animation ends.
 * For a death, SetUpBossDeath records the actor, its move and the clip length in fields.
 * ShouldWaitForBossDeath and SetBossToLocator read those fields later, and CleanUpBossDeathMove
 * destroys the kept move.
 */
using System.Numerics;
using Brask.Events;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Engine;
using static Brask.Simulation.SimMercAgentRegisters;

namespace Brask.Gameplay.Combat;

// Intros of spawning units, and the death of a boss, which the end of the room waits for.
public sealed partial class CombatActorManager
{
    private const string SpawnCompletePrefix = "ON_COMBAT_ACTOR_SPAWN_COMPLETE_";
    private const float MaxCameraWaitSeconds = 10;

    /// <summary>The room stops waiting this long before the death animation ends.</summary>
    private const float BossDeathLeadSeconds = 1;

    private CombatActor? bossActor;
    private float bossDeathDuration;
    private Move? bossDeathMove;
    private CombatMove? bossDeathCombatMove;

    /// <summary>The text id of the name of the last boss whose intro played.</summary>
    public string LastBossIntroLocName { get; private set; } = "";

    /// <summary>Stops the battle for a close-up of a boss or of the support hero.</summary>
    public IEnumerator<Wait> PlayBossIntro(CombatActor boss)
    {
        if (boss.AnimControl is not { } animator)
            yield break;
        if (animator.NISIntro)
        {
            // Running skills are cleaned up before the hold. The animator state is left as it is,
            // because the intro is about to set it.
            CleanupAllActiveSkills(clearAnimatorState: false);
            SetBattleRunning(false);
        }
        bool isSpecial = CurrentBattle.Dungeon?.IsBossIntroSpecial(boss.MercenaryData?.Group ?? "") == true;
        PlayIntro(boss, animator, isSpecial);
        LastBossIntroLocName = boss.MercenaryData?.LocalizationName ?? "";
        yield return Wait.Frame;
        // Without an NIS intro the battle was not held and nothing was hidden, so there is nothing
        // to undo below.
        if (!animator.NISIntro)
            yield break;

        ShowAllBut(boss, false);
        WindowsManager.Open(CombatBossIntroController.PATH, UILayer.OVERLAY);
        yield return Wait.Seconds(1);
        double startTime = Clock.Now;
        // Waits for the game camera for at most 10 seconds, so that a camera that never goes live
        // cannot hold the battle for good. Without a camera manager it counts as live and the loop
        // ends at once.
        while (!IsGameCameraLive() && Clock.Now - startTime <= MaxCameraWaitSeconds)
            yield return Wait.Frame;
        while (animator.IsPlayingIntro(isSpecial))
            yield return Wait.Frame;

        // Undoes the hold and the hiding from above. An exit added between the two would leave the
        // simulation held and the actors hidden.
        SetBattleRunning(true);
        ShowAllBut(boss, true);
        yield return Wait.Seconds(1);
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_COMBAT_NIS_ENDED);
    }

    /// <summary>Is called by a death move as it starts.</summary>
    public void SetUpBossDeath(CombatActor boss, CombatMove move)
    {
        bossActor = boss;
        bossDeathMove = move.ActiveMove;
        // Without an animator the length is 0, and ShouldWaitForBossDeath then has nothing to wait
        // for.
        bossDeathDuration = boss.AnimControl?.DeathClipLength ?? 0;
        var config = CurrentBattle.Room?.RoomData.Boss;
        if (config != null)
            SetBossToLocator(config.MoveTo, config.OrientTo);
        // Other units stop here. Their move is still recorded and they are still placed at the
        // locator, but the move is not kept alive and the party stays visible.
        if (boss.MercReg?.AIType != AITypes.BOSS)
            return;

        // The finished move has to stay, because the end of the match still uses it.
        // CleanUpBossDeathMove is what removes it.
        bossDeathMove?.KeepAliveAfterFinish = true;
        bossDeathCombatMove = move;
        if (config is not { MoveParty: true })
            return;
        ShowActorsBut(boss, false);
        if (bossDeathMove is { } death)
            Run(ShowPartyAfter(death));
    }

    /// <summary>
    /// Acts on the actor that SetUpBossDeath stored, so it does nothing before that call. Position
    /// and direction start as the boss's own place and negative Z, and stay so if there is no
    /// dungeon to change them.
    /// </summary>
    public void SetBossToLocator(bool move, bool orient)
    {
        if (bossActor.Live() is not { } boss)
            return;
        var (position, direction) = (boss.Transform.WorldPosition, -Vector3.UnitZ);
        CurrentBattle.Dungeon?.BossLocatorPosition(ref position, ref direction);
        if (move)
            boss.SetPosition(position);
        if (orient)
            boss.SetRotation(direction);
    }

    /// <summary>
    /// With a clip of 4 seconds this is true while the move plays and its time is at most 3. With a
    /// length of 0 the test is 0 &gt;= time + 1, which fails from the start.
    /// </summary>
    public bool ShouldWaitForBossDeath() =>
        bossDeathMove.Live() is { currentState: FXState.PLAYING } move && bossDeathDuration >= move.CurrentTime + BossDeathLeadSeconds;

    public void CleanUpBossDeathMove()
    {
        bossDeathMove.Live()?.Object.Destroy();
        bossDeathMove = null;
    }

    private static void PlayIntro(CombatActor actor, CombatActorAnimator animator, bool isSpecial)
    {
        string state = isSpecial ? CombatActorAnimator.SpecialIntroState : INTRO_ANIMATION_KEY;
        animator.PlayIntroAnimation(isSpecial);
        animator.RegisterBehaviourForEvents(state, OnStateEvent);

        void OnStateEvent(CombatAnimatorStateBehaviour.StateEvent e)
        {
            if (e.EventType != CombatAnimatorStateBehaviour.StateEventTypes.EXIT)
                return;
            // The handler removes itself on the first exit, so one intro announces its completion
            // once even if the state is entered again.
            animator.UnregisterBehaviourForEvents(state, OnStateEvent);
            Announce(SpawnCompletePrefix, actor);
        }
    }

    private static void SetBattleRunning(bool running)
    {
        if (running)
            CurrentBattle.Manager?.ReleaseSim(PauseReason.BossIntro);
        else
            CurrentBattle.Manager?.HoldSim(PauseReason.BossIntro);
        CurrentBattle.Hud?.SetHudVisibility(running, toggleIndicators: true, keepInteractive: false);
    }

    private static bool IsGameCameraLive() => SarvikCameraManager.Instance?.IsGameCameraLive ?? true;

    private void StartIntro(CombatActor actor)
    {
        if (actor.AnimControl is not { } animator)
            return;
        if (animator.AnimateIntro)
            PlayIntro(actor, animator, isSpecial: false);
        else if ((animator.ForceLoadIntro || actor.MercReg.IsBossLike()) && AllowsBossIntro(actor))
            Run(PlayBossIntro(actor));
    }

    /// <summary>
    /// A missing dungeon, room or boss entry each makes this false, so a boss intro needs all
    /// three.
    /// </summary>
    private static bool AllowsBossIntro(CombatActor actor) =>
        CurrentBattle.Dungeon?.ShouldPlayBossInto(actor.MercenaryData?.Group ?? "") == true
        && actor.MercReg?.Tag != "gate"
        && CurrentBattle.Room?.RoomData.Boss is { DontPlayIntro: false };

    private void ShowAllBut(CombatActor boss, bool visible)
    {
        ShowActorsBut(boss, visible);
        CurrentBattle.Dungeon?.ShowPropsObjects(visible);
        SarvikCameraManager.Instance?.OnBossIntro(isEnd: visible);
    }

    /// <summary>Somebody must stand on the field once the boss is gone. The victory sees to the party itself.</summary>
    private IEnumerator<Wait> ShowPartyAfter(Move death)
    {
        // Ends when the move is gone, has stopped playing or has reached the clip length. If it is
        // gone by then, the party is not shown from here.
        yield return Wait.Until(() => death.Live() is not { currentState: FXState.PLAYING } playing || playing.CurrentTime >= bossDeathDuration);
        if (death.Live() != null)
            SetActorVisibilityByTeam(SimAgentController.PLAYER_TEAM, visible: true);
    }

    private void ShowActorsBut(CombatActor boss, bool visible)
    {
        SetActorVisibilityByTeam(SimAgentController.PLAYER_TEAM, visible, boss);
        SetActorVisibilityByTeam(SimAgentController.OPPONENT_TEAM, visible, boss);
    }
}
