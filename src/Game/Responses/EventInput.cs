/*
 * Carries one event's target, source and parameters to the code that responds to it. SetTarget and
 * SetSource fill in an agent and its combat actor together, so that the two match, and Clear
 * empties the record for its next use.
 */
using Brask.Gameplay.Combat;
using Brask.Pellam.RuleTrees;
using Brask.Simulation;

namespace Brask.Pellam.FirstResponder;

/// <summary>One incoming event. The record is reused, so nobody may keep it.</summary>
public sealed class EventInput
{
    public readonly RuleParamValues parameters = new();

    /// <summary>The same as <see cref="InputId.uid"/>.</summary>
    public int id;

    /// <summary>Empty for simulation events.</summary>
    public string eventName = "";

    public SimAgent? targetSimAgent;
    public SimAgent? sourceSimAgent;
    public CombatActor? targetCombatActor;
    public CombatActor? sourceCombatActor;

    public bool HasTargetAgent => targetSimAgent != null;

    /// <summary>
    /// Returns 0 without a target, so use HasTargetAgent to learn whether there is one.
    /// </summary>
    public int TargetAgentId => targetSimAgent?.AgentID ?? 0;

    public void Clear()
    {
        (id, eventName) = (0, "");
        targetSimAgent = sourceSimAgent = null;
        targetCombatActor = sourceCombatActor = null;
        // The parameter object is readonly and emptied in place, so a reference to it sees the
        // next event's values.
        parameters.Clear();
    }

    internal void SetTarget(SimAgent? agent) => (targetSimAgent, targetCombatActor) = (agent, FindActor(agent));

    internal void SetSource(SimAgent? agent) => (sourceSimAgent, sourceCombatActor) = (agent, FindActor(agent));

    /// <summary>
    /// Gives null for a null agent and also while there is no CombatActorManager, so an agent can
    /// be set without an actor.
    /// </summary>
    private static CombatActor? FindActor(SimAgent? agent) => agent == null ? null : CombatActorManager.Instance?.GetActorByAgentID(agent.AgentID);
}
