/*
 * Shows the newest global message in short form and opens the chat on a click. SetState derives
 * the state from whether messaging is ready, and runs on enabling, on a change of clan and
 * whenever OnFrame sees the readiness change. New messages arrive by event while the strip is
 * enabled, and ShowLastChatMessage then picks what to show. In the hub a click opens the chat as a
 * popup; in battle it opens a single overlay window, held in chatWindow, and the strip cannot be
 * clicked until that window closes.
 */
using Brask.ChatClient;
using Brask.Client;
using Brask.Client.Model;
using Brask.Client.Service;
using Brask.Events;
using Brask.Gameplay.Combat;
using Brask.Pellam;
using Brask.Pellam.Services;
using Brask.Sarvik.Managers;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>A strip at the foot of other screens: the newest message to all, and the way into the chat.</summary>
public sealed class FooterChatWidgetController : UIComponentBase
{
    public enum Mode
    {
        Hub = 0,
        Combat = 1,
    }

    public enum State
    {
        Idle = 0,
        Locked = 1,
        Disabled = 2,
    }

    private const string ANIM_IDLE = "ChatHistory";
    private const string ANIM_LOCKED = "ChatLocked";
    private const string ANIM_DISABLED = "ChatNotification";
    private const string MAX_LENGTH_KEY = "chat_widget_max_length";
    private const int DEFAULT_MAX_LENGTH = 16;

    [Stored] private Mode _ChatMode = Mode.Hub;
    [Stored] private State _State = State.Idle;
    [Stored] private ButtonBaseController? _Button = null;
    [Stored] private ClipPlayer? _Animation = null;
    [Stored] private ChatMessageCell? _ChatMessage = null;
    [Stored] private Label? _LockedText = null;
    [Stored] private Label? _DisabledText = null;
    [Stored] private string _MessageCropFormat = "{0}...";

    private ChatTabsController? chatWindow;
    /// <summary>
    /// Identifies the message whose sender is being looked up, so that a late answer for an older
    /// one can be dropped.
    /// </summary>
    private BaseMessage? shownMessage;
    private bool wasReady;

    /// <summary>Null in a battle that runs without the player's services.</summary>
    private static MessagingManager? Messaging => ServiceLocator.Get<MessagingManager>();

    private static bool IsChatReady => Messaging is { IsReady: true };

    [Handler]
    public void OnClickChatButton()
    {
        if (_State != State.Idle)
        {
            string text = LocalizeText(_State == State.Locked ? "ID_CHAT_LOCKED" : "ID_CHAT_DISABLED");
            GlobalCalloutsController.ShowCallout(text, GlobalCalloutsController.GetPresetPosition(GlobalCalloutsController.PresetPosition.BOTTOM));
            return;
        }
        // A battle chat that could not be opened ends the click here, so the tutorial does not
        // start without its window.
        if (_ChatMode == Mode.Hub)
            WindowsManager.Open(Const.CHAT_SCREEN_PREFAB, UILayer.POPUP);
        else if (!OpenInBattle())
            return;
        FtueManager.CheckAndStartSequence("fte_chat", isPrefix: true);
    }

    /// <summary>Closes the battle's chat and what was opened from it, such as a player's profile.</summary>
    public void CloseInBattle()
    {
        // A window that is already closing counts as closed, so a second call does nothing.
        if (chatWindow.Live() is not { IsClosing: false } chat)
            return;
        WindowsManager.CloseAllOnLayer(UILayer.POPUP);
        chat.Close();
    }

    public void SetState()
    {
        // Kept for OnFrame, which compares against it and so calls SetState only on a change and
        // not in each frame.
        wasReady = IsChatReady;
        _State = wasReady ? State.Idle : State.Disabled;
        if (wasReady)
            SetIdle();
        else
            SetInactive();
    }

    /// <summary>
    /// This and the two methods below change only the look; what a click does depends on _State,
    /// which SetState sets.
    /// </summary>
    public void SetIdle()
    {
        Show(ANIM_IDLE, ButtonState.ACTIVE);
        ShowLastChatMessage();
    }

    public void SetLocked()
    {
        Show(ANIM_LOCKED, ButtonState.DISABLED);
        _LockedText.SafeSetText(LocalizeText("ID_CHAT_CHANNEL_UNLOCK"));
    }

