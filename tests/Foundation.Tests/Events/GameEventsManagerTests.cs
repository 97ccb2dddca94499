/*
 * Checks the order, the timing and the cost of the broadcasts of GameEventsManager. Named
 * listeners add to one list, so its content shows who was called and in which order. xUnit makes a
 * new instance for each test, hence no listener or entry carries over.
 */
using Brask.Events;
using Brask.Pellam;

namespace Brask.Tests.Events;

public class GameEventsManagerTests
{
    private readonly GameEventsManager events = new(new ObjectPoolManager());
    private readonly List<string> heard = [];

    [Fact]
    public void Plain_listeners_hear_an_event_before_those_that_take_its_payload()
    {
        // Registered first yet heard last, since plain listeners go ahead. HearFirst is registered
        // twice but heard once.
        events.RegisterListener("LEVEL_UP", HearPayload);
        events.RegisterListener("LEVEL_UP", HearFirst);
        events.RegisterListener("LEVEL_UP", HearSecond);
        events.RegisterListener("LEVEL_UP", HearFirst);

        events.BroadcastMessage("LEVEL_UP", 12);
        // Names are compared with their case, so this reaches nobody.
        events.BroadcastMessage("level_up", 12);
        Assert.Equal(["first", "second", "12"], heard);

        events.UnregisterListener("LEVEL_UP", HearFirst);
        events.UnregisterListener("LEVEL_UP", HearPayload);
        events.BroadcastMessage("LEVEL_UP");
        Assert.Equal(["first", "second", "12", "second"], heard);
    }

    [Fact]
    public void Listeners_that_come_or_go_during_a_broadcast_count_from_the_next()
    {
        events.RegisterListener("PARTY", Swap);
        events.RegisterListener("PARTY", HearFirst);

        events.BroadcastMessage("PARTY");
        // Swap runs first and removes HearFirst, which is still heard because the running
        // broadcast keeps its listeners.
        Assert.Equal(["first"], heard);

        events.BroadcastMessage("PARTY");
        // Swap registers HearSecond again, which adds no second entry.
        Assert.Equal(["first", "second"], heard);

        void Swap()
        {
            events.UnregisterListener("PARTY", HearFirst);
            events.RegisterListener("PARTY", HearSecond);
        }
    }

    [Fact]
    public void Broadcasting_allocates_nothing_and_a_failing_listener_loses_nothing()
    {
        static void Fail() => throw new InvalidOperationException();
        static void FailOn(object? _) => throw new InvalidOperationException();
        static void Hear() { }

        events.RegisterListener("BROKEN", Fail);
        events.RegisterListener("BROKEN_TOO", FailOn);
        events.RegisterListener("FINE", Hear);
        // Repeated failures would use up anything a broken broadcast borrows and does not give
        // back; the count below would then show new allocations. The loop also warms up the event
        // that is measured.
        for (int i = 0; i < 20; i++)
        {
            Assert.Throws<InvalidOperationException>(() => events.BroadcastMessage("BROKEN"));
            Assert.Throws<InvalidOperationException>(() => events.BroadcastMessage("BROKEN_TOO"));
            events.BroadcastMessage("FINE");
        }

        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++)
            events.BroadcastMessage("FINE");
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    [Fact]
    public void The_event_names_are_listed_as_they_are_declared()
    {
        var names = GameEventsConstants.GetAllConstants();

        // Only the two ends of the list are compared, so a constant declared before the first or
        // after the last one requires a change here.
        Assert.Equal(nameof(GameEventsConstants.USER_STATS_UPDATED), names[0]);
        Assert.Equal(nameof(GameEventsConstants.ON_SHOW_VIRTUAL_JOYSTICK), names[^1]);
    }

    private void HearFirst() => heard.Add("first");

    private void HearSecond() => heard.Add("second");

    private void HearPayload(object? payload) => heard.Add($"{payload}");
}
