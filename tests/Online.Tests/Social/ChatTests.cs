/*
 * Checks the chat channels and the feed that ChatManager keeps. Posts go through Chat and come
 * back as messages, so the tests wait with Until for the echo and let game time run with Pass
 * where others must answer. Server.Faults records requests or breaks the connection, and
 * Server.Run sends messages no normal client would. The feed has its own connection, which a test
 * must open before it can expect events there.
 */
using Brask.ChatClient;
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Pellam.Managers;
using Brask.Server;
using Brask.Tests.Month;
using Engine;

namespace Brask.Tests.Social;

public sealed class ChatTests : MonthTest
{
    /// <summary>
    /// Runs before every test and every row of a theory, so all of them may post without waiting
    /// for the connection.
    /// </summary>
    public ChatTests()
        : base(PlayerPreset.Veteran) => UntilChatReady();

    /// <summary>
    /// Markup, text IDs, placeholders and emoji must come back as typed, and a text that looks like
    /// a date must not be turned into one. Only white space changes: the ends are trimmed and a
    /// line break becomes a space.
    /// </summary>
    [Theory]
    [InlineData("<b>ID_NOW</b> {0} 😀", "<b>ID_NOW</b> {0} 😀")]
    [InlineData("2030-03-10T12:00:00Z", "2030-03-10T12:00:00Z")]
    [InlineData(" two\nlines ", "two lines")]
    public void A_post_is_echoed_and_a_made_up_player_answers(string typed, string shown)
    {
        Call(done => Chat.PostMessage(ChatType.Global, typed, done));
        Until(() => ChatLines(ChatType.Global).Contains(shown));
        Pass(TimeSpan.FromSeconds(5));

        // The post must be the last line but one, so exactly one answer has followed it.
        Until(() => ChatLines(ChatType.Global) is [.., var post, _] && post == shown);
        Assert.Equal("My cellar is under water again.", ChatLines(ChatType.Global)[0]);
    }

    [Fact]
    public void Whoever_was_away_for_long_finds_what_was_said_last()
    {
        Call(done => Chat.PostMessage(ChatType.Global, "See you in a month.", done));
        Pass(TimeSpan.FromSeconds(5));
        Pass(TimeSpan.FromDays(31));
        SignIn();
        UntilChatReady();
        // A check of all messages also passes for an empty list, so at least one has to be there
        // first.
        Until(() => ChatLines(ChatType.Global).Count > 0);
        // After 31 days the limit lies at about day 23, so his own farewell from the first day
        // must be gone.
        var lastWeek = DateTime.UnixEpoch.AddSeconds(RecordContext.Current.Now).AddDays(-8);
        Assert.All(Chat.GetMessagesForChatType(ChatType.Global)!, message => Assert.True(message.Timestamp > lastWeek));
    }

    [Fact]
    public void The_new_channel_is_joined_before_the_old_one_is_left_and_every_call_is_answered()
    {
        List<string> sent = [];
        // Sees each request at every stage. Only the stage of the request is noted, or a call
        // would be listed more than once, and null lets it pass without a fault.
        Server.Faults.Rule = (path, stage) =>
        {
            if (stage == FaultStage.Request && path.StartsWith("POST/"))
                sent.Add(path);
            return null;
        };

        Call(done => Chat.JoinChat(ChatType.Global, "1", done));
        Call(done => Chat.LeaveChat(ChatType.Event, "1", done));
        Call(done => Chat.JoinChat(ChatType.Global, "2", done));
        // Three calls but only two requests. The first two change nothing and are answered without
        // the server; the move to channel 2 joins it and then leaves the old one.
        Assert.Equal(["POST/user/JoinChannel", "POST/user/LeaveChannel"], sent);
        Assert.Equal("2", Assert.IsType<LocalJoinPayload>(Chat.GetMessagesForChatType(ChatType.Global)![^1].Payload).Channel.ShortId);

        Assert.Equal("ID_ERROR_CHANNEL_NOT_FOUND", Refused(done => Chat.JoinChat(ChatType.Global, "6", done)).message);
        Assert.Equal("ID_CHANNEL_NOT_CONNECTED", Refused(done => Chat.PostMessage(ChatType.Event, "x", done)).message);
        // The refused move to channel 6 must leave him in channel 2.
        Assert.Equal("vimo-global-2", Chat.CurrentChannel(ChatType.Global)!.FullChannelId);
        // Cuts the connection while the post is being sent. The caller must still get an answer,
        // here an error.
        Server.Faults.Next("POST/user/PostMessage", FaultStage.Request, Fault.Cut);
        Assert.Equal("ID_CHAT_NOT_CONNECTED", Refused(done => Chat.PostMessage(ChatType.Global, "lost", done)).message);
    }

