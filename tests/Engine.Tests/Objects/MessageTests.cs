/*
 * Checks the two ways to call components indirectly: messages sent to an object by handler name,
 * and signals that raise a value to their listeners. Lid notes what reaches it, and inherits one
 * handler from Furniture so that the lookup through base classes is covered as well.
 */
namespace Engine.Tests.Objects;

public sealed class MessageTests : HeadlessTest
{
    private readonly SceneObject chest = new("chest");

    [Fact]
    public void Messages_call_handlers_of_exactly_that_name()
    {
        var lid = chest.Add<Lid>();
        // A disabled component still hears messages; an inactive object, as set further down, does
        // not. The text "4" is converted to the handler's int, and "Secret" stays unheard because
        // it lacks the Handler attribute.
        lid.Enabled = false;
        chest.Send("Open");
        chest.Send("Count", 3);
        chest.Send("Count", "4");
        chest.Send("open");
        chest.Send("Secret");
        chest.Send("nobody");
        chest.Active = false;
        chest.Send("Open");
        Assert.Equal(["open", "3", "4"], lid.Heard);
    }

    [Fact]
    public void A_posted_message_arrives_in_the_next_frame()
    {
        var lid = chest.Add<Lid>();
        var thread = new Thread(() => Scenes.Post("chest", "Count", "7"));
        thread.Start();
        // Waiting for the thread makes sure the message is queued, so the empty list proves that
        // delivery waits for the frame.
        thread.Join();
        Assert.Empty(lid.Heard);
        Host.Frame();
        Assert.Equal(["7"], lid.Heard);
    }

    [Fact]
    public void Signals_reach_only_the_current_listeners()
    {
        var heard = new List<string>();
        var signal = new Signal<int>();
        var lid = chest.Add<Lid>();
        signal.Add(First);
        signal.Add(Second);
        // The two bound calls are heard before this one although they are added later. Bound with
        // null, the handler gets the raised 1; bound with 9, it gets 9.
        signal.Add(lid.Take);
        ((ISignal)signal).Bind(lid, "Count", null);
        ((ISignal)signal).Bind(lid, "Count", 9);
        signal.Raise(1);
        chest.DestroyNow();
        signal.Raise(2);
        Assert.Equal(["first 1", "first 2"], heard);
        Assert.Equal(["1", "9", "took 1"], lid.Heard);

        void First(int value)
        {
            heard.Add($"first {value}");
            // Second is removed while the signal is being raised and must be skipped in that same
            // round already.
            signal.Remove(Second);
        }

        void Second(int value) => heard.Add($"second {value}");
    }

    private abstract class Furniture : Component
    {
        public List<string> Heard { get; } = [];

        [Handler]
        private void Open() => Heard.Add("open");
    }

    private sealed class Lid : Furniture
    {
        public void Take(int value) => Heard.Add($"took {value}");

        [Handler]
        private void Count(int value) => Heard.Add($"{value}");

        private void Secret() => Heard.Add("secret");
    }
}
