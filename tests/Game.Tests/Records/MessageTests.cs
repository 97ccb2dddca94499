/*
 * Checks how messages with payloads of different types are read, and what happens when a type is
 * unknown or an entry is broken. The constructor registers the payload classes before anything is
 * read, since the number in "type" is resolved through that registration. In a list, a bad entry
 * is logged and the rest survives; read alone, it throws. The logged errors are counted through
 * HeardErrors, which listens from construction until Dispose.
 */
using Brask.ChatClient;
using Brask.Client;
using Brask.Client.Model;
using Brask.Pellam;
using Newtonsoft.Json;

namespace Brask.Tests.Model;

public sealed class MessageTests : IDisposable
{
    private readonly HeardErrors errors = [];

    public MessageTests()
    {
        JsonConfig.Initialize();
        GuildFeedItemPayload.Register<AskToJoinPayload>(GuildFeedItemPayloadType.AskToJoin);
        GuildFeedItemPayload.Register<AskPodHelpPayload>(GuildFeedItemPayloadType.AskPodHelp);
        ChatMessagePayload.Register<GuildFeedPayload>(ChatMessagePayloadType.GuildFeed);
    }

    public void Dispose() => errors.Dispose();

    [Fact]
    public void One_unknown_message_does_not_cost_the_others()
    {
        // Type 4 has no registered class and c has no type at all. The payload of b is nested and
        // followed by "from", so the reader must skip all of it to find the sender.
        var feed = PlayedGame.Read<List<GuildFeedItem>>(
            """
            [
                {"messageId": "a", "_exp": 60, "payload": {"type": 3, "message": "Let me in"}},
                {"messageId": "b", "payload": {"type": 4, "new": {"since": [1]}}, "from": "ann"},
                {"messageId": "c", "payload": {"message": "?"}},
                {"messageId": "d", "_t": 1500, "payload": {"type": 100, "helpers": {"Ann": 2}, "maxHelps": 5}}
            ]
            """);

        Assert.Equal(["a", "b", "c", "d"], feed.Select(item => item.MessageId));
        Assert.All(feed[1..3], item => Assert.IsType<InvalidPayload>(item.Payload));
        Assert.Equal("ann", feed[1].From);
        Assert.Equal("Let me in", Assert.IsType<AskToJoinPayload>(feed[0].Payload).Message);
        Assert.Equal(2, Assert.IsType<AskPodHelpPayload>(feed[3].Payload).GetHelpCount());
        // The units differ: _exp is in seconds, so 60 gives 60,000 milliseconds, while _t is
        // already in milliseconds.
        Assert.Equal((60_000, 1500), ((feed[0].ExpiresAt - DateTime.UnixEpoch).TotalMilliseconds, (feed[3].Timestamp - DateTime.UnixEpoch).TotalMilliseconds));
        // One error each for b and c.
        Assert.Equal(2, errors.Count);
    }

    /// <summary>
    /// Type 2 has a name in Loudness and is reported as None, 4 has none and appears as a number,
    /// and a missing type reads as 0.
    /// </summary>
    [Theory]
    [InlineData("""{"payload": {"type": 4}}""", "Invalid Payload: 4")]
    [InlineData("""{"payload": {"type": 2}}""", "Invalid Payload: None")]
    [InlineData("""{"payload": {"message": "?"}}""", "Invalid Payload: 0")]
    public void A_single_unknown_message_fails(string json, string message) =>
        Assert.Equal(message, Assert.Throws<UnreadableEntryException>(() => JsonConvert.DeserializeObject<Call>(json)).Message);

    /// <summary>
    /// With ben, ann's 5 comes from the w_don board and her 9 on the other board is ignored. With
    /// ann listed twice, that board is unreadable: one error is logged and her donations are 0.
    /// </summary>
    [Theory]
    [InlineData("ben", 5, 0)]
    [InlineData("ann", 0, 1)]
    public void Weekly_donations_come_from_their_own_board_which_lists_nobody_twice(string secondDonor, int donations, int errorCount)
    {
        var boards = PlayedGame.Read<GuildLeaderboardResponse>(
            $$"""
            {"weekly": [
                {"l_type": "other", "items": [{"ref_id": "ann", "score": 9}]},
                {"l_type": "w_don", "items": [{"ref_id": "ann", "score": 5}, {"ref_id": "{{secondDonor}}", "score": 2}]}
            ]}
            """);

        Assert.Equal((donations, errorCount), (boards.GetWeeklyDonationsForUserRef("ann"), errors.Count));
    }

    [Fact]
    public void The_feed_comes_over_the_chat_too()
    {
        var chat = JsonConvert.DeserializeObject<ChatMessage>(
            """{"From": "ann", "Timestamp": 1500, "MessageId": "m", "Payload": {"type": 2, "feedItem": {"payload": {"type": 100, "maxHelps": 5}}}}""")!;

        // The payload is taken from the inner feed item, while sender and id come from the chat
        // message around it.
        var message = new BaseMessage(chat);
        Assert.Equal(("ann", "m", 5), (message.From, message.MessageId, Assert.IsType<AskPodHelpPayload>(message.Payload).MaxHelps));
    }

    [Fact]
    public void The_first_class_keeps_a_number_until_another_is_registered()
    {
        // The order matters: creating Shout claims the number first, creating Whisper does not
        // take it over, and just the explicit Register does.
        Assert.Equal("""{"type":1}""", new Shout().ToString());
        _ = new Whisper();
        Assert.Equal(typeof(Shout), Voice.GetTypeFromEnum(Loudness.Some));
        Voice.Register<Whisper>(Loudness.Some);
        Assert.Equal(typeof(Whisper), Voice.GetTypeFromEnum(Loudness.Some));
    }

    private enum Loudness
    {
        Some = 1,
        None = 2,
    }

    private sealed class Call
    {
        /// <summary>
        /// The property names the converter itself, so Call can be read with the default settings.
        /// </summary>
        [JsonConverter(typeof(MessagePayloadConverter<Voice, Loudness>))] public Voice? Payload { get; set; }
    }

    /// <summary>
    /// Both subclasses share one number, which is what makes them compete for it.
    /// </summary>
    private abstract class Voice() : BasePayload<Voice, Loudness>(Loudness.Some);

    private sealed class Shout : Voice;

    private sealed class Whisper : Voice;
}
