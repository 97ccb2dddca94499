/*
 * Connects the chat window to MessagingManager. Setting CurrentType moves the input controls to
 * the new room and calls Connect, which joins the room's known channel on the server and then
 * calls ShowRoom. Typed text and channel numbers arrive from ChatControlsWidget through the
 * IListener methods, while messages and joins arrive as events of the manager. Answers may come
 * after the player has changed rooms, so callbacks compare the room they were started for with
 * _currentType. Listeners of the three public events read ChatMessages, which is refreshed before
 * each is raised.
 */
using Brask.ChatClient;
using Brask.Client;
using Brask.Client.Model;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Pellam.UI;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Decides which room and channel the chat window shows, and hands over what the player writes.</summary>
public sealed class ChatController : UIComponentBase, ChatMessageListController.IChatMessageListDelegate, ChatControlsWidget.IListener
{
    [Stored] private ChatMessageListController _MessageListController = null!;

    /// <summary>Plays each time another room is shown.</summary>
    [Stored] private ClipPlayer? _CanvasAnim = null;

    // The markers for unread messages on the tabs.
    [Stored] private SceneObject? _GlobalPip = null;
    [Stored] private SceneObject? _ClanPip = null;

    /// <summary>
    /// Filled for each chat type, None included, so that CurrentChannel can index it at any time.
    /// An empty string means that no channel is known.
    /// </summary>
    private readonly Dictionary<ChatType, string> _channels = Enum.GetValues<ChatType>().ToDictionary(type => type, _ => "");
    private List<BaseMessage>? _chatMessages = [];
    private ChatType _currentType = ChatType.None;
    private ChatControlsWidget? _chatControls;
    /// <summary>
    /// This and the message length are fallbacks for constants that the game data lacks.
    /// </summary>
    private int maxChannel = 9999;
    private int maxMessageLength = 256;

    public event Action? OnNewMessage;

    public event Action? OnChannelChanged;

    public event Action? OnTypeChanged;

    public IReadOnlyList<BaseMessage>? ChatMessages => _chatMessages;

    /// <summary>The short name of the shown room's channel; empty if none is joined.</summary>
    public string CurrentChannel => _channels[_currentType];

    public ChatType CurrentType
    {
        get => _currentType;
        set
        {
            if (_currentType == value)
                return;
            // Changed before the two calls below, because Connect takes both the room and its
            // channel from this field.
            _currentType = value;
            _chatControls?.SetRoom(value);
            Connect();
        }
    }

    private static MessagingManager Messaging => ServiceLocator.Require<MessagingManager>();

    public void SetChatControls(ChatControlsWidget? widget)
    {
        _chatControls = widget;
        maxChannel = Gamedata.Constants.GetIntConstant(Const.CHAT_MAX_CHANNEL, maxChannel);
        maxMessageLength = Gamedata.Constants.GetIntConstant(Const.CHAT_MAX_MESSAGE_LENGTH, maxMessageLength);
        widget?.Init(this, maxChannel, maxMessageLength);
    }

    public void UpdateChannels()
    {
        foreach (var type in (ChatType[])[ChatType.Global, ChatType.Guild])
            _channels[type] = Messaging.CurrentChannel(type)?.ShortId ?? "";
    }

    public void OnInputChatMessage(string text)
    {
        if (string.IsNullOrEmpty(text))
            return;
        // The room is noted now, since the player may have switched by the time an error comes
        // back.
        var (messaging, room) = (Messaging, _currentType);
        messaging.PostMessage(room, text, error =>
        {
            if (error == null)
                return;
            // A dead line is noticed late. By then the player may be in the other room, or have left the chat and perhaps come back.
            var chat = Scenes.All<ChatController>(inactive: true).FirstOrDefault();
            chat?.ShowError(error);
            // GiveBack fills the field only if it is empty. With another room shown, or no chat at
            // all, the text becomes that room's draft instead, but never replaces one that is
            // already there.
            if (chat?._currentType == room)
                chat._chatControls?.GiveBack(text);
            else if (messaging.Drafts[room] == "")
                (messaging.Drafts[room], messaging.LastRoom) = (text, room);
        });
    }

    public void OnInputChannel(int channel)
    {
        // Numbers out of range are dropped silently: with a maximum of 9999, 10000 ends here.
        if (channel < 0 || channel > maxChannel)
            return;
        var (type, shortId) = (_currentType, $"{channel}");
        CallServer(
            done => Messaging.JoinChat(type, shortId, done),
            () =>
            {
                // Remembered even if the player has moved to another room meanwhile, so that
                // coming back joins the chosen channel. Only the display below is skipped.
                _channels[type] = shortId;
                if (type != _currentType)
                    return;
                ShowChannel();
                ReadMessages();
                OnChannelChanged?.Invoke();
            },
            ShowError,
            LoadingViewType.UI);
    }

