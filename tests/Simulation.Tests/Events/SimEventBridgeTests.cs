/*
 * Exercises event delivery in the simulation: the order in which the bridge calls listeners,
 * double registration, events posted during a pass, and the reuse of pooled events. The first
 * three tests register a small listener that writes its name and the event type to a shared list,
 * then check that list or its length. xUnit builds a new class instance for each test case, so the
 * battle and the list start fresh.
 */
namespace Brask.Tests.Events;

public class SimEventBridgeTests
{
    private readonly SimSystem sim = SampleBattles.Smallest().Start();
    private readonly List<string> heard = [];

    [Fact]
    public void Listeners_of_all_events_come_first_then_those_of_the_type_and_of_the_agent()
    {
        var bridge = sim.EventReceiver;
        var agent = new TestBattle(SampleBattles.Smallest()).Run(5).Sim.GetAgentFromID(1000)!;
        // Registered in the reverse of the expected order, so the result can't come from the order
        // of registration.
        bridge.RegisterAgentEvents(agent, new Listener("agent", heard));
        bridge.RegisterForEventType(new Listener("type", heard), SimEventTypes.DODGE);
        bridge.RegisterForAllEvents(new Listener("all", heard));

        bridge.BroadcastEvent(new(agent, SimEventTypes.DODGE, null));

        Assert.Equal(["all DODGE", "type DODGE", "agent DODGE"], heard);
    }

    [Fact]
    public void A_listener_hears_a_type_as_often_as_it_registered_and_all_events_once()
    {
        var bridge = sim.EventReceiver;
        var twice = new Listener("twice", heard);
        bridge.RegisterForEventType(twice, SimEventTypes.DODGE);
        bridge.RegisterForEventType(twice, SimEventTypes.DODGE);
        bridge.RegisterForAllEvents(twice);
        bridge.RegisterForAllEvents(twice);
        bridge.BroadcastEvent(new(null, SimEventTypes.DODGE, null));
        // Two type registrations plus a single call for the doubled all-events registration make
        // 3.
        Assert.Equal(3, heard.Count);

        bridge.UnregisterFromAllEventTypes(twice);
        bridge.UnRegisterForAllEvents(twice);
        bridge.BroadcastEvent(new(null, SimEventTypes.DODGE, null));
        // One call more than before: a registration outlives the two unregister calls.
        Assert.Equal(4, heard.Count);
    }

    [Fact]
    public void Events_posted_by_a_listener_are_broadcast_in_the_same_pass()
    {
        var answering = new Listener("", heard);
        answering.Answer = e =>
        {
            // Without this check the posted REVIVE would be answered with another REVIVE, and so
            // on without end.
            if (e.EventType == SimEventTypes.DODGE)
                sim.EventManager.Post(new(null, SimEventTypes.REVIVE, null));
        };
        sim.EventReceiver.RegisterForAllEvents(answering);
        sim.EventManager.Post(new(null, SimEventTypes.DODGE, null));
        sim.EventManager.Post(new(null, SimEventTypes.SPAWN, null));

        sim.EventManager.EndFrame();

        Assert.Equal([" DODGE", " SPAWN", " REVIVE"], heard);
    }

    [Fact]
    public void A_returned_event_forgets_all_but_its_type()
    {
        var pool = sim.EventPool;
        var e = pool.GetEvent(null, SimEventTypes.COMPLETE_WAVE, 7);
        Assert.Equal(7, e.GetIntArgValue());
        Assert.Throws<InvalidCastException>(() => e.GetBoolArgValue());

        pool.ReturnEvents();

        // ReturnEvents resets the object in place, so a reference kept across it loses its
        // argument and tick, and GetEvent then hands out that same object.
        Assert.Equal((SimEventTypes.COMPLETE_WAVE, null, 0), (e.EventType, e.Arg, e.Tick));
        Assert.Same(e, pool.GetEvent());
        Assert.Equal("Event Arg is not in the pool! Key=x",
            Assert.Throws<KeyNotFoundException>(() => pool.GetEventArg<SimEvent.MoveInfo>("x")).Message);
    }

    private sealed class Listener(string name, List<string> heard) : ISimEventListener
    {
        public Action<SimEvent> Answer { get; set; } = _ => { };

        public void OnSimEvent(SimEvent e)
        {
            heard.Add($"{name} {e.EventType}");
            Answer(e);
        }
    }
}
