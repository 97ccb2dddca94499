/*
 * Plays the chat window against a running server: writing, drafts, the clan's room and the room
 * for all, channels, unread marks and muting. Most tests begin with OpenFromHub, which waits for
 * both channels, opens the chat from the footer and keeps a message of the first room in said, by
 * which tests later recognise that room or a sender. Faults are made by closing the
 * MessagingManager or through Server.Faults.
 */
using Brask.ChatClient;
using Brask.Client;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Pellam.UI;
using Brask.Sarvik;
using Brask.Sarvik.Managers;
using Brask.Sarvik.UI;
using Brask.Server;
using Engine;

namespace Brask.Tests.Chat;

public sealed class ChatScreenTests : HubTest
{
    private static MessagingManager Messaging => Get<MessagingManager>();

    /// <summary>
    /// Searches hidden images too and then asks for ActiveInTree, so a marker under a switched-off
    /// parent doesn't count.
    /// </summary>
    private static bool HasMarker(string name) => Scenes.All<Image>(inactive: true).Any(image => image.Object.Name == name && image.Object.ActiveInTree);

    /// <summary>The made-up players talk about something else each day.</summary>
    private string said = "";

    [Fact]
    public void What_is_written_appears_as_it_was_typed_and_the_field_is_free_for_more()
    {
        OpenFromHub();
        // Holds markup, a text key, a format placeholder and an underscore, which must come out as
        // typed: not styled, translated or filled in.
        const string Words = "<b>ID_NOW</b> {0} _";
        Type("_MessageInput", Words);
        PressKey(Key.Enter);
        Until(() => Shows(Words));
        Assert.Equal("", Find<ChatControlsWidget>()!.GetInChildren<TextInput>()!.Text);

        // A click elsewhere keeps the line, and the button sends it.
        Type("_MessageInput", "Second");
        Tap("Send");
        Until(() => Shows("Second"));
        Until(() => Shows("You are now in channel 1"));
    }

    [Fact]
    public void What_is_typed_goes_into_the_message_without_a_click_but_not_in_a_battle()
    {
        OpenFromHub();
        // The second round shows that the field gets the focus back after a message was sent,
        // since nothing clicks on it in between.
        foreach (string words in (ReadOnlySpan<string>)["Hello", "to all"])
        {
            Until(() => TextInput.AnyFocused);
            InputFeed.Type(words);
            // Gives the typed letters time to reach the field before the button sends its content.
            Frame(2);
            Tap("Send");
            Until(() => Shows(words));
        }
        Tap("ID_HEADER_CHAT_GUILD");
        Until(() => TextInput.AnyFocused);
        PressKey(Key.Escape);
        UntilFront<HubUIController>();

        Open<ChatTabsController>(Const.CHAT_COMBAT_SCREEN_PREFAB, UILayer.OVERLAY);
        UntilLoaded();
        // That something does not happen can't be awaited, so the field gets 30 frames in which it
        // could wrongly take the focus.
        Frame(30);
        Assert.False(TextInput.AnyFocused);
    }

    [Fact]
    public void A_message_that_could_not_be_sent_is_given_back()
    {
        OpenFromHub();
        Messaging.Close();
        // The message must meet a closed connection, so the loss is awaited before anything is
        // typed.
        Until(() => !Messaging.IsReady);
        Type("_MessageInput", "Is anybody there?");
        Tap("Send");
        Until(() => Find<ChatControlsWidget>()!.GetInChildren<TextInput>()!.Text == "Is anybody there?");
        Assert.True(Shows("out of earshot"));
    }

