/*
 * Plays the end of a match up to the point where its results can be shown. HandleMatchEnd drives
 * it: a retreat tidies the room at once, while any other result first waits for the last deaths. A
 * defeat then only pauses, but a win fades to black, tidies up in the dark and celebrates. The
 * celebration is the victory cinematic or, where there is none, a posed party with a timeline.
 * Tidying comes before celebrating because it also prepares the actors for the cinematic.
 */
using Brask.Events;
using Brask.Pellam;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Engine;
using static Brask.Simulation.SimMercAgentRegisters;
using static Brask.Simulation.SimSystem;

namespace Brask.Gameplay.Combat;

// From the end of the match until the result screens may open.
public sealed partial class CombatDungeonManager
{
    private const string VictoryTimeline = "tl_dungeon_victory_default";
    private const string VictorySlots = "layout_default";
    private const float LastBlowSeconds = 0.5f, VictoryPauseSeconds = 1, DefeatPauseSeconds = 0.5f;
    /// <summary>
    /// A cinematic whose fade is no longer than this gets no fade-out.
    /// </summary>
    private const float MinFadeSeconds = 0.01f;

    public bool IsTimelineRunning => ActorManager.ShouldWaitForBossDeath() || NISManager.IsPlayingNIS;

    /// <returns>The timeline's duration in seconds; 0 if the object is missing or has no director.</returns>
    public static float RunTimeline(SceneObject? timeline, Action? callback)
    {
        if (timeline?.Get<Director>() is { } director && SarvikTimelineManager.Instance is { } timelines)
        {
            timelines.PrepareTimeline(timeline.Name, director);
            timelines.PlayTimeline(timeline.Name, _ => callback?.Invoke());
            return director.Duration;
        }
        if (timeline != null)
            LogManager.Log("No playable director found on " + timeline.Name);
        // Nothing can play, so the callback runs at once and whoever waits for it can go on.
        callback?.Invoke();
        return 0;
    }

    public float RunTimelineVictory(string timelineName) => RunTimeline(LayoutInstance?.FindDescendant(timelineName), null);

    /// <summary>Places the party on the layout's victory slots, for layouts without a victory cinematic.</summary>
    public void PoseVictory()
    {
        if (LayoutInstance?.FindDescendant(VictorySlots) is not { } slots)
            return;
        // The leader takes player0, so the others count from 1. Support allies and inactive heroes
        // are skipped before the counter moves and leave no gap: a leader, a support ally and two
        // fighters fill player0, player1 and player2.
        int nextSlot = 1;
        foreach (var hero in ActorManager.GetAllActorsByTeam(SimAgentController.PLAYER_TEAM).Concat(ActorManager.GetDeadAllies()))
        {
            var aiType = hero.MercReg?.AIType;
            if (aiType == AITypes.ALLY_SUPPORT || !hero.Object.Active)
                continue;
            // Without a matching slot the hero poses where it stands, but its number is still used
            // up.
            var slot = (slots.FindDescendant($"player{(aiType == AITypes.LEADER ? 0 : nextSlot++)}") ?? hero.Object).Transform;
            hero.Victory(slot.WorldPosition, slot.WorldRotation);
        }
    }

    public IEnumerator<Wait> HandleMatchEnd(CombatGameManager gameManager, SimEvent.EndMatchInfo info)
    {
        if (info.resultType == ResultTypes.RETREAT)
        {
            CompleteDungeon();
            yield break;
        }
        bool isQuickEnd = CurrentBattle.Gamedata.ChapterLevels.FindByPK(gameManager.GameConfig.LevelDataID) is { QuickMatchEnd: true };
        yield return Wait.For(WaitForLastDeaths(isQuickEnd));
        // Any result but a win or a retreat ends here without CompleteDungeon, so the props stay
        // and no completion message is sent.
        if (info.resultType != ResultTypes.WIN)
        {
            AudioManager.PlayIdFromAudioBank("battle_defeat");
            yield return Wait.RealSeconds(DefeatPauseSeconds);
            yield break;
        }
        if (!isQuickEnd)
            yield return Wait.RealSeconds(VictoryPauseSeconds);
        // The screen must be dark first, or the player would see the props vanish.
        yield return Wait.For(FadeOutFully());
        CompleteDungeon();
        yield return Wait.For(Celebrate());
    }

    private IEnumerator<Wait> WaitForLastDeaths(bool isQuickEnd)
    {
        // Taken before the pause for the last blow, so that pause counts towards it: a constant of
        // 2 gives about 2 seconds in all, not 2.5. A boss death or cinematic that still runs
        // extends the wait.
        double endTime = Clock.Now + (isQuickEnd ? 0 : CurrentBattle.Gamedata.Constants.GetFloatConstant("match_end_wait_time", 0));
        yield return Wait.Seconds(LastBlowSeconds);
        while (IsTimelineRunning || Clock.Now < endTime)
            yield return Wait.Frame;
    }

    private void CompleteDungeon()
    {
        GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_COMBAT_DUNGEON_COMPLETE);
        ClearProps();
        HideEscortDestIndicator();
        // The escort is hidden here, while the celebration between rooms keeps it visible.
        ActorManager.PrepareActorsForVictoryNIS(isEscortVisible: false);
        ActorManager.CleanUpBossDeathMove();
    }

    private IEnumerator<Wait> Celebrate()
    {
        double endTime = Clock.Now;
        if (NISManager.HasVictoryNIS)
        {
            NISManager.PlayVictoryNIS(playMove: true);
            // The fade is timed to finish with the animation: 5 seconds with a fade of 1 start to
            // darken after 4.
            if (NISManager.GetFadeDuration() > MinFadeSeconds)
                Later(NISManager.GetVictoryAnimDuration() - NISManager.GetFadeDuration(), FadeOutOfVictory);
        }
        else
        {
            ActorManager.CleanupAllActiveSkills(clearAnimatorState: true);
            PoseVictory();
            endTime += RunTimelineVictory(VictoryTimeline);
        }
        if (!FtueManager.InTutorial)
            AudioManager.PlayIdFromAudioBank("battle_victory");
        // The pose or cinematic has already begun in the dark, so the fade-in reveals it under way
        // and uses up part of its time.
        yield return Wait.For(WindowsManager.FadeInAsync());
        while (Clock.Now < endTime || NISManager.IsPlayingNIS)
            yield return Wait.Frame;
    }

    private void FadeOutOfVictory()
    {
        WindowsManager.FadeOut(null);
        NISManager.ClearVictoryAnim();
    }
}