    [Fact]
    public void After_a_reconnect_the_channels_are_joined_again_and_messages_come_once()
    {
        Call(done => Chat.JoinChat(ChatType.Global, "3", done));
        int authentications = 0, echoes = 0;
        // Attached after the first sign-in, so only the two later authentications are counted.
        Chat.OnAuthenticated += () => authentications++;
        Chat.OnChatMessagesReceived += (_, _, message) => echoes += message?.Payload is TextPayload { Message: "Back" } ? 1 : 0;

        Server.Faults.CutSockets();
        // The first join was the call above, the second comes by itself after the cut.
        Until(() => CountJoins() == 2 && Connection.IsConnected);
        // Closing and connecting by hand is the other way to lose the channels, and must bring the
        // third join.
        Chat.Close();
        Chat.Connect();
        Until(() => CountJoins() == 3);
        UntilChatReady();
        Call(done => Chat.PostMessage(ChatType.Guild, "Back", done));
        Call(done => Chat.PostMessage(ChatType.Global, "Here", done));

        // Two reconnects give two authentications, yet the message arrives once. A handler or
        // channel registered again at each reconnect would raise the middle number.
        Assert.Equal((2, 1, "3"), (authentications, echoes, Chat.CurrentChannel(ChatType.Global)!.ShortId));

        // Each join leaves a local message in the channel's list, so counting those for channel 3
        // counts the joins.
        int CountJoins() => Chat.GetMessagesForChatType(ChatType.Global)!.Count(message => message.Payload is LocalJoinPayload { Channel.ShortId: "3" });
    }

    [Fact]
    public void A_muted_players_messages_are_held_back_until_he_is_unmuted()
    {
        var changes = Heard(GameEventsConstants.ON_PLAYER_MUTED);
        // The third call returns false because a is already muted, and it must come after the
        // first for that.
        Assert.True(Chat.Mute("a") && Chat.Mute("b") && !Chat.Mute("a"));
        Assert.Equal("a,b", Prefs.GetText("MUTED_PLAYERS_KEY"));
        // Goes into the client directly, without the server. The message is held back and not
        // dropped, as it appears after the unmuting below.
        Chat.PostLocalMessage(new("vimo-global-1", "a", new TextPayload { Message = "Psst" }));
        Assert.DoesNotContain("Psst", ChatLines(ChatType.Global));

        Assert.True(Chat.UnMute("a") && Chat.UnMute("b"));

        Assert.Contains("Psst", ChatLines(ChatType.Global));
        // Two mutings and two unmutings make four events, the repeated one makes none. With nobody
        // muted the key is removed, not left with an empty text.
        Assert.Equal((4, false), (changes.Count, Prefs.Has("MUTED_PLAYERS_KEY")));
    }

    [Fact]
    public void An_unreadable_message_does_not_cost_the_others()
    {
        object Message(string messageId, object payload) => new { channelId = "vimo-global-1", timestamp = 1, from = "a", messageId, payload };
        Server.Run(call =>
        {
            // A payload with nothing but its type, a bare number, and a good text at the end. The
            // text only arrives if the two before it do not stop the loop over the batch.
            object[] messages = [Message("1", new { type = 8 }), 7, Message("2", new { type = 1, message = "Still here" })];
            // The cast passes the array as one argument, where it could otherwise be spread into
            // three.
            call.Emit(call.Peers("/chat"), "chatMessage", (object)messages);
            return true;
        });

        Until(() => ChatLines(ChatType.Global).Contains("Still here"));
        Assert.Contains(Errors, error => error.Contains("Got chatMessage event with unknown object: 7"));
    }

