/*
 * Lets players talk over a socket. IssueToken hands out a token, Authenticate exchanges it for the
 * identity kept in Peer.PlayerId, and joining and posting read the caller from there. Both work on
 * a ChatRoom, which keeps the history and sends the messages, while the peer's Rooms set records
 * what it has joined; a post to a channel not joined is refused. A join may also fill the first
 * channel with made-up talk, and a text from somebody alone schedules a made-up answer.
 */
using System.Globalization;
using Brask.ChatClient;

namespace Brask.Server;

/// <summary>The chat server, on a socket namespace of its own: the numbered channels and one for each clan.</summary>
public sealed class ChatFeature : ServerFeature
{
    /// <summary>
    /// Only JoinAnyNumbered looks at this. JoinChannel lets a peer into a fuller channel.
    /// </summary>
    private const int ChannelSize = 50;
    /// <summary>Of one player. Nobody types so fast, but without a limit a single one clears a channel of all others' words in a moment.</summary>
    private const int MaxRecentTexts = 10;

    private static readonly TimeSpan recently = TimeSpan.FromSeconds(10);
    /// <summary>
    /// Applies to the first channel only, the one that HoldDailyTalk cleans. The others are bounded
    /// by the number of their messages.
    /// </summary>
    private static readonly TimeSpan historyAge = TimeSpan.FromDays(7);
    private static readonly TimeSpan replyDelay = TimeSpan.FromSeconds(4);
    /// <summary>
    /// Counts from the last made-up answer in the same room, not from the player's text.
    /// </summary>
    private static readonly TimeSpan replyPause = TimeSpan.FromMinutes(2);

    public override void MapRoutes(Routes routes)
    {
        routes.Add("/chat/MessagingToken", IssueToken, storeAnswer: false);
        routes.AddSocketEvent(ChatRoom.Namespace, "POST/user/AuthUser", Authenticate);
        routes.AddSocketEvent(ChatRoom.Namespace, "POST/user/JoinRandomGlobalChannel", JoinAnyNumbered);
        routes.AddSocketEvent(ChatRoom.Namespace, "POST/user/JoinChannel", (SocketCall call, string channelId) => Join(call, GetRoom(call, channelId)));
        routes.AddSocketEvent(ChatRoom.Namespace, "POST/user/LeaveChannel", Leave);
        routes.AddSocketEvent(ChatRoom.Namespace, "POST/user/PostMessage", Post);
    }

    public override void LimitTimes(ServerCall call)
    {
        ChatRoom.LimitTimes(call);
        // A LastReply later than the present would keep the made-up players silent until then.
        // Dropping the records costs no more than an early answer.
        call.Store.Keys<LastReply>().ForEach(call.Store.Remove<LastReply>);
    }

    /// <returns>A player's text on one line, without spaces at its ends.</returns>
    /// <exception cref="Refusal">It is too long.</exception>
    internal static string CheckText(ServerCall call, string text)
    {
        // Counts before the trimming: 250 letters and 10 spaces make 260 and are refused at the
        // default of 256.
        Refusal.Unless(text.Length <= call.Tables.Constants.GetIntConstant("chat_message_max_length", 256), "ID_ERROR_MESSAGE_TOO_LONG");
        return Names.OnOneLine(MadeUpWords.Unmark(text)).Trim();
    }

    private static int CountChannels(ServerCall call) => call.Tables.Constants.GetIntConstant("chat_max_channel", 9999);

    private static MessagingTokenResponse IssueToken(PlayerCall call) =>
        new() { Token = call.Tokens.Issue(TokenPurpose.Chat, call.Player.Id), Host = call.Address, Namespace = ChatRoom.Namespace, ChannelPrefix = ChatRoom.Prefix };

    private static AuthUserResponse Authenticate(SocketCall call, string token)
    {
        string playerId = call.Tokens.FindSubject(TokenPurpose.Chat, token) ?? throw NotAuthenticated();
        // A token works once, so each new authentication needs a fresh one.
        call.Tokens.Revoke(token);
        // Rooms decides who receives a channel's messages, so another player on the same socket
        // must not inherit them. The same player keeps his channels.
        if (call.Peer.PlayerId != playerId)
            call.Peer.Rooms.Clear();
        call.Peer.PlayerId = playerId;
        return new(ChatRoom.Prefix, "Authenticated");
    }

    private static Refusal NotAuthenticated() => new("ID_CHAT_NOT_CONNECTED", Refusal.NotSignedInCode);

    /// <summary>
    /// Whatever follows this call can rely on PlayerId naming an existing player, as Post does with
    /// its "PlayerId!".
    /// </summary>
    private static Player GetCaller(SocketCall call) => call.FindPlayer(call.Peer.PlayerId) ?? throw NotAuthenticated();

    /// <exception cref="Refusal">There is no such channel, or it is another clan's.</exception>
    private static ChatRoom GetRoom(SocketCall call, string channelId)
    {
        if (Clan.Of(GetCaller(call))?.Chat is { } own && own.Id == channelId)
            return own;
        string? shortId = ChatChannel.Parse(ChatRoom.Prefix, ChatType.Global, channelId)?.ShortId;
        bool isNumbered = int.TryParse(shortId, CultureInfo.InvariantCulture, out int number) && number >= 1 && number <= CountChannels(call);
        // The id is built again from the number and compared, so that each channel has one
        // spelling: "07" parses as 7, but channel 7 has the short id "7", and the request is
        // refused. Another clan's id fails with the same answer as an unknown one.
        return isNumbered && ChatRoom.Numbered(call, number) is var room && room.Id == channelId ? room : throw new Refusal("ID_ERROR_CHANNEL_NOT_FOUND", Refusal.NotFoundCode);
    }

