namespace Brask.Simulation.Dungeon;

// What agents report: deaths, skills of bosses, arrivals and touched objects.
public sealed partial class SimDungeonRoom
{
    public void OnAgentDeath(SimAgent agent, SimEvent.DeathInfo? info) => throw new NotImplementedException();

    public void OnBossStartSkill(SimAgent agent) => throw new NotImplementedException();

    public void OnBossPropertyEffect(int agentId, int targetId) => throw new NotImplementedException();

    public void OnBossEndSkill(SimAgent agent) => throw new NotImplementedException();

    public void OnDodgedAttack(SimAgent? agent) => throw new NotImplementedException();

    public void TriggerInteractable(int index) => throw new NotImplementedException();

    public void EscortArrivedAtIndex(int waypointIndex) => throw new NotImplementedException();
}