    /// <summary>
    /// The dot in a prefix stands for itself, so axb does not match a.b. The last ID contains a
    /// valid one, but not at its start, and gives null.
    /// </summary>
    [Theory]
    [InlineData("a.b", "a.b-global-1", "1")]
    [InlineData("a.b", "axb-global-1", null)]
    [InlineData("vimo", "vimo-guild-vimo-global-1", null)]
    public void A_channel_id_must_match_from_its_start(string prefix, string id, string? shortId) =>
        Assert.Equal(shortId, ChatChannel.Parse(prefix, ChatType.Global, id)?.ShortId);

    /// <summary>
    /// A time 5 seconds ahead still reads as now. Units are rounded down: 90 seconds are one
    /// minute, 7210 two hours, and 62,207,990, which is ten seconds short of 720 days, still one
    /// year.
    /// </summary>
    [Theory]
    [InlineData(-5, "Just now")]
    [InlineData(90, "1 minute ago")]
    [InlineData(7210, "2 hours ago")]
    [InlineData(62_207_990, "1 year ago")]
    public void An_age_is_told_in_its_largest_unit(int seconds, string text) =>
        Assert.Equal(text, ServiceChatMessage.GetTimeStampInDeltaTextFormat(EasyTimer.Time.GetUtcNow().AddSeconds(-seconds).ToUnixTimeMilliseconds()));

    [Fact]
    public void Listeners_learn_when_a_member_enters_and_leaves_a_battle()
    {
        var feed = ChatManager.Instance!;
        Call(done => feed.Connect(() => done(null)));

        var battle = StartLevel(Level("campaign_normal_ch1_1"));
        Until(() => feed.MembersMatchStatus.ContainsValue(true));
        Report(battle, Simulation.SimSystem.ResultTypes.RETREAT);
        Until(() => feed.MembersMatchStatus.ContainsValue(false));

        // The entry is found under the nickname, and there is only one: leaving the battle changes
        // it and adds no second.
        Assert.Equal(Get<UserManager>().User!.Nickname, Assert.Single(feed.MembersMatchStatus).Key);
    }

    [Fact]
    public void Each_donation_is_counted_once()
    {
        var feed = ChatManager.Instance!;
        // DonatedBy has one entry per donation, so a appears twice for two gifts. The other table
        // turns the IDs into the names that are reported.
        var request = feed.ActiveUserDonationRequest = new()
        {
            Payload = new() { ItemId = "oil" },
            DonatedBy = ["a", "a"],
            DonationNicknames = new() { ["a"] = "Ann", ["b"] = "Ben" },
        };

        Assert.Equal(new() { ["Ann"] = 2 }, feed.CheckForDonationsWhileAway(null));
        request.DonatedBy.AddRange(["b", "a"]);
        // Of the four entries two were already reported, so only the new ones count. A third call
        // without new entries gives nothing.
        Assert.Equal(new() { ["Ann"] = 1, ["Ben"] = 1 }, feed.CheckForDonationsWhileAway(null));
        Assert.Empty(feed.CheckForDonationsWhileAway(null));
    }

    [Fact]
    public void The_game_socket_brings_the_feed_to_whoever_connects()
    {
        // Listens before connecting, so the event cannot be missed.
        var (feed, connected) = (ChatManager.Instance!, Heard(GameEventsConstants.ON_CHAT_CONNECTED));
        List<string> changed = [];
        feed.OnGuildFeedItem += item => changed.Add(item.MessageId);
        feed.Connect();
        Until(() => connected.Count == 1);
        var request = Clans.GuildHelpFeedItems[0];

        Help(request);

        // The help comes back over the socket as a changed item with the same ID, not as a new
        // one.
        Until(() => changed.Contains(request.MessageId));
        Assert.Contains(feed.Messages, item => item.MessageId == request.MessageId);
    }
}