    public void SetInactive()
    {
        Show(ANIM_DISABLED, ButtonState.DISABLED);
        _DisabledText.SafeSetText(LocalizeText("ID_CHAT_CHANNEL_RECONNECT"));
    }

    public void ShowLastChatMessage()
    {
        // Other payloads are passed over, because SetChatMessage has a text only for these two.
        // Without messaging or a fitting message, the header stands alone.
        var last = Messaging?.GetMessagesForChatType(ChatType.Global)?.FindLast(message => message.Payload is TextPayload or LocalJoinPayload);
        if (last != null)
        {
            SetChatMessage(last);
            return;
        }
        // Clearing this also stops a pending lookup from writing an old message over the header.
        shownMessage = null;
        _ChatMessage?.Init(LocalizeText("ID_HEADER_CHAT_GLOBAL"), "");
    }

    public void SetChatMessage(BaseMessage message)
    {
        if (_ChatMessage == null)
            return;
        // This must be set before the lookup, whose callback compares against it.
        shownMessage = message;
        switch (message.Payload)
        {
            case TextPayload text:
                string cropped = Crop(text.Message);
                // The text appears at once with an empty name, and the name follows when the
                // sender is known.
                _ChatMessage.Init("", cropped);
                ServiceLocator.Require<UserInfoCacheManager>().Get(message.From, (_, sender) =>
                {
                    if (!Destroyed && sender != null && shownMessage == message)
                        _ChatMessage.Init(ChatMessageCell.GetDisplayName(sender, withClan: true), cropped);
                });
                break;
            case LocalJoinPayload join:
                ChatNotificationCell.GetTextForLocalJoin(join, LocalizationProvider, text => _ChatMessage.Init(LocalizeText("ID_HEADER_CHAT_GLOBAL"), text));
                break;
        }
    }

    protected override void OnCreate() => Listen(GameEventsConstants.ON_GUILD_PLAYER_GUILD_CHANGE, SetState);

    protected override void OnEnable()
    {
        // Messages that came while the strip was disabled were not heard, so the newest is fetched
        // anew here.
        SetState();
        if (Messaging is { } messaging)
            messaging.OnChatMessagesReceived += OnMessageReceived;
    }

    protected override void OnDisable()
    {
        if (Messaging is { } messaging)
            messaging.OnChatMessagesReceived -= OnMessageReceived;
    }

    protected override void OnFrame()
    {
        if (IsChatReady != wasReady)
            SetState();
    }

    private void OnMessageReceived(ChatType type, ChatChannel? channel, ChatMessage? message)
    {
        // The event only gives the signal: the message is read from the stored list, where
        // unsuitable payloads are filtered out.
        if (type == ChatType.Global)
            ShowLastChatMessage();
    }

    /// <summary>There is at most one, and the strip is dead while it is open.</summary>
    private bool OpenInBattle()
    {
        // Without a CombatGameManager the second test is false, and the chat may open.
        if (chatWindow.Live() != null || CombatGameManager.Instance is { HasMatchEnded: true })
            return false;
        chatWindow = WindowsManager.Open<ChatTabsController>(Const.CHAT_COMBAT_SCREEN_PREFAB, UILayer.OVERLAY);
        if (chatWindow == null)
            return false;
        _Button?.Interactable = false;
        // The strip may be gone before the window closes, so the button is checked again at that
        // moment.
        chatWindow.OnCloseCallback = _ => _Button.Live()?.Interactable = true;
        return true;
    }

    /// <summary>The button stays clickable in every state: a click tells why there is no chat.</summary>
    private void Show(string animation, ButtonState state)
    {
        _Animation?.Play(animation);
        _Button?.SetState(state);
        // A change of state while the battle's chat is open must not wake the button; the close
        // callback does that.
        _Button?.Interactable = chatWindow.Live() == null;
    }

    private string Crop(string text)
    {
        // The limit counts UTF-16 units without the dots and must be at least 1. At 16, a text of
        // 16 stays whole and one of 20 is cut to 16; if the sixteenth unit is the first half of an
        // emoji, 15 are kept.
        int length = Gamedata.Constants.GetIntConstant(MAX_LENGTH_KEY, DEFAULT_MAX_LENGTH);
        if (text.Length <= length)
            return text;
        // Never through the middle of a character.
        if (char.IsHighSurrogate(text[length - 1]))
            length--;
        return SafeFormat.Format(_MessageCropFormat, text[..length]);
    }
}
