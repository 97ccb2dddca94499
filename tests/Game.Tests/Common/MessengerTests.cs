/*
 * Checks who hears a Messenger broadcast and what the broadcast returns, using a parent object
 * with one child below it. Handlers raise the calls counter or a Hearer's own count, and the
 * asserts read those totals after each broadcast. xUnit builds a new instance for each test, so
 * the counts start at zero.
 */
using Brask.Pellam;
using Engine;

namespace Brask.Tests.Common;

public sealed class MessengerTests : HostTest
{
    private readonly SceneObject parent = new("parent");
    private readonly SceneObject child;
    private int calls;

    public MessengerTests() => child = new("child", parent);

    [Fact]
    public void A_message_reaches_the_object_and_all_below_it()
    {
        Messenger.AddListener(child, "Knock", Count);
        // The same handler is added twice on purpose: one broadcast then raises calls by 2, so
        // duplicates are kept and not merged.
        Messenger.AddListener(child, "Knock", Count);
        // False although both handlers ran, because they sit on the child; the same message sent
        // to the child itself gives true.
        Assert.False(Messenger.Broadcast(parent, "Knock"));
        Assert.Equal(2, calls);
        Assert.False(Messenger.Broadcast(parent, "Knock", IgnoreChildren: true));
        Messenger.RemoveListener(child, "Knock", Count);
        // One removal took away one of the two registrations, so the one left brings calls from 2
        // to 3.
        Assert.True(Messenger.Broadcast(child, "Knock"));
        Assert.Equal(3, calls);
        child.DestroyNow();
        Assert.False(Messenger.Broadcast(child, "Knock"));
    }

    [Fact]
    public void Whoever_hears_a_question_answers_in_its_arguments()
    {
        Messenger.AddListener<bool, int>(parent, "Ask", Answer);
        var (isSo, number) = (false, 1);
        Assert.True(Messenger.Broadcast(parent, "Ask", ref isSo, ref number));
        Assert.Equal((true, 2), (isSo, number));

        // The first listener fixed the arguments of "Ask" as bool and int, so a handler or
        // broadcast without arguments throws.
        Assert.Throws<InvalidOperationException>(() => Messenger.AddListener(parent, "Ask", Count));
        Assert.Throws<InvalidOperationException>(() => Messenger.Broadcast(parent, "Ask"));
        Assert.Throws<InvalidOperationException>(() => Messenger.RemoveListener(parent, "Ask", Count));
        Assert.Throws<InvalidOperationException>(() => Messenger.RemoveListener(parent, "Unknown", Count));

        static void Answer(ref bool isSo, ref int number) => (isSo, number) = (true, number + 1);
    }

    [Fact]
    public void A_message_to_all_reaches_enabled_components()
    {
        var (on, off) = (parent.Add<Hearer>(), child.Add<Hearer>());
        off.Enabled = false;
        Assert.True(Messenger.BroadcastToAllListeners("Call"));
        Assert.Equal((1, 0), (on.Calls, off.Calls));
        on.Enabled = false;
        Assert.False(Messenger.BroadcastToAllListeners("Call"));
    }

    private void Count() => calls++;

    private sealed class Hearer : Component
    {
        public int Calls { get; private set; }

        protected override void OnCreate() => Messenger.AddListener(Object, "Call", Hear);

        private void Hear() => Calls++;
    }
}
