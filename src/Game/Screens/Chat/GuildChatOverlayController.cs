using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Two buttons over a list of messages: to new ones above, and to new ones or the end below.</summary>
public sealed class GuildChatOverlayController : UIComponentBase
{
    public interface IGuildChatOverlayDelegate
    {
        void OnClickNewMessagesUp();

        void OnClickNewMessagesDown();

        void OnClickScrollDown();
    }

    [Stored] private ButtonBaseController? _NewMessagesUp = null;
    [Stored] private ButtonBaseController? _NewMessagesDown = null;

    // Once the player has been at the new messages, their button doesn't come back until the list is reset.
    private bool _newMessageUp;
    private bool _upMessagesSeen;
    private bool _newMessageDown;
    private bool _downMessagesSeen;

    private Action? onDown;

    public IGuildChatOverlayDelegate? Delegate { get; set; }

    /// <param name="count">How many are out of view.</param>
    public void ShowNewMessagesUp(int count)
    {
        if (count < 1)
        {
            _NewMessagesUp.SafeSetActive(false);
            if (!_newMessageUp || _upMessagesSeen)
                return;
            _upMessagesSeen = true;
            ChatMessageListNavigation.StoreChatLastSeen();
        }
        else if (!_upMessagesSeen && _NewMessagesUp != null)
        {
            _NewMessagesUp.SafeSetActive(true);
            _newMessageUp = true;
        }
    }

    /// <param name="count">How many are out of view.</param>
    public void ShowNewMessagesDown(int count)
    {
        if (count < 1)
        {
            HideDown();
            _downMessagesSeen |= _newMessageDown;
        }
        else if (!_downMessagesSeen)
        {
            OfferDown(ButtonState.SELECTED, OnClickNewMessagesDown);
            _newMessageDown = true;
        }
    }

    public void ToggleScrollDown(bool enable)
    {
        if (enable)
            OfferDown(ButtonState.ACTIVE, OnClickScrollDown);
        else
            HideDown();
    }

    public void ResetNewMessageStates() => _newMessageUp = _upMessagesSeen = _newMessageDown = _downMessagesSeen = false;

    public void OnClickNewMessagesUp() => Delegate?.OnClickNewMessagesUp();

    public void OnClickNewMessagesDown() => Delegate?.OnClickNewMessagesDown();

    public void OnClickScrollDown() => Delegate?.OnClickScrollDown();

    protected override void OnCreate()
    {
        onDown = OnClickNewMessagesDown;
        _NewMessagesUp?.onClick.Add(OnClickNewMessagesUp);
        _NewMessagesDown?.onClick.Add(() => onDown());
    }

    private void HideDown()
    {
        _NewMessagesDown?.SetState(ButtonState.DISABLED);
        _NewMessagesDown.SafeSetActive(false);
    }

    private void OfferDown(ButtonState state, Action action)
    {
        _NewMessagesDown.SafeSetActive(true);
        _NewMessagesDown?.SetState(state);
        onDown = action;
    }
}
