/*
 * Gives battle tests the means to play by hand: EnterByHand starts a battle under manual control
 * and WaitForControl advances it until the HUD takes input. The helpers then step time, look up
 * slots and enemies, or collect simulation events through a Recorder. Manager, Hud, Slot and
 * Leader are looked up anew at each use, so they follow the running battle, whereas a Recorder
 * keeps the leader it was created with.
 */
using Brask.Gameplay.Combat;
using Brask.Sarvik.UI;
using Brask.Simulation;
using Engine;
using static Brask.Simulation.SimSystem;

namespace Brask.Tests.Battle;

/// <summary>A battle that is played by hand.</summary>
public abstract class HudTest(string? player = null) : BattleTest(player)
{
    protected static CombatHudManager Manager => CombatHudManager.Instance!;
    protected static CombatHudController Hud => Manager.HudController!;
    protected CombatActor Leader => Battle.ActorManager.LeaderActor!;

    protected static CombatHudSkillSlot Slot(int index) => Scenes.All<CombatHudSkillSlot>().Single(slot => slot.Actor != null && slot.SkillIndex == index);

    protected void EnterByHand(string level = FIRST_LEVEL, bool strong = false, params string[] heroes)
    {
        Enter(Config(level, strong, heroes), AutoControlStates.MANUAL);
        WaitForControl();
    }

    protected void WaitForControl()
    {
        // A missing NISManager makes the comparison with false fail, so the wait goes on until one
        // exists and is idle.
        Play(() => Sim.TotalSeconds >= 2 && Manager.AcceptsKeys && Battle.NISManager?.IsPlayingNIS == false && Leader.MercReg!.Active);
        Seconds(0.5);
    }

    /// <summary>
    /// The cast drops a part of a frame: 0.25 seconds at 30 frames a second give 7 frames, not 7.5.
    /// </summary>
    protected void Seconds(double seconds) => Frame((int)(seconds * FrameRate), 1.0 / FrameRate);

    protected void Frame() => Frame(1, 1.0 / FrameRate);

    protected CombatActor WaitForEnemy()
    {
        CombatActor? enemy = null;
        Play(() => (enemy = Battle.ActorManager.GetAllActorsByTeam(1).Find(actor => actor is { Agent: not SimAgentTouch, MercReg.Active: true })) != null);
        return enemy!;
    }

    /// <summary>Collects the leader's events of that type from now on.</summary>
    protected List<object?> Record(SimEventTypes type)
    {
        // The returned list is live and keeps growing as events arrive; after a change of leader
        // it still follows the earlier one.
        var recorder = new Recorder(Leader.Agent!);
        Battle.EventReceiver.RegisterForEventType(recorder, type);
        return recorder.Arguments;
    }

    protected void KillParty()
    {
        // They must die within a tick: the simulation drops events that are posted between two.
        foreach (var hero in Battle.ActorManager.GetAllActorsByTeam(0, actor => actor.MercReg is { IsPartyHero: true, Health: > 0 }))
            hero.MercReg!.LifeSpan = 1;
        Play(() => Find<CombatHudReviveController>() != null || Sim.MatchOver, maxSeconds: 20);
    }

    private sealed class Recorder(SimAgent agent) : ISimEventListener
    {
        public List<object?> Arguments { get; } = [];

        public void OnSimEvent(SimEvent e)
        {
            if (e.Agent == agent)
                Arguments.Add(e.Arg);
        }
    }
}
