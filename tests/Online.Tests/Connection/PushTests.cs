/*
 * Checks that messages pushed by the server reach the client's listeners and held state as often
 * as they should. The tests collect raised game events in lists through Heard, push from the
 * server side, wait for the effect and then inspect the lists.
 */
using Brask.Client;
using Brask.Client.SocketPush;
using Brask.Events;
using Brask.Sarvik.Managers;
using Brask.Server;

namespace Brask.Tests.Online;

public sealed class PushTests : OnlineTest
{
    private readonly List<object?> videoRewards = Heard(GameEventsConstants.ON_WATCH_VIDEO_PRODUCT_RECEIVED);

    [Fact]
    public void Pushes_arrive_once_on_every_socket_that_replaces_the_first()
    {
        Action[] replacements = [Get<SocketPushManager>().Initialize, Connection.SocketConnect, Connection.Connect, SignIn];
        foreach (var replace in replacements)
        {
            replace();
            Until(() => Connection.Client!.Socket!.IsOpen);
            // A replacement can leave no signed-in user, and the push below is addressed by player
            // id, so the login has to come first.
            if (Connection.UserManager.User == null)
                Get<LoginManager>().Login();
            UntilIdle();
            // Cleared per round, so Single fails if a handler left over from an earlier socket
            // applies the same push again.
            videoRewards.Clear();
            Push(SocketPushMessageType.PushVideoAdMinorSoulstone);
            Assert.Single(videoRewards);
            Assert.True(Connection.IsConnected);
        }
    }

    [Fact]
    public void A_push_that_cannot_be_read_is_logged_and_the_next_one_applies()
    {
        Push(SocketPushMessageType.PushColiseumUpdate);
        Push(SocketPushMessageType.PushStoreUpdate, new { updateType = "OTHER" });
        Push(SocketPushMessageType.PushVideoAdMinorSoulstone);

        Assert.Contains(Errors, error => error.Contains("Invalid Payload: PushColiseumUpdate"));
        Assert.Contains(Errors, error => error.EndsWith("OTHER"));
        Assert.Single(videoRewards);
    }

    [Fact]
    public void An_energy_push_changes_the_held_statistics()
    {
        var updates = Heard(GameEventsConstants.USER_STATS_UPDATED);
        Server.Run(call => call.Push(PlayerId, SocketPushMessageType.PushVideoAdPlayerEnergy, new { energyValue = 12.5 }));
        Until(() => updates.Count > 0);
        Assert.Equal(12.5, Stat._pveRecover);
    }

    [Fact]
    public void A_coliseum_push_refills_only_a_hero_that_the_client_knows()
    {
        var refreshed = Heard(GameEventsConstants.ON_COLISEUM_CHARACTER_COOLDOWN_UPDATED);
        var status = Get<ColiseumManager>().UserColiseum.MercStats["tired"] = new() { RestUntil = DateTime.MaxValue };

        // The unknown id goes first: if it raised the event or broke the handler, the list would
        // not hold exactly one "tired".
        Push(SocketPushMessageType.PushVideoAdColiseumMercRefresh, new { mercId = "unknown" });
        Push(SocketPushMessageType.PushVideoAdColiseumMercRefresh, new { mercId = "tired" });

        Assert.Equal(["tired"], refreshed);
        Assert.True(status.Energy > 0 && status.IsRestUntilDefault());
    }

    [Fact]
    public void A_named_event_that_is_sent_again_reaches_its_listener_once()
    {
        List<string?> received = [];
        Connection.Client!.On<string>("greeting", (_, text) => received.Add(text));
        // Swallowing the acknowledgement leaves the server without word that the first event
        // arrived, which gives it cause to send the event again.
        Server.Faults.Next("/user/ack", FaultStage.Request, Fault.Swallow);

        Server.Run(call => call.SendEvent(PlayerId, "greeting", "first"));
        Until(() => received.Count > 0);
        // A repeat gets its chance here, before "second" is sent, so a duplicate would show up as
        // an extra "first" in the ordered list.
        Connection.HeartbeatCall(null);
        Until(() => Connection.Client.GetActiveRequestCount() == 0);
        Server.Run(call => call.SendEvent(PlayerId, "greeting", "second"));
        Until(() => received.Count > 1);

        Assert.Equal(["first", "second"], received);
    }

    private void Push(SocketPushMessageType type, object? members = null)
    {
        Server.Run(call => call.Push(PlayerId, type, members));
        UntilPushed();
    }
}
