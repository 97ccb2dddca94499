/*
 * Keeps, for each player, the time at which he last saw the clan's chat, and derives from it where
 * the divider for new messages stands. The list controller calls UpdatetNewMessageIndex on each
 * refresh of the clan's room and then reads the index back. While the list scrolls, UpdateOverlay
 * compares the divider's place with the visible range and sets the buttons that lead up, down or
 * to the end. Jumping to the new messages removes the divider and stores the present time as seen.
 */
using System.Globalization;
using System.Numerics;
using Brask.Client.Model;
using Brask.Pellam.Services;
using Engine;

namespace Brask.Sarvik.UI;

/// <summary>Remembers what the player has seen of his clan's chat, and offers to jump to what is new.</summary>
public sealed class ChatMessageListNavigation : UIComponentBase, GuildChatOverlayController.IGuildChatOverlayDelegate
{
    public interface IChatMessageListNavigationDelegate
    {
        IReadOnlyList<BaseMessage>? ChatMessages { get; }

        SimpleScrollView? MessageList { get; }
    }

    public const string LAST_CHAT_MESSAGE_SEEN_TIMESTAMP_KEY = "LAST_CHAT_MESSAGE_SEEN_TIMESTAMP_KEY";

    private const float AT_BOTTOM = 0.00001f;

    [Stored] private GuildChatOverlayController? _ChatOverlay = null;

    private int _newMessageCellIndex = UnreadMessages.NONE;
    /// <summary>
    /// Without this, closing a chat in which the clan's room was never shown would mark its
    /// messages as seen.
    /// </summary>
    private bool hasShownRoom;
    /// <summary>
    /// The delegate's list changes with the room, so the area is kept in order to remove the
    /// handler from the same one it was added to.
    /// </summary>
    private ScrollArea? followedArea;

    public IChatMessageListNavigationDelegate? Delegate { get; set; }

    /// <summary>Whether scrolling updates the buttons.</summary>
    public bool OverlayEnabled { get; set; } = true;

    private static string? PlayerId => ServiceLocator.Get<IUserProvider>()?.User?.Id;

    private IReadOnlyList<BaseMessage>? Messages => Delegate?.ChatMessages;

    private SimpleScrollView? List => Delegate?.MessageList;

    public static void StoreChatLastSeen()
    {
        if (PlayerId is not { Length: > 0 } player)
            return;
        double now = ServiceLocator.Require<ITimeProvider>().GetUTCTime();
        Prefs.SetText(LAST_CHAT_MESSAGE_SEEN_TIMESTAMP_KEY + player, now.ToString(CultureInfo.InvariantCulture));
        Prefs.Save();
    }

    /// <returns>A Unix timestamp in seconds; −1 if the player has seen nothing yet.</returns>
    public static double GetChatLasSeen()
    {
        // Earlier versions wrote the number as the device formats it, with a comma in many countries.
        string stored = PlayerId is { } player ? Prefs.GetText(LAST_CHAT_MESSAGE_SEEN_TIMESTAMP_KEY + player).Replace(',', '.') : "";
        // Without the replacement above, the invariant culture would take a comma for a group
        // separator and read "1700000000,5" as 17000000005 instead of 1700000000.5.
        return double.TryParse(stored, CultureInfo.InvariantCulture, out double time) ? time : -1;
    }

    public static int GetNewMessageIndex(IReadOnlyList<BaseMessage>? messages) => UnreadMessages.FindFirst(messages, GetChatLasSeen(), PlayerId);

    public int GetNewMessageIndex() => _newMessageCellIndex;

    public void AddNewMessagesDividerAtIndex(int index) => _newMessageCellIndex = index;

    public void RemovePreviousNewMessagesDivider() => _newMessageCellIndex = UnreadMessages.NONE;

