/*
 * Measures the bytes that a crowded battle allocates per tick on this thread and demands zero for
 * quiet ticks from tick 1000 on. The test is its own listener: during UpdateTick, OnSimEvent
 * clears the quiet flag at the first event outside its list, and such ticks are skipped.
 */
namespace Brask.Tests.Core;

public class QuietTickTests : ISimEventListener
{
    private bool quiet;

    [Fact]
    public void Ticks_without_casts_and_hits_allocate_nothing()
    {
        var sim = SampleBattles.Crowd().Start();
        new SimEventBridge(sim.EventManager).RegisterForAllEvents(this);
        int quietTicks = 0;
        // The battle has to be still running at tick 3000, since nothing else ends the loop.
        while (sim.TotalTicks < 3000)
        {
            quiet = true;
            long bytes = GC.GetAllocatedBytesForCurrentThread();
            sim.UpdateTick();
            bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
            if (!quiet || sim.TotalTicks < 1000)
                continue;
            Assert.True(bytes == 0, $"{bytes} bytes in tick {sim.TotalTicks}");
            quietTicks++;
        }
        // The lower bound keeps the test from passing without quiet ticks. At most 2001 ticks are
        // judged, so the upper bound demands at least one busy tick.
        Assert.InRange(quietTicks, 100, 2000);
    }

    void ISimEventListener.OnSimEvent(SimEvent e) => quiet &= e.EventType is SimEventTypes.TICK or SimEventTypes.MOVE
        or SimEventTypes.MOVE_END or SimEventTypes.ORIENTATION or SimEventTypes.ON_TICK_HIT_SECOND;
}
