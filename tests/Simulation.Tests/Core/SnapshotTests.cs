namespace Brask.Tests.Core;

public class SnapshotTests
{
    [Fact]
    public void A_restored_battle_ends_as_the_first_did()
    {
        var manager = new SimManager(SampleBattles.ThreeRooms().Start(), new() { DesyncSystemCount = 1, OnDesync = _ => Assert.Fail("Desync") });
        var player = new RandomPlayer(1);
        while (manager.GetLocalTickCount() < 300)
        {
            player.Act(manager);
            manager.Tick();
        }
        byte[] snapshot = SimManager.CreateSnapshot(manager.SimSystem!);
        var first = PlayOn();

        manager.RestoreToSnapshot(snapshot);
        Assert.Equal(300, manager.GetLocalTickCount());
        Assert.Equal(first, PlayOn());

        (int Ticks, long Hash) PlayOn()
        {
            var sim = manager.SimSystem!;
            manager.AddLocalCommand(new SimCommand_AutoMove(sim.TotalTicks, 1, 1, 1));
            while (sim.TotalTicks < 5000 && !sim.MatchOver)
                manager.Tick();
            Assert.True(sim.MatchOver);
            return (sim.TotalTicks, sim.GetSimHash());
        }
    }
}