    /// <param name="openRoom">To which the player has come back when the loss is noticed; null if he hasn't.</param>
    [Theory]
    [InlineData(null)]
    [InlineData("ID_HEADER_CHAT_GUILD")]
    [InlineData("ID_HEADER_CHAT_GLOBAL")]
    public void A_message_to_the_clan_that_is_lost_after_the_chat_was_left_waits_in_the_clans_room_and_never_in_that_for_all(string? openRoom)
    {
        OpenFromHub();
        Tap("ID_HEADER_CHAT_GUILD");
        UntilLoaded();
        // Swallows just the request of PostMessage. The client gets no answer and learns of the
        // loss only when the sockets are cut further down.
        Server.Faults.Rule = (path, stage) => path.EndsWith("PostMessage") && stage == FaultStage.Request ? Fault.Swallow : null;
        Type("_MessageInput", "Is anybody there?");
        Tap("Send");
        // The room is changed and the chat closed while the message is still under way, so its
        // text can't simply return to the field it came from.
        Tap("ID_HEADER_CHAT_GLOBAL");
        PressKey(Key.Escape);
        UntilFront<HubUIController>();
        Until(() => Find<ChatController>() == null);
        if (openRoom != null)
        {
            OpenFromHub();
            Tap(openRoom);
            UntilLoaded();
        }
        Server.Faults.CutSockets();
        // The loss is awaited before the return. Asking for IsReady alone could succeed at once,
        // on the connection that is just breaking.
        Until(() => !Messaging.IsReady);
        if (openRoom != null)
            Until(() => Shows("out of earshot"));
        Until(() => Messaging.IsReady);
        if (openRoom == null)
            OpenFromHub();

        // With null the chat was left from the room for all, yet it opens in the clan's, where the
        // lost text waits. A player who is already in the room for all stays there.
        Assert.Equal(openRoom == "ID_HEADER_CHAT_GLOBAL" ? ChatType.Global : ChatType.Guild, Find<ChatController>()!.CurrentType);
        // The room for all is visited before and after the clan's, so a draft carried along by the
        // change would show up too.
        foreach (string room in (ReadOnlySpan<string>)["ID_HEADER_CHAT_GLOBAL", "ID_HEADER_CHAT_GUILD", "ID_HEADER_CHAT_GLOBAL"])
        {
            Tap(room);
            UntilLoaded();
            Assert.Equal(room == "ID_HEADER_CHAT_GUILD" ? "Is anybody there?" : "", Find<ChatControlsWidget>()!.GetInChildren<TextInput>()!.Text);
        }
    }

    [Fact]
    public void What_was_begun_for_the_clan_waits_in_the_clans_room()
    {
        OpenFromHub();
        Tap("ID_HEADER_CHAT_GUILD");
        Type("_MessageInput", "Our gate is weak");
        PressKey(Key.Escape);
        UntilFront<HubUIController>();

        // Taps the footer itself, because OpenFromHub would also wait for a text message and
        // overwrite said.
        Tap(Find<FooterChatWidgetController>()!.GetInChildren<Control>()!);
        UntilFront<ChatTabsController>();
        Assert.Equal(ChatType.Guild, Find<ChatController>()!.CurrentType);
        Assert.Equal("Our gate is weak", Find<ChatControlsWidget>()!.GetInChildren<TextInput>()!.Text);
    }

    [Fact]
    public void Each_room_shows_its_own_messages_and_a_marker_for_those_of_the_other()
    {
        OpenFromHub();
        Tap("ID_HEADER_CHAT_GUILD");
        // The other room's message must be gone before typing, or the line could land in the room
        // for all.
        Until(() => !Shows(said));
        UntilLoaded();
        Type("_MessageInput", "Only for spoons");
        Tap("Send");
        Until(() => Shows("Only for spoons"));

        Tap("ID_HEADER_CHAT_GLOBAL");
        Until(() => Shows(said) && !Shows("Only for spoons"));
        // Sets the leader's message apart in time from the visit to the clan's room, so that it
        // counts as new.
        Frame(seconds: 1);
        WriteAsLeader("Again");
        Until(() => HasMarker("_ClanPip"));
        Tap("ID_HEADER_CHAT_GUILD");
        Until(() => Shows("Again") && !HasMarker("_ClanPip"));
    }

    [Fact]
    public void A_look_at_the_chat_to_all_leaves_the_clans_messages_unread()
    {
        Until(() => Messaging.CurrentChannel(ChatType.Guild) != null);
        // Marks what is there so far as seen, which leaves the leader's message as the one that
        // can be unread.
        ChatMessageListNavigation.StoreChatLastSeen();
        Frame(seconds: 1);
        WriteAsLeader("Are you there?");
        OpenFromHub();
        Leave();
        Assert.True(HasUnread());

        OpenFromHub();
        Tap("ID_HEADER_CHAT_GUILD");
        Until(() => Shows("Are you there?"));
        Leave();
        Assert.False(HasUnread());

        // Waits until the window is gone, so that whatever it stores on closing is in place before
        // HasUnread looks.
        void Leave()
        {
            Find<ChatTabsController>()!.Close();
            Until(() => Find<ChatTabsController>() == null);
        }

        // A negative index means that nothing is new.
        static bool HasUnread() => ChatMessageListNavigation.GetNewMessageIndex(Messaging.GetMessagesForChatType(ChatType.Guild)) >= 0;
    }

    [Fact]
    public void A_room_that_opens_before_its_channel_is_joined_can_be_written_in_afterwards()
    {
        Until(() => Messaging.CurrentChannel(ChatType.Global) != null);
        // Leaves the channel before the window opens and joins another afterwards. OpenFromHub
        // can't be used here, as it waits for the global channel.
        Messaging.LeaveChat(ChatType.Global, Messaging.CurrentChannel(ChatType.Global)!.ShortId, null);
        Open<ChatTabsController>(Const.CHAT_SCREEN_PREFAB, UILayer.POPUP);
        Messaging.JoinChat(ChatType.Global, "2", null);
        Until(() => Shows("Channel 2"));
        Type("_MessageInput", "Here I am");
        Tap("Send");
        Until(() => Shows("Here I am"));
    }

