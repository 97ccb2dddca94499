using Brask.Events;
using Brask.Simulation;
using Engine;

namespace Brask.Gameplay.Combat;

/// <summary>Cheers for the side that has struck a hero down.</summary>
public sealed class ArenaCrowd : Component
{
    private const int BlueSide = 0;
    private const int RedSide = 1;

    // A death may be announced twice: by the hit and by the fall.
    private readonly HashSet<int> fallen = [];

    protected override void OnEnable() => GameEventsManager.Instance.RegisterListener(GameEventsConstants.ON_COMBAT_AGENT_DIE, Cheer);

    protected override void OnDisable() => GameEventsManager.Instance.UnregisterListener(GameEventsConstants.ON_COMBAT_AGENT_DIE, Cheer);

    private void Cheer(object? dead)
    {
        if (dead is CombatActor { MercReg: { } hero } && fallen.Add(hero.AgentID))
            GameEventsManager.Instance.BroadcastMessage(GameEventsConstants.ON_SPECTATOR_CHEER, hero.Team == SimAgentController.PLAYER_TEAM ? RedSide : BlueSide);
    }
}