    /// <summary>Fills one channel after the other, so that the few players of a local server meet.</summary>
    private static ChannelResponse JoinAnyNumbered(SocketCall call)
    {
        // Called for its refusal alone, before Rooms changes.
        GetCaller(call);
        // Leaving first keeps the peer from being counted in its old channel. The clan's channel
        // stays.
        call.Peer.Rooms.RemoveWhere(id => ChatChannel.Parse(ChatRoom.Prefix, ChatType.Global, id) != null);
        var sizes = call.Peers(ChatRoom.Namespace).SelectMany(peer => peer.Rooms).CountBy(id => id).ToDictionary();
        var rooms = Enumerable.Range(1, CountChannels(call)).Select(number => ChatRoom.Numbered(call, number));
        // With 50 peers in channel 1 and 12 in channel 2, the newcomer goes to 2. A channel
        // without peers is missing from the sizes and counts as 0. When all are full, the last one
        // takes him beyond ChannelSize.
        return Join(call, rooms.FirstOrDefault(room => sizes.GetValueOrDefault(room.Id) < ChannelSize) ?? rooms.Last());
    }

    private static ChannelResponse Join(SocketCall call, ChatRoom room)
    {
        // Comes before the join, so that the history the newcomer receives already holds the talk.
        HoldDailyTalk(call);
        room.Join(call.Peer);
        return new(room.Id);
    }

    /// <summary>The made-up players talk in the first channel, each day about something else of content/server/chat.json. Nobody reads what is older than a week.</summary>
    private static void HoldDailyTalk(ServerCall call)
    {
        var room = ChatRoom.Numbered(call, 1);
        room.History.RemoveAll(message => call.Now - message.Timestamp > historyAge);
        // A player's message counts too: the talk is held only after a day of silence.
        if (room.History.Exists(message => call.Now - message.Timestamp < TimeSpan.FromDays(1)))
            return;
        var talks = call.Content.Read<List<List<Line>>>("chat");
        // Whole days since 1970, so the choice is the same all day: day 20000 with 7 talks gives
        // index 1.
        var talk = talks[(int)(call.Now - DateTime.UnixEpoch).TotalDays % talks.Count];
        foreach (var (index, line) in talk.Index())
        {
            var message = room.Post(call.GetMadeUpPlayer(line.From).Id, new TextPayload { Message = MadeUpWords.Mark(line.Text) });
            // Post has stamped the line with the present. Of five lines, the first moves to five
            // minutes ago and the last to one minute ago.
            message.Timestamp = call.Now.AddMinutes(index - talk.Count);
        }
    }

    private static ChannelResponse Leave(SocketCall call, string channelId)
    {
        call.Peer.Rooms.Remove(channelId);
        return new(channelId);
    }

    private static void Post(SocketCall call, string channelId, string message)
    {
        // Checked again at each post, since the player may have changed his clan after joining.
        var room = GetRoom(call, channelId);
        Refusal.Unless(call.Peer.Rooms.Contains(room.Id), "ID_CHANNEL_NOT_CONNECTED");
        string text = CheckText(call, message);
        Refusal.Unless(Names.IsVisible(text), "ID_ERROR_MESSAGE_EMPTY");
        // Counts in this room only, and only texts: news about the player doesn't use up his
        // limit.
        Refusal.Unless(room.History.Count(IsRecentText) < MaxRecentTexts, "ID_ERROR_MESSAGES_TOO_FAST");
        room.Post(call.Peer.PlayerId!, new TextPayload { Message = text });
        // The one peer is the sender, as he has joined. The answer runs in a later call and needs
        // a room built on that call, not this one.
        if (room.Peers.Count == 1)
            call.Schedule(replyDelay, later => Reply(later, new(later, room.Channel)));

        bool IsRecentText(ChatMessage earlier) =>
            earlier.From == call.Peer.PlayerId && earlier.Payload is TextPayload && call.Now - earlier.Timestamp < recently;
    }

    /// <summary>A made-up player answers somebody who is alone in a channel with his one line.</summary>
    private static void Reply(ServerCall call, ChatRoom room)
    {
        var speakers = call.MadeUpPlayers().FindAll(player => room.Channel.ChatType == ChatType.Global || player.Stat.GuildId == room.Channel.ShortId);
        // Checked when the answer is due, so of several texts sent within the delay only the first
        // is answered. Without an earlier answer the comparison with null is false, and the answer
        // goes out.
        if (speakers.Count == 0 || call.Store.Find<LastReply>(room.Id)?.Time + replyPause > call.Now)
            return;
        var speaker = call.Random.Pick(speakers);
        room.Post(speaker.Id, new TextPayload { Message = MadeUpWords.Mark(speaker.MadeUp!.Line) });
        call.Store.Put(room.Id, new LastReply(call.Now));
    }

    private sealed record Line(string From, string Text);

    private sealed record LastReply(DateTime Time);
}
