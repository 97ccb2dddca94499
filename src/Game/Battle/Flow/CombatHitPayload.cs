using Brask.Simulation;

namespace Brask.Sarvik;

/// <summary>The argument of the game events "ON_COMBAT_HIT" and "ON_COMBAT_HEAL".</summary>
public sealed record CombatHitPayload(SimAgent? targetAgent, SimAgent? sourceAgent, string? skillID, string? effectID);
