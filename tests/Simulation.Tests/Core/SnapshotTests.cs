namespace Brask.Tests.Core;

public class SnapshotTests
{
    [Fact]
    public void A_battle_goes_on_from_where_it_was_kept()
    {
        var sim = SampleBattles.ThreeRooms().Start();
        var manager = new SimManager(sim, new() { UserCommandProcessable = new SimSarvikUserCommandProcessor() });
        PlayTo(290);
        byte[] snapshot = SimManager.CreateSnapshot(sim);
        string kept = Describe(sim);
        PlayTo(400);

        manager.RestoreToSnapshot(snapshot);
        Assert.Equal(kept, Describe(sim));
        PlayTo(5000);
        Assert.Equal(SimSystem.ResultTypes.WIN, sim.MatchResult);

        void PlayTo(int tick)
        {
            while (sim.TotalTicks < tick && !sim.MatchOver)
                manager.Tick();
        }
    }

    private static string Describe(SimSystem sim) => $"Tick {sim.TotalTicks}: " + string.Join(
        ", ", sim.AgentController.Agents.Values.Select(a => $"{a.AgentID} at {a.Registers.GetPosition()} with {a.Registers.Health}"));
}