    protected override void OnCreate()
    {
        UpdateChannels();
        Messaging.OnChannelJoined += OnChannelJoined;
        Listen(GameEventsConstants.ON_GUILD_PLAYER_GUILD_CHANGE, Reconnect);
    }

    protected override void OnStart()
    {
        _MessageListController.Delegate = this;
        Messaging.OnChatMessagesReceived += OnChannelUpdated;
        Messaging.OnChatControlReceived += OnChatControlReceived;
    }

    protected override void OnDestroy()
    {
        // Get is used instead of Require, so that a missing manager during teardown ends the
        // method rather than failing.
        if (ServiceLocator.Get<MessagingManager>() is not { } messaging)
            return;
        messaging.OnChannelJoined -= OnChannelJoined;
        messaging.OnChatMessagesReceived -= OnChannelUpdated;
        messaging.OnChatControlReceived -= OnChatControlReceived;
    }

    /// <summary>Shows the room, also after a failure: another room's messages must not stay under its title.</summary>
    private void Connect()
    {
        // Fixed for the callbacks, which may run after _currentType has changed.
        var type = _currentType;
        // With no channel there is nothing to join, so the room is shown right away.
        if (CurrentChannel == "")
        {
            ShowRoom();
            return;
        }
        CallServer(
            done => Messaging.JoinChat(type, CurrentChannel, done),
            ShowIfCurrent,
            error =>
            {
                // The room comes first and the error after it. The error is shown even if the
                // player has since gone to another room.
                ShowIfCurrent();
                ShowError(error);
            },
            LoadingViewType.UI);

        void ShowIfCurrent()
        {
            if (type == _currentType)
                ShowRoom();
        }
    }

    private void ShowRoom()
    {
        // Writing is possible only while the manager has a channel for this room. Choosing a
        // channel by number is offered in the global room alone.
        _chatControls?.ToggleMessageInput(Messaging.CurrentChannel(_currentType) != null);
        _chatControls?.ToggleChannelInput(_currentType == ChatType.Global);
        ShowChannel();
        _CanvasAnim?.Play();
        ReadMessages();
        OnTypeChanged?.Invoke();
        // The room is on screen now, so its marker for unread messages goes out.
        FindPip(_currentType).SafeSetActive(false);
    }

    private void ShowChannel() => _chatControls?.SetChannel(LocalizeText("ID_CHAT_CHANNEL_FORMAT", CurrentChannel));

    private void ReadMessages() => _chatMessages = Messaging.GetMessagesForChatType(_currentType);

    /// <summary>After signing in or joining a clan, the room may open before its channel is joined.</summary>
    private void OnChannelJoined(ChatChannel channel)
    {
        // A room that already has a channel is left alone, so a join started by Connect does not
        // show the room a second time from here.
        if (channel.ChatType != _currentType || CurrentChannel != "")
            return;
        UpdateChannels();
        ShowRoom();
    }

    /// <summary>After an unmute there is neither a message nor always a channel.</summary>
    private void OnChannelUpdated(ChatType chatType, ChatChannel? channel, ChatMessage? message)
    {
        // A null channel stands for the room as a whole. With global channel 12 shown, a message
        // in 12 refreshes the list, while one in 13 falls through to the marker.
        if (chatType == _currentType && (channel == null || channel.ShortId == CurrentChannel))
        {
            ReadMessages();
            OnNewMessage?.Invoke();
        }
        else if (chatType == ChatType.Guild || (message != null && message.Payload is not LocalJoinPayload))
        {
            // The guild tab is marked on any update; other tabs need an actual message that is not
            // just a local join notice.
            FindPip(chatType).SafeSetActive(true);
        }
    }

    /// <summary>
    /// The content of the control message is not looked at; whatever it says, the channels are read
    /// again.
    /// </summary>
    private void OnChatControlReceived(ChatControlMessage message) => Reconnect();

    private void Reconnect()
    {
        // Must precede Connect, which decides by the stored channel whether there is one to join.
        UpdateChannels();
        if (_currentType != ChatType.None)
            Connect();
    }

    private SceneObject? FindPip(ChatType type) => type switch
    {
        ChatType.Global => _GlobalPip,
        ChatType.Guild => _ClanPip,
        _ => null,
    };

    /// <summary>
    /// The error's message is treated as a text id; without one the player reads that the chat is
    /// disabled.
    /// </summary>
    private void ShowError(ResponseError error) => GlobalCalloutsController.ShowInMiddle(LocalizeText(error.message ?? "ID_CHAT_DISABLED"));
}
