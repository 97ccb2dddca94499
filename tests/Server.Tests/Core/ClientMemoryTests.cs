/*
 * Checks whom ClientMemory disconnects once its clients together hold more than the maximum, and
 * that adding bytes during the cutting does no harm to others.
 */
namespace Brask.Server.Tests;

public class ClientMemoryTests
{
    [Fact]
    public void A_friend_who_is_just_signing_in_is_not_cut_with_the_strangers()
    {
        var memory = new ClientMemory(max: 1000, maxConnections: 1000);
        List<string> cut = [];
        for (int i = 0; i < 100; i++)
            Hold("idle", null, 0);
        Hold("friend", null, 10);
        for (int i = 0; i < 7; i++)
            Hold($"player {i}", $"{i}", 120);
        // Before this 10 + 7 × 120 = 850 bytes are held; 160 more make 1010 and exceed the 1000.
        Hold("stranger", null, 160);

        Assert.Contains("stranger", cut);
        Assert.DoesNotContain("friend", cut);

        void Hold(string name, string? playerId, int length)
        {
            var share = memory.Open(() => cut.Add(name));
            share.PlayerId = playerId;
            share.Add(length);
        }
    }

    [Fact]
    public void What_others_send_while_clients_are_cut_costs_nobody_else_the_connection()
    {
        var memory = new ClientMemory(max: 1000, maxConnections: 1000);
        int cut = 0;
        var other = memory.Open(() => cut++);
        for (int i = 0; i < 101; i++)
            memory.Open(CutWhileAnotherSends).Add(10);

        // A quarter of all is given back.
        Assert.Equal(25, cut);

        void CutWhileAnotherSends()
        {
            cut++;
            // Adds to another client in the middle of the cutting. Were that one cut too, the
            // count would pass 25.
            other.Add(1);
        }
    }
}