    [Fact]
    public void Another_channel_is_chosen_by_its_number_and_a_wrong_number_can_be_corrected()
    {
        OpenFromHub();
        Tap("_ChannelButton");
        Until(() => Find<InputMessagePopupController>() is { IsIntroComplete: true });
        // What is typed must replace the refused number: after "9" the field has to read "0", not
        // "90". The "2" below relies on the same.
        foreach (string wrong in (ReadOnlySpan<string>)["9", "0"])
        {
            InputFeed.Type(wrong);
            Frame(2);
            PressKey(Key.Enter);
            // Leaves time for the answer; a popup that had accepted the number would be gone by
            // then, and the check would throw.
            Frame(seconds: 1);
            Assert.Equal(wrong, Find<InputMessagePopupController>()!.GetInChildren<TextInput>()!.Text);
        }
        InputFeed.Type("2");
        Frame(2);
        PressKey(Key.Enter);
        Until(() => Find<InputMessagePopupController>() == null && Shows("Channel 2"));
        // The chat's field takes the focus by itself, so this makes sure that none of the digits
        // ended up in it.
        Assert.Equal("", Find<ChatControlsWidget>()!.GetInChildren<TextInput>()!.Text);
    }

    [Fact]
    public void What_is_new_in_the_clan_is_offered_at_once_and_marked()
    {
        // Puts the last visit 13 hours back, 46,800 seconds, under this player's own key. It must
        // be stored before the chat opens, so that later messages count as new.
        Prefs.SetText(
            ChatMessageListNavigation.LAST_CHAT_MESSAGE_SEEN_TIMESTAMP_KEY + Get<IUserProvider>().User!.Id,
            $"{Get<ITimeProvider>().GetUTCTime() - TimeSpan.FromHours(13).TotalSeconds}");
        OpenFromHub();
        Tap("ID_HEADER_CHAT_GUILD");
        UntilLoaded();
        Tap("_NewMessagesUp");
        Until(() => Shows("New") && !Scenes.All<ButtonBaseController>().Any(button => button.Object.Name == "_NewMessagesUp"));
    }

    [Fact]
    public void A_sender_is_muted_from_his_menu_and_heard_again_from_the_list()
    {
        OpenFromHub();
        // Single demands that exactly one cell holds this text, so the menu opened is surely that
        // of its sender.
        Tap(Scenes.All<ChatMessageCell>().Single(cell => cell.ChatMessage?.Payload is TextPayload { Message: var text } && text == said).GetInChildren<Control>()!);
        Tap("Mute");
        Tap("Mute");
        Until(() => Messaging.MutedUsers.Count == 1);
        UntilLoaded();

        Tap("_BlockedUsersButton");
        Until(() => Shows("Listen again") && Find<MutedPlayersWindowController>() != null);
        UntilLoaded();
        Tap("Listen again");
        // The list's button and the alert's have the same label. Without this wait the second tap
        // could hit the list again.
        Until(() => Find<AlertController>() != null);
        UntilLoaded();
        Tap("Listen again");
        Until(() => Messaging.MutedUsers.Count == 0 && Find<MutedPlayersWindowController>() == null);
    }

    /// <summary>
    /// Cells without a message and messages without text give null, which OfType drops.
    /// </summary>
    private static IEnumerable<string> Talk => Scenes.All<ChatMessageCell>().Select(cell => (cell.ChatMessage?.Payload as TextPayload)?.Message).OfType<string>();

    /// <summary>
    /// Hands a message in the leader's name straight to the MessagingManager. The clan's channel
    /// must be joined and the clan loaded, or this throws.
    /// </summary>
    private static void WriteAsLeader(string text) =>
        Messaging.PostLocalMessage(new(Messaging.CurrentChannel(ChatType.Guild)!.FullChannelId, Get<GuildManager>().CurrentGuild!.Leader, new TextPayload { Message = text }));

    /// <summary>
    /// Can be called again after the chat was closed; said then holds the first text message of
    /// whichever room opens.
    /// </summary>
    private void OpenFromHub()
    {
        Until(() => Messaging.CurrentChannel(ChatType.Global) != null && Messaging.CurrentChannel(ChatType.Guild) != null);
        Tap(Find<FooterChatWidgetController>()!.GetInChildren<Control>()!);
        Until(() => Find<ChatTabsController>() != null && Talk.Any());
        said = Talk.First();
        UntilLoaded();
    }
}
