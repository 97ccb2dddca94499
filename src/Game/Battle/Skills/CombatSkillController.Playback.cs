/*
 * Advances the unit's skills and lets callers pause, resume or stop their moves. UpdateTicks
 * drives the moves, the delayed effect controllers and the targets that follow the agents of
 * persistent skills. Pause and Resume work as a pair through pausedMoveTimes, while
 * persistentTargets holds a followed target from SetupPersistentSkill until
 * ReleasePersistentTarget. Methods that go through the skills list do not reach the intro or death
 * skill, which have their own fields.
 */
using Brask.Simulation;
using Engine;

namespace Brask.Gameplay.Combat;

// Stepping, pausing and ending the skills that are playing.
public sealed partial class CombatSkillController
{
    private readonly Dictionary<CombatMove, float> pausedMoveTimes = [];
    /// <summary>
    /// The agent is stored beside its target because Reset clears the target's own Agent, and
    /// unregistering still needs it.
    /// </summary>
    private readonly List<(SimAgent Agent, CombatSkillTarget Target)> persistentTargets = [];

    public void UpdateTicks(float dt)
    {
        if (Actor?.Agent is { } agent)
        {
            if (agent.Registers.Active)
            {
                // Used skills run at ProgramSpeed, the others at AttackSpeed: with an AttackSpeed
                // of 2, a dt of 0.1 advances a basic attack by 0.2.
                foreach (var skill in skills)
                    skill.UpdateTick(dt * (skill.IsSkill ? Actor.ProgramSpeed : Actor.AttackSpeed), standardUpdate: false, alwaysUpdate: false);
                introSkill?.UpdateTick(dt * Actor.ProgramSpeed, standardUpdate: false, alwaysUpdate: false);
            }
            // Stands outside the Active check and takes dt unscaled, so a death scene goes on
            // after the agent has become inactive.
            deathSkill?.UpdateTick(dt, standardUpdate: true, alwaysUpdate: true);
            UpdateDelayedECs(dt);
        }
        UpdatePersistentSkillVisual(dt);
    }

    /// <summary>Makes a target follow the agent that carries a persistent skill.</summary>
    public void SetupPersistentSkill(CombatSkillTarget skillTarget, SimEvent.SkillInfo skillInfo)
    {
        if (skillInfo.targetAgent is not { } agent)
            return;
        var position = agent.Registers.GetPosition();
        skillTarget.LerpController.SetAgent(agent);
        skillTarget.LerpController.SetMoveInfo(position, position, speed: 0);
        skillTarget.Agent = agent;
        persistentTargets.Add((agent, skillTarget));
        Actor?.EventReceiver?.RegisterAgentEvents(agent, skillTarget.LerpController);
    }

    public void UpdatePersistentSkillVisual(float dt)
    {
        // Counts down because ReleasePersistentTarget removes the entry at the current index.
        for (int i = persistentTargets.Count - 1; i >= 0; i--)
        {
            var (agent, target) = persistentTargets[i];
            var lerp = target.LerpController;
            if (agent.Registers.Active && target.Live() != null)
                target.SetPosition(lerp.Lerp(agent.Registers.DesiredSpeed, EngineSimMathUtils.ToVector3SimToWorld(lerp.AgentPosition)));
            else
                ReleasePersistentTarget(i);
        }
    }

    /// <summary>Removes the playing moves and remembers how far they were.</summary>
    public void Pause()
    {
        foreach (var move in skills.SelectMany(skill => skill.GetActiveMoves()))
        {
            // The time is read before CleanUp ends the move that holds it.
            pausedMoveTimes[move] = move.ActiveMove!.CurrentTime;
            move.CleanUp();
        }
    }

    public void Resume()
    {
        foreach (var (move, time) in pausedMoveTimes)
            move.PlayAnim(time);
        pausedMoveTimes.Clear();
    }

    public void StopComboMoves() => skills.ForEach(static skill => skill.StopComboMoves());

    /// <summary>Whether the basic attack's next blow is still to come.</summary>
    public bool IsWindingUp() => skills.Exists(static skill => skill.MoveSet.Exists(static move => move.IsWindingUp));

    public void OnHitShown(string skillId)
    {
        // Moves outside a combo are always told; a combo move only if its state is that of the
        // active step, so at step 1 only the one on ComboStates[1].
        if (skillsById.TryGetValue(skillId, out var skill))
            skill.OnHitShown(Actor?.AnimControl?.ActiveComboStep);
    }

    public void CleanupComboMoves() => skills.ForEach(static skill => skill.CleanupComboMoves());

    public bool HasMovesRunning() => skills.Exists(static skill => skill.MoveSet.Exists(static move => move.Playing));

    public void CleanUp() => skills.ForEach(static skill => skill.CleanUp());

    private void ReleasePersistentTarget(int index)
    {
        var (agent, target) = persistentTargets[index];
        persistentTargets.RemoveAt(index);
        // Clears Agent and Info, so that GetAvailableTarget can hand the target out again.
        target.Reset();
        Actor?.EventReceiver?.UnregisterAgentEvents(agent, target.LerpController);
    }
}
