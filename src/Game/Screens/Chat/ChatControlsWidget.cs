using System.Globalization;
using Brask.ChatClient;
using Brask.Client;
using Brask.Events;
using Brask.Pellam.Services;
using Brask.Sarvik;
using Brask.Sarvik.UI;
using Engine;

namespace Brask.Pellam.UI;

/// <summary>Where the player writes a message, chooses a channel and finds the players he has muted.</summary>
public sealed class ChatControlsWidget : UIComponentBase
{
    public interface IListener
    {
        void OnInputChatMessage(string text);

        void OnInputChannel(int channel);
    }

    // Either the device's keyboard or a field. Without both, a popup asks for the channel.
    [Stored] private MobileKeyboardInputController? _MessageKeyboard = null;
    [Stored] private MobileKeyboardInputController? _ChannelKeyboard = null;
    [Stored] private TextInputController? _MessageInput = null;
    [Stored] private TextInputController? _ChannelInput = null;

    [Stored] private ButtonBaseController? _MessageButton = null;
    [Stored] private ButtonBaseController? _ChannelButton = null;
    [Stored] private ButtonBaseController? _BlockedUsersButton = null;

    /// <summary>What is typed goes into the message without a click. In a battle the keys steer the heroes instead.</summary>
    [Stored] private bool TypesAtOnce = true;

    private IListener? _listener;
    private ChatType room = ChatType.None;
    private int _maxChannel;
    private int maxMessageLength;

    private static bool HasMutedPlayers => ServiceLocator.Require<MessagingManager>().MutedUsers.Count > 0;

    private string ChannelPrompt => LocalizeText("ID_CHAT_ENTER_CHANNEL", _maxChannel);

    public void Init(IListener listener, int maxChannel, int maxMessageLength)
    {
        _listener = listener;
        _maxChannel = maxChannel;
        this.maxMessageLength = maxMessageLength;
        int digits = maxChannel.ToString(CultureInfo.InvariantCulture).Length;
        _MessageKeyboard?.SetMaxText(maxMessageLength);
        _MessageInput?.SetMaxText(maxMessageLength);
        _ChannelKeyboard?.SetMaxText(digits);
        _ChannelInput?.SetMaxText(digits);
        UpdateBlockedButton();
    }

    /// <summary>Each room keeps what was begun for it: words for the clan must not appear where everybody reads them.</summary>
    public void SetRoom(ChatType newRoom)
    {
        KeepDraft();
        room = newRoom;
        _MessageInput?.SetCurrentText(ServiceLocator.Require<MessagingManager>().Drafts[room]);
    }

    public void ToggleChannelButton(bool isShown) => _ChannelButton.SafeSetActive(isShown);

    public void ToggleChannelInput(bool isShown)
    {
        _ChannelInput.SafeSetActive(isShown);
        _ChannelKeyboard.SafeSetActive(isShown);
    }

    public void ToggleMessageInput(bool isShown)
    {
        _MessageInput.SafeSetActive(isShown);
        _MessageKeyboard.SafeSetActive(isShown);
        _MessageButton.SafeSetActive(isShown);
    }

    /// <summary>Called whenever the chat comes to the front.</summary>
    public void StartTyping()
    {
        if (TypesAtOnce)
            _MessageInput?.FocusOnInputField();
    }

    public void SetChannel(string channelText) => _ChannelButton?.SetText(channelText);

    /// <summary>A message that could not be sent is there again, unless the player already writes the next.</summary>
    public void GiveBack(string text)
    {
        if (_MessageInput?.GetCurrentText() == "")
            _MessageInput.SetCurrentText(text);
    }

    /// <summary>A click on the disabled button says that nobody is muted.</summary>
    public void UpdateBlockedButton() => _BlockedUsersButton?.LooksDisabled = !HasMutedPlayers;

    [Handler]
    public void OnClickInputMessage()
    {
        _MessageKeyboard?.SetMaxText(maxMessageLength);
        _MessageKeyboard?.OpenKeyboard(textPlaceholder: LocalizeText("ID_CHAT_ENTER_MESSAGE"));
    }

    [Handler]
    public void OnClickInputChannel()
    {
        string prompt = ChannelPrompt;
        if (_ChannelKeyboard != null)
            _ChannelKeyboard.OpenKeyboard(MobileKeyboardInputController.KeyboardType.NumberPad, textPlaceholder: prompt);
        else
            WindowsManager.Open<InputMessagePopupController>(Const.MESSAGE_INPUT_POPUP_PREFAB, UILayer.POPUP)?.Init(
                OnInputChannel, prompt, findProblem: text => ReadChannel(text) == null ? prompt : null);
    }

    /// <summary>Sends what stands in the field.</summary>
    [Handler]
    public void OnTextInputMessage()
    {
        if (_MessageInput == null)
            return;
        string text = _MessageInput.GetCurrentText();
        _MessageInput.ClearText();
        OnInputChatMessage(text);
        StartTyping();
    }

    [Handler]
    public void OnTextInputChannel()
    {
        if (_ChannelInput == null)
            return;
        string text = _ChannelInput.GetCurrentText();
        _ChannelInput.ClearText();
        OnInputChannel(text);
    }

    /// <summary>Only Return sends. A click elsewhere leaves the line as it is.</summary>
    [Handler]
    public void OnMessageSubmitted()
    {
        OnTextInputMessage();
        _MessageInput?.FocusOnInputField();
    }

    [Handler]
    public void OnClickBlockedUsers()
    {
        if (HasMutedPlayers)
            WindowsManager.Open<MutedPlayersWindowController>(Const.BLOCKED_PLAYERS_WINDOW_PREFAB, UILayer.POPUP)?.Init();
        else
            GlobalCalloutsController.ShowInMiddle(LocalizeText("ID_NO_BLOCKED_PLAYERS_TEXT"));
    }

    protected override void OnCreate()
    {
        _MessageKeyboard?.RegisterOnSubmit(OnInputChatMessage);
        _ChannelKeyboard?.RegisterOnSubmit(OnInputChannel);
        Listen(GameEventsConstants.ON_PLAYER_MUTED, UpdateBlockedButton);
    }

    protected override void OnDestroy() => KeepDraft();

    private void KeepDraft()
    {
        if (_MessageInput != null && ServiceLocator.Get<MessagingManager>() is { } messaging)
            messaging.Drafts[room] = _MessageInput.GetCurrentText();
    }

    private void OnInputChatMessage(string text) => _listener?.OnInputChatMessage(text);

    private void OnInputChannel(string text)
    {
        if (ReadChannel(text) is { } channel)
            _listener?.OnInputChannel(channel);
        else if (text != "")
            GlobalCalloutsController.ShowInMiddle(ChannelPrompt);
    }

    /// <summary>Null if there is no such channel.</summary>
    private int? ReadChannel(string text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out int channel) && channel >= 1 && channel <= _maxChannel ? channel : null;
}