    /// <param name="startup">The list is about to show its end.</param>
    public void UpdatetNewMessageIndex(bool startup)
    {
        hasShownRoom = true;
        RemovePreviousNewMessagesDivider();
        // The index depends on the stored time, so it must be found before StoreChatLastSeen
        // overwrites that time.
        int first = GetNewMessageIndex(Messages);
        if (first >= 2 && List != null)
        {
            // Looks at the last message already seen. If the first new one is 7 and cell 6 is out
            // of view, the divider goes to 7 and the time is not stored. If cell 6 is in view, the
            // time is stored, and a divider is set only at startup.
            bool isSeen = List.IsCellInView(first - 1);
            if (startup || !isSeen)
                AddNewMessagesDividerAtIndex(first);
            // What is new must stay new until the player has been there.
            if (!isSeen)
                return;
        }
        StoreChatLastSeen();
    }

    public void UpdateOverlay()
    {
        if (_ChatOverlay == null)
            return;
        if (Messages is not { Count: > 0 } messages || List == null)
        {
            ResetUI();
            return;
        }
        bool canScrollDown = List.ScrollArea.Normalized.Y > AT_BOTTOM && !List.IsCellInView(messages.Count - 1);
        int divider = _newMessageCellIndex;
        if (divider <= 1)
        {
            _ChatOverlay.ShowNewMessagesUp(0);
            _ChatOverlay.ToggleScrollDown(canScrollDown);
            return;
        }
        // Positions are compared as distances from the top. With 20 messages and the divider at
        // 15, five are new: a place of 900 in a view from 1000 to 1600 offers five upwards, a
        // place of 1700 offers five downwards.
        float place = MathF.Abs(List.GetCellPosition(divider).Y);
        int newCount = messages.Count - divider;
        if (place > List.GetMaxVisibleBound())
            _ChatOverlay.ShowNewMessagesDown(newCount);
        else
            _ChatOverlay.ToggleScrollDown(canScrollDown);
        _ChatOverlay.ShowNewMessagesUp(place < List.GetMinVisibleBound() ? newCount : 0);
    }

    /// <summary>The list has reached its end: offers what is new further up.</summary>
    public void ShowOverlay()
    {
        OverlayEnabled = true;
        if (Object.ActiveInTree)
            UpdateOverlay();
    }

    public void ResetUI()
    {
        _ChatOverlay?.ShowNewMessagesDown(0);
        _ChatOverlay?.ShowNewMessagesUp(0);
        _ChatOverlay?.ToggleScrollDown(false);
        _ChatOverlay?.ResetNewMessageStates();
    }

    public void OnClickNewMessagesUp() => JumpToNewMessages(() => _ChatOverlay?.ShowNewMessagesUp(0));

    public void OnClickNewMessagesDown() => JumpToNewMessages(() => _ChatOverlay?.ShowNewMessagesDown(0));

    public void OnClickScrollDown() => List?.ScrollToBottom(immediate: false, () =>
    {
        // Ending at exactly 0 keeps the position under AT_BOTTOM, so the next update does not
        // bring the button back.
        List!.ScrollArea.Normalized = List.ScrollArea.Normalized with { Y = 0 };
        _ChatOverlay?.ToggleScrollDown(false);
    });

    protected override void OnStart()
    {
        _ChatOverlay?.Delegate = this;
        followedArea = List?.ScrollArea;
        followedArea?.Changed.Add(OnScroll);
    }

    protected override void OnEnable()
    {
        ResetUI();
        UpdateOverlay();
    }

    protected override void OnDestroy()
    {
        if (followedArea.Live() is { } area)
            area.Changed.Remove(OnScroll);
        if (hasShownRoom)
            StoreChatLastSeen();
    }

    private void OnScroll(Vector2 position)
    {
        if (OverlayEnabled)
            UpdateOverlay();
    }

    private void JumpToNewMessages(Action hideButton)
    {
        if (List == null || _newMessageCellIndex <= 0 || _newMessageCellIndex >= Messages?.Count)
            return;
        // The time is stored only on arrival. The list controller still holds its own copy of the
        // index, so the divider's cell stays visible until the next refresh.
        List.ScrollToPosition(MathF.Abs(List.GetCellPosition(_newMessageCellIndex).Y), immediate: false, () =>
        {
            RemovePreviousNewMessagesDivider();
            StoreChatLastSeen();
            hideButton();
        });
    }
}
